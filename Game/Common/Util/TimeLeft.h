#pragma once

#include <cstdint>
#include <string>

/// The two largest units of a time in the player's language, such as "1d:1h" or "59s".
std::string getTimeLeftText(int seconds);
/// "01:02:05", with the days as hours. Less than nothing is nothing.
std::string getClockText(int64_t seconds);
