#pragma once

#include "Game/Farm/Map/Expansion/GameMapExpand.h"
#include "Game/Farm/Map/MapPosition.h"

#include <functional>
#include <set>
#include <vector>

namespace engine
{
class Event;
class Touch;
}
class AreaBase;
class GameMapExpandTile;

/// Grid of land over the second farm, unlocked piece by piece.
class GameMapExpandBlock : public GameMapExpand
{
public:
    GameMapExpandBlock();
    ~GameMapExpandBlock() override;

    /// Makes the pieces. The MapTileController knows their places.
    void setTilesCount(int rows, int columns) override;
    virtual void initTiles();
    /// Null outside the grid.
    virtual GameMapExpandTile* getTile(int row, int column);
    /// The place in the grid, (-1, -1) outside.
    virtual MapPosition convertToTilePositon(int x, int y);

    /// Opens a piece that is free from the start.
    void initExpand(int row, int column) override;
    void onEnter() override;
    void onExit() override;
    void registerWithTouchDispatcher() override;
    void expand() override;
    void blinkTile(bool on) override;
    bool canExpand() override;
    void closeExpandDialogCallBack(bool withoutUnlock) override;
    bool isUnlocked(int row, int column) override;
    bool isAreaBaseUnlocked(int itemId) override;
    bool isMapPositionUnlocked(int x, int y) override;
    bool isMapPosintonUnlocking(int x, int y) override;
    int getMapPositionTileIdx(int x, int y) override;

    GameMapExpandTile* getTile(int id);
    GameMapExpandTile* getTileByMapPos(int x, int y);
    /// All on which the object stands.
    void getAreaBaseOccupancyTiles(std::set<GameMapExpandTile*>& tiles, AreaBase* object);
    /// The locked piece that must be unlocked before this one. Null when it is free to go.
    GameMapExpandTile* getDependTileRecur(GameMapExpandTile* tile);
    /// The one to unlock next, or null.
    GameMapExpandTile* getCurrentDependTile();
    void initWoodBoards();
    void refreshWoodBoard();
    void initTilePlantAnimations();
    void setAllTilesTransparent(bool transparent);

    // Leading the player there

    /// Whether there is a board to point at.
    bool showArrow(GameMapExpandTile* tile);
    bool showArrowToTile(int id);
    bool showArrowToCurrentTile();
    void focusCurrentTile();
    void enterExpandLayer(GameMapExpandTile* tile);
    using GameMapExpand::showExpandTaskPanel;
    void showExpandTaskPanel(int id);

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

protected:
    void makeTiles(int rows, int columns, const std::function<GameMapExpandTile*()>& makeTile);
    /// Gives the piece in that place of the grid its id.
    void initTile(int id, int row, int column, const engine::Point& position);
    /// The locked piece under the touch, or null.
    GameMapExpandTile* getLockedTile(engine::Touch* touch);
    /// A tap on a locked piece that isn't just being unlocked. Null when the touch was none.
    GameMapExpandTile* endTouch(engine::Touch* touch);

    std::vector<GameMapExpandTile*> m_tiles; ///< children, row by row
    int m_currentTileId = 0;
    int m_rows = 0;
    int m_columns = 0;
    int m_tileNumber = 0; ///< those with an id
    bool m_isTouchMoved = false;

private:
    void chooseStory(int id);
};
