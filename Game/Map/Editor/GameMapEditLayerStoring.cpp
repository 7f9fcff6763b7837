/*
 * Map editor entry points for storing and selling. Each body is just the NOT_BUILT_YET marker, so
 * no method here reads its arguments, changes the layer or calls another. The two methods with a
 * result follow the marker with a fixed negative answer, 0 or false.
 */
#include "Game/Map/Editor/GameMapEditLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameMapEditLayer::moveSelectToWarehouse()
{
    NOT_BUILT_YET;
}

int GameMapEditLayer::isCanStore()
{
    // The return below is still needed after the marker: if control passes it, running off the end
    // of a non-void function is undefined behaviour.
    NOT_BUILT_YET;
    return 0;
}

void GameMapEditLayer::roadPondStorePressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::roadPondNotOnMapStore(engine::Object*)
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::storeRoadPondDeco()
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::storeRoadPondDecoNotOnMap()
{
    NOT_BUILT_YET;
}

// The vector comes in by non-const reference and is left as the caller filled it: three entries
// passed in are still three on return.
void GameMapEditLayer::addWaitForStoreRoad(std::vector<AreaBase*>&)
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::soidSellPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::soidNotOnMapSell(engine::Object*)
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::addWaitForSellSoid(std::vector<AreaBase*>&)
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::placeToMapSellButtonPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::addWaitForSellObjects(std::vector<AreaBase*>&)
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::sellObjectsSelected()
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::sellWaitForSellObjs()
{
    NOT_BUILT_YET;
}

// The answer doesn't depend on the current selection, so false can't be read as "nothing is
// selected".
bool GameMapEditLayer::hasCanSelledObjectInCurrentChecked()
{
    NOT_BUILT_YET;
    return false;
}

void GameMapEditLayer::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}
