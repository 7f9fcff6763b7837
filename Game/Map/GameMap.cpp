/*
 * Sets up the map node and forwards child, enter, exit and hide calls to Node. The size and owner
 * scene are fixed in the constructor before its body runs, and onLandscapeChanged later reads that
 * scene to decide whether to count charm. Each override runs its own statement first and then
 * hands the unchanged arguments to the base.
 */
#include "Game/Map/GameMap.h"

#include "Engine/Platform/NotBuiltYet.h"

// The second argument is called depth here but is kept as the height: GameMap(40, 60, scene)
// stores a width of 40 and a height of 60.
GameMap::GameMap(int width, int depth, SceneType scene) : m_mapWidth(width), m_mapHeight(depth), m_ownerScene(scene)
{
    NOT_BUILT_YET;
}

GameMap::~GameMap() = default;

// The Node:: qualifier matters: a plain addChild(child) would pick this same overload and recurse
// without end.
void GameMap::addChild(engine::Node* child)
{
    NOT_BUILT_YET;
    Node::addChild(child);
}

void GameMap::addChild(engine::Node* child, int z)
{
    NOT_BUILT_YET;
    Node::addChild(child, z);
}

// Each of the three overloads goes straight to the Node overload with the same parameters. A step
// needed for every added child must therefore be put in all three.
void GameMap::addChild(engine::Node* child, int z, int tag)
{
    NOT_BUILT_YET;
    Node::addChild(child, z, tag);
}

// The cleanup flag goes to Node as it came, so the caller alone decides it.
void GameMap::removeChild(engine::Node* child, bool cleanup)
{
    NOT_BUILT_YET;
    Node::removeChild(child, cleanup);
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

// The only setter here that reaches the base class, so hiding the map takes effect through Node.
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
