#pragma once

#include "Game/Farm/Map/MapAreaBase.h"

/// The main land of a farm.
class MainMapArea : public MapAreaBase
{
public:
    bool posBelongToThisArea(const MapPosition& position) override;
    bool isRectInMap(const engine::Point& world) override;
};
