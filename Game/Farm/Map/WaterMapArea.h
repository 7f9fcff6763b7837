#pragma once

#include "Game/Farm/Map/MapAreaBase.h"

#include <vector>

/// The second farm's water, which is unlocked part by part. The parts are numbered from 1; the middle never opens.
class WaterMapArea : public MapAreaBase
{
public:
    bool isTileUnlocked(int x, int y);
    bool isTileUnlocked(int part);
    /// Asks the scripts again.
    void refreshTileUnlockStatus();
    MapPosition getTileMapPosByIndex(int part);

    bool isRectInMap(const engine::Point& world) override;
    bool posBelongToThisArea(const MapPosition& position) override;
    bool isVaildMapPosition(const MapPosition& position) override;
    bool canItemBePlaced(int itemId) override;
    bool isMapPositionInLockTile(int x, int y) override;
    GameMapExpand* getMapExpandLayer() override;
    MapPosition calculateServerPosition(const MapPosition& farCorner, AreaBase* object) override;
    MapPosition calculateServerPosition(const engine::Point& world, AreaBase* object) override;

private:
    std::vector<bool> m_unlocked;
};
