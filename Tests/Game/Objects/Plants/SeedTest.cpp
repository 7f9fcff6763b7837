/*
 * Checks how a single plot grows, is fertilized, is harvested and reacts to a greenhouse, without
 * a whole game around it. The fixture puts two items into the catalogue, builds a map with one
 * plot of soil and holds the clock, which the tests set by hand. Each test sows the carrot first,
 * then moves the time or calls the plot, and reads back percent, seconds left or state. What would
 * go to the server is collected by the ActionQueue base.
 */
#include "Game/Objects/Plants/Seed.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Files/Files.h"
#include "Engine/Platform/Clock.h"
#include "Game/Common/CStoreController.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Plants/FertilizerUI.h"
#include "Game/Objects/Plants/GreenHouse.h"
#include "Tests/Support/ActionQueue.h"
#include "Tests/Support/Paint.h"
#include "Tests/Support/Stage.h"

#include <filesystem>

using engine::Ref;

namespace
{
constexpr int soil = 1;
constexpr int carrot = 3;
// With 100 seconds, one second is one percent, so the numbers in the tests can be read as either
// until something changes the speed.
constexpr int growthSeconds = 100;

Ref<StoreData> makeItem(int id, const char* type)
{
    const auto item = Ref<StoreData>::adopt(new StoreData);
    item->setId(id);
    item->setType(type);
    item->setIntValue("collect_in", growthSeconds);
    return item;
}

/// A plot of soil on a farm, at a time that stands still.
class SeedTest : public ActionQueue
{
protected:
    // The order counts: the soil must be in the catalogue before its record is made from it, and
    // the map must be in the scene before the plot is added.
    SeedTest()
    {
        setTime(0);
        drawCrop();
        engine::Dictionary* const items = GlobalData::instance()->getStoreDict();
        items->setObject(makeItem(soil, "soil"), std::to_string(soil));
        items->setObject(makeItem(carrot, "seeds"), std::to_string(carrot));
        GlobalData::instance()->setCurrentMapSize({48, 48});
        map = Ref<GameMap>::adopt(new GameMap(48, 48, SceneTypeDefault));
        GameScene::sharedInstance()->gameMap = map;
        stage.add(map);

        const auto record = Ref<AreaData>::adopt(new AreaData(GlobalData::instance()->getStoreData(soil)));
        record->setObjectId(7);
        record->setPosX(10);
        record->setPosY(10);
        plot = Ref<Seed>::adopt(new Seed(record));
        map->addObject(plot);
    }
    ~SeedTest() override
    {
        engine::Clock::set(0);
        plot = nullptr;
        map->removeFromParent();
        // The shared scene outlasts the fixture, so it must not hold on to this test's map.
        GameScene::sharedInstance()->gameMap = nullptr;
    }

    static void drawCrop()
    {
        const std::string id = std::to_string(carrot);
        const std::string folder = engine::Files::getWritablePath() + "localItemResources/" + id + "/";
        std::filesystem::create_directories(folder);
        // Paints 3_0.png to 3_4.png, one for each of the stages 0 to 4.
        for (int stage = 0; stage <= 4; ++stage)
            paintFile(folder + id + "_" + std::to_string(stage) + ".png", {"G"});
        engine::Files::addSearchPath(engine::Files::getWritablePath());
    }
    /// Since the test began.
    void setTime(int seconds) { engine::Clock::set(begin + int64_t{seconds} * 1'000'000); }

    // In microseconds, cut to a whole second. As a member's initializer it runs before the
    // constructor's body, where setTime already needs it.
    const int64_t begin = engine::Clock::seconds() * 1'000'000;
    Stage stage;
    Ref<GameMap> map;
    Ref<Seed> plot;
};
}

TEST_F(SeedTest, GrowsByTheServersClockThroughItsStages)
{
    plot->applySeed(carrot, false);
    const struct
    {
        // A new stage begins with each quarter: 24 seconds are still stage 0, 25 are stage 1, 99
        // are stage 3 and 100 are stage 4. Long after that, percent stays at 100 and the time left
        // at 0 rather than below.
        int seconds, percent, left, stage;
    } cases[] = {{0, 0, 100, 0}, {24, 24, 76, 0}, {25, 25, 75, 1}, {99, 99, 1, 3}, {100, 100, 0, 4}, {5000, 100, 0, 4}};
    for (const auto& c : cases)
    {
        setTime(c.seconds);
        EXPECT_EQ(plot->remainingProcessingTimeInPercentage(), c.percent) << c.seconds;
        EXPECT_EQ(plot->remainingProcessingTime(), c.left) << c.seconds;
        // The stage sits above the low 16 bits of the state code, which the shift drops.
        EXPECT_EQ(plot->getCurrentStateCode() >> 16, c.stage) << c.seconds;
    }
}

TEST_F(SeedTest, FertilizerShortensTheGrowthAndSprinklersKeepTheProgress)
{
    plot->applySeed(carrot, false);
    // The share is a fraction of the whole growth, so 0.25 gives 25 percent while the clock stands
    // at 0.
    plot->growByPercent(0.25f);
    EXPECT_EQ(plot->remainingProcessingTimeInPercentage(), 25);
    setTime(25);
    plot->applySprinkle(142, true);
    // 25 percent from the fertilizer and 25 from the seconds since make 50. The sprinkler changes
    // the speed from here on, not what has grown; 1 is left for rounding.
    EXPECT_NEAR(plot->remainingProcessingTimeInPercentage(), 50, 1);
    plot->growByPercent(1);
    EXPECT_EQ(plot->getCurrentState(), PlantStateRipe);
}

TEST_F(SeedTest, UsesAFertilizerOnlyWhileThePlayerHoldsIt)
{
    const auto item = makeItem(60, "special_events");
    item->setStringValue("kind", "fertilizer");
    item->setIntValue("percent", 1); // a whole number, as in the catalogue
    item->setIntValue("uses", 5);
    const auto record = Ref<AreaData>::adopt(new AreaData(item));
    record->setObjectId(9);
    const auto pack = Ref<FertilizerUI>::adopt(new FertilizerUI(record));
    map->addObject(pack);
    const auto enter = [](int state) { getApp()->getEventCenter()->sigMapStateChanged(state); };
    GlobalData::instance()->getPlayerData()->setNormalFertilizerCount(1);

    plot->applySeed(carrot, false);
    map->setSelectionObject(pack);
    // The pack is taken up and put down again, so the plot must not draw on it although it was
    // selected.
    enter(GameMapState_special_event);
    enter(GameMapState_normal);
    plot->fertilizeNormal();
    // The ordinary fertilizer gives a quarter. The pack, whose percent of 1 means the whole
    // growth, would have made the plot ripe.
    EXPECT_EQ(plot->remainingProcessingTimeInPercentage(), 25);
    EXPECT_EQ(record->getIntValue("times_used"), 0);

    map->setSelectionObject(pack);
    plot->fertilizeSeed();
    EXPECT_EQ(plot->getCurrentState(), PlantStateRipe);
    EXPECT_EQ(record->getIntValue("times_used"), 1);
}

TEST_F(SeedTest, IsHarvestedOnceHoweverOftenItIsTapped)
{
    plot->applySeed(carrot, false);
    plot->harvest();
    EXPECT_TRUE(plot->isSeeded()) << "it is not ripe";

    setTime(growthSeconds);
    plot->harvest();
    plot->harvest();
    // Sowing and harvest go out together here. The second harvest call must leave no second
    // collect_product.
    queue.postActions(true);
    EXPECT_EQ(sent(), "MobileDataHandler.handle: add_plant collect_product");
}

TEST_F(SeedTest, KeepsItsProgressWhenAGreenhouseComesAndGoes)
{
    const auto item = makeItem(93, "buildings");
    item->setStringValue("growing_percent", "0.2");
    const auto record = Ref<AreaData>::adopt(new AreaData(item));
    // The house's place is two tiles from the plot at 10, 10 on both axes, and its 6 by 6 tiles
    // take the plot in.
    record->setObjectId(8);
    record->setPosX(8);
    record->setPosY(8);
    record->setSizeX(6);
    record->setSizeY(6);
    GlobalData::instance()->getMapData(0)->addObject(record);
    plot->applySeed(carrot, false);
    setTime(40);

    const auto house = Ref<GreenHouse>::adopt(new GreenHouse(record, GreenHouseOfCrops));
    map->addObject(house);
    house->checkIfInGreehouse();
    EXPECT_NEAR(plot->remainingProcessingTimeInPercentage(), 40, 1);
    // 40 of 100 seconds are done, so 60 percent remain. With a fifth saved the whole growth takes
    // 80 seconds, and 60 percent of that is 48.
    EXPECT_NEAR(plot->remainingProcessingTime(), 48, 1) << "a fifth of its time is saved";

    // Called while the house still stands. The 60 percent that remain count by the full 100
    // seconds again, which makes 60.
    house->updatePlantsOnSellGreenHouse();
    EXPECT_NEAR(plot->remainingProcessingTimeInPercentage(), 40, 1);
    EXPECT_NEAR(plot->remainingProcessingTime(), 60, 1);
    map->removeObject(house);
}
