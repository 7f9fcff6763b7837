#pragma once

/// The odds of a bonus when the player harvests on a neighbour's farm. The counters live on the device.
class NeighborHarvestContext
{
public:
    NeighborHarvestContext();

    void load();
    void save();
    void reset();

    int maxFallingCount = 50;
    int currFallingCount = 0; ///< bonuses so far
    int initPercent = 20;
    int currPercent = 0;
    int minPercent = 5;
    bool isEnabled = true; ///< crops of neighbours can be harvested at all
};
