#pragma once

/// What flies to the HUD is followed by copies of its icon, each paler than the one before.
struct TrailCopy
{
    float startOpacity;
    float endOpacity;
};
inline constexpr TrailCopy trail[] = {{1, 1}, {0.5f, 0.25f}, {0.4f, 0.2f}, {0.3f, 0.15f}, {0.2f, 0.1f}};

/// From one to the next of several rewards that leave together, in the design.
inline constexpr float wayToNextReward = 60;
