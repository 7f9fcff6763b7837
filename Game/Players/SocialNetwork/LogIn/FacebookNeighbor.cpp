/*
 * Shows the farm's neighbour layer from init(), then fails on purpose so create() returns null.
 */
#include "Game/Players/SocialNetwork/LogIn/FacebookNeighbor.h"

#include "Game/Farm/Scene/GameScene.h"

FacebookNeighbor* FacebookNeighbor::create()
{
    return engine::make<FacebookNeighbor>();
}

bool FacebookNeighbor::init()
{
    GameScene::sharedInstance()->showNeighborLayer();
    return false;
}
