/*
 * Exercises the remembered order of stored goods, the decoration warehouse and the storehouse
 * building, using the real game data and controllers. The fixture registers three item definitions
 * and puts six objects on the default farm; the tests then store, sell or rebuild by the ids of
 * those objects. Farm, store dictionary and warehouses are shared by the whole process, so
 * whatever a test leaves in them has to be emptied before the next one fills them again.
 */
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Goods/Warehouse/LRUWarehouseDataListUtil.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Library/Files/IFileManager.h"
#include "Tests/Support/ActionQueue.h"
#include "Tests/Support/MapObjects.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace
{
constexpr MapItem bench{1001, "decorations", 2, 2};
constexpr MapItem dairy{2201, "gear", 8, 8};
constexpr MapItem house{30005, "buildings", 8, 8, 0, "storehouse"};

class WarehouseTest : public ActionQueue
{
protected:
    WarehouseTest()
    {
        for (const MapItem& item : {bench, dairy, house})
            GlobalData::instance()->getStoreDict()->setObject(makeItem(item), std::to_string(item.id));
        // Odd ids become benches and even ones dairies: 1, 3 and 5 are decorations, 2, 4 and 6 are
        // gear. The tests count on this split.
        for (int id = 1; id <= 6; ++id)
            farm.addObject(makeRecord(id % 2 ? bench : dairy, 0, 0, id));
    }
    ~WarehouseTest() override
    {
        farm.clearAll();
        // Lets go of the dictionary that a test may have handed over, so that a later building
        // doesn't start from its ids.
        warehouses.setStorehouseItems(nullptr);
        warehouses.clear();
        warehouses.getDecorationWarehouseContext()->clear();
        GlobalData::instance()->getStoreDict()->removeAll();
    }

    MapData& farm = *GlobalData::instance()->getMapData(SceneTypeDefault);
    WarehouseController& warehouses = *controllers()->getWarehouseController();
};
}

TEST_F(WarehouseTest, TheOrderOnTheDeviceIsAppliedToWhatIsStored)
{
    const std::string path = getApp()->getAppContext()->getCachePath() + "/warehouse_order";
    const struct
    {
        const char* file;
        std::list<int> stored;
        std::list<int> ordered;
    } cases[] = {
        {"2,1,", {1, 2, 3}, {1, 2, 3}},          // each one goes to the front
        {"3,9,", {1, 3}, {3, 1}},                // 9 isn't stored
        {"2", {3, 2}, {2, 3}},                   // without its last comma
        {"99999999999999,x2,,", {1, 2}, {2, 1}}, // garbage
    };
    for (const auto& each : cases)
    {
        getApp()->getFileManager()->writeToFile(path.c_str(), each.file, strlen(each.file));
        // A copy, because the loader reorders the list in place and the row is const.
        std::list<int> list = each.stored;
        // Ids are taken from left to right and each stored one moves to the front. With "2,1," the
        // list 1, 2, 3 becomes 2, 1, 3 and then 1, 2, 3 again, so the last id in the file ends up
        // first.
        LRUWarehouseDataListUtil::loadStorageDataToList(path, list);
        EXPECT_EQ(list, each.ordered) << each.file;
    }
    LRUWarehouseDataListUtil::saveStorageDataByList(path, {7, 0, 12});
    std::vector<char> bytes;
    getApp()->getFileManager()->readFromFile(path.c_str(), bytes);
    // A zero is left out on saving, and a comma follows the last id too.
    EXPECT_STREQ(bytes.data(), "7,12,");
}

TEST_F(WarehouseTest, TheDecorationWarehouseSellsWhatWasStoredFirst)
{
    const std::string section = R"({"level": 1, "setting": {"capacity": [10, 20], "upgrade": {"1": {"5": 1}}}})";
    Zentik::CJSONReader reader;
    ASSERT_TRUE(reader.parse(section.data(), section.size()));
    warehouses.parseDecorationWarehouse(reader.getRootDataObject());
    DecorationWarehouseContext& decorations = *warehouses.getDecorationWarehouseContext();
    // The level counts from zero within the capacities: level 1 takes the second entry, 20. There
    // is no third one, hence -1 for the next level.
    EXPECT_EQ(decorations.getCurrentCapacity(), 20);
    EXPECT_EQ(decorations.getNextLevelCapacity(), -1);
    EXPECT_TRUE(decorations.isMaxLevel());

    for (const int id : {1, 3, 5, 1}) // 1 is stored already the second time
        decorations.moveToDecorationWarehouseByObjectId(id);
    // Four moves, but only three objects: storing 1 again doesn't count it twice. It does put 1
    // behind 3 and 5, which makes those two the oldest and the first to be sold.
    EXPECT_EQ(decorations.getCurrentStorageNum(), 3);
    std::vector<int> sold;
    warehouses.sellStorage(WarehouseTypeDecoration, bench.id, 2, sold);
    EXPECT_THAT(sold, ElementsAre(3, 5));
    EXPECT_FALSE(farm.getAreaDataByOID(3));
    EXPECT_EQ(decorations.getCurrentStorageNum(), 1);
    // The sale is only queued until now; posting the actions is what makes it show up in sent().
    QMGameStateController::instance()->postActions(true);
    EXPECT_THAT(sent(), testing::HasSubstr("warehouseSellItems"));
}

/// The building is made anew with each load of the map, also without fresh data from the server.
TEST_F(WarehouseTest, ANewBuildingHoldsWhatTheOldOneHeld)
{
    engine::Dictionary* const items = engine::Dictionary::create();
    for (const int id : {2, 4, 5, 6}) // 5 is the other farm's; here it stands on the ground
    {
        items->setObject(engine::Integer::create(1), std::to_string(id));
        farm.getAreaDataByOID(id)->setPlaceType(id == 5 ? placeOnGround : storeInWareHouse);
    }
    warehouses.setStorehouseItems(items);
    warehouses.setIsExsitWarehouse(true);
    const auto build = [] { return engine::Ref<BuildingUI>::adopt(new BuildingUI(makeRecord(house, 0, 0, 50))); };

    engine::Ref<BuildingUI> building = build();
    // Four ids are in the dictionary, but 5 stands on the ground, so the dairies 2, 4 and 6
    // remain.
    EXPECT_EQ(building->getStorageNum(dairy.id), 3);
    building->removeStoreage(4, dairy.id);
    std::vector<int> sold;
    building->sellStorage(dairy.id, 1, &sold);
    building->addStoreData(makeObject(dairy, 0, 0, 4));
    const std::list<int> held = building->getSortedArray();
    // The old building is released before the new one is made, so the new one has to find its
    // contents in what outlives a building.
    building = nullptr;
    building = build();
    std::list<int> again = building->getSortedArray();
    EXPECT_THAT(again, testing::UnorderedElementsAreArray(held));
    // Three were held, one was taken out, one sold and one put back: 3 - 1 - 1 + 1 = 2.
    EXPECT_EQ(building->getCurStorageNum(), 2);
}
