/*
 * Finds the object under a point on the screen, either through an ID or directly by position. The
 * ID query gives 0 and both object queries give null, so a touch resolves to no object and callers
 * must allow for that.
 */
#include "Game/Map/GameMap.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameMap::setDrawIDMode(bool)
{
    NOT_BUILT_YET;
}

void GameMap::refreshMapObjectID()
{
    NOT_BUILT_YET;
}

void GameMap::drawScreenMapIDToBuffer()
{
    NOT_BUILT_YET;
}

void GameMap::removeScreenMapBuffer()
{
    NOT_BUILT_YET;
}

// 0 for any coordinates, so two different pixels can't be told apart by the result.
int GameMap::getSpecifyPixelID(float, float)
{
    NOT_BUILT_YET;
    return 0;
}

AreaBase* GameMap::getTouchedAreaBase(float, float, const std::string&, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* GameMap::getMapObjByPos(const engine::Point&)
{
    NOT_BUILT_YET;
    return nullptr;
}
