/*
 * Handles drawing and display modes, of which visit alone hands control to the base class.
 */
#include "Game/Map/GameMap.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameMap::draw()
{
    NOT_BUILT_YET;
}

// Node::visit() must stay qualified, since a plain visit() would call this method again.
void GameMap::visit()
{
    NOT_BUILT_YET;
    Node::visit();
}

void GameMap::setTallObjectTranparent(bool)
{
    NOT_BUILT_YET;
}

void GameMap::setObjectOpacity(AreaBase*)
{
    NOT_BUILT_YET;
}

void GameMap::setFlatMode(bool, bool)
{
    NOT_BUILT_YET;
}

void GameMap::enterRoadCharmInspect(bool)
{
    NOT_BUILT_YET;
}
