/*
 * Tests the barn's stock, its order, its sales and what a sale sends to the server. The fixture
 * fills the shared catalogue with three products that differ in their producer, and each test
 * starts with a new controller. Goods go in and out through the controller, list() reads back the
 * order it shows, and send() posts the waiting actions and returns the request as text.
 */
#include "Game/Goods/Barn/BarnController.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Scene/SceneType.h"
#include "Game/Goods/Barn/ProduceData.h"
#include "Tests/Support/ActionQueue.h"

#include <gmock/gmock.h>

using engine::Ref;

namespace
{
constexpr int wheat = 1203;
constexpr int milk = 1101;
constexpr int bread = 220;

// Counts how often the signal comes and ignores the amount it carries.
struct Purse : engine::has_slots
{
    void onCoins(int) { ++changes; }
    int changes = 0;
};

class BarnControllerTest : public ActionQueue
{
protected:
    BarnControllerTest()
    {
        barn = std::make_unique<BarnController>();
        // The seeds and the building are here as producers: wheat names item 4 and bread item
        // 600000, which puts them under farming and kitchen. Milk has the producer 0 and ends up
        // under special.
        addItem(4, "seeds", 0);
        addItem(600000, "buildings", 0);
        addItem(wheat, "product", 4).setIntValue("sell_for", 5);
        addItem(milk, "product", 0).setIntValue("sell_for", 30);
        addItem(bread, "product", 600000).setIntValue("sell_for", 55);
    }
    ~BarnControllerTest() override
    {
        // The catalogue is shared by the tests, so it is emptied here, after the controller that
        // works with it is gone.
        barn.reset();
        GlobalData::instance()->getStoreDict()->removeAll();
    }

    // The dictionary keeps the item after the local reference is gone, so callers can go on
    // setting values on the result.
    static StoreData& addItem(int id, const char* type, int producer)
    {
        const auto item = Ref<StoreData>::adopt(new StoreData);
        item->setId(id);
        item->setType(type);
        item->setIntValue("producer", producer);
        GlobalData::instance()->getStoreDict()->setObject(item, std::to_string(id));
        return *item;
    }
    std::vector<int> list(int category = BarnCategoryAll, int firstId = 0)
    {
        engine::Array* const goods = engine::Array::create();
        barn->getProductListByCategory(goods, category, SceneTypeDefault, false, firstId, true);
        std::vector<int> ids;
        for (engine::Object* const entry : *goods)
            ids.push_back(static_cast<ProduceData*>(entry)->getId());
        return ids;
    }
    /// What the server gets, as text.
    std::string send()
    {
        QMGameStateController::instance()->postActions(true);
        // This is the first request that was recorded; later ones aren't looked at.
        return web.requests.empty() ? "" : WebRecorder::getBody(*web.requests.front());
    }
    static int coins() { return GlobalData::instance()->getPlayerData()->getGold(); }

    std::unique_ptr<BarnController> barn;
};
}

TEST_F(BarnControllerTest, ListsFirstWhatChangedLast)
{
    EXPECT_EQ(barn->addProductToStore(wheat, 5), 5);
    EXPECT_EQ(barn->addProductToStore(milk, 2), 2);
    EXPECT_EQ(barn->addProductToStore(bread, 1), 1);
    EXPECT_EQ(barn->addProductToStore(999, 1), 0) << "not in the catalogue";
    EXPECT_EQ(list(), (std::vector{bread, milk, wheat}));
    // The first id moves wheat to the front, and the others keep their order behind it.
    EXPECT_EQ(list(BarnCategoryAll, wheat), (std::vector{wheat, bread, milk}));
    EXPECT_EQ(list(BarnCategoryFarming), std::vector{wheat});
    EXPECT_EQ(list(BarnCategoryKitchen), std::vector{bread});
    EXPECT_EQ(list(BarnCategorySpecial), std::vector{milk});

    // Taking 2 of 5 wheat also counts as a change and brings it to the front. With false as the
    // last argument, milk drops from 2 to 1 but stays behind bread.
    EXPECT_EQ(barn->deductProductFromStore(wheat, 2), 3);
    EXPECT_EQ(barn->deductProductFromStore(milk, 1, SceneTypeDefault, false), 1);
    EXPECT_EQ(list(), (std::vector{wheat, bread, milk}));
    EXPECT_EQ(barn->deductProductFromStore(milk, 1, SceneTypeDefault, false), 0);
    // Taking 5 when 3 are left returns 3 - 5 = -2, the shortfall. The stock itself stops at 0 and
    // wheat leaves the list.
    EXPECT_EQ(barn->deductProductFromStore(wheat, 5), -2);
    EXPECT_EQ(list(), std::vector{bread});
    EXPECT_EQ(barn->getProductCount(wheat), 0);
}

TEST_F(BarnControllerTest, KeepsItsOrderOnTheDevice)
{
    barn->addProductToStore(wheat, 1);
    barn->addProductToStore(milk, 1);
    // Leaving stores the order milk, wheat. Bread comes in afterwards, so on entering again it
    // isn't part of the stored order and goes to the end instead of the front.
    barn->onExit();
    barn->addProductToStore(bread, 1);
    barn->onEnter();
    EXPECT_EQ(list(), (std::vector{milk, wheat, bread}));
}

TEST_F(BarnControllerTest, SellsNoMoreThanItHolds)
{
    const int before = coins();
    barn->addProductToStore(wheat, 4);
    barn->addProductToStore(milk, 3);
    // Asked for 10 wheat, 1 bread and 1 milk while holding 4, 0 and 3, the barn sells 4 wheat for
    // 20 and 1 milk for 30. Bread is left out of the request, and only wheat is marked as sold
    // out.
    barn->sellItemInBarn({wheat, bread, milk}, {10, 1, 1});
    EXPECT_EQ(coins(), before + 4 * 5 + 30);
    EXPECT_EQ(list(), std::vector{milk});
    EXPECT_THAT(send(), testing::HasSubstr(R"("sell_list":[{"id":"1203","qty":"4","sellAll":"true"},)"
                                           R"({"id":"1101","qty":"1","sellAll":"false"}])"));

    barn->sellAllInBarn();
    // The 2 milk that were left bring another 60, so milk has earned 3 * 30 in total.
    EXPECT_EQ(coins(), before + 4 * 5 + 3 * 30);
    EXPECT_EQ(barn->getProductDict()->count(), 0);
    EXPECT_TRUE(list().empty());
}

TEST_F(BarnControllerTest, ASaleBringsAllItsCoinsAtOnce)
{
    Purse purse;
    // Connected before the goods come in, so a coin signal from adding them would be counted too.
    getApp()->getEventCenter()->sigGoldChanged.connect(&purse, &Purse::onCoins);
    for (const int product : {wheat, milk, bread})
        barn->addProductToStore(product, 2);
    barn->sellAllInBarn();
    EXPECT_EQ(purse.changes, 1) << "all stories and achievements look at each change";
}
