#pragma once

#include <string>

/// The two largest units of a time in the player's language, such as "1d:1h" or "59s".
std::string getTimeLeftText(int seconds);
