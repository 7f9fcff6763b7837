/*
 * Holds the harvest part of Seed, together with the queue, input and progress bar calls around it.
 * harvest() has the same signature as Plant::harvest(), so both must change together. Tree has its
 * own queue(), preInput() and postInput() with the same parameters.
 */
#include "Game/MapObject/Plants/Seed.h"

#include "Engine/Platform/NotBuiltYet.h"

void Seed::harvest()
{
    NOT_BUILT_YET;
}

bool Seed::isNeedHarvest()
{
    NOT_BUILT_YET;
    return false;
}

// Results go out through three int references and nothing is returned. They are left as they came
// in, so the caller's starting values are what it reads afterwards.
void Seed::harvestRareSeed(int&, int&, int&)
{
    NOT_BUILT_YET;
}

void Seed::queue(engine::Dictionary*, bool)
{
    NOT_BUILT_YET;
}

void Seed::preInput(engine::Object*)
{
    NOT_BUILT_YET;
}

void Seed::postInput(engine::Object*)
{
    NOT_BUILT_YET;
}

void Seed::updateProgressBarPosition(float)
{
    NOT_BUILT_YET;
}

void Seed::preHarvestCrop()
{
    NOT_BUILT_YET;
}

void Seed::harvestCrop()
{
    NOT_BUILT_YET;
}

void Seed::runHarvestAnimation(float)
{
    NOT_BUILT_YET;
}

void Seed::harvestRandomDrop(float)
{
    NOT_BUILT_YET;
}

void Seed::performDuzovazereHarvest()
{
    NOT_BUILT_YET;
}

void Seed::harvestNeighbourCrop()
{
    NOT_BUILT_YET;
}
