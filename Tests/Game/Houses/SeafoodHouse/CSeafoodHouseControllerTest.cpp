/*
 * Tests the seafood controller without a window. Starting a fish takes it from the barn and
 * settles its products; once its time is over, or gems are paid, they are handed out and the entry
 * disappears. The fixture fills the shared store records and barn before each test and resets
 * them, the gifts and the clock after it. Requests are compared as short texts made by takeSaved.
 */
#include "Game/Houses/SeafoodHouse/CSeafoodHouseController.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Platform/Clock.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Tests/Support/ActionQueue.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace
{
constexpr int perch = 700;
constexpr int trout = 701;
constexpr int skewer = 800;
constexpr int sushi = 801;
constexpr int nail = 802;

/// A house that turns perch into two skewers, surely with a nail and never with sushi.
class CSeafoodHouseControllerTest : public ActionQueue
{
protected:
    CSeafoodHouseControllerTest()
    {
        for (const auto& [id, type] : {std::pair{perch, "fishing"},
                                       {trout, "fishing"},
                                       {skewer, "products"},
                                       {sushi, "products"},
                                       {nail, "materials"}})
        {
            const auto item = engine::Ref<StoreData>::adopt(new StoreData);
            item->setId(id);
            item->setType(type);
            GlobalData::instance()->getStoreDict()->setObject(item, std::to_string(id));
        }
        barn.clear();
        barn.addProductToStore(perch, 3);
        CSeafoodConfig recipe;
        recipe.setSeafoodId(perch);
        recipe.setProcessingTime(60);
        recipe.setBasicProductId(skewer);
        recipe.setBasicProductNum(2);
        // Sushi gets a number but no probability, the nail a full 100, so the outcome doesn't hang
        // on chance.
        recipe.setRareProduct1Id(sushi);
        recipe.setRareProduct1Num(1);
        recipe.setRareProduct2Id(nail);
        recipe.setRareProduct2Num(3);
        recipe.setRareProduct2Probability(100);
        house.addSeafoodConfig(perch, recipe);
    }
    // The house is new for each test, but all of these are shared; a leftover gift or a clock that
    // has moved on would reach into the next test.
    ~CSeafoodHouseControllerTest() override
    {
        barn.clear();
        CGiftService::instance()->clearGift();
        GlobalData::instance()->getStoreDict()->removeAll();
        engine::Clock::set(0);
    }

    // The clock counts microseconds. The widening to int64_t has to come before the
    // multiplication: in a 32-bit int, 2148 seconds would already overflow.
    static void wait(int seconds) { engine::Clock::set(engine::Clock::now() + int64_t{seconds} * 1'000'000); }
    /// What the server is told next: method and parameters.
    std::string takeSaved()
    {
        QMGameStateController::instance()->postActions(true);
        const rapidjson::Document body = readBody();
        std::string text;
        // Each action becomes its method, those of the three parameters that it has, and a
        // semicolon. The values must be JSON strings, and every action needs a unique_key.
        for (const auto& action : body["data"][1]["queue"].GetArray())
        {
            text += action["method"].GetString();
            for (const char* const name : {"fish_id", "products", "rc_cost"})
                if (action["data"].HasMember(name))
                    text += std::string(" ") + name + "=" + action["data"][name].GetString();
            uniqueKeys.insert(action["data"]["unique_key"].GetString());
            text += ";";
        }
        answer(R"({"servertime": 0})");
        return text;
    }

    CSeafoodHouseController house;
    BarnController& barn = *controllers()->getBarnController();
    std::set<std::string> uniqueKeys;
};
}

TEST_F(CSeafoodHouseControllerTest, TurnsFishIntoSeafoodOnce)
{
    EXPECT_EQ(house.tryStartProcessingSeafood(perch), 0);
    EXPECT_EQ(barn.getProductCount(perch), 2);
    // The products are settled at the start and listed once per id; how many of each there are
    // shows only when they are handed out.
    EXPECT_THAT(house.getProcessingStateVec().at(0).getProducts(), ElementsAre(skewer, nail));
    EXPECT_EQ(takeSaved(), "seaFoodProduce fish_id=700 products=800,802;");
    EXPECT_EQ(house.getFinishedProcessingStateNum(), 0);

    wait(61);
    EXPECT_EQ(house.getFinishedProcessingStateNum(), 1);
    // The pointer leads to an entry that this call removes, so it must not be used afterwards.
    house.getSeafoodProducts(&house.getProcessingStateVec().at(0));
    EXPECT_EQ(barn.getProductCount(skewer), 2);
    EXPECT_EQ(CGiftService::instance()->getGiftItemCountById(nail, false), 3);
    EXPECT_TRUE(house.getProcessingStateVec().empty());
    EXPECT_EQ(takeSaved(), "seaFoodGet rc_cost=0;");
    EXPECT_EQ(uniqueKeys.size(), 1u) << "the server knows the fish by it";
}

TEST_F(CSeafoodHouseControllerTest, SaysWhyAFishCannotGoIn)
{
    // The answers: 1 for a fish without a recipe, 2 when the barn has none of it, 0 when it goes
    // in, 4 when the house is full but can grow, 5 when it is full at its largest, 3 when it is
    // full but something is finished. The last wins over 5, as the maximum is still 1 by then.
    EXPECT_EQ(house.tryStartProcessingSeafood(trout), 1);
    house.addSeafoodConfig(trout, {});
    EXPECT_EQ(house.tryStartProcessingSeafood(trout), 2);
    EXPECT_EQ(house.tryStartProcessingSeafood(perch), 0);
    EXPECT_EQ(house.tryStartProcessingSeafood(perch), 4) << "an upgrade gives another place";
    house.setSeafoodQueueMaxSlotNum(1);
    EXPECT_EQ(house.tryStartProcessingSeafood(perch), 5);
    wait(61);
    EXPECT_EQ(house.tryStartProcessingSeafood(perch), 3) << "the player can collect first";
    EXPECT_EQ(barn.getProductCount(perch), 2);
}

TEST_F(CSeafoodHouseControllerTest, GemsFinishAFishThatHasItsRecipe)
{
    // The highest threshold reached sets the price: 59 reaches 10 and costs 5, 60 costs 10, 1000
    // costs 20, and 9 reaches none and is free. The entries with -1 and with cost 0 don't count,
    // or 9 would cost 9 and 59 nothing.
    for (const auto& [threshold, cost] : {std::pair{10, 5}, {60, 10}, {300, 20}, {-1, 9}, {20, 0}})
        house.addFastProcessCost(threshold, cost);
    const std::vector<int> prices{house.getFastProducePrice(9), house.getFastProducePrice(59),
                                  house.getFastProducePrice(60), house.getFastProducePrice(1000)};
    EXPECT_THAT(prices, ElementsAre(0, 5, 10, 20));

    PlayerData& player = *GlobalData::instance()->getPlayerData();
    player.setMoney(15);
    house.startProcessingSeafood(perch);
    house.quickFinishProcessingSeafood(&house.getProcessingStateVec().at(0), 20);
    EXPECT_EQ(house.getProcessingStateVec().size(), 1u) << "too dear";
    house.quickFinishProcessingSeafood(&house.getProcessingStateVec().at(0), 10);
    EXPECT_EQ(player.getMoney(), 5);
    EXPECT_EQ(barn.getProductCount(skewer), 2);

    // Trout has no recipe here. The 5 gems left would cover a price of 1, so it is the missing
    // recipe that keeps both the entry and the gems.
    CSeafoodProcessingState lost;
    lost.setProcessedSeafoodId(trout);
    lost.addProduct(skewer);
    house.addProcessingState(lost);
    house.quickFinishProcessingSeafood(&house.getProcessingStateVec().at(0), 1);
    house.getSeafoodProducts(&house.getProcessingStateVec().at(0));
    EXPECT_EQ(house.getProcessingStateVec().size(), 1u) << "its products would be lost";
    EXPECT_EQ(player.getMoney(), 5);
}

TEST_F(CSeafoodHouseControllerTest, OffersTheFishOfTheBarnInTheirOrder)
{
    CSeafoodConfig recipe;
    recipe.setPos(5);
    recipe.setBasicProductId(sushi);
    house.addSeafoodConfig(trout, recipe);
    barn.addProductToStore(trout, 1);
    std::vector<int> fish;
    house.getAvailableSeafoodVector(fish);
    // Trout comes first though its id is higher: its recipe sets a position of 5, that of perch
    // sets none.
    EXPECT_THAT(fish, ElementsAre(trout, perch));
    fish.clear();
    // Asks which fish yield a certain good. No recipe yields perch, while the nail counts even as
    // a rare product.
    EXPECT_FALSE(house.getPossibleProducerSeafood(perch, &fish));
    EXPECT_TRUE(house.getPossibleProducerSeafood(nail, &fish));
    EXPECT_THAT(fish, ElementsAre(perch));
}
