/*
 * Tests the controller of the token store on made-up data: how offers are read, traded and
 * refreshed, and how a failed refresh is paid back. Offers come from two places: the settings file
 * written by the fixture says what each one gives and costs, and the section passed by read() says
 * which are on sale. An offer is listed only if both agree on it. The controller is a single
 * shared instance, so each test gets a new one.
 */
#include "Engine/Files/Files.h"
#include "Framework/Configuration/CSettingManager.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/PlayerData.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreController.h"
#include "Game/Goods/Shop/TokenStore/GetInitData_MysteryStore.h"
#include "Game/Session/Application/GameApplication.h"
#include "Tests/Support/ActionQueue.h"

#include <filesystem>
#include <fstream>

namespace
{
class TokenStore : public ActionQueue
{
protected:
    TokenStore()
    {
        config.setPostMergeEnabled(false);
        // What the game has fetched of the store's settings
        const std::filesystem::path folder = engine::Files::getWritablePath() + "token-store";
        std::filesystem::create_directories(folder / "mysterystore");
        // Of the green offers only 7 can be listed: the id of 8 is a number with a fraction, and 9
        // is named in the "green_del" that read() passes.
        std::ofstream(folder / "mysterystore" / "mysterystore.json")
            << R"({"data": {"general_setting": {"1": {"id": "op", "quantity": 5, "ticket_id": "coins", "cost_ticket": 9}},
                   "green_setting": {"7": {"id": "rc", "quantity": 1, "ticket_id": 1001, "cost_ticket": 30},
                                     "8": {"id": 1.5, "quantity": 1, "ticket_id": 1001, "cost_ticket": 1},
                                     "9": {"id": "op", "quantity": 1, "ticket_id": 1001, "cost_ticket": 1}}}})";
        // Settings read earlier are dropped before the path changes, or they could be used in
        // place of the file just written.
        getApp()->getSettingManager()->clearAll();
        getApp()->getSettingManager()->setCacheRootPath(folder.c_str());
    }
    ~TokenStore() override
    {
        config.setPostMergeEnabled(true);
        store.clearData();
        getApp()->getSettingManager()->clearAll();
        // The tokens are kept in GlobalData and not in the store, so clearing the store alone
        // would leave them to the next test.
        GlobalData::instance()->clearTokenData();
    }

    // The text is put right before "free_times", so it has to end with a comma or be empty. By
    // default a paid refresh costs 100 coins.
    void read(const std::string& refreshes = R"("cost_times": [{"id": "coins", "num": 100}],)")
    {
        const std::string deadline =
            std::to_string(static_cast<int64_t>(QMGameStateController::getServerTime()) + 3600);
        const std::string section =
            R"({"setting": {"green_del": ["9"], "green_unlock_level": 5, "general_unlock_level": 3, "refresh_setting": {)" +
            refreshes + R"("free_times": 1}}, "data": {"deadline": )" + deadline +
            R"(, "general_data": [1], "general_history": [], "green_data": [7, 8, 9, 7], "green_history": [],
                "refresh_free_times": 1, "ticket": {"0": 5, "1001": 40}}})";
        Zentik::CJSONReader reader;
        ASSERT_TRUE(reader.parse(section.data(), section.size()));
        GetInitData_MysteryStore().parse(reader.getRootDataObject());
    }

    /// One that hears this test's events.
    static CMysteryStoreController& renewStore()
    {
        // Purging first makes getInstance() build a new controller. A reference taken before that
        // must not be used any more.
        CMysteryStoreController::purgeInstance();
        return *CMysteryStoreController::getInstance();
    }

    // Initialised after the ActionQueue base and before the constructor's body, so the controller
    // already exists when the settings file is written.
    CMysteryStoreController& store = renewStore();
    PlayerData& player = *GlobalData::instance()->getPlayerData();
};
}

TEST_F(TokenStore, ReadsItsOffersWholeOrNotAtAll)
{
    read();
    CMysteryStoreData* const green = store.getMysteryStoreDatabyType("green");
    ASSERT_TRUE(green);
    EXPECT_EQ(green->getMysteryStoreSize(), 1) << "one is no offer, one was taken back, and one is listed twice";
    // Offer 7 gives "rc", a currency and not an item, so there is no item id to return.
    EXPECT_EQ(store.getMysteryConfig("green", 7)->getItemToBuy(), -1);
    EXPECT_EQ(store.getUnlockLevel(), 3);
    EXPECT_EQ(GlobalData::instance()->getTokenData(1001), 40);
    // The section lists 5 of ticket "0", but that is no token: the entry is dropped, and -1 says
    // that there is none.
    EXPECT_EQ(GlobalData::instance()->getTokenData(0), -1);

    read(""); // without prices for other offers
    // Leaving out "cost_times" is enough to refuse the section, and the offers of the earlier
    // read() go as well.
    EXPECT_FALSE(store.containItems());
    EXPECT_TRUE(store.isMysteryLocked());
    EXPECT_EQ(GlobalData::instance()->getTokenData(1001), 40) << "the player keeps his tokens";
}

TEST_F(TokenStore, TradesAnOfferOnceADay)
{
    read();
    EXPECT_TRUE(store.requestMysteryStoreTradeItem(7, 1001, "green", 0, 0, 0, 0));
    // The request alone takes no tokens. They go with pay(): 40 - 30 = 10.
    CMysteryStoreController::pay(1001, 30);
    EXPECT_EQ(GlobalData::instance()->getTokenData(1001), 10) << "also while no window is open";
    EXPECT_FALSE(store.requestMysteryStoreTradeItem(7, 1001, "green", 0, 0, 0, 0));
    queue.postActions(true);
    // The refused request must leave nothing in the queue, so a single trade is sent.
    EXPECT_EQ(sent(), "MobileDataHandler.handle: mysteryStoreTrade");
}

TEST_F(TokenStore, GivesBackWhatARefreshCostThatDidntCome)
{
    read();
    player.setGold(150);
    const RefreshConfig& rules = *store.getRefreshConfigbyKind("general");
    // The cases depend on their order. The first pays 100 of 150 and gets them back, as "soon" is
    // no list of offers. The second therefore starts at 150 again, gets a proper list and stays at
    // 50, with one paid refresh counted.
    const struct
    {
        const char* reply;
        int coins;
        int paid;
    } cases[] = {{R"({"data": "soon"})", 150, 0}, {R"({"data": [1]})", 50, 1}};
    for (const auto& [reply, coins, paid] : cases)
    {
        // Payment comes before the request, so a useless reply has to undo both the coins and the
        // count.
        store.payForRefresh(false);
        EXPECT_EQ(player.getGold(), 50);
        store.refreshMysteryGeneral();
        answer(reply);
        EXPECT_EQ(player.getGold(), coins) << reply;
        EXPECT_EQ(rules.refreshedCostTimes, paid) << reply;
    }
}
