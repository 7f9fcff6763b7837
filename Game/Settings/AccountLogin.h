#pragma once

class QMAlertWindowDelegate;

// What the settings panel and its window of accounts have in common.

/// Whether the phone has told the player's Game Center id.
bool isInGameCenter();
/// Says that the player must log in there first.
void showGameCenterHint(QMAlertWindowDelegate* delegate);
/// Begins anew where the player is logged in already.
void loginToSocialNetwork();
