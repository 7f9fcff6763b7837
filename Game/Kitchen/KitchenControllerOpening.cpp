/*
 * Holds the part of KitchenController that opens, reopens and leaves the kitchen and keeps the
 * stack of cookbooks being cooked.
 */
#include "Game/Kitchen/KitchenController.h"

#include "Engine/Platform/NotBuiltYet.h"

// Returns a value-initialised result, whatever number is passed.
OpenKitchenResult KitchenController::checkIfNeedOpenKitchen(int)
{
    NOT_BUILT_YET;
    return {};
}

void KitchenController::kitchenCraftPressed(int)
{
    NOT_BUILT_YET;
}

void KitchenController::openKitchen()
{
    NOT_BUILT_YET;
}

bool KitchenController::isKitchenComplete()
{
    NOT_BUILT_YET;
    return false;
}

void KitchenController::setKitchenReopen(bool)
{
    NOT_BUILT_YET;
}

void KitchenController::doCloseReturn()
{
    NOT_BUILT_YET;
}

void KitchenController::pushCookStack(int, int)
{
    NOT_BUILT_YET;
}

void KitchenController::popCookStack()
{
    NOT_BUILT_YET;
}

// The result 0 doesn't depend on earlier pushCookStack calls.
int KitchenController::preCookbook()
{
    NOT_BUILT_YET;
    return 0;
}

bool KitchenController::decreaseInCookStack()
{
    NOT_BUILT_YET;
    return false;
}
