/*
 * Both area tests answer false, whatever tile or point they get.
 */
#include "Game/Map/MainMapArea.h"

#include "Engine/Platform/NotBuiltYet.h"

bool MainMapArea::posBelongToThisArea(const MapPosition&)
{
    NOT_BUILT_YET;
    return false;
}

bool MainMapArea::isRectInMap(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}
