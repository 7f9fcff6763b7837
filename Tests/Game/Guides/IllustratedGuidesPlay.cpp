/*
 * Pages through the illustrated guides and checks that each can be read to its end and then leaves
 * the screen. The guides are opened directly, by their show functions or by adding the layer to
 * the scene, so no progress in the game is needed. The waits follow the animations: a page that
 * moves faster or slower changes what the pictures and the checks in between will find.
 */
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/CBuildPondGuideLayer.h"
#include "Game/Guides/CDuckGoosePondBuyGuideLayer.h"
#include "Game/Guides/CFastProduceGuideLayer.h"
#include "Game/Guides/CFertilizerGuideLayer.h"
#include "Game/Guides/CWateringGuideLayer.h"
#include "Game/Guides/ShowMe/CPlantDemoPanel.h"
#include "Game/HUD/HUDLayer.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(IllustratedGuidesPlay, AHandShowsHowPlantsAreCaredFor)
{
    Player player;
    player.pass(2s);
    player.ask([] { showFertilizerGuideNavigationLayer(hudOnScreen()); });
    player.waitFor("Choose fertilizer below.");
    player.pass(1s);
    player.look("fertilizer-guide-1");
    // The back key can't close the guide while pages are left.
    player.back();
    EXPECT_TRUE(player.sees("Choose fertilizer below.")) << "there is more to see";
    player.pass(5s);
    player.tap("Next");
    // Has to end before the demonstration uses one up: the number still reads 25 here, and 24 four
    // seconds later.
    player.pass(1500ms);
    EXPECT_TRUE(player.sees("25"));
    player.pass(4s);
    player.look("fertilizer-guide-2");
    EXPECT_TRUE(player.sees("24"));
    player.tap("Next");
    player.pass(2500ms);
    player.look("fertilizer-guide-3");
    player.tap("Next");
    player.pass(2s);
    player.look("fertilizer-guide-4");
    player.tap("OK");
    player.pass(1s);
    // These words being gone shows that OK has closed the guide.
    EXPECT_FALSE(player.sees("They ripen sooner."));

    player.ask([] { showWateringGuideNavigationLayer(hudOnScreen()); });
    player.tap("Next");
    player.pass(3500ms);
    player.look("watering-guide-2");
    player.tap("Next");
    player.tap("Next");
    player.tap("OK");
    player.pass(1s);

    player.ask([] { showBuildPondGuideNavigationLayer(hudOnScreen()); });
    player.pass(12s);
    player.look("pond-guide-1");
    player.tap("Next");
    player.pass(4s);
    player.look("pond-guide-2");
    player.tap("OK");
    player.pass(1s);

    // This panel goes straight into the scene, high in its order, while the guides above are given
    // the HUD as their place.
    player.ask([] { GameScene::sharedInstance()->addChild(CPlantDemoPanel::create(), 100); });
    player.pass(2s);
    player.look("plant-guide");
    player.tap("OK");
    player.pass(1s);
    EXPECT_FALSE(player.sees("OK"));
}

TEST(IllustratedGuidesPlay, WhoBuysAPondLearnsWhoLivesThere)
{
    Player player;
    player.pass(2s);
    // Both animals use the same layer and differ in their words, so one loop covers them.
    for (const auto type : {DuckGoosePondGuideDuck, DuckGoosePondGuideGoose})
    {
        const std::string question = type == DuckGoosePondGuideDuck ? "Ducks need a pond" : "Geese need a pond";
        // The lambda captures nothing: the type is passed along as an int and cast back to the
        // enum inside.
        player.ask(
            [](int pond)
            {
                GameScene::sharedInstance()->addChild(
                    CDuckGoosePondBuyGuideLayer::create(static_cast<DuckGoosePondGuideType>(pond)), 100);
            },
            static_cast<int>(type));
        player.waitFor(question);
        player.pass(2s);
        // The first five letters tell the pictures apart: "Ducks" or "Geese".
        player.look("pond-guide-" + question.substr(0, 5));
        // One round leaves by the button and the other by the back key, so both ways out are
        // covered. Unlike the fertilizer guide, this one does close on the back key.
        if (type == DuckGoosePondGuideDuck)
            player.tap("Go on");
        else
            player.back();
        player.pass(1s);
        EXPECT_FALSE(player.sees(question));
    }
}

TEST(IllustratedGuidesPlay, HensLayFasterForWhoTaps)
{
    Player player;
    player.pass(2s);
    player.ask([] { showFastProduceGuideNavigationLayer(hudOnScreen()); });
    player.waitFor("Fill the hen house");
    player.pass(7s);
    player.look("hen-house-guide-1");
    player.tap("Next");
    player.pass(3s);
    player.look("hen-house-guide-2");
    player.tap("Next");
    // The longest wait of the three pages; the last page is pictured only after eight seconds.
    player.pass(8s);
    player.look("hen-house-guide-3");
    player.tap("OK");
    player.pass(1s);
    EXPECT_FALSE(player.sees("finishes an egg"));
}
