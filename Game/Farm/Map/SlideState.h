#pragma once

/// What a finger that slides over the plots does. Scripts know the names.
enum SlideState : int
{
    Slide_None = 0,
    Slide_Harvest = 1,
    Slide_FertilizeNormal = 2,
    Slide_FertilizeSuper = 3,
    Slide_Plant = 4,
    Slide_takeCare_rareSeeds = 5
};

constexpr bool isFertilizing(SlideState state)
{
    return state == Slide_FertilizeNormal || state == Slide_FertilizeSuper;
}
