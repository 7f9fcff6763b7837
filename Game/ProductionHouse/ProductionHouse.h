#pragma once

#include "Game/MapObject/Building/ConstructableBuilding.h"

/// A building in which one product at a time is made.
class ProductionHouse : public ConstructableBuilding
{
public:
    using ConstructableBuilding::ConstructableBuilding;

    bool inProducing();
    /// Seconds until the product is done.
    int getRemainingTime();
};
