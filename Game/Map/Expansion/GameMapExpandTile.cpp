/*
 * Answers questions about one tile with empty values: null for areas and nodes, and default-built
 * points and map positions. Geometry.h and MapPosition.h are included because returning those
 * types by value needs their full definitions. Only onEnter and onExit pass control on, to the
 * Node base class.
 */
#include "Game/Map/Expansion/GameMapExpandTile.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Map/MapPosition.h"

GameMapExpandTile::GameMapExpandTile()
{
    NOT_BUILT_YET;
}

GameMapExpandTile::~GameMapExpandTile() = default;

void GameMapExpandTile::initTile()
{
    NOT_BUILT_YET;
}

void GameMapExpandTile::initAnimationPlants()
{
    NOT_BUILT_YET;
}

void GameMapExpandTile::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

// The empty braces build a default MapPosition. The value carries no sign of whether a panel
// exists, so a caller can't use it as a test.
MapPosition GameMapExpandTile::getWoodPanelMapPosition()
{
    NOT_BUILT_YET;
    return {};
}

// The result is null, so test it before following the pointer.
MapAreaBase* GameMapExpandTile::getParentArea()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Point GameMapExpandTile::randPosInTile()
{
    NOT_BUILT_YET;
    return {};
}

void GameMapExpandTile::runAfterExpandAnim()
{
    NOT_BUILT_YET;
}

void GameMapExpandTile::update(float)
{
    NOT_BUILT_YET;
}

void GameMapExpandTile::refresh()
{
    NOT_BUILT_YET;
}

// The base call is qualified with Node:: because a plain onEnter() would call this method again
// without end.
void GameMapExpandTile::onEnter()
{
    NOT_BUILT_YET;
    Node::onEnter();
}

// Node's part runs last, as in onEnter, so in both directions this class's own statement comes
// before the base's.
void GameMapExpandTile::onExit()
{
    NOT_BUILT_YET;
    Node::onExit();
}

void GameMapExpandTile::expand()
{
    NOT_BUILT_YET;
}

void GameMapExpandTile::setSpecial(bool)
{
    NOT_BUILT_YET;
}

AreaBase* GameMapExpandTile::getContainAreaBase()
{
    NOT_BUILT_YET;
    return nullptr;
}

// The int is unnamed, so every value gives the same null that getContainAreaBase returns. Callers
// of either must cope with having no area.
AreaBase* GameMapExpandTile::getSpecifyAreaBase(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Point GameMapExpandTile::getContainAreaBasePosition()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point GameMapExpandTile::getWoodPanelPosition()
{
    NOT_BUILT_YET;
    return {};
}

void GameMapExpandTile::showWoodBoard()
{
    NOT_BUILT_YET;
}

// Returns null, while getWoodPanelPosition still returns a point. Having a position therefore
// doesn't mean there is a node to go with it.
engine::Node* GameMapExpandTile::getWoodPanel()
{
    NOT_BUILT_YET;
    return nullptr;
}

void GameMapExpandTile::setWoodBoardVisble(bool)
{
    NOT_BUILT_YET;
}

void GameMapExpandTile::setTransparent(bool)
{
    NOT_BUILT_YET;
}

void GameMapExpandTile::showWaitExpandArrow()
{
    NOT_BUILT_YET;
}

void GameMapExpandTile::hideWaitExpandArrow()
{
    NOT_BUILT_YET;
}

void GameMapExpandTile::blink(bool)
{
    NOT_BUILT_YET;
}

void GameMapExpandTile::runExpandAnim()
{
    NOT_BUILT_YET;
}
