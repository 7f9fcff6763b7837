#pragma once

#include <cstdint>
#include <string>

/// How the device's clock stands to that of the world, as the game servers are told.
struct LocalTimeZone
{
    /// Without daylight saving the clock is taken as if there were none.
    static LocalTimeZone read(bool withDaylightSaving);

    double offset = 0; ///< seconds
    bool isDaylightSaving = false;
    int64_t systemOffset = 0; ///< seconds, as the system has it
    std::string name;
};
