#pragma once

#include "Engine/Base/Geometry.h"

/// Where a hooked fish jumps next. Angles are radians, counter-clockwise from the right.
struct FishJump
{
    /// From 0 to a full turn.
    static float angleOf(const engine::Point& way);

    /// Any direction in the open; near an edge of the view, one that leads away from it. The chance lies from 0 to
    /// below 1.
    static float chooseAngle(const engine::Point& fish, const engine::Point& centre, const engine::Rect& view,
                             float length, float chance);
};
