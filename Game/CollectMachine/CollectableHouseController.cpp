/*
 * Moving items in and out of a house, with a circle animation beside it, all behind NOT_BUILT_YET.
 * The steps that return bool answer false, so a caller must treat the move as not done.
 */
#include "Game/CollectMachine/CollectableHouseController.h"

#include "Engine/Platform/NotBuiltYet.h"

bool CollectableHouseController::onMapSelectToMoveIn(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

bool CollectableHouseController::finishMoveInItem(int)
{
    NOT_BUILT_YET;
    return false;
}

bool CollectableHouseController::finishMoveOutItem(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

void CollectableHouseController::runCircleAnimation()
{
    NOT_BUILT_YET;
}

void CollectableHouseController::stopCircleAnimation()
{
    NOT_BUILT_YET;
}

bool CollectableHouseController::tryMoveInItem()
{
    NOT_BUILT_YET;
    return false;
}
