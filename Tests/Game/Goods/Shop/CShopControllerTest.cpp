/*
 * Checks how the shop controller turns catalogue entries into lists, prices, selling times and
 * local currencies. A test writes entries through the base class, calls fill() where it needs the
 * lists, and reads them back by key or by id. Prices by id need no fill(), as the price test
 * shows. The dynamic prices are shared state, so the fixture empties them after a test.
 */
#include "Game/Goods/Shop/CShopController.h"

#include "Engine/Base/Array.h"
#include "Engine/Platform/Clock.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Goods/Shop/CDynamicPriceContext.h"
#include "Tests/Game/Goods/Shop/Catalogue.h"

namespace
{
class CShopControllerTest : public Catalogue
{
protected:
    // The price tiers are reached through a static getter and not through the fixture, so without
    // this a later test could still meet the tiers that an earlier one parsed.
    ~CShopControllerTest() override { CShopController::getDynamicPriceContext()->clear(); }

    std::vector<int> list(const char* key)
    {
        std::vector<int> ids;
        // A key without a list reads the same as an empty list: both give no ids.
        if (const auto* const items = static_cast<engine::Array*>(shop.getShopDict()->objectForKey(key)))
            for (engine::Object* const item : *items)
                ids.push_back(static_cast<ShopData*>(item)->getId());
        return ids;
    }
    /// "5 of 1": five of the currency 1.
    std::string price(int id, bool fewer = false)
    {
        const auto [amount, currency] = shop.getItemPrice(id, fewer);
        return std::to_string(amount) + " of " + std::to_string(currency);
    }
};
}

TEST_F(CShopControllerTest, SortsTheCatalogueIntoLists)
{
    // Level goes before position among seeds: 2 with level 3 comes ahead of 1 with level 9, though
    // its position is the later one.
    add(1, "seeds", "", 1).setIntValue("level", 9);
    add(2, "seeds", "", 2).setIntValue("level", 3);
    add(3, "seeds").setBoolValue("buyable", false);
    // The harvest time of the wood decides the list of a tree: "0" makes it a fruit tree, "30" a
    // wood tree.
    add(4, "trees").setStringValue("wood_harvest_time", "0");
    add(5, "trees").setStringValue("wood_harvest_time", "30");
    add(6, "decorations", "flags");
    // The base flag outweighs the kind: 7 and 8 are both "loop", yet 7 goes to "base". What stays
    // in "decorations" is ordered by position, so 9 at 1 precedes 8 at 3.
    add(7, "decorations", "loop", 2).setBoolValue("base", true);
    add(8, "decorations", "loop", 3);
    add(9, "decorations", "", 1);
    add(10, "special_events");
    add(11, "luckybox");
    add(12, "currency", "rc").setBoolValue("buyable", false);
    add(13, "currency", "package");
    add(14, "product");
    fill();
    const std::pair<const char*, std::vector<int>> lists[] = {
        {"seeds", {2, 1}}, {"Fruit Tree", {4}},     {"Wood Tree", {5}},   {"flags", {6}},
        {"base", {7}},     {"decorations", {9, 8}}, {"fertilizer", {10}}, {"special", {11}},
        {"rc", {12}},      {"currencyItems", {13}}, {"gear", {}}};
    for (const auto& [key, ids] : lists)
        EXPECT_EQ(list(key), ids) << key;

    ASSERT_TRUE(shop.getShopData(12));
    EXPECT_FALSE(shop.getShopData(12)->getIsShowInShop()) << "only for those who look it up";
    EXPECT_TRUE(shop.getShopDataForType(5, "trees"));
    // An unknown list name doesn't hinder the search, but a known list that lacks the item gives
    // nothing: 13 stands in "currencyItems", not in "rc".
    EXPECT_TRUE(shop.getShopDataForType(13, "no such list"));
    EXPECT_FALSE(shop.getShopDataForType(13, "rc"));
}

TEST_F(CShopControllerTest, HasOnePriceForAnItem)
{
    // The prices are added one by one without removing the former, which shows their rank:
    // rp_price beats price, and tc_price beats both.
    StoreData& gear = add(20, "gear");
    EXPECT_EQ(price(20), "0 of 0");
    gear.setIntValue("price", 100);
    EXPECT_EQ(price(20), "100 of 0");
    gear.setIntValue("rp_price", 5);
    EXPECT_EQ(price(20), "5 of 1");
    gear.setIntValue("tc_price", 2);
    EXPECT_EQ(price(20), "2 of 32");
    EXPECT_EQ(price(21), "0 of 0") << "not in the catalogue";

    // Prices that rise with what the player has: none yet
    Zentik::CJSONReader reader;
    // A tier holds from its count up to the next one: at 2 the tier of 0 still gives 70, at 3 the
    // next gives 1 in rp_price. The entry "x" is no list, and parsing has to get past it.
    const std::string tiers = R"({"20": [{"count": 0, "price": "70"}, {"count": 3, "rp_price": 1}], "x": 1})";
    ASSERT_TRUE(reader.parse(tiers.data(), tiers.size()));
    CDynamicPriceContext& prices = *CShopController::getDynamicPriceContext();
    prices.parse(reader.getRootDataObject());
    EXPECT_EQ(price(20), "70 of 0");
    EXPECT_EQ(price(20, true), "2 of 32") << "no tier for less than none";
    EXPECT_EQ(prices.getDynamicPrice(20, 2)->price, 70);
    EXPECT_EQ(prices.getDynamicPrice(20, 3)->rp_price, 1);
    EXPECT_TRUE(shop.isDynamicPriceNeedRC(20));
}

TEST_F(CShopControllerTest, SellsLimitedItemsInTheirTimeOnly)
{
    const auto now = static_cast<int64_t>(QMGameStateController::getServerTime());
    constexpr int day = 86400;
    // The first two values are the start and the length in days. 30 began a day ago and has a day
    // left, 31 ended a day ago, 32 starts in a minute, and 33 has no limit at all.
    add(30, "gear", "", 1).setLimitConfig(now - day, 2, 0, 0);
    add(31, "gear", "", 2).setLimitConfig(now - 3 * day, 2, 0, 0);
    add(32, "gear", "", 3).setLimitConfig(now + 60, 2, 0, 0);
    add(33, "gear", "", 4).setLimitConfig(0, 0, 0, 0);
    fill();
    std::vector<int>& limited = shop.getLimitedShopItemContext()->getLimitedList();
    // 99 isn't in the catalogue, so the update also meets an id without an item.
    limited = {30, 31, 32, 33, 99};
    shop.updateShopDataForLimitation();
    limited.clear();
    EXPECT_EQ(list("gear"), (std::vector{30, 33}));
    EXPECT_EQ(shop.getRemainingDays(shop.getLimitedShopItemContext()->getLimitConfig(31)), 0);
    EXPECT_EQ(shop.getRemainingDays(shop.getLimitedShopItemContext()->getLimitConfig(32)), 2);
}

TEST_F(CShopControllerTest, ReadsThePacksLocalPrices)
{
    // The text splits at the space into code and amount. "free" has no such parts and leaves the
    // code empty.
    add(40, "currency", "rc").setStringValue("cn_currency_price", "USD 4.99");
    add(41, "currency", "coins").setStringValue("cn_currency_price", "free");
    fill();
    EXPECT_EQ(shop.getShopData(40)->getCurrencyCode(), "USD");
    EXPECT_FLOAT_EQ(shop.getShopData(40)->getCurrency(), 4.99f);
    EXPECT_EQ(shop.getShopData(40)->getCurrencySymbol(), "RMB");
    EXPECT_EQ(shop.getShopData(41)->getCurrencyCode(), "");
}
