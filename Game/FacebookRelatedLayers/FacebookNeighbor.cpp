/*
 * Opens the game scene's neighbour layer from init(), which then returns false because this object
 * sets up nothing of its own.
 */
#include "Game/FacebookRelatedLayers/FacebookNeighbor.h"

#include "Game/FarmScene/GameScene.h"

FacebookNeighbor* FacebookNeighbor::create()
{
    return engine::make<FacebookNeighbor>();
}

bool FacebookNeighbor::init()
{
    GameScene::sharedInstance()->showNeighborLayer();
    return false;
}
