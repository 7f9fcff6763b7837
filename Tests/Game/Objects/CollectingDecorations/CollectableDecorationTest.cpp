/*
 * Feeds server answers as JSON to the parser for collectable decorations and checks what their
 * controller makes of them. Settings, cleaners and counters all go through parse into the one
 * shared controller, which the tests then query. The warehouse test also needs map records,
 * because the choice there joins the server's data with an object's item and place.
 */
#include "Game/Objects/CollectingDecorations/CollectableDecorationController.h"

#include "Engine/Base/Array.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/PlayerData.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CollectingDecorations/GetInitData_CollectableDecoration.h"
#include "Tests/Game/Session/WebService/InitData/Farm.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::Field;

namespace
{
// Or'ed into an object id, it addresses the second farm: the server's key "12_s2" is found under
// 12 | secondFarmBit.
constexpr int secondFarmBit = 0x2000000;

// The controller is reached through controllers() and isn't owned here, so the destructor clears
// what a test has parsed into it.
class CleanedDecorations : public Farm
{
protected:
    ~CleanedDecorations() override { cleaning.clearDecorationData(); }

    // ASSERT_TRUE needs a function that returns void. When it fails it leaves just this helper,
    // and the test goes on.
    static void parse(const std::string& text)
    {
        Zentik::CJSONReader reader;
        ASSERT_TRUE(reader.parse(text.data(), text.size())) << text;
        GetInitData_CollectableDecoration::parse(reader.getRootDataObject());
    }
    static CollectRewardData reward(const char* key)
    {
        CollectRewardData reward;
        reward.parse(key, 1);
        return reward;
    }

    CollectableDecorationController& cleaning = *controllers()->getCollectableDecorationManager();
};
}

TEST_F(CleanedDecorations, PayWhatTheServerSays)
{
    parse(
        R"({"setting": {"limit_times": 0, "close_friend_exp": -3, "close_friend_clean_times": [1, 2, 3], "decorations": {
        "30": {"clean": {"coins": 5, "experience": 7, "77": 1}, "collect": {"4": 2, "op": 1}, "pre_times": 2,
            "pre_times_collect": {"rc": 1}},
        "4": {"collect": {"gas": 1}, "pre_times": 3}}, "qm_warehouse_order": ["30", "coins", "x"]}})");
    // The answer holds 0 and -3 here; neither is taken, and the values are 50 and 10 instead.
    EXPECT_EQ(cleaning.getLimitTimes(), 50);
    EXPECT_EQ(cleaning.getCloseFriendExp(), 10);

    CollectableDecorationConfig* const kind = cleaning.getDecorationRewards(30);
    ASSERT_TRUE(kind);
    // Of coins, experience and item 77, just the coins are listed as a reward for helping.
    EXPECT_THAT(kind->getHelpNeighborRewards(),
                ElementsAre(Field(&CollectRewardData::kind, COLLECT_REWARD_DATA_COINS)));
    EXPECT_EQ(kind->getCollectDecorationRewards().size(), 2u);
    EXPECT_EQ(kind->getCollectRewardId(), 4);
    EXPECT_THAT(kind->getSpecialRewards(), ElementsAre(Field(&CollectRewardData::kind, COLLECT_REWARD_DATA_RC)));
    EXPECT_EQ(kind->getSpRewardTimes(), 2);
    // Item 4 has pre_times 3 but no pre_times_collect, so without a special reward its count is
    // -1.
    EXPECT_EQ(cleaning.getDecorationRewards(4)->getSpRewardTimes(), -1);

    // The order is the position in qm_warehouse_order: "30" is at 0 and "coins" at 1. A reward
    // that isn't listed gets 1000 and so sorts behind them.
    EXPECT_EQ(cleaning.getRewardOrder(reward("30")), 0);
    EXPECT_EQ(cleaning.getRewardOrder(reward("coins")), 1);
    EXPECT_EQ(cleaning.getRewardOrder(reward("op")), 1000);
    // The level is an index into [1, 2, 3]. Below 0 there are no cleanings, and past the end the
    // last entry holds, so level 5 gives 3.
    const std::pair<int, int> timesByLevel[] = {{-1, 0}, {0, 1}, {2, 3}, {5, 3}};
    for (const auto& [level, times] : timesByLevel)
        EXPECT_EQ(cleaning.getCleanTimesByFriendLevel(level), times) << level;
}

TEST_F(CleanedDecorations, KnowTheirCleanersOnBothFarms)
{
    // The first two keys carry no usable object id and must not leave an entry under 0. A cleaner
    // can come as a bare name or as an object with a level; a bare name counts as less data.
    parse(R"({"data": {"_s2": {}, "0": {},
        "12": {"today": {"n1": "Basil"}, "yesterday": {"n2": {"username": "Clover", "level": 3}}, "can_be_collected": true},
        "12_s2": {"today": {"n1": "Basil", "n3": "Sage"}, "yesterday": {}, "can_be_collected": false}}})");
    const CollectableDecorationData* const decoration = cleaning.getMapDecorationData(12);
    ASSERT_TRUE(decoration);
    EXPECT_TRUE(decoration->getCanCollected());
    EXPECT_STREQ(cleaning.getTodayCleanerName(12), "Basil");
    EXPECT_STREQ(cleaning.getYesterdayCleanerName(12), "Clover");
    EXPECT_TRUE(cleaning.getCleanDecorationPlayerData("n1")->isLessData());
    EXPECT_FALSE(cleaning.getCleanDecorationPlayerData("n2")->isLessData());
    EXPECT_TRUE(cleaning.getMapDecorationData(12 | secondFarmBit));
    EXPECT_FALSE(cleaning.getMapDecorationData(0));
    // She cleaned object 12 on both farms, which makes two.
    EXPECT_EQ(cleaning.getCleanCountBySNSID("n1"), 2);
}

TEST_F(CleanedDecorations, KeepCleaningsThatTheServerHasNotHeardOf)
{
    const struct
    {
        int known;
        int sent;
        // With nothing known (-1) the server's number is taken, and so is a higher one. A small
        // local lead is kept, 5 over 3 or 25 over 20, but 15 gives way to 3.
        int expected;
    } cases[] = {{-1, 0, 0}, {5, 3, 5}, {5, 20, 20}, {15, 3, 3}, {25, 20, 25}};
    for (const auto& [known, sent, expected] : cases)
    {
        cleaning.setCleanedTimes(known);
        parse(R"({"cleaned_times": )" + std::to_string(sent) + "}");
        EXPECT_EQ(cleaning.getCleanedTimes(), expected) << known << " and " << sent;
    }
}

TEST_F(CleanedDecorations, InAWarehouseShowAVisitorTheBestRewardFirst)
{
    // One object is right and the others each fail in one way: 3 is stored and pays 9 coins, 2
    // pays only 5, 1 pays a kind the order doesn't list, 5 stands on the ground and 6 can't be
    // cleaned.
    parse(R"({"setting": {"decorations": {"30": {"clean": {"coins": 5}}, "4": {"clean": {"coins": 9}}, "1004": {"clean":
        {"rc": 90}}}, "qm_warehouse_order": ["coins"]}, "data": {"1": {"can_be_cleaned": true}, "2": {"can_be_cleaned":
        true}, "3": {"can_be_cleaned": true}, "5": {"can_be_cleaned": true}, "6": {"can_be_cleaned": false}}})");
    const struct
    {
        int oid;
        int itemId;
        AreaDataPlaceType place;
    } objects[] = {{1, 1004, storeInWareHouse},
                   {2, 30, storeInDecorationWareHouse},
                   {3, 4, storeInWareHouse},
                   {5, 4, placeOnGround},
                   {6, 4, storeInWareHouse}};
    engine::Array* const records = GlobalData::instance()->getMapDataArray(0);
    for (const auto& [oid, itemId, place] : objects)
    {
        const auto record = engine::Ref<AreaData>::adopt(new AreaData(GlobalData::instance()->getStoreData(itemId)));
        // The id has to match a key in the parsed data, as that is what joins record and cleaning
        // state.
        record->setObjectId(oid);
        record->setPlaceType(place);
        records->addObject(record);
    }
    GlobalData::instance()->setIsNeighbor(true);
    EXPECT_EQ(cleaning.getObjectIdOfStoredCollectableDecoration(), 3);
    GlobalData::instance()->setIsNeighbor(false);
    // At home the same records yield 0, meaning none.
    EXPECT_EQ(cleaning.getObjectIdOfStoredCollectableDecoration(), 0);
    // The records sit in the session's shared map data and would otherwise reach later tests.
    records->removeAll();
}
