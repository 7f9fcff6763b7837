/*
 * Takes requests to sell an object or move it to the warehouse, with confirmation as a call of its
 * own. The three checks, canSellPond, moveAreaBaseToWarehouse and checkIfDecoCanStore, all answer
 * false.
 */
#include "Game/Map/GameMap.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameMap::trySellObject(AreaBase*, bool)
{
    NOT_BUILT_YET;
}

void GameMap::sellObject(AreaBase*, bool)
{
    NOT_BUILT_YET;
}

// Takes no object, unlike sellLimitedDurationObjectConfirm, so the object to sell can't be named
// at the call.
void GameMap::sellObjectConfirm()
{
    NOT_BUILT_YET;
}

void GameMap::sellLimitedDurationObjectConfirm(AreaBase*)
{
    NOT_BUILT_YET;
}

bool GameMap::canSellPond(Pond*)
{
    NOT_BUILT_YET;
    return false;
}

bool GameMap::moveAreaBaseToWarehouse(AreaBase*, bool)
{
    NOT_BUILT_YET;
    return false;
}

bool GameMap::checkIfDecoCanStore(AreaBase*, bool)
{
    NOT_BUILT_YET;
    return false;
}

// The QMAlertWindow type separates this from the batch overload, which takes a QMCheckWindow and a
// bool.
void GameMap::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}
