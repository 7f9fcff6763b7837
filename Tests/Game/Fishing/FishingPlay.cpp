/*
 * Plays whole fishing trips, from the cast to the reward and back to the farm, and checks them
 * against the saved actions and the farm's numbers. Each test makes its own Player, some with JSON
 * that sets up a special start. The helpers share one path: cast() gets a fish on the hook,
 * tapUntilCaught() wears it down, and one more tap on the sea takes the catch. Nets go another
 * way: after changeMode they are cast, fill with time and are collected later. Several tests break
 * a trip off by a pause, an exit or a closed game, and expect bait, catch and flags to come out
 * right.
 */
#include "Engine/Base/Dictionary.h"
#include "Engine/Files/Files.h"
#include "Engine/Files/UserDefaults.h"
#include "Framework/Context/CAppContext.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/Fishing/Items/CFishConfig.h"
#include "Game/Fishing/Items/CFishingState.h"
#include "Game/Fishing/Scene/CFishingLoadingLayer.h"
#include "Game/Fishing/Scene/CFishingScene.h"
#include "Game/Fishing/Scene/FishingSceneTags.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Session/Application/GameApplication.h"
#include "Tests/Game/Fishing/GoFishing.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/Purse.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
// One place on the water serves for everything: depending on the moment, a tap here casts, hits
// the fish or takes the catch.
constexpr float seaX = 800;
constexpr float seaY = 300;
constexpr int priceOfTheRest = 7; ///< in the tip above a net that isn't full yet

// Builds the path from the cache folder and the player's display id, so each player has a file of
// their own. The name must be the one that the game reads, or a test that writes the file would
// test nothing. It needs the player's data, so it is called inside player.ask.
std::string getStatusFile()
{
    return getApp()->getAppContext()->getCachePath() + "/" + GlobalData::instance()->getPlayerData()->getDisplayId() +
           "_fishingStatus.dat";
}

// Reads the fishing state inside the game. It is true once the fish is beaten, before the catch
// has been taken.
bool hasCaught(Player& player)
{
    return player.ask(
        [] { return controllers()->getFishingController()->getContext()->getFishingState()->getIsSuccess(); });
}

/// From the cast to the first tap, on the very words that ask for it.
void cast(Player& player)
{
    player.tap(seaX, seaY);
    player.pass(3s);
    player.look("fishing-bite");
    player.tap("A fish! Tap to begin");
    player.pass(0.5s);
}

void tapUntilCaught(Player& player)
{
    // Stops after 20 taps, which is 30 seconds at 1.5 seconds each, so a fish that can't be beaten
    // fails the check below instead of keeping the test running. The state is asked first, because
    // a tap too many would already take the catch.
    for (int taps = 0; taps < 20 && !hasCaught(player); ++taps)
    {
        player.tap(seaX, seaY);
        player.pass(1.5s);
    }
    EXPECT_TRUE(hasCaught(player));
}

bool isFishing(Player& player)
{
    return player.ask([] { return CFishingScene::getInstance() != nullptr; });
}
}

// The choice is stored as text and must come back as the number 700006. The sea isn't entered: the
// context has to know the hook as soon as the farm is there.
TEST(FishingPlay, TheHookThatWasChosenLastIsStillInUse)
{
    Player player(R"({"clientInfo": {"current_fishingHook": "700006"}})");
    const auto getHook = [] { return controllers()->getFishingController()->getContext()->getCurrFishhookId(); };
    EXPECT_EQ(player.ask(getHook), 700006);
}

TEST(FishingPlay, TellsBeginnersWhenItOpens)
{
    // Level 4 is one below what the message asks for, so goFishing ends at the wharf with words
    // instead of the sea.
    Player player(R"({"level": 4, "experience": 400})");
    goFishing(player);
    EXPECT_TRUE(player.sees("This opens at level 5."));
}

TEST(FishingPlay, CatchesAFishAndGoesHome)
{
    // With an empty history, this is the first fish that the player has ever caught.
    Player player(R"({"fish_data": {"history": []}})");
    player.ask(
        []
        {
            // A chance of 1 for each species puts something extra in the fish without leaving it
            // to luck, so the coins can be compared below.
            for (const auto& [id, species] : *controllers()->getFishingController()->getContext()->getFishConfig())
                static_cast<CFishConfig*>(species.get())->setStringValue("fish_special_reward_basic_chance", "1");
            return true;
        });
    const int before = player.ask(getCoins);
    goFishing(player);
    player.look("fishing");
    cast(player);
    player.look("fishing-rings");
    tapUntilCaught(player);
    player.pass(1s);
    player.look("fishing-caught");
    player.tap(seaX, seaY);
    player.pass(3s);
    player.look("fishing-reward");
    EXPECT_GT(player.ask(getCoins), before) << "what the fish had in it is the player's, whatever becomes of the panel";
    player.tap("OK");
    player.pass(6s);
    player.look("fishing-record");
    player.back();
    player.pass(1s);
    player.look("fishing-after");
    // The same actId ties the catch to the cast that began it.
    EXPECT_EQ(player.saved("fish")["actId"], player.saved("beginFish")["actId"].text());
    // The farm starts with 20 bait, and this cast took 1.
    EXPECT_EQ(player.getFarm()["fish_data"]["data"]["bait"], 19);

    player.tap(HUDTag::backHomeItem);
    player.pass(2s);
    EXPECT_EQ(player.ask([] { return engine::UserDefaults::instance()->getInt("hud_current_currency_type"); }), 0)
        << "the farm goes on showing gems, though the sea showed tickets";
    player.tap(HUDTag::barn);
    // The barn opens only if the farm takes touches again after the trip.
    player.waitFor("Barn");
}

TEST(FishingPlay, AStepOfATaskIsToldAtSea)
{
    // Task 141 is open with nothing done yet. The hook's pool has 0 of the fish 700013, which
    // leaves 700012, the one checked below, to be caught.
    Player player(R"({"story_data": {"141": {}}, "fish_data": {"data": {"fish_pool": {"700005": {"700013": 0}}}}})");
    goFishing(player);
    cast(player);
    tapUntilCaught(player);
    player.pass(1s);
    player.tap(seaX, seaY);
    player.waitFor("One more step of a task is done.");
    player.pass(1s);
    player.look("fishing-task");
    player.tap("OK");
    player.pass(1s);
    EXPECT_EQ(player.saved("fish")["fishid"], 700012);
    EXPECT_EQ(player.getFarm()["story_data"]["141"]["1"], 1);
}

TEST(FishingPlay, AFishWaitsForWhoIsCalledAwayAndOutlastsALongPause)
{
    Player player;
    goFishing(player);
    cast(player);
    // A short absence with the fish on the hook: the same fight must go on afterwards.
    player.leave(1min);
    tapUntilCaught(player);
    // The fish is beaten, but no tap has taken it yet. After three hours the farm is loaded again,
    // so the catch has to be saved without the player's help.
    player.leave(3h);
    player.waitForFarm();
    EXPECT_EQ(player.saved("fish")["actId"], player.saved("beginFish")["actId"].text());
}

TEST(FishingPlay, CastsANetAndCollectsIt)
{
    Player player;
    goFishing(player);
    changeMode(player);
    player.tap(FishingSceneTagRodButton);
    player.pass(1s);
    player.look("fishing-nets");
    player.tap(20171226);
    player.pass(1s);
    player.tap(700065); // its picture
    player.waitFor("For those who fish a lot.");
    player.look("fishing-nets-and-rods");
    // Closes the panel by its own button. It is then opened a second time, to be closed by the
    // back key.
    player.tap(1);
    player.pass(1s);
    // The back key closes the same panel, and only then the one below it.
    player.tap(20171226);
    player.pass(1s);
    player.back();
    player.pass(1s);
    player.back();
    player.pass(1s);
    player.tap(seaX, seaY);
    player.pass(2s);
    player.look("fishing-net-cast");
    EXPECT_EQ(player.saved("beginNetFish")["baitCost"], 5);
    // Too early to collect, as the net was cast only moments ago. The same tap brings in the catch
    // after two more minutes.
    player.tap(FishingSceneTagCastNet);
    player.pass(2min);
    player.tap(FishingSceneTagCastNet);
    player.pass(3s);
    player.look("fishing-net-collected");
    player.tap("OK");
    player.pass(1s);
    EXPECT_EQ(player.getFarm()["storage"]["700012"], 4 + 2) << "the rich season brings more";
}

TEST(FishingPlay, AFishThatGetsAwayRecommendsABetterRod)
{
    Player player;
    goFishing(player);
    cast(player);
    // Nobody taps for longer than the fish stays on the hook, so it gets away.
    player.pass(31s);
    player.look("fishing-runs-away");
    player.tap(seaX, seaY);
    player.waitFor("A better rod would have held it.");
    // The OK leads straight to the rods, where the better one is bought without looking for the
    // button.
    player.tap("OK");
    player.pass(2s);
    player.look("fishing-better-rod");
    player.buy("Bamboo rod");
    player.tap("OK");
    player.pass(1s);
    player.back();
    player.pass(1s);
    EXPECT_EQ(player.saved("buyFishingRod")["fishingrodId"], 700010);
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(FishingPlay, ANetStaysOutWhileTheGameIsClosed)
{
    // 28 fish are already caught, and the message below speaks of 2 more, so this season ends at
    // 30. One net is enough to reach that.
    Player player(R"({"gold_fish_farm": {"period": {"play_times": 2, "fish_got": 28, "refresh_time": 4000000000}}})");
    goFishing(player);
    changeMode(player);
    // The icon is found by its place in the scene, which is turned into a place on the screen.
    // That fails if the icon can't be seen.
    player.ask([] { Hands::get().tap(Hands::toSurface(CFishingScene::getInstance()->getNetPeriodIconPos()).value()); });
    player.waitFor("Nets may bring 2 more fish today.");
    player.look("fishing-season");
    player.tap(seaX, seaY);
    player.tap(seaX, seaY);
    player.pass(10s);
    player.kill();
    player.pass(2min);
    // The net was cast before the game was closed, so it must be back without another change of
    // mode, and full by now.
    goFishing(player);
    player.pass(1s);
    player.tap(FishingSceneTagCastNet);
    player.waitFor("The net is full!");
    player.tap("OK");
    player.pass(1s);
    player.tap(seaX, seaY);
    // The collected net brought the season from 28 to 30, so the next cast is refused.
    player.waitFor("The sea needs a rest");
    // Only one net was paid for: neither the restart nor the refused cast took another 5.
    EXPECT_EQ(player.getFarm()["fish_data"]["data"]["bait"], 20 - 5);
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(FishingPlay, ANetThatFillsWhileThePlayerThinksIsCollected)
{
    Player player;
    // Kept to show at the end that nothing was paid.
    const int clover = player.ask([] { return GlobalData::instance()->getPlayerData()->getOP(); });
    goFishing(player);
    changeMode(player);
    player.tap(seaX, seaY);
    player.pass(4s);
    player.tap(priceOfTheRest);
    // The question about paying for the rest stays open while the net fills by itself. The OK that
    // follows must then collect the net and not charge for a rest that no longer exists.
    player.pass(2min);
    player.look("fishing-net-asked");
    player.tap("OK");
    player.pass(3s);
    player.tap("OK");
    player.pass(1s);
    EXPECT_EQ(player.getFarm()["storage"]["700012"], 4 + 2);
    EXPECT_EQ(player.ask([] { return GlobalData::instance()->getPlayerData()->getOP(); }), clover);
}

TEST(FishingPlay, AHurriedNetBringsItsCatchOnEveryServer)
{
    Player player;
    // Switched off before the trip begins, so that every action of this test is sent under the
    // other setting.
    player.ask([] { GlobalData::instance()->getConfigData()->setPostMergeEnabled(false); });
    goFishing(player);
    changeMode(player);
    player.tap(seaX, seaY);
    player.pass(4s);
    player.tap(priceOfTheRest);
    // Agreed to at once, while the net is still filling, so here the rest really is bought, unlike
    // in the test above.
    player.tap("OK");
    player.pass(3s);
    player.tap("OK");
    player.pass(1s);
    EXPECT_EQ(player.getFarm()["storage"]["700012"], 4 + 2);
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(FishingPlay, LeavesAtAnyMoment)
{
    Player player;
    // Written before the sea opens: 24 equal bytes in place of a real state. The visit must start
    // as usual all the same.
    player.ask([] { engine::Files::replace(getStatusFile(), std::string(24, '\x7f')); });
    goFishing(player);
    player.tap(seaX, seaY);
    player.pass(3s);
    player.back();
    EXPECT_TRUE(isFishing(player)) << "the back key gives up no fish";
    // Leaves by the game's own exit, which works even with a fish on the hook, where the back key
    // does not.
    player.ask([] { GameUtil::exitFishing(); });
    player.pass(2s);
    player.tap(HUDTag::barn);
    player.waitFor("Barn");
    player.back();
    player.pass(1s);
    // Clears the flag of an earlier boost, so that the one started next isn't taken for a second
    // one.
    player.ask([] { controllers()->getFishingController()->getContext()->setIsFishBoosting(false); });
    tapWharf(player);
    // A boost can be repeated, also after another visit.
    player.ask([] { CFishingScene::getInstance()->boostStartFishing(700013); });
    player.pass(5s);
    // Breaks off the boost in the middle. The next visit must still open and be left normally.
    player.ask([] { GameUtil::exitFishing(); });
    player.pass(2s);
    tapWharf(player);
    player.look("fishing-boost");
    // No cast is under way on this visit, so the same key that was refused above now leads home.
    player.back();
    player.pass(2s);
    EXPECT_FALSE(isFishing(player));
}

TEST(FishingPlay, OffersWhatACastLacks)
{
    Player player;
    goFishing(player);
    // Takes away only the casts and leaves the bait, so the game has one thing to ask for.
    player.ask([] { controllers()->getFishingController()->getContext()->setCurrFishingChance(0); });
    player.tap(seaX, seaY);
    player.waitFor("more casts");
    player.look("fishing-chances");
    player.tap("OK");
    player.pass(2s);
    // The OK brought 5 casts to a count that stood at 0.
    EXPECT_TRUE(player.sees("5/11"));
    // There are casts again by now, so bait is the only thing missing.
    player.ask([] { controllers()->getFishingController()->getContext()->setCurrBaitCount(0); });
    player.tap(seaX, seaY);
    player.waitFor("too little bait");
    player.look("fishing-bait");
    player.back();
    player.pass(1s);
    // A boost needs bait as well. It is started past the panels, so the scene itself has to notice
    // the lack.
    player.ask([] { CFishingScene::getInstance()->boostStartFishing(700013); });
    player.waitFor("too little bait");
    player.back();
    player.pass(1s);
    // The refused boost mustn't leave its flag behind, or the game would think that one is still
    // running.
    EXPECT_FALSE(player.ask([] { return controllers()->getFishingController()->getContext()->getIsFishBoosting(); }));
}

TEST(FishingPlay, TheLoadingScreenLeadsToTheSea)
{
    Player player;
    // The farm's scene has to be there before the loading screen can be added to it.
    player.pass(2s);
    player.ask(
        []
        {
            CFishingLoadingLayer* const screen = CFishingLoadingLayer::create();
            GameScene::sharedInstance()->addChild(screen, BIGGER_ZORDER, 9876);
        });
    // Half a second is short enough to see the screen before it gives way to the sea.
    player.pass(0.5s);
    player.look("fishing-loading");
    player.waitFor([] { return CFishingScene::getInstance() != nullptr; });
    player.pass(1s);
    player.tap(HUDTag::backHomeItem);
    player.pass(2s);
    // Having come by the loading screen, the player must still find the farm's map on the way
    // home.
    EXPECT_TRUE(player.ask([] { return mapOnScreen() != nullptr; }));
}
