/*
 * Plays the panels of the fishing scene through taps, swipes and typed words, and compares what is
 * shown, saved and kept on the farm. Each test makes its own Player, some with JSON that changes
 * the farm they start with, and goes to sea by goFishing, or by a task's guide in the lesson for
 * new anglers. player.ask runs a function inside the game and brings its result back; the fishing
 * state is read and changed that way. changeMode leads from rods to nets, where the same rod and
 * hook buttons serve the nets' gear. Time moves on between the steps, because panels need it to
 * open and close before the next tap.
 */
#include "Engine/Base/Dictionary.h"
#include "Engine/Script/LuaEngine.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/Fishing/Items/CFishConfig.h"
#include "Game/Fishing/Items/CFishingState.h"
#include "Game/Fishing/Panels/CFishingBaitTradeLayer.h"
#include "Game/Fishing/Scene/CFishingScene.h"
#include "Game/Fishing/Scene/FishingSceneTags.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Houses/Kitchen/CookingPanelParts.h"
#include "Game/Offers/Promotion/LimitPromotionController.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Game/UI/Text/CursorTextField.h"
#include "Tests/Game/Fishing/GoFishing.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/Purse.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(FishingPanelsPlay, BuysARodAndChangesTheHook)
{
    Player player;
    goFishing(player);
    const int coins = player.ask(getCoins);
    player.ask(
        []
        {
            // The offer runs for 60 seconds from now. The 2 minutes that pass before the OK
            // outlast it, so the 1200 coins checked below show that the price was kept from the
            // moment of the question.
            const int now = static_cast<int>(getServerSeconds());
            LimitPromotionController::getInstance()->onItemActived(700010, now, now + 60, "coins", 1200, 0, 1);
        });
    // A second finger, on the sea, doesn't cast behind the panel.
    player.ask([] { Hands::get().tapTwo(Hands::get().waitForPlace<int>(FishingSceneTagRodButton), {800, 300}); });
    player.pass(1s);
    player.look("fishing-rods");
    player.buy("Bamboo rod");
    player.pass(2min); // The offer ends, but this one was agreed to.
    player.look("fishing-rod-purchase");
    player.tap("OK");
    player.pass(1s);
    EXPECT_EQ(coins - player.ask(getCoins), 1200);
    EXPECT_EQ(player.saved("buyFishingRod")["fishingrodId"], 700010);
    player.back();
    player.pass(1s);
    player.look("fishing-rod-in-use");

    player.tap(FishingSceneTagHookButton);
    player.pass(1s);
    player.look("fishing-hooks");
    // The button is picked by the name beside it, since the word "Use" alone doesn't say which
    // hook is meant.
    player.tapBeside("Strong hook", "Use");
    player.pass(1s);
    EXPECT_EQ(player.ask([] { return controllers()->getFishingController()->getContext()->getCurrFishhookId(); }),
              700006);

    // A boost aims at one of the hook's fish, here the second.
    player.tap("Boost");
    player.pass(1s);
    player.look("fishing-boost-choice");
    // A touch that the phone breaks off chooses nothing later on.
    static constexpr int secondFish = 700015;
    // The lambda captures nothing; it can use secondFish because that is static. The touch starts
    // on the fish and ends as cancelled instead of lifted.
    player.ask([] { Hands::get().drag({Hands::get().waitForPlace(secondFish)}, phone::TouchPhase::Cancelled); });
    player.tap(secondFish);
    player.pass(1s);
    player.tap("Catch it");
    player.pass(4s);
    // Asks the context for the fish, so the choice must have got through to the game and not only
    // to the picture.
    EXPECT_EQ(player.ask([] { return controllers()->getFishingController()->getContext()->getBoostFishId(); }),
              secondFish);
}

// The barn starts with no dough, so the first "Catch it" is turned down. Two pieces then arrive
// while the panel is open, and the same button must work without the panel being opened again.
TEST(FishingPanelsPlay, BoostsANetWithDough)
{
    constexpr int dough = 2604;
    Player player(R"({"storage": {"2604": 0}})");
    goFishing(player);
    changeMode(player);
    player.tap(FishingSceneTagHookButton);
    player.pass(1s);
    player.tap("Boost");
    player.pass(1s);
    player.tap("Catch it");
    player.pass(1s);
    player.look("fishing-net-boost-lacks");
    player.pass(4s);
    // The item goes in as an argument because the lambda captures nothing.
    player.ask([](int item) { controllers()->getBarnController()->addProductToStore(item, 2); }, dough);
    player.pass(1s);
    player.look("fishing-net-boost");
    player.tap("Catch it");
    player.pass(2s);
    EXPECT_EQ(player.saved("beginBoostNetFish")["fishid"], 700012);
    // 0 + 2 - 1 = 1: one boost uses up one piece of dough.
    EXPECT_EQ(player.ask([](int item) { return controllers()->getBarnController()->getProductCount(item); }, dough), 1);
}

TEST(FishingPanelsPlay, ABoostThatTheSeaRefusesIsForgotten)
{
    // No net is chosen (current_fishnet is 0) and the season's 30 fish are already caught, so
    // there are two reasons to refuse. The refresh time lies decades ahead, which keeps the season
    // from starting afresh during the test.
    Player player(R"({"storage": {"2604": 1}, "gold_fish_farm": {"fishnet": {"current_fishnet": 0},
        "period": {"play_times": 2, "fish_got": 30, "refresh_time": 4000000000}}})");
    const auto isBoosting = [] { return controllers()->getFishingController()->getContext()->getIsFishBoosting(); };
    goFishing(player);
    changeMode(player);
    // The refusals come in this order because the first round ends by taking a net into use. The
    // second round then gets past the question of the net and meets the season's limit.
    for (const char* const refusal : {"Choose a net first.", "The sea needs a rest"})
    {
        player.tap(FishingSceneTagHookButton);
        player.pass(1s);
        player.tap("Boost");
        player.pass(1s);
        player.tap("Catch it");
        player.waitFor(refusal);
        player.look("fishing-net-refused");
        // Asked while the refusal is still on the screen: a flag left set here would make the game
        // believe that a boost is under way.
        EXPECT_FALSE(player.ask(isBoosting));
        player.tap("OK");
        player.pass(1s);
        player.tap(FishingSceneTagRodButton);
        player.pass(1s);
        // In the second round a net is in use already, so the button may not be there to tap.
        if (player.sees("Use"))
            player.tap("Use");
        player.back();
        player.pass(1s);
    }
}

TEST(FishingPanelsPlay, TheBestGearTakesGemsAndTicketsAndPaysOff)
{
    constexpr int buyForGems = 22;
    Player player;
    // Every catch has something in it, and during an event there are two.
    player.ask(
        []
        {
            // Set before going to sea, so that no catch in this test depends on luck.
            for (const auto& [id, species] : *controllers()->getFishingController()->getContext()->getFishConfig())
                static_cast<CFishConfig*>(species.get())->setStringValue("fish_special_reward_basic_chance", "1");
            // The module is required first and the function replaced afterwards. The other way
            // round, loading the module could put its own function back.
            return engine::LuaEngine::instance()->executeString(
                "require('custom_activity/controller') function getFishingResultFactor() return 2 end");
        });
    goFishing(player);
    player.tap(FishingSceneTagRodButton);
    player.pass(1s);
    player.tap(buyForGems);
    player.waitFor("Steel rod for");
    player.tap("OK");
    player.pass(1s);
    player.back();
    player.pass(1s);
    EXPECT_EQ(player.saved("buyFishingRod")["fishingrodId"], 700011);
    // The rod takes 4 of the 35 reward points.
    EXPECT_EQ(player.getFarm()["reward_points"], 35 - 4);

    player.tap(FishingSceneTagHookButton);
    player.pass(1s);
    player.tap("Use"); // the last one
    player.pass(1s);
    player.back();
    player.pass(1s);
    const engine::Point sea{800, 300};
    player.tap(sea.x, sea.y); // The server first tells what there is to catch.
    player.pass(1s);
    // 0 stands for an ordinary cast by a tap on the sea; the other two are fish that a boost aims
    // at, started directly on the scene. All three go through the same catch and the same rewards.
    for (const int species : {0, 700014, 700016})
    {
        if (species == 0)
            player.tap(sea.x, sea.y);
        else
            player.ask([](int id) { CFishingScene::getInstance()->boostStartFishing(id); }, species);
        player.pass(4s);
        // The state is asked before each tap, so no tap comes after the one that catches the fish.
        // The tap on the sea after this loop is the one that takes the catch.
        while (!player.ask(
            [] { return controllers()->getFishingController()->getContext()->getFishingState()->getIsSuccess(); }))
        {
            player.tap(sea.x, sea.y);
            player.pass(1.5s);
        }
        player.pass(1s);
        player.tap(sea.x, sea.y);
        player.pass(3s);
        player.look("fishing-rewards-" + std::to_string(species));
        player.tap("OK");
        player.pass(3s);
        player.back();
        player.pass(1s);
        EXPECT_EQ(player.saved("fish")["randhit"], 1);
    }
    // Three casts at 2 each, boosted or not: 20 - 6 = 14.
    EXPECT_EQ(player.getFarm()["trade_currency"], 20 - 3 * 2);
    EXPECT_EQ(player.getFarm()["gifts"]["2622"], 2);
    // An empty text means that no difference was found after all the buying and fishing.
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(FishingPanelsPlay, ScriptsLockSkillsAndOpenTheMarket)
{
    Player player;
    player.ask(
        []
        {
            // The controllers are loaded before their functions are replaced, so that loading
            // can't undo the changes. Each replaced function drives one part of the test: the
            // skill that isn't at its top level, the net boost that is locked, and the market's
            // button that appears.
            return engine::LuaEngine::instance()->executeString(R"(
                require("gold_fish_farm/controller")
                require("fish_coin/controller")
                function IsSkillReachMaxLevel() return false end
                function getNetBoostSkillEnabled() return false end
                function FishTradeController_Initialize(button) button:setVisible(true) end)");
        });
    goFishing(player);
    // The button is waited for because it is the script that makes it visible.
    player.waitFor(FishingSceneTagFishMarket);
    player.look("fishing-market");
    player.tap(FishingSceneTagUpgradePeriodButton);
    player.waitFor("The marine lab on the island");
    player.tap("OK");
    player.pass(1s);
    changeMode(player);
    player.tap(FishingSceneTagHookButton);
    player.pass(1s);
    player.look("fishing-float-locked");
    // The button still answers a tap although the skill is locked: it gives the reason instead of
    // starting a boost.
    player.tap("Boost");
    player.waitFor("This float can't be made faster.");
}

TEST(FishingPanelsPlay, ReadsTheFishBook)
{
    // Five fish with catches but without their reward taken (getReward is false), so that the book
    // has something to collect.
    Player player(R"({"fish_data": {"history": [
        {"fishid": 700012, "caught": 60, "best_catch": 5, "biggest_catch": 2.6, "getReward": false},
        {"fishid": 700013, "caught": 12, "best_catch": 18, "biggest_catch": 2.2, "getReward": false},
        {"fishid": 700017, "caught": 7, "best_catch": 22, "biggest_catch": 3.1, "getReward": false},
        {"fishid": 700023, "caught": 1, "best_catch": 38, "biggest_catch": 52, "getReward": false},
        {"fishid": 700024, "caught": 5, "best_catch": 21, "biggest_catch": 15.5, "getReward": false}]}})");
    goFishing(player);
    player.tap(FishingSceneTagBook);
    player.pass(1s);
    player.look("fishing-book");
    player.tap("Collect");
    player.pass(3s);
    player.look("fishing-book-collected");
    // The tap names no fish, so this checks which one was paid: 700012, the one with 60 catches.
    EXPECT_EQ(player.saved("getFishingReward")["fishid"], 700012);
    const engine::Point fish = waitForPlace(player, "Angelfish");
    player.hold(fish.x, fish.y, 1s);
    // The finger moves 200 to the left in two steps, from 1000 to 800, which turns the book to the
    // page with the whale.
    player.drag({{1000, 400}, {900, 400}, {800, 400}});
    player.pass(1s);
    player.look("fishing-book-turned");
    EXPECT_TRUE(player.sees("Whale"));
}

TEST(FishingPanelsPlay, TradesGoodsForBait)
{
    Player player(R"({"storage": {"700051": 6, "669999": 3, "700020": 4, "700021": 7, "700026": 2, "700015": 1}})");
    goFishing(player);
    player.tap(FishingSceneTagBaitButton);
    player.pass(1s);
    player.look("fishing-trade");
    // A slow swipe over the goods trades none.
    const engine::Point worm = waitForPlace(player, "Sea worm");
    // Three steps of 50 take the finger 150 to the left, starting on the goods themselves. The
    // same place is touched again for the longer hold below, so the list has to show the worm
    // there once more.
    const engine::Point step(50, 0);
    player.drag({worm, worm - step, worm - step * 2, worm - step * 3});
    player.pass(1s);
    // Counts what has been chosen for trade. If the swipe had been taken for a tap or a hold, it
    // wouldn't be 0.
    EXPECT_EQ(player.ask([] { return controllers()->getFishingController()->getTrader()->getTradedBaitCount(); }), 0);
    player.tap("Worm jar");
    player.pass(1s);
    player.look("fishing-trade-count");
    // The way back leads to the list first.
    player.back();
    player.pass(1s);
    player.tap("Worm jar");
    player.pass(1s);
    player.tap("6");
    player.tap("OK");
    player.pass(2s);
    player.look("fishing-trade-chosen");
    // A longer touch trades one at once; the search finds by parts of names.
    player.hold(worm.x, worm.y, 0.6s);
    player.pass(1s);
    tapFirst<CursorTextField>(player);
    player.type("jar");
    // The line break ends the typing, and the list is looked at after it.
    player.type("\n");
    player.pass(1s);
    EXPECT_FALSE(player.sees("Sea worm"));
    player.back();
    player.pass(2s);
    // The result isn't needed. What counts is that the trade has been saved before the farm is
    // looked at.
    player.saved("bait_exchange");
    EXPECT_EQ(player.getFarm()["storage"]["700051"], 6 - 2);
    EXPECT_EQ(player.getFarm()["storage"]["669999"], 3 - 1);
    // The 20 at the start, two goods worth 5 each and one worth 8 make 38. It fits the storage
    // above, where 700051 lost two and 669999 one.
    EXPECT_EQ(player.getFarm()["fish_data"]["data"]["bait"], 20 + 2 * 5 + 8);

    // A full barrel takes no more, and says so.
    player.ask(
        []
        {
            // Sets the bait to its own maximum, whatever that is on this farm, so that a single
            // jar is already too much.
            CFishingContext* const fishing = controllers()->getFishingController()->getContext();
            fishing->setCurrBaitCount(fishing->getMaxBaitCount());
        });
    player.tap(FishingSceneTagBaitButton);
    player.pass(1s);
    player.tap("Worm jar");
    player.pass(1s);
    player.tap("OK");
    player.waitFor("no more room");
    player.pass(1s);
    // Two steps back are needed: the first leaves the count, the second the list.
    player.back();
    player.pass(1s);
    player.back();
    player.pass(2s);

    // A long pause takes the panel away, but not its marks.
    player.tap(FishingSceneTagBaitButton);
    player.pass(1s);
    player.ask(
        []
        {
            // The panel must be open at this point, because the scene is asked for its trade layer
            // to show the new mark.
            controllers()->getFishingController()->addFavoriteFishBait(700051);
            CFishingScene::getInstance()->getBaitTradeLayer()->changeFavorite();
        });
    player.leave(3h);
    // After three hours away the farm is loaded again, so the mark must come from what was saved
    // and not from the panel.
    player.waitForFarm();
    player.saved("saveFavorite");
    EXPECT_EQ(player.getFarm()["favourite_fishingbait"][0], 700051);
}

// With nothing to trade, the bait panel offers "Make" instead, which opens the kitchen. The way
// back from there must lead to a panel that knows the new jars.
TEST(FishingPanelsPlay, TheKitchenMakesWhatBringsBait)
{
    Player player;
    goFishing(player);
    player.tap(FishingSceneTagBaitButton);
    player.waitFor("nothing that makes bait");
    player.look("fishing-trade-nothing");
    player.tap("Make");
    player.pass(2s);
    player.tap("Worm jar");
    player.pass(1s);
    for (int jars = 0; jars < 2; ++jars)
    {
        player.tap(ButtonMake);
        player.pass(4s);
    }
    player.back();
    player.pass(2s);
    // The two jars made in the loop, counted on the panel that was empty before.
    EXPECT_TRUE(player.sees("x2"));
}

TEST(FishingPanelsPlay, WhoHasNoKitchenIsLedHomeToBuildOne)
{
    // Puts one item on the farm that the game takes for a kitchen still to be finished.
    Player player(farmAround(R"({"itemid": 50, "oid": 1, "x": 26, "y": 24})"));
    goFishing(player);
    player.tap(FishingSceneTagBaitButton);
    player.waitFor("nothing that makes bait");
    player.tap("Make");
    player.waitFor("Finish your kitchen first");
    // The kitchen stands on the farm, so the scene at sea must have been left for the player to
    // finish it.
    EXPECT_FALSE(player.ask([] { return controllers()->getFishingController()->getContext()->getIsInFishingScene(); }));
}

// Goes through the whole first lesson in its fixed order: rod, hook, bait, cast, catch and book.
// Each step is open only after the one before, so a tap that goes missing shows up at the next
// words waited for.
TEST(FishingPanelsPlay, ANewAnglerLearnsToFish)
{
    Player player(
        R"({"clientInfo": {"Fish_Guide_Step": "0"}, "fish_data": {"history": []}, "gold_fish_farm": {"is_unlock": false},
            "storage": {"700051": 0}})");
    // As a task's button does.
    player.ask([] { CTaskGuideLayer::show(TaskGuideGoFishing, 1, 0, 0, 0, 0, 0, "", 1); });
    // Before the first word, the fish book doesn't open: it would cover what the lesson shows.
    player.pass(0.55s);
    player.tap(FishingSceneTagBook);
    player.pass(2s);
    player.look("fishing-lesson");
    player.tap("Gladly");
    player.pass(1s);
    player.look("fishing-lesson-rod");
    // Rod and hook are taught alike, so the same steps serve for both, up to the button 11 that
    // leads on. Only the name of the gear differs.
    for (const int button : {FishingSceneTagRodButton, FishingSceneTagHookButton})
    {
        player.tap(button);
        player.pass(1s);
        player.tapBeside(button == FishingSceneTagRodButton ? "Willow rod" : "Small hook", "Use");
        player.pass(1s);
        player.look("fishing-lesson-taken");
        player.tap(11);
        player.pass(1s);
    }
    player.look("fishing-lesson-bait");
    player.tap(FishingSceneTagBaitBarrel);
    // While the panel still grows, its cross doesn't close it: the lesson would wait for the trade, and never let go.
    player.ask(
        []
        {
            constexpr int close = 170;
            // Looked up and tapped at once, without letting time pass after the tap on the barrel.
            // The same cross is tapped again further down, after the trade, and then it has to
            // work.
            Hands::get().tap(Hands::get().find(close).value());
        });
    player.pass(2s);
    player.look("fishing-lesson-trade");
    player.tap("Worm jar");
    player.pass(2s);
    player.tap("OK");
    player.pass(2s);
    player.tap(170);
    player.pass(2s);
    player.tap("To the sea");
    player.pass(1s);
    player.look("fishing-lesson-sea");
    player.tap(896, 360);
    player.pass(6s);
    player.look("fishing-lesson-fish");
    // The fish, once more, and then three times its strength.
    for (const float y : {360, 360, 45, 45, 45})
    {
        player.tap(640, y);
        player.pass(1s);
    }
    player.pass(2s);
    player.look("fishing-lesson-caught");
    player.tap(640, 360);
    player.pass(2s);
    player.tap("Show me");
    player.pass(1s);
    player.look("fishing-lesson-book");
    // The fish of the lesson is saved under the same name as one caught later.
    EXPECT_EQ(player.saved("fish")["fishid"], 700012);
    player.back();
    player.pass(1s);
    // The barrel is the player's own again.
    const auto getBait = [] { return controllers()->getFishingController()->getContext()->getCurrBaitCount(); };
    // Compares the game's count with the farm's instead of a fixed number: whatever the lesson
    // showed in the barrel must be gone from both.
    EXPECT_EQ(player.getFarm()["fish_data"]["data"]["bait"], player.ask(getBait));
    player.tap(896, 360);
    player.pass(2s);
    EXPECT_EQ(player.ask(getBait), 18);
}

TEST(FishingPanelsPlay, ANewAnglerLearnsToCastNets)
{
    // The step is still "false", so the lesson about nets starts by itself on this visit.
    Player player(R"({"clientInfo": {"NET_Fish_Guide_Step": "false"}})");
    goFishing(player);
    player.pass(4s); // until the sea has said that it can be tapped
    player.look("fishing-nets-lesson");
    changeMode(player);
    player.look("fishing-nets-lesson-gear");
    // A tap in the middle of the screen leads from one explanation to the next: first the gear,
    // then the season.
    player.tap(640, 360);
    player.pass(1s);
    player.look("fishing-nets-lesson-season");
    player.tap(640, 360);
    player.pass(1s);
    // Once the last explanation is gone, the button must belong to the player again and open the
    // choice of nets.
    player.tap(FishingSceneTagRodButton);
    player.waitFor("Choose a net");
}

TEST(FishingPanelsPlay, ABrokenOffLessonLeavesTheButtonsToThePlayer)
{
    Player player(R"({"clientInfo": {"NET_Fish_Guide_Step": "false"}})");
    goFishing(player);
    player.pass(1s);
    changeMode(player);
    // Leaves in the middle of the lesson, right after the change to nets. When the player returns,
    // the farm is on the screen, as the tap on the barn shows.
    player.leave(10min);
    player.tap(HUDTag::barn);
    player.back();
    // Enters directly this time. changeMode isn't called again, so the sea must open with the nets
    // that were there before the break.
    player.ask([] { FishingWharf::tryEnterFishing(0); });
    player.pass(2s);
    // None of the lesson's words have been tapped away, unlike in the test above, and still the
    // button has to open the panel.
    player.tap(FishingSceneTagRodButton);
    player.waitFor("Choose a net");
}
