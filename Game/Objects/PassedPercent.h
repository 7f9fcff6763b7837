#pragma once

#include <algorithm>
#include <cmath>

/// How much of a time has passed, in whole percent, rounded up. Only what has ended has 100, not what soon will.
inline float getPassedPercent(float passed, float whole)
{
    constexpr float complete = 100;
    const float most = passed < whole ? complete - 1 : complete;
    return std::clamp(std::ceil(passed / whole * complete), 0.0f, most);
}
