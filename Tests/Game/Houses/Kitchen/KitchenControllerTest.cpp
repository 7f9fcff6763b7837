/*
 * Tests the kitchen's rules without a screen: which recipes are accepted, how power returns, what
 * cooking and buying cost, and how dishes are searched. load() sends JSON through
 * GetInitData_Kitchen, which fills the cookbooks and the kitchen data that KitchenController then
 * works with. Player, barn, store and kitchen are global, so the fixture sets them up before a
 * test and clears much of them after it.
 */
#include "Game/Houses/Kitchen/KitchenController.h"

#include "Engine/Base/Dictionary.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Houses/Kitchen/GetInitData_Kitchen.h"
#include "Game/Houses/Kitchen/KitchenConfig.h"
#include "Game/Houses/Kitchen/KitchenData.h"
#include "Tests/Support/ActionQueue.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace
{
// Ids made up for these tests. The JSON below repeats them as plain numbers, such as 11, 21 and
// 102, so a change here has to be made there too.
constexpr int egg = 11;
constexpr int milk = 12;
constexpr int pan = 21;
constexpr int soup = 101;
constexpr int cake = 102;
constexpr int pancake = 103;

/// A kitchen whose cookbooks are read as the server sends them.
class KitchenControllerTest : public ActionQueue, public engine::has_slots
{
protected:
    // Builds a small store in which egg and pan have two prices and milk has one, then sets the
    // level that recipe() asks for. The buying test counts on these prices.
    KitchenControllerTest()
    {
        addItem(egg, {{"tc_price", 2}, {"price", 9}});
        addItem(milk, {{"price", 4}});
        addItem(pan, {{"tc_price", 3}, {"price", 50}});
        // The search test relies on the two spaces in the soup's name.
        for (const auto& [id, name] : {std::pair{soup, "Onion  soup"}, {cake, "Cake"}, {pancake, "Pan cake"}})
            addItem(id, {{"sell_for", 20}}).setName(name);
        player.setLevel(5);
        // The barn outlives a test, and leftover goods would change what can be cooked.
        barn.clear();
    }
    // Stops the power update before the data it works on is cleared, and empties the store so that
    // changed limits and prices do not reach the next test.
    ~KitchenControllerTest() override
    {
        kitchen.stopUpdatePower();
        cookbooks.clear();
        data.clear();
        GlobalData::instance()->getStoreDict()->removeAll();
    }

    // Registers an item under its id, replacing one that has the same id. The returned reference
    // stays valid because the store dictionary holds the item after the local Ref is gone.
    static StoreData& addItem(int id, std::initializer_list<std::pair<const char*, int>> values)
    {
        const auto item = engine::Ref<StoreData>::adopt(new StoreData);
        item->setId(id);
        item->setType("product");
        for (const auto& [key, value] : values)
            item->setIntValue(key, value);
        GlobalData::instance()->getStoreDict()->setObject(item, std::to_string(id));
        return *item;
    }
    /// A recipe as the server sends it, of one egg and two bottles of milk. Later members win over the usual ones.
    static std::string recipe(int id, float pos, const std::string& members = "")
    {
        // The position is printed by std::to_string, so 0.5f becomes 0.500000. The extra members
        // are given without a trailing comma, which is added here.
        return "\"" + std::to_string(id) + "\": {" + (members.empty() ? "" : members + ", ") +
               R"("unlock_level": 5, "is_final_product": 1, "power": 4, "exp": 3, "id": )" + std::to_string(id) +
               ", \"product\": " + std::to_string(id) + ", \"pos\": " + std::to_string(pos) +
               R"(, "materials": [{"id": 11, "qty": 1}, {"id": 12, "qty": 2}]})";
    }
    // Wraps recipes into kitchen data with an interval of 60 seconds, 2 power a step and a limit
    // of 20. The text in more follows the cookbook's closing brace, so it must begin with a comma.
    // The function returns nothing because ASSERT_TRUE leaves it with a bare return; a failure
    // there does not end the calling test by itself.
    static void load(const std::string& recipes, const std::string& more = "")
    {
        const std::string text =
            R"({"power_setting": {"power_interval": 60, "power_increment": 2, "power_limit": 20}, "cookbook": {)" +
            recipes + "}" + more + "}";
        Zentik::CJSONReader reader;
        ASSERT_TRUE(reader.parse(text.data(), text.size())) << text;
        GetInitData_Kitchen::parse(reader.getRootDataObject());
    }
    // Keeps the order of getCookbooks(), so that the tests can check sorting as well as contents.
    std::vector<int> listIds() const
    {
        std::vector<int> ids;
        for (const Cookbook* const cookbook : cookbooks.getCookbooks())
            ids.push_back(cookbook->getId());
        return ids;
    }

    // These references are bound to the global objects before the constructor's body runs, so that
    // body can already use them.
    PlayerData& player = *GlobalData::instance()->getPlayerData();
    KitchenData& data = *GlobalData::instance()->getKitchenData();
    KitchenConfig& cookbooks = config.getKitchenConfig();
    BarnController& barn = *controllers()->getBarnController();
    KitchenController& kitchen = *controllers()->getKitchenController();
};
}

TEST_F(KitchenControllerTest, FaultyRecipesAreLeftOut)
{
    // Some faults rest on the fixture's store: egg has no sell_for, 999 is unknown, and 101 is the
    // soup, which has no price and so cannot be bought as a tool. Position 1 is already taken by
    // the soup.
    const struct
    {
        const char* fault;
        std::string recipe;
    } cases[] = {
        {"another id", R"("102": {"id": 101})"},
        {"no dictionary", R"("102": 7)"},
        {"unknown dish", recipe(999, 2)},
        {"a dish that sells for nothing", recipe(egg, 2)},
        {"below the first place", recipe(cake, -1)},
        {"the place of another", recipe(cake, 1)},
        {"an unknown tool", recipe(cake, 2, R"("utensil": 77)")},
        {"a tool that nobody sells", recipe(cake, 2, R"("utensil": 101)")},
        {"three materials", R"("102": {"id": 102, "unlock_level": 1, "is_final_product": 0, "product": 102, "pos": 2,
            "power": 1, "exp": 1, "materials": [{"id": 11, "qty": 1}, {"id": 11, "qty": 1}, {"id": 11, "qty": 1}]})"},
        {"none of a material", R"("102": {"id": 102, "unlock_level": 1, "is_final_product": 0, "product": 102, "pos": 2,
            "power": 1, "exp": 1, "materials": [{"id": 11, "qty": 1}, {"id": 11, "qty": 0}]})"},
    };
    for (const auto& [fault, faulty] : cases)
    {
        // The faulty recipe stands between two good ones, so it must neither stop the reading nor
        // spoil what comes after it. Pancake is sent last but has position 0.5, which puts it
        // before the soup at 1.
        load(recipe(soup, 1) + ", " + faulty + ", " + recipe(pancake, 0.5f, R"("utensil": 21)"));
        EXPECT_THAT(listIds(), ElementsAre(pancake, soup)) << fault;
    }
    EXPECT_EQ(cookbooks.getCookbookById(pancake)->getUtensil(), pan);
    EXPECT_EQ(cookbooks.getCookbookById(soup)->getMaterial(milk), 2);
}

TEST_F(KitchenControllerTest, CookbooksStayInPlaceWhenTheFarmIsLoadedAgain)
{
    // Cake is sent twice as a favourite, and 999 has no cookbook. The list keeps soup and cake
    // once each, and not in the order sent.
    load(recipe(soup, 1) + ", " + recipe(cake, 2), R"(, "favorite": [102, 101, 102, 999], "utensils": {"21": 1})");
    EXPECT_THAT(cookbooks.getFavoriteCookbooks(), ElementsAre(soup, cake));
    EXPECT_TRUE(data.hasUtensil(pan, 1));
    const Cookbook* const shown = cookbooks.getCookbookById(cake);
    load(recipe(cake, 1));
    // The second loading changes the cookbook in place, so a pointer taken before it still leads
    // to the same dish, now at position 1.
    EXPECT_EQ(cookbooks.getCookbookById(cake), shown);
    EXPECT_EQ(shown->getPos(), 1);
}

TEST_F(KitchenControllerTest, LimitedDishesGoWithTheirTime)
{
    const auto now = static_cast<int64_t>(QMGameStateController::getServerTime());
    constexpr int day = 86400;
    // Both last one day of 86400 seconds. Cake began 86340 seconds ago and has a minute left; soup
    // began exactly a day ago and is over. The limits are set before loading, so that the reading
    // already meets them.
    GlobalData::instance()->getStoreData(cake)->setLimitConfig(now - day + 60, 1, 0, 0);
    GlobalData::instance()->getStoreData(soup)->setLimitConfig(now - day, 1, 0, 0);
    load(recipe(soup, 1) + ", " + recipe(cake, 2));
    EXPECT_THAT(listIds(), ElementsAre(cake));
}

TEST_F(KitchenControllerTest, PowerComesBackStepByStep)
{
    // No recipes are needed, but loading sets the step of 2 and the limit of 20.
    load("");
    const auto now = static_cast<int64_t>(QMGameStateController::getServerTime());
    // 130 seconds hold two steps of 60: power 10 becomes 14, and 10 seconds stay counted. From 19
    // the same steps stop at 20. A full kitchen and a time in the future keep their time. Interval
    // 0 counts as 1, so 3 seconds give 6. In the last case 1700000000 steps of 2 would exceed a
    // 32-bit int, and the result must still be 20.
    const struct
    {
        int power, secondsAgo, interval;
        int powerAfter, secondsAgoAfter;
    } cases[] = {
        {10, 130, 60, 14, 10},    {10, 59, 60, 10, 59}, {19, 130, 60, 20, 10},     {20, 130, 60, 20, 130},
        {10, -500, 60, 10, -500}, {0, 3, 0, 6, 0},      {5, 1700000000, 1, 20, 0},
    };
    for (const auto& each : cases)
    {
        cookbooks.setPowerIncInterval(each.interval);
        data.setPower(each.power, false);
        data.setLastRecoverTime(now - each.secondsAgo, false);
        kitchen.updatePower(false);
        EXPECT_EQ(data.getPower(), each.powerAfter) << each.power << " " << each.secondsAgo;
        // The clock may move on a second between reading now and updating, so a difference of 1 is
        // accepted.
        EXPECT_NEAR(static_cast<double>(data.getLastRecoverTime()), static_cast<double>(now - each.secondsAgoAfter), 1)
            << each.power << " " << each.secondsAgo;
    }
}

// Removes one obstacle after another, which also fixes the order of the checks: farm level, tool,
// power, material.
TEST_F(KitchenControllerTest, ADishTakesPowerAndBothMaterials)
{
    load(recipe(cake, 1, R"("utensil": 21)"), R"(, "userinfo": {"power": 20, "last_recover_time": 5})");
    const Cookbook* const cookbook = cookbooks.getCookbookById(cake);
    player.setLevel(4);
    EXPECT_EQ(kitchen.canCook(cookbook), kKitchenErrorFarmLevel);
    player.setLevel(5);
    EXPECT_EQ(kitchen.canCook(cookbook), kKitchenErrorNoUtensil);
    data.addUtensil(pan, 1);
    data.setPower(3, false);
    EXPECT_EQ(kitchen.canCook(cookbook), kKitchenErrorInsufficientPower);
    data.setPower(20, false);
    barn.addProductToStore(egg, 1);
    // One bottle is half of the two that the recipe wants; four more make 5, of which cooking
    // leaves 3.
    barn.addProductToStore(milk, 1);
    EXPECT_EQ(kitchen.canCook(cookbook), kKitchenErrorNoMaterial);
    barn.addProductToStore(milk, 4);
    ASSERT_EQ(kitchen.canCook(cookbook), kKitchenSuccess);

    kitchen.cook(cookbook);
    EXPECT_EQ(kitchen.getMaterialNum(egg), 0);
    EXPECT_EQ(kitchen.getMaterialNum(milk), 3);
    EXPECT_EQ(kitchen.getMaterialNum(cake), 1);
    EXPECT_EQ(data.getPower(), 16);
    EXPECT_GT(data.getLastRecoverTime(), 5) << "a full kitchen begins to count when it loses power";
    // The action waits in the queue until it is posted.
    QMGameStateController::instance()->postActions(true);
    EXPECT_THAT(sent(), testing::HasSubstr("cook"));
}

TEST_F(KitchenControllerTest, TheSameMaterialTwiceIsNeededTwice)
{
    load(R"("102": {"id": 102, "unlock_level": 1, "is_final_product": 0, "product": 102, "pos": 2,
        "power": 1, "exp": 1, "materials": [{"id": 11, "qty": 2}, {"id": 11, "qty": 3}]})");
    const Cookbook* const cookbook = cookbooks.getCookbookById(cake);
    // 2 + 3 = 5 eggs are needed. Checking the two entries separately would pass with 4, since 4
    // covers either of them.
    barn.addProductToStore(egg, 4);
    EXPECT_FALSE(kitchen.isMaterialAvailable(cookbook));
    barn.addProductToStore(egg, 1);
    EXPECT_TRUE(kitchen.isMaterialAvailable(cookbook));
}

TEST_F(KitchenControllerTest, EachItemHasItsCurrency)
{
    addItem(22, {{"rp_price", 2}, {"price", 50}});
    addItem(23, {});
    // As a tool, item 22 costs its rp_price of 2 from the money; as a material it costs 50 coins.
    // Egg uses its tc_price although it also has a price in coins, milk has a price in coins
    // alone, and 23 has no price and is free.
    const struct
    {
        int item;
        bool isUtensil;
        int money, trade, coins;
        KitchenErrorCode result;
        int cost;
    } cases[] = {
        {22, true, 2, 0, 0, kKitchenSuccess, 2},    {22, true, 1, 9, 99, kKitchenErrorInsufficientRC, 2},
        {22, false, 9, 9, 50, kKitchenSuccess, 50}, {egg, false, 9, 1, 99, kKitchenErrorInsufficientTC, 2},
        {egg, false, 0, 2, 0, kKitchenSuccess, 2},  {milk, false, 9, 9, 3, kKitchenErrorInsufficientCoins, 4},
        {23, false, 9, 9, 9, kKitchenSuccess, 0},
    };
    for (const auto& each : cases)
    {
        player.setMoney(each.money);
        player.setTradeCurrency(each.trade);
        player.setGold(each.coins);
        const auto sum = [this] { return player.getMoney() + player.getTradeCurrency() + player.getGold(); };
        const int before = sum();
        // Starts at a value that no case expects, so a call that leaves cost unset is noticed.
        int cost = -1;
        EXPECT_EQ(kitchen.buyItemByRCorCoin(each.item, 1, each.isUtensil, cost), each.result) << each.item;
        EXPECT_EQ(cost, each.cost) << each.item;
        // kKitchenSuccess is 0, so the other results are failures, which must take nothing even
        // though they report a cost.
        EXPECT_EQ(before - sum(), each.result ? 0 : each.cost) << each.item;
    }
    // The same item was bought once as a tool and once as a material, and the two are kept apart.
    EXPECT_EQ(data.getUtensil(22), 1);
    EXPECT_EQ(kitchen.getMaterialNum(22), 1);

    player.setTradeCurrency(9);
    // Pan has a tc_price of 3 and the player could pay it, yet for this tool the coins are taken:
    // 60 - 50 = 10.
    player.setGold(60);
    int cost = 0;
    EXPECT_EQ(kitchen.buyItemByRCorCoin(pan, 1, true, cost), kKitchenSuccess);
    EXPECT_EQ(player.getGold(), 10) << "the player agreed to pay coins";
    EXPECT_EQ(player.getTradeCurrency(), 9);
}

TEST_F(KitchenControllerTest, FindsDishesByPartsOfTheirNames)
{
    load(recipe(soup, 3) + ", " + recipe(cake, 1) + ", " + recipe(pancake, 2), R"(, "favorite": [103])");
    const auto find = [this](const char* word, bool favouritesOnly)
    {
        std::vector<int> found;
        kitchen.searchCookBook(word, found, favouritesOnly);
        return found;
    };
    // Case does not matter, and the results follow the positions 1 and 2.
    EXPECT_THAT(find("cake", false), ElementsAre(cake, pancake));
    EXPECT_THAT(find("cake", true), ElementsAre(pancake));
    // Blanks around the word are dropped, and one blank matches the two in the soup's name.
    EXPECT_THAT(find(" onion soup ", false), ElementsAre(soup));
    EXPECT_THAT(find("bread", false), ElementsAre());
    // Newest first and in capitals. Cake was searched twice but stands once, and bread is not kept
    // because it found nothing.
    EXPECT_THAT(kitchen.getRecentSearchList(), ElementsAre("ONION SOUP", "CAKE"));
    // A word of blanks finds nothing and leaves the last search key as it was.
    EXPECT_THAT(find("  ", false), ElementsAre());
    EXPECT_EQ(kitchen.getCurrSearchKey(), "BREAD");
}

TEST_F(KitchenControllerTest, ADetourKeepsWhereTheKitchenWasOpenedFrom)
{
    kitchen.setCloseReturnLayer("orders");
    kitchen.setKitchenReopen(true);
    // The first call moved the layer's name to the last one and emptied the current one. A second
    // call must not copy that emptiness over it.
    kitchen.setKitchenReopen(true);
    EXPECT_STREQ(kitchen.getCloseReturnLayer(), "");
    EXPECT_STREQ(kitchen.getLastCloseReturnLayer(), "orders");
    kitchen.setLastCookbook(soup);
    // Ending the detour also forgets the cookbook, with -1 for none.
    kitchen.setKitchenReopen(false);
    EXPECT_EQ(kitchen.lastCookbook(), -1);
    // The controller is shared and the fixture's destructor does not reset this name, so it is
    // done here.
    kitchen.setLastCloseReturnLayer("");
}
