/*
 * Tests the special deals without opening windows: how their lists are read, what each purchase
 * costs, when the game asks for new lists and what becomes of a paid refresh whose reply is of no
 * use. read() hands a section of JSON to GetInitData_SpecialDeal, the tests then call the shop and
 * its deal context directly, and answer() gives the server's reply. The fixture's catalogue
 * decides what can be a deal, so an id has to be added there before a list can offer it.
 */
#include "Engine/Base/Array.h"
#include "Engine/Platform/Clock.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/Player.h"
#include "Game/Goods/Shop/GetInitData_SpecialDeal.h"
#include "Game/Goods/Shop/RefreshSpecialDeal.h"
#include "Game/Goods/Shop/SpecialDealUI.h"
#include "Tests/Game/Goods/Shop/Catalogue.h"

namespace
{
class SpecialDeals : public Catalogue
{
protected:
    SpecialDeals()
    {
        config.setPostMergeEnabled(false);
        // The usual price, to which getItemPrice() has to return once a deal's snapshot is reset.
        add(20, "gear").setIntValue("rp_price", 4);
        add(21, "automation", "gasoline");
        fill();
    }
    ~SpecialDeals() override
    {
        // Undoes the constructor's setting and drops the lists and the scheduled update, so that
        // none of them reaches the next test.
        config.setPostMergeEnabled(true);
        shop.unscheduleUpdateSpecialDeal();
        deals.clear();
    }

    void read(const std::string& section)
    {
        Zentik::CJSONReader reader;
        ASSERT_TRUE(reader.parse(section.data(), section.size()));
        GetInitData_SpecialDeal::parse(reader.getRootDataObject());
    }
    /// "5 of 1": five of the currency 1.
    std::string price(int id, SpecialDealType type)
    {
        const PayMethod payment = deals.getPayment(id, type);
        return std::to_string(payment.price) + " of " + std::to_string(payment.currency);
    }
    int listed(const char* key) { return static_cast<engine::Array*>(shop.getShopDict()->objectForKey(key))->count(); }
    std::string inAnHour() { return std::to_string(static_cast<int>(QMGameStateController::getServerTime()) + 3600); }

    SpecialDealContext& deals = *shop.getSpecialDealContext();
};
}

TEST_F(SpecialDeals, CostMoreEachTimeUpToTheirLimit)
{
    // Prices are keyed by the number of the purchase. Item 20 starts at 0 bought, so the first
    // costs 10 rc and the second 20 coins. There is no step 3, so the third purchase keeps the
    // price of step 2, and the 1 rc of step 4 isn't used yet.
    read(R"({"setting": {"setting": {"20": {"max": 0, "price": {"1": {"rc": 10}, "2": {"coins": 20}, "4": {"rc": 1}}},
                                     "21": {"max": 2, "price": {"1": {"tc": 5}}}},
                         "daily_refresh": {"1": {"tc": 2}, "3": {"rc": 1}}},
             "data": {"daily_deadline": )" +
         inAnHour() + R"(, "daily_refresh": 1, "daily_list": {"20": 0, "99": 1}, "weekly_list": {"21": "1"}}})");
    EXPECT_EQ(listed("daily special deals"), 1) << "what isn't in the catalogue is no deal";
    EXPECT_FALSE(deals.isItemDailySDItem(99));
    for (const char* const each : {"10 of 1", "20 of 0", "20 of 0"})
    {
        EXPECT_EQ(price(20, SpecialDealDaily), each);
        deals.addDailyHistory(20, 1);
    }
    // The weekly list gives 21 as bought once, and step 1 is its only price, so the second
    // purchase costs 5 as well.
    EXPECT_EQ(price(21, SpecialDealWeekly), "5 of 32");
    EXPECT_FALSE(deals.isBoughtLimitReached(21, false));
    deals.requestBuySpecialDealItem(21, false, nullptr);
    // The purchase counts at once, before the server has replied: 1 + 1 reaches the max of 2.
    EXPECT_TRUE(deals.isBoughtLimitReached(21, false));
    queue.postActions(true);
    const rapidjson::Document body = readBody();
    const auto& action = body["data"][1]["queue"][0];
    EXPECT_STREQ(action["method"].GetString(), "specialTrade");
    EXPECT_STREQ(action["data"]["tab"].GetString(), "weekly");
    // The count sent is the number of this purchase, 2, and not how many are bought with it.
    EXPECT_STREQ(action["data"]["count"].GetString(), "2");

    EXPECT_FALSE(deals.isDailyRefreshLimitReached());
    EXPECT_FALSE(deals.getCurrentRefreshCosts()) << "the second refresh has no price";
}

TEST_F(SpecialDeals, ArePricedOnlyWhileTheyAreBought)
{
    // The first "coins" price has to hold: neither "pearls" nor the later 9 may replace the 7.
    auto item = std::make_unique<SpecialDealItem>();
    item->addPrice("coins", 7);
    item->addPrice("pearls", 1);
    item->addPrice("coins", 9);
    deals.addSpecialDealItem(20, std::move(item));
    deals.recordSnapShot(20, SpecialDealDaily);
    deals.requestBuySpecialDealItem(20, true, nullptr);
    EXPECT_EQ(shop.getItemPrice(20).price, 7);
    // Until this call the recorded deal covers the catalogue's price, even after the purchase was
    // requested.
    deals.resetSnapShot();
    EXPECT_EQ(shop.getItemPrice(20).price, 4);
}

TEST_F(SpecialDeals, GiveBackWhatWasPaidForNone)
{
    struct Window : SpecialDealUI
    {
        void refreshSpecialDeal(SpecialDealType) override {}
    } window;
    shop.setSpecialDealUI(&window);
    read(R"({"setting": {"setting": {}, "daily_refresh": {"1": {"coins": 50}, "2": {"coins": 90}}},
             "data": {"daily_deadline": )" +
         inAnHour() + R"(, "daily_refresh": 1, "daily_list": {}, "weekly_list": {}}})");
    player().setGold(100);
    EXPECT_TRUE(shop.manualRefreshSpecialDeal());
    // One refresh is already used, so this is the second, at 90: 100 - 90 = 10.
    EXPECT_EQ(player().getGold(), 10);
    EXPECT_FALSE(shop.manualRefreshSpecialDeal()) << "too dear";
    deals.setDailyRefreshTimes(0); // a new day has begun
    answer(R"({"data": "soon"})");
    // The reply holds no lists, so the 90 come back. With the count now at 0 the next refresh
    // would cost 50, so a refund worked out from the count would give 60. It has to be what was
    // really paid.
    EXPECT_EQ(player().getGold(), 100);
    // The shop was given the address of a local variable, which has to be taken back before window
    // is destroyed.
    shop.setSpecialDealUI(nullptr);
}

TEST_F(SpecialDeals, AreAskedForAgainAfterAPause)
{
    // There is no deadline in this section, so the very first frame already asks for new lists.
    read(R"({"setting": {"setting": {}, "daily_refresh": {}}, "data": {"daily_list": {}, "weekly_list": {}}})");
    runFrame();
    ASSERT_EQ(web.requests.size(), 1u);
    answer(R"({"data": "soon"})");
    for (int i = 0; i < 9; ++i)
        runFrame();
    EXPECT_TRUE(web.requests.empty()) << "a request in each frame";
    // The pause ends only as time goes on, so the clock is moved forward before more frames run.
    engine::Clock::set(engine::Clock::now() + 6'000'000);
    for (int i = 0; i < 6; ++i)
        runFrame(1);
    ASSERT_EQ(web.requests.size(), 1u);
    // The outer "data" wraps the shape that read() passes, here without a "setting".
    answer(R"({"data": {"data": {"daily_deadline": )" + inAnHour() +
           R"(, "daily_list": {"21": 0}, "weekly_list": {}}}})");
    EXPECT_EQ(listed("daily special deals"), 1);
}
