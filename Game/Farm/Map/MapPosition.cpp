#include "Game/Farm/Map/MapPosition.h"

#include <algorithm>

std::string MapPosition::optionKey() const
{
    return "QM" + std::to_string(x) + "_" + std::to_string(y);
}

void MapPosition::standardNumber(int minX, int minY, int maxX, int maxY)
{
    // An empty range gives its upper end, so this is no std::clamp.
    x = std::min(std::max(x, minX), maxX);
    y = std::min(std::max(y, minY), maxY);
}
