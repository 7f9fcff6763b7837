#pragma once

#include "Engine/Base/Color.h"
#include "Engine/Scene/Node.h"
#include "Game/Farm/Map/AreaItem.h"
#include "Game/Farm/Map/MapPosition.h"

#include <map>
#include <set>
#include <vector>

class AreaBase;
class GameMapBorderLayer;
class GameMapExpand;
class GameMapTileExpand;
class MapTileController;
enum SceneType : int;

/// One area of the farm: its tiles, and what stands on them. Positions are server tiles; "local" ones count from the
/// area's own corner.
class MapAreaBase : public engine::Node
{
public:
    MapAreaBase();
    ~MapAreaBase() override;
    bool init() override;
    void setContentSize(const engine::Size& size) override;
    void draw() override;
    /// Draws the ground ahead of the area's own turn, with its transform.
    void drawRect();

    virtual bool isWorldPointInArea(const engine::Point& world);
    virtual bool isAbsoluteMapPosInArea(const MapPosition& position);
    virtual bool isRelativeMapPosInArea(const MapPosition& local);
    virtual void initVertexColor();
    virtual bool isRectInMap(const engine::Point& world);
    virtual bool posBelongToThisArea(const MapPosition& position);

    // Points of the area's space and tiles

    engine::Point convertToScreen(const MapPosition& position);
    engine::Point convertToScreen(int x, int y);
    /// Between tiles, unrounded.
    engine::Point convertToScreen(const engine::Point& position);
    /// Local.
    virtual MapPosition convertToMap(const engine::Point& point);
    virtual engine::Point convertToMapPoint(const engine::Point& point);
    virtual MapPosition convertToAbsoluteMap(const engine::Point& point);
    /// A far corner that keeps the object inside.
    virtual MapPosition calculateServerPosition(const MapPosition& farCorner, AreaBase* object);
    virtual MapPosition calculateServerPosition(const engine::Point& world, AreaBase* object);
    /// The middle of the object's footprint. With reverse the corner is the near one.
    virtual engine::Point adjustPosition(const MapPosition& farCorner, AreaBase* object, bool reverse = false);
    virtual bool isMapPositionInLockTile(int x, int y);
    virtual bool canItemBePlaced(int itemId);
    virtual GameMapExpand* getMapExpandLayer();
    virtual bool isObjInAreaRange(AreaBase* object);
    virtual bool isVaildMapPosition(const MapPosition& position);
    /// Bottom, right, left, top.
    const engine::Point& getVertex(int index) const { return m_vertices[index & 3]; }

    virtual bool getSelectRectEnabled() { return m_selectRectEnabled; }
    virtual void setSelectRectEnabled(bool enabled) { m_selectRectEnabled = enabled; }
    virtual int getTileWidth() { return m_tileWidth; }
    virtual void setTileWidth(int points) { m_tileWidth = points; }
    virtual int getTileHeight() { return m_tileHeight; }
    virtual void setTileHeight(int points) { m_tileHeight = points; }
    virtual int getMapWidth() { return m_mapWidth; }
    virtual void setMapWidth(int tiles) { m_mapWidth = tiles; }
    virtual int getMapHeight() { return m_mapHeight; }
    virtual void setMapHeight(int tiles) { m_mapHeight = tiles; }
    /// Of the local tile (0, 0).
    virtual int getMapXBase() { return m_mapXBase; }
    virtual void setMapXBase(int x) { m_mapXBase = x; }
    virtual int getMapYBase() { return m_mapYBase; }
    virtual void setMapYBase(int y) { m_mapYBase = y; }
    /// Land beyond the map's size that was bought piece by piece.
    virtual int getExpandWidth() { return m_expandWidth; }
    virtual void setExpandWidth(int tiles);
    virtual int getExpandHeight() { return m_expandHeight; }
    virtual void setExpandHeight(int tiles);
    virtual GameMapBorderLayer* getAreaUpperBorder();
    virtual void setAreaUpperBorder(GameMapBorderLayer* border);
    virtual GameMapBorderLayer* getAreaLowerBorder();
    virtual void setAreaLowerBorder(GameMapBorderLayer* border);
    virtual bool getBackColorEnabled() { return m_backColorEnabled; }
    virtual void setBackColorEnabled(bool enabled) { m_backColorEnabled = enabled; }
    virtual SceneType getOwnerScene() { return m_ownerScene; }
    virtual void setOwnerScene(SceneType scene) { m_ownerScene = scene; }
    virtual GameMapTileExpand* getTileExpand();
    virtual void setTileExpand(GameMapTileExpand* expand);

    /// The farm has grown. What stands on it stays where it is.
    void extend(int width, int depth);
    void setSelectRect(int x, int y, int width, int depth, bool alert);
    engine::Node* getTreeShaderParent();
    void addTreeShadow(engine::Node* shadow);

    // What stands where

    /// Places the object by its far corner, as a child of the area.
    void addObject(AreaBase* object);
    void addObjToMapArea(AreaBase* object);
    void removeObject(AreaBase* object);
    void removeObjFromMapArea(AreaBase* object);
    /// The larger, the nearer to the viewer.
    int getObjOrderIndex(AreaBase* object);

    void initHashMap();
    void releaseHashMap();
    void clearHashMap();
    /// With force it takes tiles from others.
    void addObjToHashMap(AreaBase* object, bool force);
    void removeObjFromHashMap(AreaBase* object);
    /// Null outside.
    AreaBase* getObjInHashMap(int x, int y);
    AreaItem* getAreaItemInHashMap(int x, int y);

    /// Plots under the object don't block it; they are put into the set.
    bool isCollision(AreaBase* object, std::set<AreaBase*>* plots, bool ignoreLock = false);
    bool isObjCollisonInHashMap(AreaBase* object, std::set<AreaBase*>* plots, AreaBase** firstHit, bool ignoreLock);
    /// Plots block it.
    bool isObjCollisonInHashMapConsideSeed(AreaBase* object, AreaBase** firstHit, bool ignoreLock);
    /// By how many tiles each object is covered. False for none.
    bool getCollisionCountMap(AreaBase* object, std::map<AreaBase*, int>& counts);

protected:
    /// Of the area's own farm.
    MapTileController* getMapTileController() const;
    AreaBase* findOverlappedFence(int localX, int localY, AreaBase* object);

    void initRectVectexes();

    std::vector<AreaItem> m_hashMap; ///< column by column
    engine::Point m_origin;          ///< of the local tile (0, 0)
    engine::Ref<engine::Node> m_treeShaderParent;
    int m_gridWidth = 0;
    int m_gridDepth = 0;
    engine::Point m_vertices[4];
    engine::Color4B m_vertexColors[4];
    engine::Point m_selectRect[4];
    bool m_selectRectAlert = false;
    bool m_selectRectEnabled = false;
    int m_tileWidth = 0;
    int m_tileHeight = 0;
    int m_mapWidth = 0;
    int m_mapHeight = 0;
    int m_mapXBase = 0;
    int m_mapYBase = 0;
    int m_expandWidth = 0;
    int m_expandHeight = 0;
    engine::Weak<GameMapBorderLayer> m_areaUpperBorder; ///< behind the area; a child
    engine::Weak<GameMapBorderLayer> m_areaLowerBorder; ///< in front of it
    bool m_backColorEnabled = true;
    bool m_isGroundDrawn = false; ///< in this frame
    SceneType m_ownerScene;
    engine::Weak<GameMapTileExpand> m_tileExpand;

private:
    struct Footprint;
    class CollisionWalk;

    Footprint footprintOf(AreaBase* object) const;
    /// Null outside the grid.
    AreaItem* cellAt(int localX, int localY);
    void growHashMap();
    bool canPlotsMakeRoom() const;
    static bool isPlotThatMakesRoom(const AreaItem& cell);
};
