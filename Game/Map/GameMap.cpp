#include "Game/Map/GameMap.h"

#include "Engine/Platform/NotBuiltYet.h"

GameMap::GameMap(int, int, SceneType)
{
    NOT_BUILT_YET;
}

GameMap::~GameMap() = default;

void GameMap::addChild(engine::Node*)
{
    NOT_BUILT_YET;
}

void GameMap::addChild(engine::Node*, int)
{
    NOT_BUILT_YET;
}

void GameMap::addChild(engine::Node*, int, int)
{
    NOT_BUILT_YET;
}

void GameMap::removeChild(engine::Node*, bool)
{
    NOT_BUILT_YET;
}

void GameMap::onEnter()
{
    NOT_BUILT_YET;
    Node::onEnter();
}

void GameMap::onExit()
{
    NOT_BUILT_YET;
    Node::onExit();
}

void GameMap::setHide(bool hide)
{
    NOT_BUILT_YET;
    Node::setHide(hide);
}

void GameMap::setMovingObj(AreaBase*)
{
    NOT_BUILT_YET;
}

void GameMap::setSelectionObject(AreaBase*)
{
    NOT_BUILT_YET;
}

void GameMap::setMapEditEnabled(bool)
{
    NOT_BUILT_YET;
}

void GameMap::setFloatingAreaBaseInitPos(const engine::Point&)
{
    NOT_BUILT_YET;
}

void GameMap::resetFloatingAreaBaseInitPos()
{
    NOT_BUILT_YET;
}

void GameMap::setTaskGuideBuyAreaBaseInitServerPos(float, float)
{
    NOT_BUILT_YET;
}

void GameMap::pauseAllAreaBase()
{
    NOT_BUILT_YET;
}

void GameMap::resumeAllAreaBase()
{
    NOT_BUILT_YET;
}

void GameMap::willSwitchScene()
{
    NOT_BUILT_YET;
}
