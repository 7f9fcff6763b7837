/*
 * Covers the geometry side of a map area: tests of points and tiles, conversions between screen
 * and map, borders and drawing. Tests answer false, getters null and conversions a
 * value-initialised object, all after the NOT_BUILT_YET marker. Only init() and setContentSize()
 * go on to the base Node.
 */
#include "Game/Map/MapAreaBase.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Game/FarmScene/SceneType.h"
#include "Game/Map/MapPosition.h"

// The owner scene is set in the initialiser list, so it already holds SceneTypeDefault when the
// body starts.
MapAreaBase::MapAreaBase() : m_ownerScene(SceneTypeDefault)
{
    NOT_BUILT_YET;
}

MapAreaBase::~MapAreaBase() = default;

bool MapAreaBase::init()
{
    NOT_BUILT_YET;
    return Node::init();
}

void MapAreaBase::setContentSize(const engine::Size& size)
{
    NOT_BUILT_YET;
    // Passes the size on unchanged; without this call the base would never store it.
    Node::setContentSize(size);
}

void MapAreaBase::draw()
{
    NOT_BUILT_YET;
}

void MapAreaBase::drawRect()
{
    NOT_BUILT_YET;
}

bool MapAreaBase::isWorldPointInArea(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

bool MapAreaBase::isAbsoluteMapPosInArea(const MapPosition&)
{
    NOT_BUILT_YET;
    return false;
}

bool MapAreaBase::isRelativeMapPosInArea(const MapPosition&)
{
    NOT_BUILT_YET;
    return false;
}

void MapAreaBase::initVertexColor()
{
    NOT_BUILT_YET;
}

bool MapAreaBase::isRectInMap(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

bool MapAreaBase::posBelongToThisArea(const MapPosition&)
{
    NOT_BUILT_YET;
    return false;
}

// Three overloads share this name. A tile, a pair of ints or a point selects one at compile time,
// so a change of argument type can silently move a call to another.
engine::Point MapAreaBase::convertToScreen(const MapPosition&)
{
    NOT_BUILT_YET;
    return {};
}

engine::Point MapAreaBase::convertToScreen(int, int)
{
    NOT_BUILT_YET;
    return {};
}

engine::Point MapAreaBase::convertToScreen(const engine::Point&)
{
    NOT_BUILT_YET;
    return {};
}

// MapPosition starts with x = 0 and y = 0, so the empty braces give tile (0, 0). It compares equal
// to a real tile (0, 0), and the result alone cannot tell a caller which of them it is.
MapPosition MapAreaBase::convertToMap(const engine::Point&)
{
    NOT_BUILT_YET;
    return {};
}

engine::Point MapAreaBase::convertToMapPoint(const engine::Point&)
{
    NOT_BUILT_YET;
    return {};
}

MapPosition MapAreaBase::convertToAbsoluteMap(const engine::Point&)
{
    NOT_BUILT_YET;
    return {};
}

// Takes a tile, while the overload below takes a point; both give tile (0, 0).
MapPosition MapAreaBase::calculateServerPosition(const MapPosition&, AreaBase*)
{
    NOT_BUILT_YET;
    return {};
}

MapPosition MapAreaBase::calculateServerPosition(const engine::Point&, AreaBase*)
{
    NOT_BUILT_YET;
    return {};
}

engine::Point MapAreaBase::adjustPosition(const MapPosition&, AreaBase*, bool)
{
    NOT_BUILT_YET;
    return {};
}

bool MapAreaBase::isMapPositionInLockTile(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool MapAreaBase::canItemBePlaced(int)
{
    NOT_BUILT_YET;
    return false;
}

// Null here, as in the border and tile getters below, so each result needs a test before use.
GameMapExpand* MapAreaBase::getMapExpandLayer()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool MapAreaBase::isObjInAreaRange(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

bool MapAreaBase::isVaildMapPosition(const MapPosition&)
{
    NOT_BUILT_YET;
    return false;
}

GameMapBorderLayer* MapAreaBase::getAreaUpperBorder()
{
    NOT_BUILT_YET;
    return nullptr;
}

void MapAreaBase::setAreaUpperBorder(GameMapBorderLayer*)
{
    NOT_BUILT_YET;
}

GameMapBorderLayer* MapAreaBase::getAreaLowerBorder()
{
    NOT_BUILT_YET;
    return nullptr;
}

void MapAreaBase::setAreaLowerBorder(GameMapBorderLayer*)
{
    NOT_BUILT_YET;
}

GameMapTileExpand* MapAreaBase::getTileExpand()
{
    NOT_BUILT_YET;
    return nullptr;
}

void MapAreaBase::setTileExpand(GameMapTileExpand*)
{
    NOT_BUILT_YET;
}

void MapAreaBase::extend(int, int)
{
    NOT_BUILT_YET;
}

void MapAreaBase::setSelectRect(int, int, int, int, bool)
{
    NOT_BUILT_YET;
}

engine::Node* MapAreaBase::getTreeShaderParent()
{
    NOT_BUILT_YET;
    return nullptr;
}

void MapAreaBase::addTreeShadow(engine::Node*)
{
    NOT_BUILT_YET;
}

void MapAreaBase::initRectVectexes()
{
    NOT_BUILT_YET;
}
