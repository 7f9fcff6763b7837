#pragma once

/// Tags of the panels that unlock land.
namespace ExpandPanelTag
{
// Children of the HUD
inline constexpr int button = 35785; ///< above the locked piece
inline constexpr int tasks = 35787;

inline constexpr int buttonLayout = 35786;
inline constexpr int itemTip = 2017091217; ///< in the tasks' panel
}
