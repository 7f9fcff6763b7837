/*
 * Puts replies through the requests that load a farm: the player's own, the light reload, the
 * island and a neighbour's. What they read ends up in shared objects such as GlobalData,
 * PlayerData and the controllers, and the tests look there and at the request's error number. Many
 * tests read twice, since the second reading shows what falls back, what stays and what another
 * player must not inherit. Scenes, visits and the time zone outlast a request, so tests that
 * change them set them back.
 */
#include "Game/Session/WebService/InitData/GetInitData.h"

#include "Engine/Base/Array.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Farm/Island/SecondFarmLoading.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Fishing/CFishingContext.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Objects/OuterMap/CruiserLevelupContext.h"
#include "Game/Objects/OuterMap/CruiserLevelupController.h"
#include "Game/Objects/Upgrade/MarketLevelupContext.h"
#include "Game/Objects/Upgrade/MarketLevelupController.h"
#include "Game/Offers/Ads/AdCenter.h"
#include "Game/Offers/Ads/AdContext.h"
#include "Game/Offers/Balloon/RCBalloonContext.h"
#include "Game/Offers/Balloon/RCBalloonController.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Offers/Promotion/CSingleItemPromotionContext.h"
#include "Game/Offers/Promotion/Promotions.h"
#include "Game/Players/Inbox/CMessageController.h"
#include "Game/Players/Inbox/MessageData.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Session/GameState/LoadStep/GameLoadStepGetUserData.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/WebService/InitData/LightLoad.h"
#include "Game/Session/WebService/InitData/LoadFarm.h"
#include "Tests/Game/Session/WebService/InitData/Farm.h"

#include <gmock/gmock.h>

#include <cstdio>
#include <cstdlib>
#include <ctime>
#include <functional>
#include <limits>

namespace
{
// Adds a way to damage the parsed reply of Farm value by value and to use it after each damage.
class InitData : public Farm
{
protected:
    /// Reads the document once for each value in it and each thing that could stand in its place.
    void spoilEverything(rapidjson::Value& value, const std::function<void()>& use)
    {
        // One of each kind: nothing, both ends of the int range, text, a mixed array, and an
        // object whose keys are partly numbers, as the reply's own often are.
        for (const char* const other : {"null", "-2147483648", R"("text")", R"([1,"a",null,[2],{}])",
                                        R"({"1":5,"a":"b","2":null,"3":[1],"4":{"1":{}}})", "2147483647"})
        {
            // Parsed into the document's own memory pool, since the substitute becomes part of
            // that tree for a while.
            rapidjson::Document spoiled(&document.GetAllocator());
            spoiled.Parse(other);
            // Swapping puts the substitute in and the second swap brings the original back. So one
            // value is wrong at a time, and the steps below find the true children again.
            value.Swap(spoiled);
            use();
            value.Swap(spoiled);
        }
        // The parts get their turn after the whole. {"total": 1} is used six times with the object
        // replaced and six times with the 1 replaced.
        if (value.IsObject())
            for (int i = 0; i < static_cast<int>(value.MemberCount()); ++i)
                spoilEverything((value.MemberBegin() + i)->value, use);
        if (value.IsArray())
            for (auto* element = value.Begin(); element != value.End(); ++element)
                spoilEverything(*element, use);
    }
};
}

TEST_F(InitData, IsAskedForByThePlayersIds)
{
    GetInitData request("device", "-", "p7");
    rapidjson::Document body;
    // The body names the method first and carries its parameters second.
    body.Parse(WebRecorder::getBody(request).c_str());
    EXPECT_STREQ(body["data"][0].GetString(), "retrieve_data");
    const rapidjson::Value& parameters = body["data"][1];
    EXPECT_STREQ(parameters["udid"].GetString(), "device");
    EXPECT_STREQ(parameters["snsid"].GetString(), "p7");
    // The "-" isn't passed on: gcid goes out empty.
    EXPECT_STREQ(parameters["gcid"].GetString(), "");
    EXPECT_FALSE(parameters.HasMember("gamecenter"));

    // Another layout is asked for until it has come.
    GlobalData* const session = GlobalData::instance();
    session->setScene1MirrorChange(2);
    LightLoad load;
    EXPECT_THAT(WebRecorder::getBody(load), testing::HasSubstr(R"("apply_mirror_id":"2")"));
    // Without update_conf the wish for layout 2 stays, so the next load can ask again. A reply
    // that has the section sets it to 0.
    read(load, "{}");
    EXPECT_EQ(session->getScene1MirrorChange(), 2);
    load.resetError();
    read(load, R"({"update_conf":{}})");
    EXPECT_EQ(session->getScene1MirrorChange(), 0);
}

TEST_F(InitData, FillsThePlayerAndTheFarm)
{
    // Pretends that levels were counted ahead of the server, so there is something for the reading
    // to clear.
    GlobalData::instance()->setSavedLevelDiff(2);
    GlobalData::instance()->setIsWaittingForServerLevelInfo(true);
    GetInitData request("device", "-", "p7");
    EXPECT_EQ(read(request, farmDocument), 0);
    EXPECT_EQ(GlobalData::instance()->getSavedLevelDiff(), 0) << "levels that the server didn't grant";
    EXPECT_FALSE(GlobalData::instance()->getIsWaittingForServerLevelInfo());

    PlayerData* const player = GlobalData::instance()->getPlayerData();
    // The reply's coins are the player's gold and its reward_points the money. One is text and the
    // other a number, and both are read.
    EXPECT_EQ(player->getGold(), 500);
    EXPECT_EQ(player->getMoney(), 20);
    EXPECT_EQ(player->getIntUserId(), 77);
    // Tools are counted by kind under each name: "25" under kettle is the normal one, "2" under
    // saw the super one.
    EXPECT_EQ(player->getNormalKettleCount(), 4);
    EXPECT_EQ(player->getSuperSawCount(), 1);
    EXPECT_EQ(player->getDevPointMax(), 50);
    EXPECT_EQ(CWebService::getQMSToken(), "token");
    EXPECT_EQ(config.getMaxRetryCount(), 2);

    MapData* const farm = GlobalData::instance()->getMapData(0);
    AreaData* const machine = farm->getAreaDataByOID(1);
    ASSERT_TRUE(machine);
    // The catalogue says 2 by 3, and "f": 1 makes the two change places.
    EXPECT_EQ(machine->getSizeX(), 3) << "it stands flipped";
    EXPECT_EQ(machine->getPosY(), 5);
    EXPECT_EQ(machine->extra_product_total, 3);
    // The reply gives 1 in obtained_materials and 2 in original_obtained_materials; the original
    // one is what counts.
    EXPECT_EQ(machine->getCurrObtainedMaterialCount(4), 2);
    // Object 2 is listed in all six sections of "house", and it can have one place only: the road
    // warehouse wins.
    EXPECT_EQ(farm->getAreaDataByOID(2)->getPlaceType(), storeInRoadWarehouse);

    // What the server leaves out falls back.
    document["data"].RemoveMember("farm_aides");
    document["data"]["mobile_game_config"].RemoveMember("max_retry_count");
    document["data"]["mobile_game_config"].RemoveMember("dp_max");
    // Read into the same session for the same player. The tools drop to 0 and the retry count to
    // its default of 3, but the limit of 50 is kept.
    EXPECT_EQ(read(request, toText(document)), 0);
    EXPECT_EQ(player->getNormalKettleCount(), 0);
    EXPECT_EQ(config.getMaxRetryCount(), 3);
    EXPECT_EQ(player->getDevPointMax(), 50) << "else the player would lose points";
}

TEST_F(InitData, BringsStoriesWithoutProgress)
{
    // The service is shared, so stories of other tests are cleared first and this one's
    // afterwards.
    CTaskService* const tasks = CTaskService::instance();
    tasks->clear();
    // An empty array takes the place of the usual object with progress. The story must still be
    // there.
    document["data"]["story_data"].AddMember("301", rapidjson::Value(rapidjson::kArrayType), document.GetAllocator());
    GetInitData request("device", "-", "p7");
    EXPECT_EQ(read(request, toText(document)), 0);
    EXPECT_TRUE(tasks->getStory("301"));
    tasks->clear();
}

TEST_F(InitData, EndsWithAnErrorWhenThereIsNoFarmToShow)
{
    // The server's own code is passed on even if data comes with it. A reply that is no object, or
    // whose data is missing or an array, gives 1001000. In the last row the data is there, but
    // items 0 and 777 aren't in the catalogue, so no object is left for the map and the error is
    // 1001001.
    const struct
    {
        const char* reply;
        int error;
    } cases[] = {
        {R"({"code":211,"msg":"again","data":{}})", 211},
        {R"([1])", 1001000},
        {R"({"time":5})", 1001000},
        {R"({"data":[]})", 1001000},
        {R"({"data":{"level":3,"map":{"map":[{"itemid":0},{"itemid":777}]},"mobile_game_config":{}}})", 1001001},
    };
    // Neither the default 3 nor the 2 of farmDocument, so a reading would show. The last row has
    // an empty mobile_game_config, which would bring the count back to 3.
    config.setMaxRetryCount(9);
    for (const auto& [reply, error] : cases)
    {
        GetInitData request("device", "-", "p7");
        EXPECT_EQ(read(request, reply), error) << reply;
    }
    EXPECT_EQ(config.getMaxRetryCount(), 9) << "nothing is read after an error";
}

TEST_F(InitData, ReportsTheFirstReturnsOfANewPlayer)
{
    constexpr int hour = 3600;
    // The status moves one step per load, and only after the midnight has passed: 0 to 1, 1 to 2,
    // and 2 stays. Being away longer doesn't skip a step, as 100 and 1000 hours show. With -1 the
    // midnight is still an hour ahead.
    const struct
    {
        int before;
        int hours; ///< since the midnight after the first log-in
        int after;
    } cases[] = {{0, -1, 0}, {0, 1, 1}, {0, 100, 1}, {1, -1, 1}, {1, 1, 2}, {1, 1000, 2}, {2, 1, 2}};
    for (const auto& [before, hours, after] : cases)
    {
        // Counted back from the server's time, not from this machine's clock, because the request
        // compares with that.
        const auto midnight = static_cast<int64_t>(QMGameStateController::getServerTime()) - int64_t{hours} * hour;
        // The player lives where it was midnight then.
        const int64_t east = 24 * hour - midnight % (24 * hour);
        char zone[32];
        // A POSIX zone counts westwards, so the minus means east. If the midnight falls on 16:00
        // UTC, east is 86400 - 57600 = 28800 seconds, and the zone becomes TST-08:00:00. A
        // midnight at 00:00 UTC gives 24 hours, which the format still allows.
        std::snprintf(zone, sizeof(zone), "TST-%02d:%02d:%02d", static_cast<int>(east / hour),
                      static_cast<int>(east / 60 % 60), static_cast<int>(east % 60));
        setenv("TZ", zone, 1);
        // Makes the C library take over the changed variable before local times are worked out.
        tzset();
        GetInitData request("device", "-", "p7");
        // The first log-in was at 22:00 local time, two hours before the midnight. The result of
        // the reading is left aside, since only the status matters here.
        read(request, R"({"data":{"addtime":)" + std::to_string(midnight - 2 * hour) +
                          R"(,"clientInfo":{"firstLoginStatus":")" + std::to_string(before) + "\"}}}");
        EXPECT_EQ(ServerStoredData::instance()->getIntegerForKey("firstLoginStatus", 0), after)
            << before << " after " << hours;
    }
    // The zone holds for the whole process, so it is removed before other tests run.
    unsetenv("TZ");
    tzset();
}

TEST_F(InitData, IsReadAgainFromALightReload)
{
    // A server code comes first, even beside a valid section. Without update_conf the reload fails
    // with 1001002, and with it an otherwise empty reply is enough.
    LightLoad load;
    EXPECT_EQ(read(load, R"({"code":211,"update_conf":{}})"), 211);
    load.resetError();
    EXPECT_EQ(read(load, R"({"retrieveData":{}})"), 1001002);
    load.resetError();
    EXPECT_EQ(read(load, R"({"update_conf":{}})"), 0);

    GlobalData::instance()->getPlayerData()->setUid("p7");
    // Making the parser must not clear the player's id, which is why it is checked before anything
    // is read.
    LightLoadParseUserData parser;
    EXPECT_EQ(GlobalData::instance()->getPlayerData()->getUid(), "p7") << "later requests need it";
    // The parser works on the same kind of reply but expects the farm inside "retrieveData", where
    // the home farm's document is put whole below.
    EXPECT_EQ(read(parser, R"({"update_conf":{}})"), 1001000);
    parser.resetError();
    EXPECT_EQ(read(parser, R"({"retrieveData":)" + std::string(farmDocument) + "}"), 0);
    EXPECT_EQ(GlobalData::instance()->getPlayerData()->getLevel(), 8);
}

TEST_F(InitData, OfTheIslandEndsAVisitThatBeganThere)
{
    GlobalData& session = *GlobalData::instance();
    CSceneManager& scenes = *controllers()->getSceneManager();
    const MapData* const home = session.getMapData(SceneTypeDefault);
    // Puts another map in the place of the player's own, as a visit does.
    session.swapMapData();
    EXPECT_NE(session.getMapData(SceneTypeDefault), home);
    // The visit is ended by reading the island while the second farm is the current scene.
    scenes.setCurrentScene(SceneTypeSecondFarm);
    SecondFarmLoadingParseData island;
    // The island's reply has no outer "data", so only the inside is passed.
    EXPECT_EQ(read(island, toText(document["data"])), 0);
    scenes.setCurrentScene(SceneTypeDefault);
    EXPECT_EQ(session.getMapData(SceneTypeDefault), home) << "the player's own again, and not the neighbour's";
}

TEST_F(InitData, OfANeighbourComesWholeOrNotAtAll)
{
    GlobalData& session = *GlobalData::instance();
    const MapData* const home = session.getMapData(SceneTypeDefault);
    MapTileController& land = *controllers()->getMapTileController();
    session.getStoreData(30)->setStringValue("name", "Mill");
    GetInitData own("device", "-", "p7");
    EXPECT_EQ(read(own, farmDocument), 0);
    // Taken from the player's own farm, and above 0, so that a refused visit that emptied the land
    // would be noticed.
    const int pieces = land.getUnlockTileCountTotally();
    EXPECT_GT(pieces, 0);
    // A reply with errorinfo is refused even though it brings a farm, and so is an empty one. In
    // both cases the map and the unlocked land have to be left alone, which means nothing may be
    // exchanged before the reply is accepted.
    for (const char* const refusal : {R"({"errorinfo": [{"message": "no"}], "farm": {"map": {}}})", "{}"})
    {
        LoadFarm visit("n1", SceneTypeDefault);
        EXPECT_NE(read(visit, refusal), 0);
        EXPECT_EQ(session.getMapData(SceneTypeDefault), home);
        EXPECT_EQ(land.getUnlockTileCountTotally(), pieces);
    }

    LoadFarm visit("n1", SceneTypeDefault);
    // Each object is off the ground for its own reason, apart from the first: 2 is listed in the
    // hub and 4 among the decorations in spite of their positions, and 3 has a negative position.
    EXPECT_EQ(read(visit, R"({"farm": {"map": {"map": [{"itemid": 30, "oid": 1, "x": 4, "y": 5},
        {"itemid": 30, "oid": 2, "x": 14, "y": 5}, {"itemid": 30, "oid": 3, "x": -1, "y": -1},
        {"itemid": 30, "oid": 4, "x": 24, "y": 5}], "house": {"hub": {"2": 1}, "decoration": {"4": 1}}}}})"),
              0);
    const MapData& farm = *session.getMapData(SceneTypeDefault);
    EXPECT_NE(&farm, home);
    for (int id = 1; id <= 4; ++id)
        EXPECT_EQ(farm.getAreaDataByOID(id)->getPlaceType() == placeOnGround, id == 1) << id;
    // Ends the visit, or later tests would find the neighbour's map in place of the player's.
    CNeighborController::giveBackOwnFarm();
}

TEST_F(InitData, IsThePlayersOwnWhereverTheLoadBegan)
{
    // Left over from a visit. The reading below must still fill the player's own farm.
    GlobalData::instance()->setIsNeighbor(true);
    GetInitData request("device", "-", "p7");
    EXPECT_EQ(read(request, farmDocument), 0);
    // Comes from the data under super_decoration, {"1": {"1": 2}}: object 1 has 2 in slot 1.
    const CombineData* const parts = controllers()->getCombineController()->getCombineData(1);
    ASSERT_TRUE(parts);
    EXPECT_EQ(parts->getItemInSlot(1), 2);
}

TEST_F(InitData, IsNotReadOnceItsLoadWasGivenUp)
{
    // Differs from the 500 in the document, so a reading would show.
    GlobalData::instance()->getPlayerData()->setGold(12);
    GetInitData request("device", "-", "p7");
    {
        // The step ends with this block while the request still has it as its next delegate. The
        // request has to notice that and then reads nothing, without calling it an error.
        GameLoadStepGetUserData step;
        request.setNextDelegate(&step);
    }
    EXPECT_EQ(read(request, farmDocument), 0);
    EXPECT_EQ(GlobalData::instance()->getPlayerData()->getGold(), 12);
}

TEST_F(InitData, ReadsAFortuneBeyondCountingAsTheLargestNumber)
{
    // An int ends at 2147483647. The larger number comes once as text and once as a number, as
    // both ways of reading have to stop at that limit and not wrap to a negative fortune.
    constexpr std::string_view numbers = R"({"coins": "3000000000", "reward_points": 3000000000, "level": 8})";
    Zentik::CJSONReader reader;
    ASSERT_TRUE(reader.parse(numbers.data(), numbers.size()));
    GetInitDataBaseBase::parsePlayerNumbers(reader.getRootDataObject());
    constexpr int largest = std::numeric_limits<int>::max();
    EXPECT_EQ(GlobalData::instance()->getPlayerData()->getGold(), largest);
    EXPECT_EQ(GlobalData::instance()->getPlayerData()->getMoney(), largest);
}

TEST_F(InitData, LeavesNothingOfTheLastPlayersIsland)
{
    // The map object stays the same and only its contents go, so one pointer serves before and
    // after.
    const MapData* const island = GlobalData::instance()->getMapData(SceneTypeSecondFarm);
    controllers()->getSceneManager()->setCurrentScene(SceneTypeSecondFarm);
    SecondFarmLoadingParseData parser;
    EXPECT_EQ(read(parser, toText(document["data"])), 0);
    controllers()->getSceneManager()->setCurrentScene(SceneTypeDefault);
    // Makes sure that there was something to clear.
    EXPECT_GT(island->getDataArray()->count(), 0);
    // It is the reading of the home farm that empties the island.
    GetInitData request("device", "-", "p8");
    EXPECT_EQ(read(request, farmDocument), 0);
    EXPECT_EQ(island->getDataArray()->count(), 0);
}

TEST_F(InitData, GivesAnotherPlayerNothingOfTheLast)
{
    CMessageController& messages = *controllers()->getMessageController();
    GetInitData request("device", "-", "");
    // The first reading makes p7 the known player. The second brings the same one, so the gift
    // taken in between stays marked as taken.
    EXPECT_EQ(read(request, farmDocument), 0);
    SysMsgData present;
    present.id = "to all";
    EXPECT_TRUE(messages.requestGetSystemGift(&present));
    EXPECT_EQ(read(request, farmDocument), 0);
    EXPECT_TRUE(messages.isSystemMessageGet(present.id)) << "the same player";
    // From here on the reply is another player's.
    document["data"]["snsid"].SetString("p8");
    document["data"]["machine_mastery"].SetArray(); // so the server writes that there is none
    // And it leaves these out.
    for (const char* const section : {"video", "neighbors", "message_count", "rc_balloon", "mystery_store", "rc_tree",
                                      "discountdata", "addtime", "fish_data", "cruises", "market"})
        document["data"].RemoveMember(section);
    document["data"]["mobile_game_config"].RemoveMember("dp_max");
    PlayerData& player = *GlobalData::instance()->getPlayerData();
    // The following lines leave traces by hand that the reply doesn't overwrite, so they can only
    // vanish by being reset.
    player.setOriLevel(3);
    GlobalData::instance()->addTokenData(7, 3);
    CFishingContext& fishing = *controllers()->getFishingController()->getContext();
    fishing.setIsUnlocked(true);
    CLevelupContext* const levels[] = {CruiserLevelupController::sharedInstance()->getLevelupContext(),
                                       MarketLevelupController::sharedInstance()->getLevelupContext(true)};
    for (CLevelupContext* const feature : levels)
        feature->setCurrentLevel(2);
    CNeighborController& neighbors = *controllers()->getNeighborController();
    // The list counts as just fetched. Unless this time is reset too, the new player's empty list
    // would pass for fresh and not be asked for.
    neighbors.setNeighborListRefreshTime(QMGameStateController::getServerTime());
    EXPECT_EQ(read(request, toText(document)), 0);
    EXPECT_FALSE(messages.isSystemMessageGet(present.id));
    EXPECT_EQ(player.getMachineMastery(30), 0);
    EXPECT_EQ(player.getOriLevel(), player.getLevel()) << "the shop would call all that lies between them new";
    EXPECT_EQ(player.getRegisterTime(), 0);
    // Missing here as in FillsThePlayerAndTheFarm, where the same player kept 50. Another player
    // gets the default.
    EXPECT_EQ(player.getDevPointMax(), 5000);
    EXPECT_EQ(AdCenter::instance()->getAdContext()->getCurrentWatchCount(), 0);
    EXPECT_EQ(CNeighborList::sharedNeighborList()->getNeighborList()->count(), 0);
    EXPECT_EQ(CNeighborList::sharedNeighborList()->getNeighborsCountWithoutNPC(), 0u) << "in the panel";
    EXPECT_TRUE(neighbors.isNeighborListCacheExpired(QMGameStateController::getServerTime())) << "which asks for them";
    EXPECT_FALSE(fishing.getIsUnlocked());
    for (CLevelupContext* const feature : levels)
        EXPECT_EQ(feature->getCurrentLevel(), 0);
    EXPECT_EQ(GlobalData::instance()->getUnreadMesgCount(), 0);
    EXPECT_FALSE(GlobalData::instance()->getHasUnReadSystemEnhanceMsg());
    // The 3 tokens are gone, and a token without an entry reads as -1.
    EXPECT_EQ(GlobalData::instance()->getTokenData(7), -1);
    EXPECT_EQ(controllers()->getRCBalloonController()->getRCBalloonContext()->getEndTime(), 0);
    EXPECT_FALSE(promotions().getRcTreeData());
    // The first reading had set 9 from the discount data.
    EXPECT_EQ(promotions().getSingleItemPromotionContext()->getPromotionId(), 0);
}

TEST_F(InitData, DropsWhatAnotherPlayerLeftUnsaved)
{
    // The action queued next belongs to p6, while the reply below is for p7.
    GlobalData::instance()->setLocalSnsId("p6");
    act("onlinegiftrecord");
    queue.postActions(true);
    // The request fails, so the action remains in the queue as unsaved.
    web.end(false);
    const int unsaved = queue.getSendQueueID();
    GetInitData request("device", "-", "");
    EXPECT_EQ(read(request, farmDocument), 0);
    // A new id shows that the old batch was given up, so it isn't sent again in the new player's
    // name.
    EXPECT_NE(queue.getSendQueueID(), unsaved);
}

TEST_F(InitData, SurvivesAnythingInPlaceOfAnyValue)
{
    int count = 0;
    // Both requests are used over and over, so the errors of one damaged reply are reset before
    // the next.
    GetInitData home("device", "-", "p7");
    SecondFarmLoadingParseData island;
    // Starts at "data", so the time and config beside it stay intact.
    spoilEverything(document["data"],
                    [&]
                    {
                        // Frees what one reading leaves for later release. Otherwise it would pile
                        // up over all the readings.
                        const engine::AutoreleasePool pool;
                        home.resetError();
                        // Either outcome is fine, an error or none. What counts is that the
                        // reading comes back.
                        read(home, toText(document));
                        island.resetError();
                        read(island, toText(document["data"]));
                        ++count;
                    });
    // Guards against a walk that ends early. With six readings per value, more than 1000 means at
    // least 167 values.
    EXPECT_GT(count, 1000);
}
