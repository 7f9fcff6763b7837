#pragma once

#include "Game/Farm/Map/Expansion/GameMapExpandBlock.h"
#include "Game/Farm/Map/MapPosition.h"

namespace engine
{
class Event;
class Touch;
}

/// Grid of land over the home farm's building area.
class BuildingAreaExpandBlock : public GameMapExpandBlock
{
public:
    void setTilesCount(int rows, int columns) override;
    void initTiles() override;
    MapPosition convertToTilePositon(int x, int y) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
};
