/*
 * Overrides the map area's answers on position, placing and expansion for land whose tiles are
 * counted from a base of its own.
 */
#pragma once

#include "Game/Farm/Map/MapAreaBase.h"

/// The home farm's extra land for buildings.
class BuildingArea : public MapAreaBase
{
public:
    bool posBelongToThisArea(const MapPosition& position) override;
    bool isRectInMap(const engine::Point& world) override;
    using MapAreaBase::calculateServerPosition;
    MapPosition calculateServerPosition(const engine::Point& world, AreaBase* object) override;
    bool canItemBePlaced(int itemId) override;
    GameMapExpand* getMapExpandLayer() override;
};
