/*
 * Lays a grid of tiles out as a diamond around the node's own zero point and translates between
 * world points, local tiles and server tiles, which differ by the area's base. Local tile (0, 0)
 * sits at the top corner, with x running down to the left and y down to the right. The corners and
 * origin are derived from map and tile sizes whenever extend() sets the content size. init() calls
 * extend(), so those sizes must be set first; later, setMapWidth() and setMapHeight() alone move
 * nothing. Drawing, tile conversion and the hit test share this geometry, while locked land is
 * looked up in the expansion objects.
 */
#include "Game/Farm/Map/MapAreaBase.h"

#include "Engine/Render/GL.h"
#include "Engine/Render/Primitives.h"
#include "Engine/Render/SpriteBatcher.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/Expansion/GameMapExpandBlock.h"
#include "Game/Farm/Map/Expansion/GameMapExpandLayer.h"
#include "Game/Farm/Map/Expansion/GameMapTileExpand.h"
#include "Game/Farm/Map/Expansion/GameMapTileExpandUnit.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Map/Ground/GameMapBorderLayer.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/AreaBase.h"

#include <GLES2/gl2.h>

#include <algorithm>
#include <cmath>
#include <utility>

using engine::Point;

namespace
{
constexpr int tilesPerBlock = 4;
constexpr engine::Color4B groundTint(0x23, 0x23, 0x23, 0xFF);
constexpr engine::Color4B alertTint(255, 0, 0, 127);
// Adds the ground multiplied by the tint to the ground itself: 0x23 is 35 of 255, so what lies
// beneath gets about 14 percent brighter and black stays black.
constexpr engine::BlendFunc brighten{GL_DST_COLOR, GL_ONE};

/// Positive when c lies to the left of the way from a to b.
float side(const Point& a, const Point& b, const Point& c)
{
    return (b.x - a.x) * (c.y - a.y) - (b.y - a.y) * (c.x - a.x);
}

/// The corners of a diamond as the map keeps them: bottom, right, left, top.
void fillDiamond(const Point corners[4], const engine::Color4B colors[4], const engine::BlendFunc& blend)
{
    engine::Vertex vertices[4];
    for (int i = 0; i < 4; ++i)
        vertices[i] = {{corners[i].x, corners[i].y, 0}, colors[i], {}};
    // Both triangles share the diagonal from right to left, so the corners must come in this order
    // and not around the outline.
    constexpr uint16_t indices[] = {0, 1, 2, 1, 2, 3};
    engine::SpriteBatcher::instance()->drawTriangles({nullptr, blend, nullptr}, vertices, 4, indices, 6);
}
}

MapAreaBase::MapAreaBase() : m_ownerScene(SceneTypeDefault)
{
    m_gridWidth = m_gridDepth = GlobalData::instance()->getMaxMapGridSize() * tilesPerBlock;
    // A virtual call in a constructor runs this class's version; an override gets its turn later,
    // through initRectVectexes().
    initVertexColor();
}

MapAreaBase::~MapAreaBase() = default;

bool MapAreaBase::init()
{
    if (!Node::init())
        return false;
    m_gridWidth += m_expandWidth;
    m_gridDepth += m_expandHeight;
    // With fast switching the area goes by its owner scene, so setOwnerScene() has to come before
    // init().
    const SceneType scene = GlobalData::instance()->getFastSwitch() ? m_ownerScene : currentScene();
    if (scene == SceneTypeSecondFarm)
    {
        m_gridWidth = m_mapWidth;
        m_gridDepth = m_mapHeight;
    }
    // Keeps the grid from being smaller than the land. With 20 map tiles and 4 of expansion, a
    // second farm drops to 20 and comes back up to 24; elsewhere a grid size of 10 gives 40, then
    // 44, and stays there.
    m_gridWidth = std::max(m_gridWidth, m_mapWidth + m_expandWidth);
    m_gridDepth = std::max(m_gridDepth, m_mapHeight + m_expandHeight);
    initHashMap();
    extend(m_mapWidth, m_mapHeight);
    return true;
}

void MapAreaBase::setContentSize(const engine::Size& size)
{
    // The corners come from the map and tile sizes, not from the size passed in.
    initRectVectexes();
    Node::setContentSize(size);
}

void MapAreaBase::initRectVectexes()
{
    // Quarters put the middle of the diamond at zero: 4 by 2 tiles of 100 by 50 points give bottom
    // (-50, -75) and right (150, 25), and the other two mirror them.
    const float halfSum = static_cast<float>(m_mapWidth + m_mapHeight) / 4;
    const float halfDifference = static_cast<float>(m_mapWidth - m_mapHeight) / 4;
    const float width = static_cast<float>(m_tileWidth);
    const float height = static_cast<float>(m_tileHeight);
    m_vertices[0] = {-halfDifference * width, -halfSum * height};
    m_vertices[1] = {halfSum * width, halfDifference * height};
    m_vertices[2] = -m_vertices[1];
    m_vertices[3] = -m_vertices[0];
    m_origin = m_vertices[3];
    initVertexColor();
}

void MapAreaBase::initVertexColor()
{
    std::fill(std::begin(m_vertexColors), std::end(m_vertexColors), groundTint);
}

// A new size moves the origin, so points computed earlier, such as the selection's corners, need
// computing again. Children that aren't an AreaBase reach addObjToHashMap() as null.
void MapAreaBase::extend(int width, int depth)
{
    m_mapWidth = width;
    m_mapHeight = depth;
    growHashMap();
    setContentSize(engine::Size(static_cast<float>(m_tileWidth * (width + depth) / 2),
                                static_cast<float>(m_tileHeight * (width + depth) / 2)));
    // What stood half beyond the land now stands on it.
    for (engine::Object* const child : *getChildren())
        addObjToHashMap(dynamic_cast<AreaBase*>(child), false);
}

// The tile range tests count the expansion in, but the diamond, its origin and the content size
// stay at the map's own size.
void MapAreaBase::setExpandWidth(int tiles)
{
    m_expandWidth = tiles;
    growHashMap();
}

void MapAreaBase::setExpandHeight(int tiles)
{
    m_expandHeight = tiles;
    growHashMap();
}

// Drawing

void MapAreaBase::draw()
{
    // Uses up the flag left by drawRect(), so ground drawn early is skipped once and the draw
    // after that is a normal one.
    if (std::exchange(m_isGroundDrawn, false))
        return;
    if (m_backColorEnabled)
        fillDiamond(m_vertices, m_vertexColors, brighten);
    if (!m_selectRectEnabled)
        return;

    constexpr engine::Color4B alert[] = {alertTint, alertTint, alertTint, alertTint};
    if (m_selectRectAlert)
        fillDiamond(m_selectRect, alert, {});
    else
        fillDiamond(m_selectRect, m_vertexColors, brighten);
    engine::gl::lineWidth(5);
    engine::Primitives::setColor(1, 216.0f / 255, 0, 1);
    // The corners are stored bottom, right, left, top, so going around swaps the last two; the
    // modulo closes the loop.
    constexpr int outline[] = {0, 1, 3, 2};
    for (int i = 0; i < 4; ++i)
        engine::Primitives::line(m_selectRect[outline[i]], m_selectRect[outline[(i + 1) % 4]]);
    engine::Primitives::init();
    engine::gl::lineWidth(1);
}

void MapAreaBase::drawRect()
{
    engine::gl::pushMatrix();
    applyTransform();
    // A flag still set from an earlier drawRect() would make this draw() return at once.
    m_isGroundDrawn = false;
    draw();
    m_isGroundDrawn = true;
    engine::gl::popMatrix();
}

// Takes server tiles and stores points in the corner order fillDiamond() needs: (x, y) is the top,
// adding the width leads left and adding the depth leads right.
void MapAreaBase::setSelectRect(int x, int y, int width, int depth, bool alert)
{
    m_selectRect[0] = convertToScreen(x + width, y + depth);
    m_selectRect[1] = convertToScreen(x, y + depth);
    m_selectRect[2] = convertToScreen(x + width, y);
    m_selectRect[3] = convertToScreen(x, y);
    m_selectRectAlert = alert;
}

engine::Node* MapAreaBase::getTreeShaderParent()
{
    if (!m_treeShaderParent)
    {
        m_treeShaderParent = Node::create();
        addChild(m_treeShaderParent, 0);
    }
    return m_treeShaderParent;
}

void MapAreaBase::addTreeShadow(Node* shadow)
{
    getTreeShaderParent()->addChild(shadow);
}

// Whose tile is it

bool MapAreaBase::isWorldPointInArea(const Point& world)
{
    return isRelativeMapPosInArea(convertToMap(convertToNodeSpace(world)));
}

bool MapAreaBase::isAbsoluteMapPosInArea(const MapPosition& position)
{
    return isRelativeMapPosInArea({position.x - m_mapXBase, position.y - m_mapYBase});
}

bool MapAreaBase::isRelativeMapPosInArea(const MapPosition& local)
{
    // The upper limits are exclusive: with 40 tiles and no expansion, 39 is the last one inside.
    return local.x >= 0 && local.x < m_mapWidth + m_expandWidth && local.y >= 0 &&
           local.y < m_mapHeight + m_expandHeight;
}

bool MapAreaBase::isVaildMapPosition(const MapPosition& position)
{
    return isAbsoluteMapPosInArea(position);
}

bool MapAreaBase::isObjInAreaRange(AreaBase* object)
{
    const MapPosition far = object->getPosAtLocalMap();
    const int x = far.x - m_mapXBase;
    const int y = far.y - m_mapYBase;
    // The far corner lies one past the object's last tile, so here the limit itself counts: on 40
    // tiles, an object standing on 38 and 39 has its corner at 40.
    return x >= 0 && x <= m_mapWidth + m_expandWidth && y >= 0 && y <= m_mapHeight + m_expandHeight;
}

bool MapAreaBase::posBelongToThisArea(const MapPosition&)
{
    return true;
}

bool MapAreaBase::isRectInMap(const Point& world)
{
    // Outside when the way there from the middle leaves the diamond by the edge in that direction.
    const Point point = convertToNodeSpace(world);
    const Point& a = m_vertices[point.x > 0 ? 1 : 2];
    const Point& b = m_vertices[point.y > 0 ? 3 : 0];
    // Opposite signs mean the two corners lie on different sides of the way out. Zero counts too,
    // for a way straight through a corner.
    const bool passesEdge = side({}, point, a) * side({}, point, b) <= 0;
    // The middle and the point are on opposite sides of the edge. With corners (100, 0) and (0,
    // 50), the point (80, 40) gives 5000 and -3000, so it is beyond; a point on the edge gives 0
    // and stays inside.
    const bool isBeyond = side(a, b, {}) * side(a, b, point) < 0;
    return !(passesEdge && isBeyond);
}

// Points of the area's space and tiles

Point MapAreaBase::convertToScreen(const MapPosition& position)
{
    return convertToScreen(position.x, position.y);
}

Point MapAreaBase::convertToScreen(int x, int y)
{
    const int a = x - m_mapXBase;
    const int b = y - m_mapYBase;
    // Cut to whole points, unlike the overload for positions between tiles.
    return {std::trunc(m_origin.x + static_cast<float>((b - a) * m_tileWidth) / 2),
            std::trunc(m_origin.y + static_cast<float>((-a - b) * m_tileHeight) / 2)};
}

Point MapAreaBase::convertToScreen(const Point& position)
{
    const float a = position.x - static_cast<float>(m_mapXBase);
    const float b = position.y - static_cast<float>(m_mapYBase);
    return {m_origin.x + (b - a) * static_cast<float>(m_tileWidth) / 2,
            m_origin.y - (a + b) * static_cast<float>(m_tileHeight) / 2};
}

Point MapAreaBase::convertToMapPoint(const Point& point)
{
    // In half tiles from the top corner, u is y minus x and v is their sum. With tiles of 100 by
    // 50, a point 50 right of and 75 below the origin has u = 1 and v = 3, which is tile (1, 2).
    const float u = (point.x - m_origin.x) / (static_cast<float>(m_tileWidth) / 2);
    const float v = (m_origin.y - point.y) / (static_cast<float>(m_tileHeight) / 2);
    return {(v - u) / 2, (v + u) / 2};
}

MapPosition MapAreaBase::convertToMap(const Point& point)
{
    const Point tile = convertToMapPoint(point);
    return {static_cast<int>(tile.x), static_cast<int>(tile.y)};
}

MapPosition MapAreaBase::convertToAbsoluteMap(const Point& point)
{
    const MapPosition local = convertToMap(point);
    return {local.x + m_mapXBase, local.y + m_mapYBase};
}

MapPosition MapAreaBase::calculateServerPosition(const MapPosition& farCorner, AreaBase* object)
{
    const AreaBaseDimention size = object->getDimention();
    // The limits passed on are sizes counted from the area's own corner, so the base comes off
    // first and goes back on afterwards.
    MapPosition local(farCorner.x - m_mapXBase, farCorner.y - m_mapYBase);
    local.standardNumber(size.xDimention, size.yDimention, m_mapWidth + m_expandWidth, m_mapHeight + m_expandHeight);
    return {local.x + m_mapXBase, local.y + m_mapYBase};
}

MapPosition MapAreaBase::calculateServerPosition(const Point& world, AreaBase* object)
{
    const AreaBaseDimention size = object->getDimention();
    MapPosition local = convertToMap(convertToNodeSpace(world));
    local.standardNumber(size.xDimention, size.yDimention, m_mapWidth + m_expandWidth, m_mapHeight + m_expandHeight);
    return local;
}

Point MapAreaBase::adjustPosition(const MapPosition& farCorner, AreaBase* object, bool reverse)
{
    const AreaBaseDimention size = object->getDimention();
    const int direction = reverse ? 1 : -1;
    // The opposite corner of the footprint: from far corner (10, 10), a 4 by 2 object reaches back
    // to (6, 8), and the middle falls on (8, 9). Coordinates below 0 are held at 0, which shortens
    // the diagonal.
    const MapPosition other(std::max(0, farCorner.x + direction * size.xDimention),
                            std::max(0, farCorner.y + direction * size.yDimention));
    return convertToScreen(farCorner).midpoint(convertToScreen(other));
}

// Land that isn't the player's yet

MapTileController* MapAreaBase::getMapTileController() const
{
    return controllers()->getMapTileController(m_ownerScene);
}

GameMapExpand* MapAreaBase::getMapExpandLayer()
{
    // The scene being worked in decides which kind of land is returned, while the controller it
    // comes from is the owner scene's.
    if (controllers()->getSceneManager()->getCurrentWorkingScene() == SceneTypeDefault)
        return getMapTileController()->getGameMapExpandLayer();
    return getMapTileController()->getGameMapExpandBlock();
}

bool MapAreaBase::isMapPositionInLockTile(int x, int y)
{
    // A tile unit settles the question alone. Only without one is the expansion land asked, and
    // with neither the position counts as not locked.
    if (GameMapTileExpand* const rings = getTileExpand())
        if (GameMapTileExpandUnit* const unit = rings->getTileUnit({x, y}))
            return !unit->isUnlocked();
    GameMapExpand* const land = getMapExpandLayer();
    return land && !land->isMapPositionUnlocked(x, y);
}

bool MapAreaBase::canItemBePlaced(int)
{
    return true;
}

GameMapBorderLayer* MapAreaBase::getAreaUpperBorder()
{
    return m_areaUpperBorder;
}

void MapAreaBase::setAreaUpperBorder(GameMapBorderLayer* border)
{
    m_areaUpperBorder = border;
}

GameMapBorderLayer* MapAreaBase::getAreaLowerBorder()
{
    return m_areaLowerBorder;
}

void MapAreaBase::setAreaLowerBorder(GameMapBorderLayer* border)
{
    m_areaLowerBorder = border;
}

// Null is an ordinary answer here, and callers have to test for it: isMapPositionInLockTile() then
// moves on to the expansion land.
GameMapTileExpand* MapAreaBase::getTileExpand()
{
    return m_tileExpand;
}

void MapAreaBase::setTileExpand(GameMapTileExpand* expand)
{
    m_tileExpand = expand;
}
