/*
 * Runs NOT_BUILT_YET in each method. create() gives null for any point, so a caller must check it
 * before setting position, direction or scale. The setters store nothing, and ccTouchBegan()
 * answers false to each touch.
 */
#include "Game/UI/Guide/CHandPointToLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CHandPointToLayer* CHandPointToLayer::create(const engine::Point&)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CHandPointToLayer::setHandPos(const engine::Point&)
{
    NOT_BUILT_YET;
}

void CHandPointToLayer::setDirection(bool)
{
    NOT_BUILT_YET;
}

void CHandPointToLayer::setHandScale(float)
{
    NOT_BUILT_YET;
}

void CHandPointToLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CHandPointToLayer::onExit()
{
    NOT_BUILT_YET;
}

bool CHandPointToLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CHandPointToLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CHandPointToLayer::addHand(float)
{
    NOT_BUILT_YET;
}
