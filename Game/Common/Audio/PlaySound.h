#pragma once

/// A short effect, such as "place_machine.mp3". Silent while the player has sounds off.
void playSound(const char* file);
