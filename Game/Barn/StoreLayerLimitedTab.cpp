/*
 * Holds the StoreLayer methods for the limited list and its left-time update, with NOT_BUILT_YET
 * as their whole body.
 */
#include "Game/Barn/StoreLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void StoreLayer::initLimitedList()
{
    NOT_BUILT_YET;
}

void StoreLayer::updateLeftTime(float)
{
    NOT_BUILT_YET;
}
