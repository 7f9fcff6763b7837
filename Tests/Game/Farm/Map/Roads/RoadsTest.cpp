/*
 * Tests the code behind roads and ponds without the game's screens: the outlines around pieces,
 * what is connected, the search for ways, and the report of charm to the server. The fixture
 * builds an empty farm with a map on a stage and enters it in the global scene, where game code
 * looks for it. A piece is put into the farm's data and onto the map together, and the connections
 * are renewed after each change, so a test can ask at once. Single tests add worker threads or a
 * clock set by hand.
 */
#include "Engine/Base/Dictionary.h"
#include "Engine/Platform/Clock.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Map/Roads/AreaRender.h"
#include "Game/Farm/Map/Roads/PathFinder.h"
#include "Game/Farm/Map/Roads/PetConnectCheck.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Library/Threading/QMRunnable.h"
#include "Library/Threading/QMThreadPool.h"
#include "Library/Util/Md5.h"
#include "Tests/Support/ActionQueue.h"
#include "Tests/Support/MapObjects.h"
#include "Tests/Support/Stage.h"

#include <atomic>
#include <chrono>
#include <sstream>
#include <thread>

using engine::Ref;

namespace
{
// Two kinds of road and two of pond, so that tests can tell pieces that merely touch from pieces
// of the same item. The ducks cover 2 by 2 tiles and fit inside a pond.
constexpr MapItem sand{1008, "road", 4, 4, 0, "road"};
constexpr MapItem stone{590015, "road", 4, 4, 0, "road"};
constexpr MapItem pond{39999, "water", 4, 4};
constexpr MapItem clearPond{40001, "water", 4, 4};
constexpr MapItem ducks{40003, "water", 2, 2, 0, "", true};

struct Piece
{
    MapItem item;
    int x;
    int y;
};

/// Keeps a worker busy, as a server does that doesn't answer.
class SlowTask : public Zentik::QMRunnable
{
public:
    SlowTask() : QMRunnable(1) {}
    void Run() override
    {
        while (isSlow)
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        // The task owns itself, so create it with new and don't touch it once the pool has it.
        delete this;
    }

    // Being static, it outlives the test that sets it. While it is false, a task that starts late
    // ends at once.
    static inline std::atomic<bool> isSlow{false}; ///< the pool may run what is left after the test
};

/// An empty home farm of 48 x 48 tiles.
class RoadsTest : public ActionQueue
{
protected:
    RoadsTest()
    {
        for (const MapItem& item : {sand, stone, pond, clearPond, ducks})
            data.getStoreDict()->setObject(makeItem(item), std::to_string(item.id));
        // Roads have to be made known to the controller as well; ponds and ducks are not.
        for (const MapItem& road : {sand, stone})
            RoadController::sharedInstance()->registerRoadsObjectItemId(road.id);
        data.setCurrentMapSize({48, 48});
        farm.clearAll();
        map = Ref<GameMap>::adopt(new GameMap(48, 48, SceneTypeDefault));
        GameScene::sharedInstance()->gameMap = map;
        stage.add(map);
        stage.run();
    }
    // The pieces go while the map is still in place, and the scene lets go of the map before the
    // fixture drops its own hold.
    ~RoadsTest() override
    {
        clearFarm();
        map->removeFromParent();
        GameScene::sharedInstance()->gameMap = nullptr;
        map = nullptr;
    }

    // Adds the piece to the data first, since the object is made from its record. The returned
    // pointer stays valid until clearFarm, even after remove, because the fixture holds the
    // object.
    AreaBase* put(const Piece& piece)
    {
        const Ref<AreaData> record = makeRecord(piece.item, piece.x, piece.y, data.getObjectNumberAndIncrease());
        farm.addObject(record);
        AreaBase* const object = AreaBaseManager::sharedInstance(0)->getAreaBase(record);
        map->addObject(object);
        objects.emplace_back(object);
        PetConnectCheck::sharedInstance()->update(0, "");
        return object;
    }
    // Takes the object off the map but leaves its record in the data and its place in the
    // fixture's list. clearFarm therefore comes here a second time for an object that a test has
    // removed.
    void remove(AreaBase* object)
    {
        map->removeAreaBase(object);
        PetConnectCheck::sharedInstance()->update(0, "");
    }
    void clearFarm()
    {
        for (const auto& object : objects)
            remove(object);
        objects.clear();
        farm.clearAll();
    }

    GlobalData& data = *GlobalData::instance();
    MapData& farm = *data.getMapData(0);
    Stage stage;
    Ref<GameMap> map;
    std::vector<Ref<AreaBase>> objects;
};

/// Shows the outlines that the renderer makes.
class Outlines : public AreaRender
{
public:
    Outlines() : AreaRender(ConnectedAreaRoads) {}
    /// Each as its item and the number of its segments.
    std::string of(const std::vector<AreaBase*>& objects, bool roads)
    {
        // Without this, outlines of an earlier call could be counted again.
        clearCache();
        updateAreasEdge(objects, roads);
        std::string text;
        for (const renderItem& item : m_outlines)
            text += std::to_string(item.itemId) + ":" + std::to_string(item.count) + " ";
        return text;
    }
};
}

TEST_F(RoadsTest, OutlinesRunAroundAllPiecesThatTouch)
{
    // A corner of a road has 6 segments, one of a pond 5, and a change of the road's item one more on either side.
    const struct
    {
        const char* name;
        std::vector<Piece> pieces;
        // Item and segments for each outline, with a space after each. Ponds appear as item 0,
        // whatever their kind.
        const char* outlines;
    } cases[] = {
        {"one pond", {{pond, 8, 8}}, "0:20 "},
        {"a wide pond at the land's end", {{pond, 0, 0}, {clearPond, 4, 0}}, "0:20 "},
        {"two roads at one corner", {{sand, 8, 8}, {sand, 12, 12}}, "1008:24 1008:24 "},
        {"a third beside both", {{sand, 8, 8}, {sand, 12, 12}, {sand, 12, 8}}, "1008:36 "},
        {"a ring",
         {{sand, 4, 4},
          {sand, 8, 4},
          {sand, 12, 4},
          {sand, 4, 8},
          {sand, 12, 8},
          {sand, 4, 12},
          {sand, 8, 12},
          {sand, 12, 12}},
         "1008:24 1008:24 "},
        {"a change from sand to stone", {{sand, 8, 8}, {stone, 12, 8}}, "1008:1 590015:14 1008:13 "},
    };
    // One piece has 4 corners: 4 x 5 = 20 for a pond, 4 x 6 = 24 for a road. Three roads in an
    // angle have 6 corners, so 36. The ring has an outer and an inner outline of 24. Sand beside
    // stone makes 24 and 2 more at both changes, 28 in all: 14 for stone, and 14 for sand in two
    // runs of 1 and 13, as the outline starts amid the sand.
    for (const auto& [name, pieces, outlines] : cases)
    {
        std::vector<AreaBase*> all;
        for (const Piece& piece : pieces)
            all.push_back(put(piece));
        // The first piece decides for the whole case, and only the id of the plain pond counts as
        // water. A case with water has to begin with that one.
        const bool isRoad = pieces.front().item.id != pond.id;
        EXPECT_EQ(Ref<Outlines>::adopt(new Outlines)->of(all, isRoad), outlines) << name;
        clearFarm();
    }
}

TEST_F(RoadsTest, KnowsWhatIsConnected)
{
    PetConnectCheck& check = *PetConnectCheck::sharedInstance();
    AreaBase* const first = put({sand, 0, 0});
    AreaBase* const second = put({stone, 4, 4});
    EXPECT_FALSE(check.isAreaConnect(first, second, true)) << "only the corners touch";
    // The pond covers 4 to 7 by 0 to 3 and so shares an edge with both roads. It joins them when
    // the last argument is true, and doesn't when it is false.
    AreaBase* const water = put({pond, 4, 0});
    EXPECT_TRUE(check.isAreaConnect(first, second, true));
    EXPECT_FALSE(check.isAreaConnect(first, second, false));
    EXPECT_TRUE(check.isPosConnect(0, 0, 7, 7, true));
    EXPECT_EQ(check.getCurrTags(5, 1), "[3]");

    // Ducks in the middle leave a ring of water.
    AreaBase* const animals = put({ducks, 5, 1});
    // The ducks cover 5 to 6 by 1 to 2 of the pond, which leaves a ring one tile wide: 5, 1 is
    // taken, 4, 1 is free, and the roads stay connected through it.
    EXPECT_FALSE(check.isValidPos(5, 1, -1, -1, true, false));
    EXPECT_TRUE(check.isValidPos(4, 1, -1, -1, true, false));
    EXPECT_TRUE(check.isAreaConnect(first, second, true));
    remove(animals);
    EXPECT_TRUE(check.isValidPos(5, 1, -1, -1, true, false));

    // Far out, no tile is taken for another.
    put({sand, 0, 8});
    check.updateConnect();
    // 200 lies far beyond the 48 tiles of the map.
    EXPECT_FALSE(check.isSinglePosValid(200, 7, true, false));
    remove(water);
    EXPECT_FALSE(check.isAreaConnect(first, second, true));
}

TEST_F(RoadsTest, FindsWaysWhileTheFarmChanges)
{
    // Eleven pieces along the edge, then a turn at 40 with two more. The way along their middles
    // has a single bend at 42, 2.
    for (int x = 0; x <= 40; x += 4)
        put({sand, x, 0});
    AreaBase* const bend = put({sand, 40, 4});
    put({sand, 40, 8});
    const auto show = [](const PathFinder& finder)
    {
        std::string text;
        for (const PathPoint& point : finder.getPath())
            text += std::to_string(point.x) + "," + std::to_string(point.y) + " ";
        return text;
    };
    PathFinder finder(48, 48, false);
    finder.findPath(2, 2, 42, 10, true);
    // The way is listed from the goal back to the start, with just the points where it turns.
    EXPECT_EQ(show(finder), "42,10 42,2 2,2 ");
    finder.findPath(2, 2, 2, 2, false);
    EXPECT_EQ(show(finder), "2,2 2,2 ");

    // Whether the pool takes the search, refuses it, or loses its finder: each ends.
    finder.findPathAsync(2, 2, 42, 10, 0, true);
    // The empty result also shows that the way found before was cleared.
    EXPECT_EQ(show(finder), "") << "no worker, no way";
    Zentik::QMThreadPool::Start();
    finder.findPathAsync(2, 2, 42, 10, 0, true);
    // Gives the worker at least a minute before the check fails, and goes on as soon as there are
    // points.
    for (int i = 0; i < 60'000 && finder.getPathPointSize() == 0; ++i)
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    EXPECT_EQ(show(finder), "42,10 42,2 2,2 ");
    for (int i = 0; i < 20; ++i)
    {
        // The finder goes at the end of each round, perhaps in the midst of its search, while the
        // connections are being renewed on this thread.
        PathFinder leaving(48, 48, false);
        leaving.findPathAsync(2, 2, 42, 10, 0, true);
        PetConnectCheck::sharedInstance()->update(0, "");
        PetConnectCheck::sharedInstance()->updateConnect();
    }
    // Raised before the tasks are added, or they would end at once and leave the workers free for
    // the search.
    SlowTask::isSlow = true;
    for (int i = 0; i < 2; ++i)
        Zentik::QMThreadPool::AddTask(new SlowTask);
    PathFinder(48, 48, false).findPathAsync(2, 2, 42, 10, 0, true); // and it goes at once
    SlowTask::isSlow = false;
    // Without the piece at 40, 4 the one at 40, 8 is cut off, so the goal can't be reached.
    remove(bend);
    finder.findPathAsync(2, 2, 42, 10, 0, true);
    // The pool is stopped before the way is read, so no worker is left to change it.
    Zentik::QMThreadPool::Stop();
    EXPECT_EQ(show(finder), "");
}

TEST_F(RoadsTest, ReportsCharmUntilTheServerHasIt)
{
    RoadController& roads = *RoadController::sharedInstance();
    /// What goes out now: signature, time and value.
    const auto report = [&]
    {
        roads.publishLandscapeChanged(false);
        std::stringstream parameters;
        // With no request waiting, the text stays empty, which is how a test sees that nothing was
        // sent.
        if (!web.requests.empty())
            web.requests.back()->writeParameters(parameters);
        std::string text;
        for (std::string entry; std::getline(parameters, entry, '&');)
            if (entry.starts_with("sign=") || entry.starts_with("ts=") || entry.starts_with("v="))
                text += entry + " ";
        return text;
    };
    config.setPostMergeEnabled(false);
    AreaBase* const road = put({sand, 8, 8});
    road->m_areaData->setIntValue("landscape_limit", 20);
    road->setReceivedLandscape(30); // more than it takes
    data.setUserHH("secret");
    data.getPlayerData()->setUid("7");
    engine::Clock::set(1'600'000'000);
    // The clock counts in thousandths, so 1,600,000,000 is sent as 1600000. The signature is made
    // from that time, the uid 7, the value 20 and the user's key, in this order; the value is 20
    // because the limit cuts the 30 received.
    const std::string whole = "sign=" + Zentik::md5Hex("1600000720secret") + " ts=1600000 v=20 ";
    EXPECT_EQ(report(), whole);
    web.end(false);
    // The request failed, so the same report has to go out again.
    EXPECT_EQ(report(), whole);
    answer("{}");
    // The server has answered, and an unchanged value isn't sent twice.
    EXPECT_EQ(report(), "");
    road->setVisible(false);
    // A hidden road counts for nothing. Just the value is compared, as the signature changes with
    // it.
    EXPECT_TRUE(report().ends_with(" v=0 "));
    answer("{}");
    // Put back by hand, so that tests run later don't inherit the fixed time or the changed
    // setting.
    engine::Clock::set(0);
    config.setPostMergeEnabled(true);
}
