/*
 * Holds the fertilising and growth part of Seed, from the normal and super kinds to neighbour
 * plants, ripening and random drops. Several entry points share their signature with Plant, such
 * as fertilizeNormal(), fertilizeSuper() and isNeedFertilize(), and the rest is Seed's own.
 */
#include "Game/MapObject/Plants/Seed.h"

#include "Engine/Platform/NotBuiltYet.h"

void Seed::fertilizeNormal()
{
    NOT_BUILT_YET;
}

void Seed::fertilizeSuper()
{
    NOT_BUILT_YET;
}

bool Seed::isNeedFertilize()
{
    NOT_BUILT_YET;
    return false;
}

void Seed::fertilizeNeigborPlant()
{
    NOT_BUILT_YET;
}

void Seed::fertilizeNeigborPlantWithItem(bool, float)
{
    NOT_BUILT_YET;
}

// Overloaded with the version that takes nothing. A default value for this float would make a
// plain fertilizeSeed() call ambiguous.
void Seed::fertilizeSeed(float)
{
    NOT_BUILT_YET;
}

void Seed::fertilizeSeed()
{
    NOT_BUILT_YET;
}

void Seed::performFertilizeSeed()
{
    NOT_BUILT_YET;
}

void Seed::growByPercent(float)
{
    NOT_BUILT_YET;
}

void Seed::ripening(float)
{
    NOT_BUILT_YET;
}

void Seed::afterFertilize(float)
{
    NOT_BUILT_YET;
}

void Seed::changePercentageAndState(float)
{
    NOT_BUILT_YET;
}

void Seed::playFertilizingAnimation()
{
    NOT_BUILT_YET;
}

// Three ints in a row give the compiler no way to catch a wrong order. Tree::randomDrop() takes
// the same list.
void Seed::randomDrop(int, int, int)
{
    NOT_BUILT_YET;
}
