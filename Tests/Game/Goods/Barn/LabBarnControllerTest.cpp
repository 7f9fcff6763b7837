/*
 * Tests the capacity, the stock and the sales of the lab barn. The fixture adds three items to the
 * shared catalogue, and load() hands the controller a server answer with settings and stock, which
 * has to come before the other calls. The controller is a single instance, so its data is cleared
 * after each test. Sales are checked in the player's gold and in the request.
 */
#include "Game/Goods/LabBarn/LabBarnController.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/PlayerData.h"
#include "Game/Goods/Barn/ProduceData.h"
#include "Tests/Support/ActionQueue.h"

#include <gmock/gmock.h>

namespace
{
constexpr int orchid = 7001;
constexpr int weed = 7002; ///< worth nothing
constexpr int book = 7003;

class LabBarnControllerTest : public ActionQueue
{
protected:
    LabBarnControllerTest()
    {
        addItem(orchid, "seeds", 40);
        addItem(weed, "seeds", 0);
        addItem(book, "skill_book", 5);
    }
    ~LabBarnControllerTest() override
    {
        lab.clearData();
        GlobalData::instance()->getStoreDict()->removeAll();
    }

    static void addItem(int id, const char* tab, int price)
    {
        const auto item = engine::Ref<StoreData>::adopt(new StoreData);
        item->setId(id);
        item->setStringValue("barn", "rare_barn");
        item->setStringValue("barn_tab", tab);
        item->setIntValue("sell_for", price);
        GlobalData::instance()->getStoreDict()->setObject(item, std::to_string(id));
    }
    // Level 1 has room for 10 items and the appearance 2; the caller gives just the stock, as a
    // JSON object of ids and amounts.
    void load(const std::string& items)
    {
        const std::string text =
            R"({"setting": {"capacity": {"1": 10}, "appearance": {"1": 2}, "whitelist": ["a", "b"]},
                                     "data": {"level": 1, "items": )" +
            items + "}}";
        Zentik::CJSONReader reader;
        // A failed assertion leaves this helper but not the test, which would go on with an empty
        // barn.
        ASSERT_TRUE(reader.parse(text.data(), text.size()));
        lab.parseData(reader.getRootDataObject());
    }

    LabBarnController& lab = *LabBarnController::instance();
};
}

TEST_F(LabBarnControllerTest, TakesAsMuchAsFitsAndAnyNumberOfBooks)
{
    load(R"({"7001": 8})");
    // With 8 of 10 places taken, 2 of the 5 orchids fit, and the result is the number that went
    // in. The weed then finds no place at all.
    EXPECT_EQ(lab.addItems(orchid, 5, false), 2);
    EXPECT_EQ(lab.addItems(weed, 1, false), 0);
    // The 30 books all go in although the barn is full, and the used space stays at 10.
    EXPECT_EQ(lab.addItemsToAllBarn(book, 30, false), 30);
    EXPECT_EQ(lab.getCurrentUsed(), 10);
    EXPECT_EQ(lab.getWhiteList(), "a,b");
    EXPECT_EQ(lab.getCurrentAppearance(), 2);

    // Removing is capped as well: 99 are asked for, and the 10 that were there are returned.
    EXPECT_EQ(lab.removeItems(orchid, 99), 10);
    EXPECT_EQ(lab.getProducts()->count(), 0);
    EXPECT_EQ(lab.getItemCountInAllBarn(book), 30);
}

TEST_F(LabBarnControllerTest, KeepsWhatTheServerHasBeyondItsCapacity)
{
    load(R"({"7001": 25})");
    EXPECT_EQ(lab.getItemCount(orchid), 25);
    // With 25 items in 10 places the free space is 0, not -15.
    EXPECT_EQ(lab.getAvailableCapacity(), 0);
}

TEST_F(LabBarnControllerTest, SellsOnlyWhatItHoldsAndWhatIsWorthSomething)
{
    load(R"({"7001": 3, "7002": 2})");
    const int coins = GlobalData::instance()->getPlayerData()->getGold();
    // A sale is refused as a whole when too few are there; it isn't cut down to the 3 in stock.
    EXPECT_FALSE(lab.sellItems(orchid, 4));
    // Weeds are in stock but have the price 0, so the sale is refused and both stay.
    EXPECT_FALSE(lab.sellItems(weed, 1));
    EXPECT_EQ(lab.getItemCount(weed), 2);
    EXPECT_TRUE(lab.sellItems(orchid, 2));
    EXPECT_EQ(GlobalData::instance()->getPlayerData()->getGold(), coins + 80);

    QMGameStateController::instance()->postActions(true);
    ASSERT_FALSE(web.requests.empty());
    // The refused sales leave no trace in the list that is sent.
    EXPECT_THAT(WebRecorder::getBody(*web.requests.front()), testing::HasSubstr(R"("sell_list":{"7001":"2"})"));
}
