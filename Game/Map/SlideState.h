#pragma once

/// What a finger that slides over the plots does.
enum SlideState : int
{
    SlideStateNone = 0,
    SlideStateHarvest = 1,
    SlideStateNormalFertilizer = 2,
    SlideStateSuperFertilizer = 3,
    SlideStatePlant = 4
};
