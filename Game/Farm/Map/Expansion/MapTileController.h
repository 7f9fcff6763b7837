#pragma once

#include "Engine/Base/Object.h"

#include <set>
#include <string>
#include <utility>
#include <vector>

class GameMapExpandBlock;
class GameMapExpandLayer;

/// Knows which pieces of extra land the player has unlocked: numbered tiles, and the pieces of the rings around a fully
/// grown farm. One for each farm.
class MapTileController
{
public:
    MapTileController();

    // Numbered tiles, from 0. An invalid index is ignored, and answered with false, 0, or 1 for sizes.

    void reset();
    int getTileNumber();
    void setTileNumber(int number) { m_tileNumber = number; }
    bool checkIndex(int index);
    void setUnlocked(int index);
    bool isUnlocked(int index);
    /// The story that unlocks the tile.
    void setStoryID(int index, int story);
    int getStoryID(int index);
    void setUnlockCondition(int index, int condition);
    int getUnlockCondition(int index);
    void setMapPosition(int index, int x, int y);
    int getMapPositionX(int index);
    int getMapPositionY(int index);
    void setSize(int index, int width, int height);
    int getSizeX(int index);
    int getSizeY(int index);
    /// -1 when all are unlocked.
    int getFirstLockedTileInOrder();
    int getUnlockTileCount();
    int getUnlockTileCountTotally();
    /// Steps count from 1.
    bool isStorySkipped(int story, int step);
    void setStorySkipHistory(int story, int step);
    /// Items that may stand in building areas.
    void addWhiteIds(int itemId);
    bool isWhiteId(int itemId);
    const std::vector<int>& getWhtieIdVec() const { return m_whiteIds; }
    /// The player's level from which building areas grow.
    int getUnlockLevel() const { return m_unlockLevel; }
    void setUnlockLevel(int level) { m_unlockLevel = level; }
    /// Tells the server that the tile is unlocked. Marks nothing here.
    void requestExpandTile(int index);
    void showExpandTaskPanel(int index);
    void updateLocalTileLockState() {}
    void checkTileLockState() {}

    // Rings, from 1. Kind 1 is the left side, 2 the right side, 3 the corner. Scripts know what is unlocked.

    /// The home farm has reached its full size, and grows in rings from then on.
    static bool isFullyGrown();
    /// Like L1-2: ring 1, second piece of the left side.
    static std::string ringPieceName(int ring, int index, int kind);
    bool isTileUnlocked(const std::string& name);
    bool isTileUnlocked(int ring, int index, int kind);
    bool canUnlockTile(int ring, int index, int kind);
    int getLoopNum();
    /// Tiles that the rings add.
    int getExpandWidth();
    int getExpandHeight();

    GameMapExpandBlock* getGameMapExpandBlock() const;
    void setGameMapExpandBlock(GameMapExpandBlock* block);
    GameMapExpandLayer* getGameMapExpandLayer() const;
    void setGameMapExpandLayer(GameMapExpandLayer* layer);

protected:
    struct Tile
    {
        bool unlocked = false;
        int unlockCondition = 0;
        int story = 0;
        int x = 0;
        int y = 0;
        int width = 0;
        int height = 0;
    };

    /// Null for an invalid index.
    Tile* tileAt(int index);

    std::set<std::pair<int, int>> m_skippedStories; ///< story and step
    std::vector<int> m_whiteIds;
    int m_unlockLevel = 0;
    int m_tileNumber = 9;
    Tile m_tiles[9];
    engine::Weak<GameMapExpandBlock> m_expandBlock;
    engine::Weak<GameMapExpandLayer> m_expandLayer;
};
