/*
 * Checks how GameMap buys, places, moves, turns, sells, removes and loads objects. Tests change
 * its mode through the event centre, shift the floating or moving object and press the tick by
 * confirm(). They then compare the tiles, read by at(), with the farm actions that saved() takes
 * out of the queue. The global data outlives a test, so the fixture clears the farm both before
 * and after. Moves name the corner beyond the object's last tile, while at() names a tile itself.
 */
#include "Game/Farm/Map/GameMap.h"

#include "Engine/Base/Dictionary.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Map/MapAreaBase.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Tests/Support/ActionQueue.h"
#include "Tests/Support/MapObjects.h"
#include "Tests/Support/Stage.h"

using engine::Ref;

namespace
{
constexpr int benchId = 1000;

/// A home farm of 48 x 48 tiles with a catalogue of benches for 10 coins, which sell for 4.
class GameMapTest : public ActionQueue
{
protected:
    // The catalogue, size, records and coins are set before the map is made. With 25 coins two
    // benches at 10 can be paid, but not a third.
    GameMapTest()
    {
        data.getStoreDict()->removeAll();
        const Ref<StoreData> item = makeItem({benchId, "decorations", 2, 2});
        item->setBoolValue("flipable", true);
        item->setIntValue("price", 10);
        item->setIntValue("sell_price", 4);
        data.getStoreDict()->setObject(item, std::to_string(benchId));
        data.setCurrentMapSize({48, 48});
        farm.clearAll();
        data.getPlayerData()->setGold(25);

        map = Ref<GameMap>::adopt(new GameMap(48, 48, SceneTypeDefault));
        // The shared scene outlives the test, so its pointer is set here and cleared again in the
        // destructor.
        GameScene::sharedInstance()->gameMap = map;
        stage.add(map);
        stage.run();
    }
    ~GameMapTest() override
    {
        map->removeFromParent();
        GameScene::sharedInstance()->gameMap = nullptr;
        map = nullptr;
        farm.clearAll();
    }

    static void enter(int state) { getApp()->getEventCenter()->sigMapStateChanged(state); }
    /// Presses the tick of the ring around the object.
    bool confirm()
    {
        // The first call only tells whether the object may stand there. Finishing the move is left
        // out when it may not, and the object stays in hand.
        if (!map->tryFinalizeMovingObjPosition())
            return false;
        map->finalizeMovingObjPosition();
        return true;
    }
    /// The names of the farm actions since the last call.
    std::string saved()
    {
        // Posts what is queued and reads the names from the body before the requests are answered,
        // since answering empties their list. Each name is followed by a space, hence "add_object
        // ". With no JSON object as the body the result is "". Answering everything lets the next
        // call begin with nothing pending.
        queue.postNow();
        std::string text;
        queue.postActions(true);
        const rapidjson::Document body = readBody();
        if (body.IsObject())
            for (const auto& action : body["data"][1]["queue"].GetArray())
                text += std::string(action["method"].GetString()) + " ";
        while (!web.requests.empty())
            answer("{}");
        return text;
    }
    AreaBase* at(int x, int y) { return map->getObjInHashMap(x, y); }

    // Members are set up in the order they are declared, so data has to stay above farm, which is
    // taken from it.
    GlobalData& data = *GlobalData::instance();
    MapData& farm = *data.getMapData(0);
    Stage stage;
    Ref<GameMap> map;
};
}

TEST_F(GameMapTest, BuysMovesTurnsAndSells)
{
    map->setSelectedItemId(benchId);
    enter(GameMapState_ornament);
    ASSERT_TRUE(map->getFloatingObj());
    // The bench is 2 x 2 and 12,12 lies just beyond its last tile, so it stands on 10 to 11 both
    // ways and its first tile is 10,10.
    map->moveObject(MapPosition(12, 12), map->getFloatingObj());
    ASSERT_TRUE(confirm());
    AreaBase* const bench = at(10, 10);
    ASSERT_TRUE(bench);
    EXPECT_EQ(saved(), "add_object ");

    ASSERT_TRUE(map->getFloatingObj()) << "the next one hovers beside it";
    // This would cover 11 to 12 both ways and share the tile 11,11 with the first bench.
    map->moveObject(MapPosition(13, 13), map->getFloatingObj());
    EXPECT_FALSE(confirm()) << "on the first one";
    // Leaving the mode drops the hovering bench, and as it was never placed nothing may be saved.
    enter(GameMapState_normal);
    EXPECT_FALSE(map->getFloatingObj());
    EXPECT_EQ(saved(), "");

    enter(GameMapState_move);
    map->onMapObjSelected(bench);
    // An object in hand is out of the grid, so its old tiles are free while it moves.
    EXPECT_FALSE(at(10, 10));
    map->moveObject(MapPosition(60, 20), bench); // beyond the land
    ASSERT_TRUE(confirm());
    // The x of 60 is held at the map's width of 48, so the bench covers 46 to 47, and 18 to 19 in
    // y.
    EXPECT_EQ(at(47, 19), bench);
    EXPECT_EQ(saved(), "move_object ");

    map->onMapObjSelected(bench);
    map->moveObject(MapPosition(30, 30), bench);
    bench->rotateObject();
    // Leaving the mode without the tick has to undo both the shift and the turn.
    enter(GameMapState_normal); // given up
    EXPECT_EQ(at(46, 18), bench);
    EXPECT_EQ(bench->m_areaData->getFlipped(), 0);
    EXPECT_EQ(saved(), "");

    enter(GameMapState_move);
    map->onMapObjSelected(bench);
    // A turn on the spot, without a shift, must be saved as a move too.
    bench->rotateObject();
    ASSERT_TRUE(confirm());
    EXPECT_EQ(bench->m_areaData->getFlipped(), 1);
    EXPECT_EQ(saved(), "move_object ");

    const int coins = data.getPlayerData()->getGold();
    // From here on the plain pointer is only a name for something sold and isn't used again.
    map->trySellObject(bench, true);
    EXPECT_EQ(saved(), "remove_object ");
    EXPECT_EQ(data.getPlayerData()->getGold(), coins + 4);
    EXPECT_FALSE(at(46, 18));
    EXPECT_TRUE(map->getObjects().empty());
    EXPECT_EQ(farm.getAreaDataCountByID(benchId), 0);
}

TEST_F(GameMapTest, WhatIsRemovedWhileItIsMovedLeavesNothingBehind)
{
    map->setSelectedItemId(benchId);
    enter(GameMapState_ornament);
    map->moveObject(MapPosition(12, 12), map->getFloatingObj());
    ASSERT_TRUE(confirm());
    enter(GameMapState_move);
    // Holds the bench beyond its removal, since its parent is asked for afterwards.
    const Ref<AreaBase> bench(at(10, 10));
    map->onMapObjSelected(bench);
    map->removeObject(bench); // its time is over
    EXPECT_FALSE(bench->getParent());
    EXPECT_FALSE(map->getMovingObj());
    // The result is dropped on purpose: this empties the queue, so the last check sees only what
    // comes after the removal.
    saved();
    EXPECT_FALSE(confirm());
    // Leaving the mode normally puts a moved object back, which must not happen to one that is
    // gone.
    enter(GameMapState_normal);
    EXPECT_FALSE(at(10, 10));
    EXPECT_EQ(saved(), "");
}

TEST_F(GameMapTest, LoadsWhatItCanOfADamagedFarm)
{
    config.setLoadCountPerFrame(2);
    constexpr MapItem bench{benchId, "decorations", 2, 2};
    farm.addObject(makeRecord(bench, 10, 10, 1));
    farm.addObject(makeRecord({77, "no such type", 1, 1}, 3, 3, 2));
    farm.addObject(makeRecord(bench, 4000, -9, 3)); // off the land
    farm.addObject(makeRecord(bench, 20, 20, 1));   // the same id again
    const Ref<AreaData> stored = makeRecord(bench, 5, 5, 4);
    stored->setPlaceType(storeInWareHouse);
    farm.addObject(stored);

    map->loadMap();
    std::vector<float> progress;
    // Stops after nine calls at the latest, so a load that never reaches 1 fails instead of
    // hanging.
    while (progress.empty() || (progress.back() < 1 && progress.size() < 9))
        progress.push_back(map->loadMapObject());
    // The values fit four objects taken two at a time: 0.99 * 2 / 4 = 0.495, then 0.99, and 1 only
    // from a further call.
    EXPECT_EQ(progress, (std::vector<float>{0.495f, 0.99f, 1}));
    EXPECT_TRUE(map->isLoadCompleted());
    // Of two records with the same id the later one stands, and the place of the earlier stays
    // empty. The stored one doesn't appear on the land either.
    ASSERT_TRUE(at(20, 20));
    EXPECT_EQ(at(20, 20)->getObjectId(), 1);
    EXPECT_FALSE(at(10, 10));
    EXPECT_FALSE(at(5, 5));
}

TEST_F(GameMapTest, WhatEndsWhileTheFarmLoadsHidesNoOther)
{
    // One object per frame puts the removal exactly between the loading of the first and of the
    // second. The second must not be skipped because the list has become shorter.
    config.setLoadCountPerFrame(1);
    constexpr MapItem bench{benchId, "decorations", 2, 2};
    farm.addObject(makeRecord(bench, 10, 10, 1));
    farm.addObject(makeRecord(bench, 20, 20, 2));

    map->loadMap();
    map->loadMapObject();
    ASSERT_TRUE(at(10, 10));
    map->removeObject(at(10, 10)); // its time is over
    while (!map->isLoadCompleted())
        map->loadMapObject();
    EXPECT_TRUE(at(20, 20));
}

TEST_F(GameMapTest, WhatCannotBePaidCoversNoPlots)
{
    const Ref<StoreData> soil = makeItem({1, "soil", 4, 4});
    data.getStoreDict()->setObject(soil, "1");
    // The plot covers 8 to 11 both ways, so the bench dropped at 11,11 lies wholly on it, on 9 to
    // 10.
    farm.addObject(makeRecord({1, "soil", 4, 4}, 8, 8, 5));
    AreaBase* const plot = AreaBaseManager::sharedInstance(0)->getAreaBase(5);
    map->addObject(plot);

    // Three coins are less than the price of 10. What confirm() returns doesn't matter here, only
    // that the plot survives and nothing is saved.
    data.getPlayerData()->setGold(3);
    map->setSelectedItemId(benchId);
    enter(GameMapState_ornament);
    map->moveObject(MapPosition(11, 11), map->getFloatingObj());
    confirm();
    EXPECT_EQ(at(9, 9), plot);
    EXPECT_EQ(saved(), "");

    data.getPlayerData()->setGold(10);
    map->setSelectedItemId(benchId);
    enter(GameMapState_ornament);
    map->moveObject(MapPosition(11, 11), map->getFloatingObj());
    ASSERT_TRUE(confirm());
    // The plot's removal is queued before the purchase. It goes as a whole, so 8,8 is empty too
    // although the bench doesn't reach it.
    EXPECT_EQ(saved(), "remove_object add_object ");
    EXPECT_EQ(at(9, 9)->getId(), benchId);
    EXPECT_FALSE(at(8, 8));
}
