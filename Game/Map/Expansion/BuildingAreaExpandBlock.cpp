/*
 * Tile grid and touch hook of the expansion block for the building area; the bodies are
 * NOT_BUILT_YET markers.
 */
#include "Game/Map/Expansion/BuildingAreaExpandBlock.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Map/MapPosition.h"

void BuildingAreaExpandBlock::setTilesCount(int, int)
{
    NOT_BUILT_YET;
}

void BuildingAreaExpandBlock::initTiles()
{
    NOT_BUILT_YET;
}

// Returned by value, so MapPosition must be a complete type here. Empty braces give the same
// position for any pair of numbers.
MapPosition BuildingAreaExpandBlock::convertToTilePositon(int, int)
{
    NOT_BUILT_YET;
    return {};
}

void BuildingAreaExpandBlock::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}
