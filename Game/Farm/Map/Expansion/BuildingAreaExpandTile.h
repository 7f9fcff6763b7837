#pragma once

#include "Game/Farm/Map/Expansion/GameMapExpandTile.h"
#include "Game/Farm/Map/MapPosition.h"

class MapAreaBase;

/// A piece of land in the home farm's building area.
class BuildingAreaExpandTile : public GameMapExpandTile
{
public:
    BuildingAreaExpandTile();

    void initTile() override;
    MapPosition getWoodPanelMapPosition() override;
    MapAreaBase* getParentArea() override;
    void runAfterExpandAnim() override;
};
