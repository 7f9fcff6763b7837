#pragma once

class AreaBase;

/// What covers one tile of a map area. Also what one object brings to the tiles that it covers.
struct AreaItem
{
    bool isGreenHouse = false;
    bool isWater = false;
    bool isWaterMode = false; ///< an object that stands in water
    bool isPlot = false;
    AreaBase* tree = nullptr; ///< its free space counts
    AreaBase* greenHouse = nullptr;
    AreaBase* areaBase = nullptr; ///< owns the tile for taps and collisions
    AreaBase* waterModeObj = nullptr;
};
