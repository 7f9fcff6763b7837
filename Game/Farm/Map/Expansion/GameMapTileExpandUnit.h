#pragma once

#include "Game/Farm/Map/Expansion/GameMapExpandTile.h"
#include "Game/Farm/Map/MapPosition.h"

#include <string>

namespace engine
{
class Sprite;
}
class GameMapTileExpand;
class GlobalRenderItem;

/// One piece of land in a ring, locked or unlocked. Rings and pieces are numbered from 1.
class GameMapTileExpandUnit : public GameMapExpandTile
{
public:
    /// The side of the ring.
    enum MapTilePos
    {
        Left = 1,
        Right = 2,
        Corner = 3
    };

    explicit GameMapTileExpandUnit(GameMapTileExpand* owner);

    void update(float dt) override;
    void refresh() override {}
    void initTile() override;
    void initAnimationPlants() override {}

    /// Side 0 keeps the old one.
    void setCoord(int ring, int index, int side);
    int getCoordX() const { return m_ring; }
    int getCoordY() const { return m_index; }
    void setPosType(MapTilePos side);
    MapTilePos getPosType() const { return m_side; }
    /// Like L1-2.
    const std::string& getTileId() const { return m_tileId; }
    void setBaseMapPosition(int x, int y) { m_basePosition = MapPosition(x, y); }
    const MapPosition& getBaseMapPosition() const { return m_basePosition; }
    engine::Sprite* getLock() const { return m_lock; }
    bool isUnlocked();
    void updateStatus();
    void resetColor(bool highlighted);
    void onClicked();
    /// Adds its diamond to one of the batches, and tells its clock when it blinks.
    void render(GlobalRenderItem& plainBatch, GlobalRenderItem& blinkBatch, float& blinkTime);

protected:
    void updateTileId();
    void onEffectDone();

    engine::Weak<GameMapTileExpand> m_owner;
    int m_ring = 0;
    int m_index = 0;
    MapTilePos m_side = Left;
    std::string m_tileId;
    MapPosition m_basePosition;
    engine::Ref<engine::Sprite> m_lock;
    engine::Ref<engine::Sprite> m_picture; ///< while it is touched
    engine::Point m_corners[4];            ///< bottom, right, top, left
    unsigned char m_brightness = 0;        ///< that it adds to the ground
};
