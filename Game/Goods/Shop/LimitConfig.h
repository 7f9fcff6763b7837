#pragma once

#include <cstdint>

/// When an item is sold for a limited time, and how long it lasts afterwards.
struct LimitConfig
{
    int64_t startTime = 0;    ///< server time, seconds
    int duration = 0;         ///< days
    int limitDuration = 0;    ///< minutes
    int64_t limitEndTime = 0; ///< server time, seconds; 0 for none

    /// Server time at which the sale is over.
    int64_t getSaleEnd() const { return startTime + duration * int64_t{86400}; }
};
