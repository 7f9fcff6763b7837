/*
 * Tests the gift box service: how it sorts gifts into tabs, counts new and owned ones, searches,
 * trades and uses them. The fixture fills the shared catalogue with items whose type, kind and
 * values decide what a gift is good for. Gifts go in through addGift(), and init() prepares the
 * tabs of the window. Many calls depend on the current tab or search, so the order of the steps
 * matters. The last test makes the same calls from a script.
 */
#include "Game/Goods/GiftBox/CGiftService.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Files/UserDefaults.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"
#include "Game/Goods/GiftBox/GiftUtils.h"
#include "Tests/Support/ActionQueue.h"
#include "Tests/Support/Scripts.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::HasSubstr;

namespace
{
// Left unscoped so that the ids turn into int for the helpers and the service.
enum Item
{
    Milk = 1101,
    Coins = 2801,
    Shard = 2900,
    Box = 3001,
    LargeBox = 3002,
    Bench = 4001,
    IslandPalm = 4002,
    Anywhere = 4003
};

class GiftServiceTest : public ActionQueue
{
protected:
    GiftServiceTest()
    {
        // The service is a single instance, so an earlier test could have left gifts or a search
        // in it.
        CGiftService::destroy();
        addItem(Milk, "products", "milk");
        addItem(Coins, "giftcoin", "giftcoin").setIntValue("coinNum", 50);
        addItem(Shard, "gift", "shard").setIntValue("trade_for", 7);
        addItem(Box, "luckybox", "");
        addItem(LargeBox, "multi_luckybox", "");
        addItem(Bench, "decorations", "").setBoolValue("map_object", true);
        addItem(IslandPalm, "decorations", "").setIntValue("scene", SceneTypeSecondFarm);
        // The scenes are combined as bits, so this decoration belongs to both farms.
        addItem(Anywhere, "decorations", "").setIntValue("scene", SceneTypeDefault | SceneTypeSecondFarm);
    }
    ~GiftServiceTest() override
    {
        CGiftService::destroy();
        GlobalData::instance()->getStoreDict()->removeAll();
        // The search words are kept in the user defaults and outlive the service. Without this
        // they would show up in the history that another test expects.
        engine::UserDefaults::instance()->setString("vkrRecentSeachWorld", "");
    }

    // Adding an id again replaces its entry in the catalogue, which tests use to give an item
    // another name, kind or price.
    static StoreData& addItem(int id, const char* type, const char* kind)
    {
        const auto item = engine::Ref<StoreData>::adopt(new StoreData);
        item->setId(id);
        item->setName("Item " + std::to_string(id));
        item->setType(type);
        item->setKind(kind);
        GlobalData::instance()->getStoreDict()->setObject(item, std::to_string(id));
        return *item;
    }
    /// What the server gets, as text.
    std::string send()
    {
        QMGameStateController::instance()->postActions(true);
        // This is the last request that was recorded, unlike in a test that reads the first one.
        return web.requests.empty() ? "" : WebRecorder::getBody(*web.requests.back());
    }
    static int coins() { return GlobalData::instance()->getPlayerData()->getGold(); }
    const std::vector<std::string>& list(GIFT_TYPE type) { return gifts()->getGiftIdListByType(type); }
    static CGiftService* gifts() { return CGiftService::instance(); }
};
}

TEST_F(GiftServiceTest, SortsWhatItHoldsIntoTheListsOfItsWindow)
{
    // The type is spelled out because a list that mixes the enum with the plain number 999 can't
    // be deduced.
    for (const int id : std::initializer_list<int>{Anywhere, Bench, Box, Coins, IslandPalm, LargeBox, Milk, 999})
        gifts()->addGift(id, 2);
    // Forgets that the gifts so far are new, so the coin added next is alone in the tab of new
    // gifts.
    gifts()->clearNewGift(true);
    gifts()->addGift(Coins, 1);
    EXPECT_EQ(gifts()->getGiftCount(), 0) << "no tab yet";
    gifts()->init();

    EXPECT_EQ(gifts()->getCurrentGiftType(), GIFT_TYPE_NEW);
    EXPECT_THAT(list(GIFT_TYPE_NEW), ElementsAre("2801"));
    EXPECT_THAT(list(GIFT_TYPE_BARN_STORED), ElementsAre("1101"));
    EXPECT_THAT(list(GIFT_TYPE_USABLE), ElementsAre("3002", "3001", "2801"));
    // The bench is listed for its map_object value. The palm and the decoration for both farms
    // don't have it and stay out.
    EXPECT_THAT(list(GIFT_TYPE_MAP_OBJECT), ElementsAre("4001"));
    EXPECT_EQ(list(GIFT_TYPE_ALL).size(), 8u) << "also what the catalogue doesn't know";
    // Boxes come first, then goods, coins and decorations, with the palm behind those that fit the
    // default scene. The unknown id 999 goes last.
    EXPECT_THAT(list(GIFT_TYPE_ALL), ElementsAre("3002", "3001", "1101", "2801", "4001", "4003", "4002", "999"));
}

TEST_F(GiftServiceTest, CountsWhatIsTakenInBothMaps)
{
    gifts()->addGift(Milk, 5, true);
    gifts()->addGift(Bench, 3, true);
    // A negative amount and an empty id are ignored: the next count is 5 - 2 = 3, and no third
    // gift appears in the lists.
    gifts()->addGift(Milk, -1);
    gifts()->addGift("", 1);

    gifts()->setCurrentGiftType(GIFT_TYPE_BARN_STORED);
    EXPECT_EQ(gifts()->deductGift(Milk, 2), 3);
    // All 5 were new, and the number of new ones is cut to the 3 that are left.
    EXPECT_EQ(gifts()->getGiftItemCountById(Milk, true), 3) << "never more new ones than there are";
    gifts()->setCurrentGiftType(GIFT_TYPE_NEW);
    // In the tab of new gifts the result counts the new ones, here 3 - 1 = 2, and the total drops
    // along with them.
    EXPECT_EQ(gifts()->deductGift(Milk, 1), 2);
    gifts()->clearNewGift(false);
    gifts()->addGift(Milk, 1);
    // One new milk came in after the clearing and is taken again, so the result is 0. The total is
    // still 3 - 1 + 1 - 1 = 2.
    EXPECT_EQ(gifts()->deductGift(Milk, 1), 0) << "no new one is left";
    EXPECT_EQ(gifts()->getGiftItemCountById(Milk, false), 2);
    EXPECT_THAT(list(GIFT_TYPE_NEW), ElementsAre("4001"));
    EXPECT_THAT(list(GIFT_TYPE_ALL), ElementsAre("1101", "4001"));

    gifts()->setCurrentGiftType(GIFT_TYPE_ALL);
    // Place 0 of the current tab is the milk. Taking both removes it from the map and from the
    // other lists too.
    EXPECT_TRUE(gifts()->reduceGift(0, 2, ""));
    EXPECT_FALSE(gifts()->reduceGift(7, 1, "")) << "there is no such place";
    EXPECT_THAT(list(GIFT_TYPE_ALL), ElementsAre("4001"));
    EXPECT_TRUE(list(GIFT_TYPE_BARN_STORED).empty());
    EXPECT_EQ(gifts()->getGiftMap(false).size(), 1u);
}

TEST_F(GiftServiceTest, FindsGiftsByNameAndRemembersTheLastWords)
{
    // Replaces the milk of the fixture, whose name doesn't contain the word searched for.
    addItem(Milk, "products", "milk").setName("Fresh Milk");
    gifts()->addGift(Milk, 1);
    gifts()->addGift(Bench, 1);
    gifts()->init();
    // Neither the capitals nor the space at the end keep the search from finding Fresh Milk.
    gifts()->doSearch("MILK ");
    EXPECT_EQ(gifts()->getStrIdByIndx(0), "1101");
    EXPECT_EQ(gifts()->getGiftCount(), 1);
    gifts()->deductGift(Milk, 1);
    // Runs the current search again, as the milk it had found is gone.
    gifts()->updateSearchResult();
    EXPECT_EQ(gifts()->getGiftCount(), 0);

    gifts()->doSearch("");
    // The same word as before apart from the space, so the history holds it once. The empty search
    // before it leaves no entry.
    gifts()->doSearch("MILK");
    // The signs inside the word are dropped, and it is remembered as bench.
    gifts()->doSearch("*be@nch");
    EXPECT_THAT(gifts()->getRecentSearchWords(), ElementsAre("bench", "MILK"));
    for (const char* const word : {"1", "2", "3", "4", "5", "6", "7"})
        gifts()->addSearchRecord(word);
    // Seven more words make nine, and eight are kept, newest first, so MILK as the oldest falls
    // out.
    EXPECT_THAT(gifts()->getRecentSearchWords(), ElementsAre("7", "6", "5", "4", "3", "2", "1", "bench"));
}

TEST_F(GiftServiceTest, TradesEachGiftOnce)
{
    const int before = coins();
    // Gives the coins a trade value in place of their coin number. Milk has none, so it is the one
    // gift left after trading.
    addItem(Coins, "gift", "").setIntValue("trade_for", 3);
    for (const int id : {Milk, Shard, Coins})
        gifts()->addGift(id, 2);
    gifts()->init();
    // Every item here is named Item and its id, so the search shows them all while they are
    // traded.
    gifts()->doSearch("item");
    gifts()->tradeAll();
    EXPECT_EQ(coins(), before + 2 * 7 + 2 * 3);
    gifts()->tradeAll();
    EXPECT_EQ(coins(), before + 2 * 7 + 2 * 3);
    EXPECT_EQ(gifts()->getGiftMap(false).size(), 1u);
    send();
    // One action goes out for the shards and one for the coins, not one for each piece. The second
    // round adds none, as nothing was left to trade.
    EXPECT_EQ(sent(), "MobileDataHandler.handle: trade_item trade_item");
}

TEST_F(GiftServiceTest, UsesWhatTheGiftsAreGoodFor)
{
    gifts()->addGift(Coins, 3);
    const int before = coins();
    // The result is false although 2 of the 3 gifts were used for 2 * 50 coins. It becomes true
    // below, when the last one is used.
    EXPECT_FALSE(gifts()->useGift("2801", 2, nullptr));
    EXPECT_EQ(coins(), before + 100);
    EXPECT_TRUE(gifts()->useGift("2801", 1, nullptr));
    EXPECT_FALSE(gifts()->useGift("77", 1, nullptr));

    addItem(5000, "automation", "ticket").setIntValue("ticket_id", 1005);
    // The amount is set on the gift's data before any is owned. Two tickets of 10 each then make
    // 20 tokens.
    gifts()->getGift("5000")->setIntValue("ticket_quantity", 10);
    gifts()->addGift(5000, 2);
    // Tokens are shared data, so they are cleared to let the count start from 0.
    GlobalData::instance()->clearTokenData();
    EXPECT_TRUE(gifts()->useGift("5000", 2, nullptr));
    EXPECT_EQ(GlobalData::instance()->getTokenData(1005), 20);

    addItem(5001, "", "power");
    gifts()->addGift(5001, 1);
    EXPECT_FALSE(gifts()->useGift("5001", 1, nullptr)) << "there is no kitchen";
    // A gift that couldn't be used isn't taken away.
    EXPECT_EQ(gifts()->getGiftItemCountById(5001, false), 1);

    const std::string body = send();
    EXPECT_THAT(body, HasSubstr(R"("id":"2801","num":"2")"));
    // Two actions come from the coins and one from the tickets. The unknown gift and the one
    // without a kitchen send nothing.
    EXPECT_EQ(sent(), "MobileDataHandler.handle: use_gift use_gift use_gift");
}

TEST_F(GiftServiceTest, PutsAllGoodsIntoTheBarnAtOnce)
{
    gifts()->addGift(Milk, 4);
    gifts()->addGift(Bench, 1);
    gifts()->init();
    gifts()->setCurrentGiftType(GIFT_TYPE_BARN_STORED);
    gifts()->useAllUsableItems(GIFT_TYPE_BARN_STORED);
    EXPECT_EQ(GlobalData::instance()->getItemOwnedCount(gifts()->getGift("1101")), 4);
    // The bench isn't something for the barn and remains as the only gift.
    EXPECT_EQ(gifts()->getGiftMap(false).size(), 1u);
    send();
    // A single action covers the whole tab, whatever the number of gifts in it.
    EXPECT_EQ(sent(), "MobileDataHandler.handle: giftBoxUseAll");
}

TEST_F(GiftServiceTest, ScriptsGiveAndTakeGifts)
{
    // Runs on the Lua service of the fixture, and note() collects values for the check below.
    const Scripts scripts(*services->getLuaService());
    scripts.run(R"(
        local gifts = CGiftService:instance()
        gifts:addGift(2900, 3)
        gifts:addGift("1101", 2, true, "a script")
        note(gifts:deductGift("1101", 1), gifts:deductGift(2900, 1, "a script"), gifts:getGiftItemCountById("2900", true))
        gifts:requestTradeGift(gifts:getGiftMap(false))
    )");
    // Ids work as numbers and as text: 2 - 1 = 1 milk, 3 - 1 = 2 shards, and both remaining shards
    // still count as new.
    EXPECT_EQ(scripts.takeNotes(), "1 2 2;");
    // The script hands over the whole map of gifts, and the trade asks for the 2 shards that are
    // left.
    EXPECT_THAT(send(), HasSubstr(R"("id":"2900","num":"2")"));
}
