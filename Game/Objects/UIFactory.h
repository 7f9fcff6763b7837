#pragma once

class AreaBase;
class AreaData;
class MakerUI;

/// Creates the map objects that need more than a constructor, and assembles producers from their configuration files.
/// Objects come autoreleased, except where told otherwise.
class UIFactory
{
public:
    UIFactory() = delete;

    static AreaBase* createMakerWithRanchObject(AreaData* record);
    /// The caller owns this one and the next.
    static AreaBase* createBeeHiveWithRanchObject(AreaData* record);
    static AreaBase* createSupperButterFlyWithRanchObject(AreaData* record);
    /// Kind 1 holds plots, 2 trees, 3 both.
    static AreaBase* createGreenHouseWithRanchObject(AreaData* record, int kind);
    static AreaBase* createFertilizerWithRanchObject(AreaData* record);
    static AreaBase* createWarehouseWithRanchObject(AreaData* record);
    static AreaBase* createWaterWellWithRanchObject(AreaData* record);
    static AreaBase* createDuzovazereWithRanchObject(AreaData* record);
    static AreaBase* createKitchen(AreaData* record);
    static AreaBase* createOrderBoard(AreaData* record);
    static AreaBase* createSeafoodHouse(AreaData* record);
    static AreaBase* createBeautyShop(AreaData* record);
    static AreaBase* createActivityMailBox(AreaData* record);
    static AreaBase* createTreeWarehouse(AreaData* record);
    static AreaBase* createCoffeeHouse(AreaData* record);
    static AreaBase* createWorkshop(AreaData* record);
    static AreaBase* createProductionHouse(AreaData* record);
    static AreaBase* createFortuneWheel(AreaData* record);
    static AreaBase* createMessageBoard(AreaData* record);
    static AreaBase* createCircus(AreaData* record);
    /// The caller owns it.
    static AreaBase* createNewMachinePlugIn(AreaData* record);
    /// Null when its script fails.
    static AreaBase* createLuaMapObject(AreaData* record);

    /// Inputs, parts, animations and tray, as the item's configuration file has them.
    static void assembleMakerUI(MakerUI* maker);
    static void completeSupperButterFlyHomeUI(MakerUI* maker);
    /// Adds the pictures and animations of the parts again.
    static void updateMakerParts(MakerUI* maker);
    /// A construction has ended.
    static void assembleAreaBase(AreaBase* object);
    static void checkAndAddTimeLimitedUI(AreaBase*) {}
};
