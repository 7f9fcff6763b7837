/*
 * Gives GameMapExpandLayer its constructor, destructor, node callbacks and drawing entry points.
 * Parameters are left unnamed throughout, so no body depends on the values it is handed. The one
 * question answered here, isRectInMap, comes out false for any position.
 */
#include "Game/Map/Expansion/GameMapExpandLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

GameMapExpandLayer::GameMapExpandLayer()
{
    NOT_BUILT_YET;
}

// Defaulted in this source file, so the code that destroys the members is generated here. A type
// whose destructor it needs must be complete at this point.
GameMapExpandLayer::~GameMapExpandLayer() = default;

void GameMapExpandLayer::initExpand(int, int)
{
    NOT_BUILT_YET;
}

void GameMapExpandLayer::expandAnimation()
{
    NOT_BUILT_YET;
}

void GameMapExpandLayer::clicked()
{
    NOT_BUILT_YET;
}

bool GameMapExpandLayer::isRectInMap(const MapPosition&)
{
    NOT_BUILT_YET;
    return false;
}

void GameMapExpandLayer::drawAndRunAnimation(bool)
{
    NOT_BUILT_YET;
}

void GameMapExpandLayer::update(float)
{
    NOT_BUILT_YET;
}

void GameMapExpandLayer::setPosition(const engine::Point&)
{
    NOT_BUILT_YET;
}

void GameMapExpandLayer::setContentSize(const engine::Size&)
{
    NOT_BUILT_YET;
}

void GameMapExpandLayer::onEnter()
{
    NOT_BUILT_YET;
}

void GameMapExpandLayer::onExit()
{
    NOT_BUILT_YET;
}

void GameMapExpandLayer::refresh()
{
    NOT_BUILT_YET;
}

void GameMapExpandLayer::drawTile(bool)
{
    NOT_BUILT_YET;
}

void GameMapExpandLayer::enterExpandLayer()
{
    NOT_BUILT_YET;
}

void GameMapExpandLayer::expendCheck()
{
    NOT_BUILT_YET;
}

void GameMapExpandLayer::blink(bool)
{
    NOT_BUILT_YET;
}
