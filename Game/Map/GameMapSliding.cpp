/*
 * Takes the commands for working on many plots in one slide. The two fertilizer counts give 0, the
 * object and node look-ups give null, and slideAction and moveToNextHarvest answer false.
 * SlideState.h provides the type that setSlideAction and addOrRemoveFromInspector take by value.
 */
#include "Game/Map/GameMap.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Map/SlideState.h"

void GameMap::setSlideAction(SlideState)
{
    NOT_BUILT_YET;
}

void GameMap::closeSlideAction(bool)
{
    NOT_BUILT_YET;
}

void GameMap::addOrRemoveFromInspector(SlideState)
{
    NOT_BUILT_YET;
}

void GameMap::removeSlideTool()
{
    NOT_BUILT_YET;
}

void GameMap::setPrevSeedForAction(AreaBase*)
{
    NOT_BUILT_YET;
}

engine::Node* GameMap::getFertilizeCCBNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

int GameMap::totalOrganicFertilizerCount()
{
    NOT_BUILT_YET;
    return 0;
}

int GameMap::totalSuperFertilizerCount()
{
    NOT_BUILT_YET;
    return 0;
}

// False for any position, so a caller that stops at the first failure stops at the first plot.
bool GameMap::slideAction(const MapPosition&)
{
    NOT_BUILT_YET;
    return false;
}

void GameMap::updateSlideDeque(float)
{
    NOT_BUILT_YET;
}

void GameMap::sendBatchSlideActions()
{
    NOT_BUILT_YET;
}

// Returns nothing, unlike moveToNextHarvest, so a loop over plots can't use it as its end test.
void GameMap::moveToNextFertilize()
{
    NOT_BUILT_YET;
}

bool GameMap::moveToNextHarvest()
{
    NOT_BUILT_YET;
    return false;
}

// Null is the natural end of a walk from one object to the next, and here it comes at the first
// step.
AreaBase* GameMap::getNextObjectOfSameKind(AreaBase*)
{
    NOT_BUILT_YET;
    return nullptr;
}
