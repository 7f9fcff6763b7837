/*
 * Tests the rules of fishing on the data of the FishingData fixture: stars, gear, chances that
 * return with time, casts, trading products for bait, nets and the script bindings. A cast runs
 * through preFishing, startFishing, tryCatchFish and onFishCaught in this order, and its state
 * lies in the shared fishing context. Results are read from that context, the barn and the
 * player's gold or gems, and the requests from what send returns. Time is taken from the server
 * clock, so expected times are reckoned from a moment read beforehand.
 */
#include "Game/Fishing/CFishingController.h"

#include "Engine/Base/Array.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Common/PlayerData.h"
#include "Game/Fishing/Items/CFish.h"
#include "Game/Fishing/Items/CFishHistory.h"
#include "Game/Fishing/Items/CFishingRod.h"
#include "Game/Fishing/Items/CFishingState.h"
#include "Game/Fishing/RequestClaimFish.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Tests/Game/Fishing/FishingData.h"

#include <gmock/gmock.h>

using testing::HasSubstr;

namespace
{
// Adds nothing to the fixture and serves to name the suite.
class Fishing : public FishingData
{
};
}

TEST_F(Fishing, StarsComeWithTapsCountsAndWeight)
{
    const CFishConfig& fish = species(perch);
    const struct
    {
        // Fewer taps are better and the limits are inclusive: 30 taps reach the first level, 31 do
        // not. Zero taps mean no catch yet and give no level, although zero is below every limit.
        // At the top there is no next value, hence -1.
        int taps, level, next;
    } catches[] = {{0, 0, 30}, {31, 0, 30}, {30, 1, 20}, {25, 1, 20}, {5, 3, -1}};
    for (const auto& each : catches)
    {
        EXPECT_EQ(fish.getBestCatchLevel(each.taps), each.level) << each.taps;
        EXPECT_EQ(fish.getNextBestCatchLevelVal(each.taps), each.next) << each.taps;
    }
    EXPECT_EQ(fish.getCaughtLevel(10), 2);
    EXPECT_EQ(fish.getNextCaughtLevelVal(10), 50);
    EXPECT_EQ(fish.getWeightLevel(2.5f), 2);
    EXPECT_EQ(fish.getNextWeightLevelVal(3), -1);

    CFishHistory& history = *fishing.getFishHistory(perch);
    EXPECT_EQ(history.getAllStarsNum(), 1 + 2 + 1);
    EXPECT_EQ(history.getFishLevel(), 2) << "a catch of the first level opens the second one";
    history.setMaxWeight(9);
    EXPECT_EQ(history.getFishLevel(), 3) << "a record from an earlier catalogue";
    // An unknown species gives null, not an empty history.
    EXPECT_FALSE(fishing.getFishHistory(999));
}

TEST_F(Fishing, GearIsListedByItsWorthAndTheNextBetterRodIsAdvertised)
{
    fishing.reorderFishingHookList();
    EXPECT_EQ(static_cast<StoreData*>(fishing.getFishhookList()->first())->getId(), smallHook);
    EXPECT_EQ(static_cast<StoreData*>(fishing.getFishArrayByHook(smallHook)->first())->getId(), carp);
    ASSERT_TRUE(fishing.getPromoteRod());
    EXPECT_EQ(fishing.getPromoteRod()->getId(), 10) << "the cheapest one that is better";

    // The rod costs 500: 400 gold buys nothing and must leave it unowned, 600 leaves 100. Once it
    // is owned, the next better rod is advertised.
    GlobalData::instance()->getPlayerData()->setGold(400);
    EXPECT_FALSE(controller.buyRod(10)) << "too dear";
    EXPECT_FALSE(fishing.isRodOwned(10));
    GlobalData::instance()->getPlayerData()->setGold(600);
    EXPECT_TRUE(controller.buyRod(10));
    EXPECT_EQ(GlobalData::instance()->getPlayerData()->getGold(), 100);
    EXPECT_EQ(fishing.getPromoteRod()->getId(), 11);
}

TEST_F(Fishing, ChancesComeBackWithTime)
{
    const auto now = static_cast<int64_t>(QMGameStateController::getServerTime());
    fishing.setCurrFishingChance(3);
    // With an interval of 600 seconds, 1500 hold two full ones, each worth two chances: 3 becomes
    // 7. The stored time advances by 1200 and not to the present, so the remaining 300 seconds are
    // kept.
    fishing.setFishingChanceLastRecoverTime(now - 1500);
    fishing.updateFishChance();
    EXPECT_EQ(fishing.getCurrFishingChance(), 3 + 2 * 2);
    EXPECT_EQ(fishing.getFishingChanceLastRecoverTime(), now - 300) << "the rest of the time counts on";

    // Counted from zero, a huge number of intervals has passed, and the limit of 10 holds.
    fishing.setFishingChanceLastRecoverTime(0);
    fishing.updateFishChance();
    EXPECT_EQ(fishing.getCurrFishingChance(), 10) << "no more than fit";
    // An interval of zero turns recovery off; dividing by it must be avoided, and the 3 chances
    // stay.
    fishing.setFishingChanceIncreaseInterval(0);
    fishing.setCurrFishingChance(3);
    fishing.updateFishChance();
    EXPECT_EQ(fishing.getCurrFishingChance(), 3);

    fishing.setFishingChanceIncreaseInterval(600);
    // Too many chances are cut to the limit of 10 before the cast takes one, so 9 remain and not
    // 98.
    fishing.setCurrFishingChance(99);
    controller.preFishing();
    controller.decreaseFishingChance();
    EXPECT_EQ(fishing.getCurrFishingChance(), 9);
    EXPECT_GE(fishing.getFishingChanceLastRecoverTime(), now) << "from a full number the clock starts anew";
}

TEST_F(Fishing, ACatchGoesToTheBarnAndIntoTheBook)
{
    controller.preFishing();
    // Taken once after preFishing and read through all later steps, so the calls below must go on
    // changing this same state.
    const CFishingState& cast = *fishing.getFishingState();
    ASSERT_TRUE(cast.getFishingRod() && cast.getFishhook());
    EXPECT_EQ(cast.getFishingRod()->getId(), 9);

    controller.startFishing();
    ASSERT_TRUE(cast.getFish());
    EXPECT_EQ(cast.getFish()->getConfig()->getId(), carp) << "the only one with a weight in the pool";
    // The cast costs 2 of the 20 bait as soon as a fish bites, before it is caught.
    EXPECT_EQ(fishing.getCurrBaitCount(), 18);
    EXPECT_GE(cast.getFish()->getWeight(), 1);
    EXPECT_LT(cast.getFish()->getWeight(), 2);

    const int before = controllers()->getBarnController()->getProductCount(carp);
    // Two taps are counted, and both the book and the request must report 2.
    controller.tryCatchFish();
    controller.tryCatchFish();
    controller.onFishCaught();
    EXPECT_EQ(controllers()->getBarnController()->getProductCount(carp), before + 1);
    EXPECT_EQ(fishing.getFishHistory(carp)->getMinTappedCount(), 2);
    EXPECT_TRUE(cast.getIsNewRecordOfTap() && cast.getIsNewRecordOfWeight() && cast.getHasSpecialReward());
    EXPECT_EQ(fishing.getCurrFishingChance(), 7);
    EXPECT_EQ(fishing.getFishHookById(smallHook)->getFishAppearChanceMap()[carp], 2);

    const std::string sent = send();
    EXPECT_THAT(sent, HasSubstr(R"("method":"beginFish")"));
    EXPECT_THAT(sent, HasSubstr(R"("bait_cost":"2")"));
    EXPECT_THAT(sent, HasSubstr(R"("taps":"2")"));
    // The closing quote is left out, as this is only a piece to search for. The first and the last
    // find differ only if the id was sent at least twice; if it were missing, both would be equal
    // and the check would fail.
    const std::string id = R"("actId":")" + cast.getFishActivityId();
    EXPECT_NE(sent.find(id), sent.rfind(id)) << "start and catch belong together";
}

TEST_F(Fishing, GearThatTheCatalogueLacksIsPutAside)
{
    // Rod 998 and hook 999 are unknown to the catalogue. preFishing must fall back on the owned
    // rod 9 and some hook instead of leaving the cast without gear.
    fishing.getOwnedRodIdList() = {998, 9};
    fishing.setCurrFishingRodId(998);
    fishing.setCurrFishhookId(999);
    controller.preFishing();
    const CFishingState& cast = *fishing.getFishingState();
    ASSERT_TRUE(cast.getFishingRod() && cast.getFishhook());
    EXPECT_EQ(cast.getFishingRod()->getId(), 9);
}

TEST_F(Fishing, WhereNothingBitesNothingIsTaken)
{
    controller.preFishing();
    controller.changeCurrHook(bigHook);
    EXPECT_TRUE(controller.checkIfNeedUpdateFishPool(fishing.getFishHookById(bigHook)));
    controller.startFishing();
    EXPECT_FALSE(fishing.getFishingState()->getFish());
    fishing.setIsFishBoosting(true);
    // A worm is no fish, so even a boost for it must not make anything bite. Without a fish the
    // bait stays at 20 and no start is sent.
    fishing.setBoostFishId(worm);
    controller.startFishing();
    EXPECT_FALSE(fishing.getFishingState()->getFish());
    EXPECT_EQ(fishing.getCurrBaitCount(), 20);
    EXPECT_THAT(send(), testing::Not(HasSubstr("beginFish")));
}

TEST_F(Fishing, ProductsBecomeBaitAsLongAsThereIsRoom)
{
    BarnController& barn = *controllers()->getBarnController();
    // Brings the stock to exactly 4 worms, whatever the fixture put in; the difference may be
    // negative.
    barn.addProductToStore(worm, 4 - barn.getProductCount(worm));
    barn.onStoreProductChanged(worm, SceneTypeDefault);
    fishing.setCurrBaitCount(88);
    CFishingBaitTrader& trader = *controller.getTrader();
    trader.beginTrade();
    ASSERT_EQ(trader.getTradeItemList()->count(), 1);
    auto* const item = static_cast<CBaitTradeItem*>(trader.getTradeItemList()->first());
    // A worm gives 5 bait: two raise 88 to 98, a third would make 103 and is refused. The item
    // then has 2 of its 4 left.
    EXPECT_TRUE(trader.tryTrade(item, 2));
    EXPECT_FALSE(trader.tryTrade(item, 1)) << "103 of 100";
    EXPECT_EQ(item->getRemainingTradeCount(), 2);

    // The room shrinks while the trade is open. endTrade checks again, so the 10 bait that no
    // longer fit above 88 cost no worms.
    fishing.setMaxBaitCount(90);
    trader.endTrade();
    EXPECT_EQ(barn.getProductCount(worm), 4) << "what no longer fits isn't traded";

    fishing.setMaxBaitCount(100);
    trader.beginTrade();
    // The item is fetched anew, because beginTrade has started another trade. This time barn and
    // bait change together, at the end of it.
    trader.tryTrade(static_cast<CBaitTradeItem*>(trader.getTradeItemList()->first()), 2);
    trader.endTrade();
    EXPECT_EQ(barn.getProductCount(worm), 2);
    EXPECT_EQ(fishing.getCurrBaitCount(), 98);
    EXPECT_THAT(send(), HasSubstr(R"({"store_id":"51","count":"2"})"));
}

TEST_F(Fishing, ANetThatWasPaidForIsCollectedWheneverTheServerAnswers)
{
    // The test's own rules for nets: net 64 takes 64 * 10 = 640 seconds, which gives the end time
    // expected below.
    scripts.write("gold_fish_farm/controller.lua", "function getNetFishTime(net) return net * 10 end\n"
                                                   "function getNetFishGetCount() return 3 end\n");
    const auto now = static_cast<int>(QMGameStateController::getServerTime());
    read(R"({"is_unlock": true, "fishnet": {"current_pendant": 69, "current_fishnet": 64, "fishnet": [64]},
             "fishing": {"start_time": )" +
         std::to_string(now) + R"(, "net": 64, "type": "normal"}})");
    LoadFishingData().parseGoldFishingData(reader->getRootDataObject());
    controller.preFishing();
    EXPECT_TRUE(controller.isNetFishing() && controller.isNetFishState());
    EXPECT_EQ(fishing.getNetFishEndTime(), now + 640);
    EXPECT_EQ(fishing.getNetFishingBaitNeed(), 6);
    // The time is not up yet, so asking for the result must not take the net in.
    controller.popNetFishingFinishedLayer();
    EXPECT_TRUE(controller.isNetFishing());

    GlobalData::instance()->getPlayerData()->setOP(30);
    // Skipping costs 11 of the 30 at once, but the net stays out until the server answers. It
    // counts as finished meanwhile, which keeps the player from paying twice.
    controller.skipNetFishByOp(11);
    EXPECT_EQ(GlobalData::instance()->getPlayerData()->getOP(), 19);
    EXPECT_TRUE(controller.isNetFishing()) << "not before the answer";
    EXPECT_TRUE(fishing.checkIfNetFishingFinished()) << "and it need not be paid again";

    const int before = controllers()->getBarnController()->getProductCount(perch);
    read(R"({"data": {"reward": {"12": 3}}})");
    RequestClaimFish().process(reader->getRootDataObject());
    // The same answer once more: the net is already in, so the 3 fish must not be added a second
    // time.
    RequestClaimFish().process(reader->getRootDataObject());
    EXPECT_EQ(controllers()->getBarnController()->getProductCount(perch), before + 3);
    EXPECT_EQ(fishing.getFishHistory(perch)->getTotalCaughtCount(), 12);
    EXPECT_FALSE(controller.isNetFishing());
}

TEST_F(Fishing, ANetStaysOutWhileTheRodsAreLoadedAnew)
{
    scripts.write("gold_fish_farm/controller.lua", "function getNetFishTime(net) return net * 10 end\n");
    read(R"({"is_unlock": true, "fishnet": {"current_pendant": 69, "current_fishnet": 64, "fishnet": [64]},
             "fishing": {"start_time": 5, "net": 64, "type": "normal"}})");
    LoadFishingData().parseGoldFishingData(reader->getRootDataObject());
    // The ordinary fishing data is read over the net's. It must not reset the net, which comes
    // from a separate part of the data.
    read(data);
    LoadFishingData().process(reader->getRootDataObject());
    EXPECT_TRUE(fishing.isNetFishing());
    EXPECT_EQ(fishing.getCurrFishNetId(), 64);

    LoadFishingData().parseGoldFishingData(nullptr); // another player, who has none
    EXPECT_FALSE(fishing.isNetFishing() || controller.isNetFishingUnlocked());
    EXPECT_TRUE(fishing.getOwnedNetIdList().empty());
}

TEST_F(Fishing, ScriptsReachGearAndRules)
{
    // The bindings must be in the script state before the code below can name the controller.
    for (const char* const module : {"Engine", "Game"})
        engine::openScriptModule(scripts.stack.getState(), module);
    Scripts::run("local fishing = CControllerManager:instance():getFishingController()\n"
                 "local context = fishing:getContext()\n"
                 "note(context:getMaxFishingChance(), context:getFishHookById(5):getId(), "
                 "context:getFishConfig():count(), #context:getOwnedRodIdList())\n"
                 "context:updateCurrBaitCount(-3)\n"
                 "fishing:preFishing()\n"
                 "note(context:getCurrBaitCount(), context:getCurrFishingBaitCost())");
    // Each call of note ends with a semicolon. The first gives the limit of chances, the hook's
    // id, the number of species and the rods owned; the second shows 20 - 3 = 17 bait and the cost
    // of a cast.
    EXPECT_EQ(scripts.takeNotes(), "10 5 2 1;17 2;");
}
