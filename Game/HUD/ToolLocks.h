#pragma once

#include <string>

/// Why the player can't use a tool of the HUD yet, as a text. Empty when it is open, or never locked.
std::string getToolLock(int toolTag);
