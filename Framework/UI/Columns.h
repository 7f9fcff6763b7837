#pragma once

#include "Library/Util/NearestInt.h"

#include <algorithm>

namespace Zentik
{
/// How many cells fit side by side. At least one, and not millions when a layout gives its cells no width.
inline int countColumns(float width, float cellWidth)
{
    constexpr int most = 100;
    return std::clamp(nearestInt(width / cellWidth), 1, most);
}
}
