#pragma once

class AreaBase;
class AreaData;

/// Moves collectable objects between the farm and their house.
class CollectableHouseController
{
public:
    CollectableHouseController() = delete;

    /// False when the object can't go into the house, and a tip says why.
    static bool onMapSelectToMoveIn(AreaBase* object);
    static bool finishMoveInItem(int objectId);
    static bool finishMoveOutItem(AreaBase* object);
    /// Marks what can go into the house.
    static void runCircleAnimation();
    static void stopCircleAnimation();
    /// False while the map is busy.
    static bool tryMoveInItem();
    static bool tryMoveOutItem(AreaData*) { return true; }
};
