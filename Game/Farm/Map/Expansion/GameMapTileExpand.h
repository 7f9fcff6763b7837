#pragma once

#include "Game/Farm/Map/Expansion/GameMapExpand.h"
#include "Game/Farm/Map/GlobalRenderItem.h"

#include <map>
#include <string>
#include <vector>

class GameMap;
class GameMapTileExpandUnit;
struct MapPosition;

/// The rings of land around a fully grown farm, drawn as diamonds that brighten the ground.
class GameMapTileExpand : public GameMapExpand
{
public:
    GameMapTileExpand();
    ~GameMapTileExpand() override;

    /// Makes the pieces. The numbers don't matter.
    void initExpand(int width, int height) override;
    void render();
    bool isRectInMap(const MapPosition& position) override;

    /// The piece that has the tile, null inside the farm and outside the rings.
    GameMapTileExpandUnit* getTileUnit(const MapPosition& position);
    void onTileClicked(const MapPosition& position);
    void updateStatus(const std::string& tileId);
    /// The first that the player could unlock now.
    GameMapTileExpandUnit* getUnlockableTile();
    void setMap(GameMap* map);

    // Tiles for the map, points for the screen and the tiles

    virtual int getMapWidth() { return m_mapWidth; }
    virtual void setMapWidth(int value) { m_mapWidth = value; }
    virtual int getMapHeight() { return m_mapHeight; }
    virtual void setMapHeight(int value) { m_mapHeight = value; }
    virtual int getScreenWidth() { return m_screenWidth; }
    virtual void setScreenWidth(int value) { m_screenWidth = value; }
    virtual int getScreenHeight() { return m_screenHeight; }
    virtual void setScreenHeight(int value) { m_screenHeight = value; }
    virtual int getTileWidth() { return m_tileWidth; }
    virtual void setTileWidth(int value) { m_tileWidth = value; }
    virtual int getTileHeight() { return m_tileHeight; }
    virtual void setTileHeight(int value) { m_tileHeight = value; }

private:
    void addUnit(int x, int y, int ring, int index, int side);

    engine::Weak<GameMap> m_map;
    int m_ringCount = 2;
    int m_mapWidth = 0;
    int m_mapHeight = 0;
    int m_screenWidth = 0;
    int m_screenHeight = 0;
    int m_tileWidth = 0;
    int m_tileHeight = 0;
    std::vector<GameMapTileExpandUnit*> m_units; ///< children
    std::map<std::string, GameMapTileExpandUnit*> m_unitsByName;
    GlobalRenderItem m_plainBatch;
    GlobalRenderItem m_blinkBatch;
};
