/*
 * Tests the record behind an object on the farm: how long it produces, what finishing early costs,
 * and what its next level needs. Most tests need only an item and a record made from it. The
 * greenhouse test also needs the fixture's controllers, because the time then depends on another
 * record on the same farm and on the scene that is shown. It changes shared game data and has to
 * put that back.
 */
#include "Game/Objects/AreaData.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Tests/Support/ActionQueue.h"

using engine::Dictionary;
using engine::Ref;
using engine::String;

namespace
{
// The type defaults to animals, for tests in which it makes no difference or the number of animals
// counts.
Ref<StoreData> makeItem(int id, const char* type = "animals")
{
    const auto item = Ref<StoreData>::adopt(new StoreData);
    item->setId(id);
    item->setType(type);
    return item;
}

// Several tests pass a temporary item, whose own reference ends with the statement; they rely on
// the record to keep the item.
Ref<AreaData> makeRecord(StoreData* item)
{
    return Ref<AreaData>::adopt(new AreaData(item));
}

// Numbers are given as text too, so the record has to turn a quantity such as "5" into a number
// before it can count with it.
Dictionary* texts(std::initializer_list<std::pair<const char*, const char*>> entries)
{
    Dictionary* const dictionary = Dictionary::create();
    for (const auto& [key, text] : entries)
        dictionary->setObject(String::create(text), key);
    return dictionary;
}

using AreaDataOnFarms = ActionQueue;
}

TEST(AreaData, MoreAnimalsProduceFaster)
{
    const Ref<StoreData> plain = makeItem(1);
    plain->setIntValue("collect_in", 3600);
    const Ref<StoreData> withTable = makeItem(2);
    withTable->setIntValue("collect_in", 3600);
    // A time of its own for exactly three animals.
    withTable->get_collect_ins()->setObject(String::create("1000"), "3");
    // Without a table the time is divided by the animals and rounded up: 3600 / 7 is 514.3 and
    // gives 515. No animals leave it undivided. With a table, three animals take its 1000, and
    // four, which it does not list, take the full 3600.
    const struct
    {
        StoreData* item;
        int animals;
        int seconds;
    } cases[] = {{plain, 0, 3600}, {plain, 3, 1200}, {plain, 7, 515}, {withTable, 3, 1000}, {withTable, 4, 3600}};
    for (const auto& c : cases)
    {
        const Ref<AreaData> coop = makeRecord(c.item);
        coop->setAnimals(c.animals);
        EXPECT_EQ(coop->getCollectInTime(), c.seconds) << c.item->getId() << " with " << c.animals;
    }
}

TEST(AreaData, FinishingACollectableCostsMoreTheLongerItTakes)
{
    // The price climbs more slowly than the time and has a ceiling: 30000 and 1000000 seconds both
    // cost 80. 3599 and 3600 check that there is no jump at the full hour.
    constexpr int cases[][2] = {{60, 20},   {90, 22},   {600, 34},   {1800, 40},   {3599, 44},
                                {3600, 44}, {7200, 49}, {30000, 80}, {1000000, 80}};
    for (const auto& [seconds, cost] : cases)
        EXPECT_EQ(calculateOpCostForColletable(seconds), cost) << seconds;
}

TEST(AreaData, GoesOnAfterTheWarehouseWhereItStopped)
{
    const auto now = static_cast<int64_t>(QMGameStateController::getServerTime());
    const Ref<AreaData> object = makeRecord(makeItem(1));
    object->setStartTime(1000);
    object->updateStartTimeAfterOutofWarehouse();
    EXPECT_EQ(object->getStartTime(), 1000) << "it was never stored";
    // Stored 600 seconds after the start, so those 600 count as done when it comes out, and the
    // start moves to now minus 600.
    object->setStoreTime(1600);
    object->updateStartTimeAfterOutofWarehouse();
    // Two seconds of room, as the clock may tick between the two readings.
    EXPECT_NEAR(static_cast<double>(object->getStartTime()), static_cast<double>(now - 600), 2);
}

TEST_F(AreaDataOnFarms, GrowsInItsOwnGreenhouseAlsoWhileThatFarmIsHidden)
{
    GlobalData* const game = GlobalData::instance();
    const bool wasFast = game->getFastSwitch();
    game->setFastSwitch(true);
    const Ref<StoreData> crop = makeItem(4, "seeds");
    crop->setIntValue("collect_in", 100);
    const Ref<AreaData> plant = makeRecord(crop);
    plant->setObjectId(7);
    // Matches the object id of the greenhouse below; this number is the only link between the two
    // records.
    plant->setGreenHouseId(8);
    const Ref<StoreData> house = makeItem(93, "buildings");
    house->setStringValue("growing_percent", "0.2");
    const Ref<AreaData> greenhouse = makeRecord(house);
    greenhouse->setObjectId(8);
    MapData* const home = game->getMapData(SceneTypeDefault);
    home->addObject(plant);
    home->addObject(greenhouse);

    CSceneManager* const scenes = controllers()->getSceneManager();
    // Both records lie on the default farm, so showing the second farm first proves that the
    // greenhouse is looked up on the plant's farm and not on the shown one. The loop ends on the
    // default farm.
    for (const SceneType shown : {SceneTypeSecondFarm, SceneTypeDefault})
    {
        scenes->setCurrentScene(shown);
        scenes->setWorkingScene(shown, true);
        // The greenhouse takes off a share of 0.2, which leaves 80 of 100 seconds.
        EXPECT_EQ(plant->getCalculatedCollectIn(), 80) << "on farm " << shown;
    }
    // The map data and the switch are shared by all tests in the process.
    home->clearAll();
    game->setFastSwitch(wasFast);
}

TEST(AreaData, AnotherItemTakesOverThePlot)
{
    const Ref<AreaData> plot = makeRecord(makeItem(1, "soil"));
    plot->setObjectId(7);
    plot->setPosX(12);
    plot->setPowderLevel(2);
    plot->setStartTime(99);
    // The place, object id and powder belong to the plot and stay; the start time belongs to the
    // old item and goes back to 0.
    plot->changeStoreData(makeItem(4, "seeds"));
    EXPECT_EQ(plot->getId(), 4);
    EXPECT_EQ(plot->getObjectId(), 7);
    EXPECT_EQ(plot->getPosX(), 12);
    EXPECT_EQ(plot->getPowderLevel(), 2);
    EXPECT_EQ(plot->getStartTime(), 0);
}

TEST(AreaData, KnowsWhatTheNextLevelStillNeeds)
{
    const Ref<StoreData> item = makeItem(9, "buildings");
    engine::Array* const second = engine::Array::create();
    second->addObject(texts({{"id", "3201"}, {"qty", "5"}, {"rp_price", "2"}}));
    second->addObject(texts({{"id", "coins"}, {"qty", "500"}}));
    // An entry that names nothing is dropped, so the four entries give three conditions and the
    // produce moves up to index 2.
    second->addObject(texts({{"qty", "8"}})); // of nothing
    second->addObject(texts({{"produce", "44"}, {"qty", "3"}}));
    // Level 1 comes as a dictionary of id and quantity, level 2 as an array of entries; the record
    // has to read both forms.
    item->addRequiredMaterialsForLevel(1, texts({{"3201", "4"}}));
    item->addRequiredMaterialsForLevel(2, second);

    const Ref<AreaData> barn = makeRecord(item);
    // A new record is at level 0, so it asks for what level 1 needs.
    EXPECT_EQ(barn->getUpgradeCondCount(), 1);
    EXPECT_EQ(barn->getUpgradeCondByIndex(0).qty, 4);
    // An index past the end gives an invalid condition that can still be read.
    EXPECT_EQ(barn->getUpgradeCondByIndex(1).type, kRequireInvalid);

    barn->setUpgradeLevel(1);
    // The conditions are loaded again after the level has changed, now with the list for level 2.
    barn->syncCurrRequiredMaterials();
    ASSERT_EQ(barn->getUpgradeCondCount(), 3);
    EXPECT_EQ(barn->getUpgradeCondByIndex(1).type, kRequireConsumeCoins);
    barn->setCurrObtainedMaterialCount(3201, 2);
    barn->setCurrObtainedMaterialCount("coins", 100);
    barn->setCurrObtainedMaterialCount(44, 1);
    // Adds to the 1 set before, while setCurrObtainedMaterialCount replaces the count.
    barn->addProduceCount(44, 2);
    EXPECT_EQ(barn->getUpgradeObtainedCount(barn->getUpgradeCondByIndex(0)), 2);
    EXPECT_EQ(barn->getUpgradeObtainedCount(barn->getUpgradeCondByIndex(1)), 100);
    EXPECT_EQ(barn->getUpgradeObtainedCount(barn->getUpgradeCondByIndex(2)), 3);
    // The 4 that level 1 took and the 2 gathered so far for level 2.
    EXPECT_EQ(barn->getMaterialConsumeCount(3201), 6);

    barn->setUpgradeLevel(2);
    barn->syncCurrRequiredMaterials();
    // No list exists for a third level, so nothing is left to ask for.
    EXPECT_EQ(barn->getUpgradeCondCount(), 0);
    // Both finished levels count in full, 4 and 5, and the 2 noted as gathered are still added.
    EXPECT_EQ(barn->getMaterialConsumeCount(3201), 11);
}
