#pragma once

/// Tells over the farm that a building's feature isn't open to the player yet. The text is a key.
void showLockedAlert(const char* text);
