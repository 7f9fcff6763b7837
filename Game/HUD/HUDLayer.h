#pragma once

#include "Engine/Base/Geometry.h"

/// The always-on interface over the farm map: counters, buttons and mode bars.
class HUDLayer
{
protected:
    /// Where icons stand: x in widths of the anchor, y in points.
    static constexpr engine::Point firstIcon = {0.8f, -35};
    static constexpr engine::Point contestIcon = {1.6f, -39};
    static constexpr engine::Point calendarIcon = {2.4f, -35};
    static constexpr engine::Point buffIcon = {4, -36};
};
