/*
 * Receives notices that an object was selected, tapped, sold, harvested or centred. Each returns
 * nothing, so the sender can't learn how the notice was handled.
 */
#include "Game/Map/GameMap.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameMap::onMapObjSelected(AreaBase*)
{
    NOT_BUILT_YET;
}

void GameMap::setLastTapedItem(AreaBase*)
{
    NOT_BUILT_YET;
}

void GameMap::unselectLastTapedItem()
{
    NOT_BUILT_YET;
}

void GameMap::onSale(AreaBase*)
{
    NOT_BUILT_YET;
}

void GameMap::onHarvest(AreaBase*)
{
    NOT_BUILT_YET;
}

void GameMap::onCentring(AreaBase*)
{
    NOT_BUILT_YET;
}
