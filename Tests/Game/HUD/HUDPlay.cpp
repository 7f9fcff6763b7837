/*
 * Plays with the HUD on a running farm: tools that switch the map's mode, counters that come
 * forward or unfold, the search, and questions that open over the farm. The tests tap by tag, text
 * or object and then compare the map's state, what is on screen or what was saved. To learn
 * whether a tap gets past the HUD, a layer is put on the map that notes a touch without claiming
 * it. Pauses between taps leave the panels time to open or close.
 */
#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Layer.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/HUD/InfoBar/CInfoBar.h"
#include "Game/HUD/InfoBar/CInfoBarGroup.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Hands.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

namespace
{
int getMapState()
{
    return mapOnScreen()->getState();
}

/// Lies on the farm, below the HUD.
class Grass : public engine::Layer
{
public:
    // The dispatcher has to know this layer just as long as it lives, so the destructor undoes
    // what happens here.
    Grass() { engine::Director::instance()->getTouchDispatcher()->addTargetedDelegate(this, 0, false); }
    ~Grass() override { engine::Director::instance()->getTouchDispatcher()->removeDelegate(this); }
    bool ccTouchBegan(engine::Touch*, engine::Event*) override
    {
        hasFinger = true;
        // The touch is noted but not claimed, so the layer doesn't take it from others that want
        // it.
        return false;
    }

    bool hasFinger = false;
};

template <class T> bool reachesTheFarm(const T& textOrTag)
{
    // Takes a text or a tag, whichever waitForPlace can find. The layer lies there for this one
    // tap, so an earlier touch can't count.
    Hands& hands = Hands::get();
    Grass* const grass = engine::make<Grass>();
    mapOnScreen()->addChild(grass);
    hands.tap(hands.waitForPlace(textOrTag));
    // Read before the layer leaves its parent, as it may not outlive that.
    const bool reaches = grass->hasFinger;
    grass->removeFromParent();
    return reaches;
}

/// Brings the counter to the front, as a change of its number does. Answers where it is.
engine::Point showCounter(USER_PROPERTY_TYPE type)
{
    // The bar is fetched after displayInfo, because that call decides which one is current. Where
    // the middle has no place on the surface, the answer is the point (0, 0).
    CInfoBarGroup* const group = hudOnScreen()->getInfoBarGroup();
    group->displayInfo(type);
    const engine::Rect bar = group->getCurrentInfoBar()->getBoundingRect();
    const engine::Point middle(bar.origin.x + bar.size.width / 2, bar.origin.y + bar.size.height / 2);
    return Hands::toSurface(group->getCurrentInfoBar()->convertToWorldSpaceAR(middle)).value_or(engine::Point());
}
}

TEST(HUDPlay, AStoryKeepsItsTapFromTheFarmBelow)
{
    using namespace std::chrono_literals;
    constexpr int storyIcon = 10086;
    Player player;
    player.pass(2s);
    player.tap(HUDTag::task);
    player.waitFor(storyIcon);
    // The tag goes in as an argument, as the function itself captures nothing.
    EXPECT_FALSE(player.ask([](int tag) { return reachesTheFarm(tag); }, storyIcon));
    player.waitFor("Fertilizer lets plants grow faster.");
}

TEST(HUDPlay, AToolPutsTheMapInItsMode)
{
    using namespace std::chrono_literals;
    Player player;
    player.pass(2s);
    player.look("hud");
    player.tap(HUDTag::tools);
    player.pass(1s);
    player.look("hud-tools");
    player.tap(HUDTag::move);
    player.pass(1s);
    player.look("hud-moving");
    // The tool's button must change the map itself and not just the look of the HUD. The button
    // with the state's tag later brings the map back to normal.
    EXPECT_EQ(GameMapState_move, player.ask([] { return getMapState(); }));
    EXPECT_TRUE(player.sees("Tap what you want to move."));
    player.tap(HUDTag::state);
    player.pass(1s);
    EXPECT_FALSE(player.sees("Tap what you want to move.")) << "it would cover the counters";
    EXPECT_EQ(GameMapState_normal, player.ask([] { return getMapState(); }));
    player.tap(HUDTag::tools);
    player.pass(1s);
    player.tap(HUDTag::sell);
    player.pass(1s);
    player.look("hud-selling");
    player.tap(HUDTag::batchAction);
    player.pass(1s);
    // With nothing chosen the button has no work, but it must still keep the tap from the farm.
    EXPECT_FALSE(player.ask([] { return reachesTheFarm(std::string("OK")); })) << "while nothing is chosen";
    constexpr int tomatoes = 15;
    // The farm is searched by kind of item, while a tap needs the id of the one object, so that is
    // looked up first.
    player.tapObject(static_cast<int>(player.findObject(tomatoes)["oid"].number()));
    player.pass(1s);
    player.look("hud-selling-many");
    player.tap("OK");
    player.pass(1s);
    player.tap("Yes");
    player.pass(1s);
    player.look("hud-sold");
    EXPECT_FALSE(player.sees("Yes"));
    // The sale has to reach the saved data as well as the screen.
    player.saved("remove_object");
}

TEST(HUDPlay, ACounterWorksThoughAnotherCameForwardWhileThingsWereSold)
{
    using namespace std::chrono_literals;
    Player player;
    player.pass(2s);
    // Fertilizer comes forward first, then tokens while the selling mode is on, then fertilizer
    // again. The tap at the end must still open the shop after these changes.
    player.ask([] { return showCounter(kPropertyNorFerti); });
    player.tap(HUDTag::tools);
    player.pass(1s);
    player.tap(HUDTag::sell);
    player.pass(1s);
    player.ask([] { return showCounter(kPropertyGreenToken); });
    player.tap(HUDTag::state);
    player.pass(5s); // a tip lies over the counters
    player.look("hud-counter-of-tokens");
    // Asked for only now, since the place belongs to the counter that is in front at this moment.
    const engine::Point fertilizer = player.ask([] { return showCounter(kPropertyNorFerti); });
    player.tap(fertilizer.x, fertilizer.y);
    player.pass(1s);
    player.look("hud-counter-shop");
    EXPECT_TRUE(player.ask([] { return GameScene::sharedInstance()->hasLayer("ShopLayer"); }));
}

TEST(HUDPlay, TheArrowThatOpensTheCountersClosesThem)
{
    using namespace std::chrono_literals;
    const auto getShown = []
    {
        const CInfoBarGroup* const group = hudOnScreen()->getInfoBarGroup();
        // While folded, the group shows one counter and its type is the answer; -1 stands for the
        // unfolded group, so one number tells both.
        return group->isInfoGroupFolded() ? static_cast<int>(group->getCurrentInfoType()) : -1;
    };
    Player player;
    player.pass(2s);
    const int shown = player.ask(getShown);
    player.tap(HUDTag::infoUnfold);
    player.pass(1s);
    player.look("hud-counters");
    EXPECT_EQ(player.ask(getShown), -1);
    player.tap(HUDTag::infoUnfold);
    player.pass(1s);
    // Folding again must bring back the same counter that was in front before.
    EXPECT_EQ(player.ask(getShown), shown);
}

TEST(HUDPlay, SomethingWithoutAnIconCanBePlaced)
{
    // No check follows: the test passes when the download call gets through with an id that
    // belongs to no item.
    constexpr int unknownItem = -1;
    Player player;
    player.ask(
        [](int item)
        {
            GameScene* const farm = GameScene::sharedInstance();
            farm->getGameMapLayer()->setSelectedItemId(item);
            farm->getHUDLayer2()->startDownloadCall();
        },
        unknownItem);
}

TEST(HUDPlay, TheMagnifierLeadsToWhatStandsOnTheFarm)
{
    using namespace std::chrono_literals;
    enum Object : int
    {
        // These numbers are the oid values in the farm's description below and must agree with
        // them.
        Bakery = 1,
        ButterflyHouse = 2
    };
    Player player(farmAround(R"({"oid": 1, "itemid": 10, "x": 38, "y": 2},
        {"oid": 2, "itemid": 2147, "x": 38, "y": 10})"));
    player.pass(2s);
    player.tap(HUDTag::tools);
    player.pass(1s);
    player.tap(HUDTag::mapSearch);
    player.waitFor("Butterfly house");
    player.look("search");
    player.tap("Bakery");
    player.pass(1s);
    player.look("search-found");
    // The search has to bring the bakery near (640, 360): a place of (740, 460) is about 141 away
    // and would pass, (760, 460) about 156 and would fail.
    EXPECT_LT(player.getPlace(Bakery).distance({640, 360}), 150);

    player.tapObject(ButterflyHouse); // nothing flowers
    player.waitFor("Sunflower");
    player.look("search-flowers");
    player.tap("Sunflower");
    player.waitFor("There is no Sunflower on your farm.");
}

TEST(HUDPlay, ANewLevelTakesBackTheQuestionWhetherToSell)
{
    using namespace std::chrono_literals;
    constexpr int plot = 1;
    constexpr const char* question = "Remove these?";
    Player player(farmAround(R"({"oid": 1, "itemid": 1, "x": 20, "y": 24})"));
    player.pass(2s);
    player.tap(HUDTag::tools);
    player.pass(1s);
    player.tap(HUDTag::sell);
    player.pass(1s);
    player.tap(HUDTag::batchAction);
    player.pass(1s);
    player.tapObject(plot);
    player.tap("OK");
    player.waitFor(question);
    // The experience arrives while the question is open, without a tap that could have closed it.
    player.ask([] { GlobalData::instance()->addExperience(5000); }); // of an automated machine
    player.waitFor("Well done!");
    EXPECT_FALSE(player.sees(question));
}
