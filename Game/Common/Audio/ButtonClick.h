#pragma once

/// The sound of a pressed button.
void playClick();
