/*
 * Checks what the HUD's counters show, how they follow a change and which of them are drawn while
 * a panel is open. Some tests put counters of their own on the HUD under known tags and read their
 * labels; another walks the whole scene for those that were drawn. The resort's numbers come from
 * script functions that are replaced here, and an event then tells the counters of the change. The
 * last test lays out the hints for neighbours and reads their texts.
 */
#include "Engine/Base/Array.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Script/LuaEngine.h"
#include "Engine/Text/Label.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/HUD/InfoBar/CInfoBar.h"
#include "Game/HUD/InfoBar/NeighbourHelpHints.h"
#include "Game/Houses/DishTable/CDishTable.h"
#include "Game/Offers/Vip/VipManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <vector>

using namespace std::chrono_literals;

namespace
{
// Added to a counter's type it gives the tag: type 14 is found under 7014. showBars and getBar
// must use the same sum.
constexpr int firstTag = 7000;

CInfoBar* getBar(int type)
{
    // Null when no counter was added under this tag, so showBars has to come before getText.
    return dynamic_cast<CInfoBar*>(hudOnScreen()->childByTag(firstTag + type));
}

/// All counters of the player's own things, in columns.
void showBars()
{
    constexpr int rows = 8;
    constexpr float scale = 0.8f;
    int place = 0;
    for (const int type : {0,  1,  2,  3,  4,  5,  6,  7,  8,  9,  10, 11, 12, 13, 14, 15,
                           16, 20, 21, 22, 23, 24, 25, 26, 30, 31, 32, 33, 34, 35, 36})
    {
        CInfoBar* const bar = CInfoBar::create(static_cast<USER_PROPERTY_TYPE>(type), scale);
        const engine::Size screen = engine::Director::instance()->getWindowSize();
        // Whole division gives the column and the remainder the row: place 9 goes to column 1, row
        // 1, which is 0.32 of the width and 0.75 of the height. The 31 types fill three columns of
        // eight and one of seven.
        bar->setPosition(screen.width * (0.1f + 0.22f * static_cast<float>(place / rows)),
                         screen.height * (0.85f - 0.1f * static_cast<float>(place % rows)));
        hudOnScreen()->addChild(bar, 1000000, firstTag + type);
        ++place;
    }
}

std::string getText(int type)
{
    std::string text;
    // Children that aren't labels, such as pictures, are passed over; the texts of several labels
    // are joined without a gap.
    for (engine::Object* const child : *getBar(type)->getChildren())
        if (const auto* const label = dynamic_cast<engine::Label*>(child))
            text += label->getString();
    return text;
}

/// There are three levels at the sea.
void setResortPoints(int points)
{
    GlobalData::instance()->getPlayerData()->getResortPoint(); // loads the script whose functions these replace
    // Lua counts from 1, so level 1 gives 50 and level 3 gives 400, the same as the highest number
    // of points.
    const std::string script = "function Resort_GetPoint() return " + std::to_string(points) +
                               " end "
                               "function Resort_getMaxResortPoint() return 400 end "
                               "function Resort_getMaxResortLevel() return 3 end "
                               "function Resort_getResortPointAtLevel(level) return ({50, 150, 400})[level] end";
    engine::LuaEngine::instance()->executeString(script.c_str());
    // Replacing the functions changes no counter by itself; this tells them to look again.
    getApp()->getEventCenter()->sigResortPointChanged();
}

/// The counters that the last frame drew.
void collectDrawn(const engine::Node& node, std::vector<const CInfoBar*>& counters)
{
    const auto* const counter = dynamic_cast<const CInfoBar*>(&node);
    // A counter without a drawing order is left out, but its children are still searched.
    if (counter && counter->getDrawingOrder())
        counters.push_back(counter);
    for (engine::Object* const child : *node.getChildren())
        collectDrawn(*static_cast<engine::Node*>(child), counters);
}

/// Their types, in order, or "overlap" when one lies over another.
std::string describeDrawn()
{
    std::vector<const CInfoBar*> counters;
    collectDrawn(*engine::Director::instance()->getRunningScene(), counters);
    // Sorted by type, so the text doesn't depend on where the counters hang in the scene.
    std::ranges::sort(counters, {}, &CInfoBar::getType);
    const auto getPlace = [](const CInfoBar& counter)
    { return counter.getNodeToWorldTransform().apply(counter.getBoundingRect()); };
    std::string types;
    for (const CInfoBar* const counter : counters)
    {
        for (const CInfoBar* const other : counters)
            if (other != counter && getPlace(*other).intersects(getPlace(*counter)))
                return "overlap";
        // Each type is followed by a space, the last one too, and the expected texts are written
        // that way.
        types += std::to_string(counter->getType()) + " ";
    }
    return types;
}
}

TEST(InfoBarPlay, APanelHidesTheHUDAndMakesRoomForACounterThatChanges)
{
    const std::string ofTheShop = "0 1 32 "; // coins, gems, tickets
    const std::string andGas = "0 1 14 ";    // in the place of the tickets, or above them where the screen is high
    const auto getDrawn = [] { return describeDrawn(); };
    Player player;
    player.pass(2s);
    player.tap(HUDTag::shop);
    player.pass(1s);
    player.tap("Supplies");
    player.pass(1s);
    EXPECT_EQ(player.ask(getDrawn), ofTheShop);
    player.buy("Can of gas");
    player.pass(1s);
    // Just the beginning is compared, because on a high screen the tickets stay and their 32
    // follows.
    EXPECT_EQ(player.ask(getDrawn).substr(0, andGas.size()), andGas);
    player.pass(3s);
    // The gas counter has to leave by itself and give the tickets their place back.
    EXPECT_EQ(player.ask(getDrawn), ofTheShop);
    player.back();
    player.waitFor(HUDTag::expBar);
}

TEST(InfoBarPlay, CountersShowWhatThePlayerHasAndFollowIt)
{
    Player player;
    player.pass(2s);
    player.ask(
        []
        {
            setResortPoints(100);
            showBars();
        });
    player.pass(100ms);
    EXPECT_EQ(player.ask([] { return getText(kPropertyDpPoint); }), "42 ");
    EXPECT_EQ(player.ask([] { return getText(kPropertyResortPoint); }), "100 ");

    const std::string counted = player.ask(
        []
        {
            // From 100 to 180, each refresh covers half of what is left, rounded down but at least
            // 1: 40, 20, 10, 5, 2, 1, 1, 1. The ninth changes nothing, so the counter stops at its
            // goal.
            setResortPoints(180);
            std::string texts;
            for (int frame = 0; frame < 9; ++frame)
            {
                getBar(kPropertyResortPoint)->refresh();
                texts += getText(kPropertyResortPoint);
            }
            return texts;
        });
    EXPECT_EQ(counted, "140 160 170 175 177 178 179 180 180 ");

    player.ask(
        []
        {
            // The 42 points seen before and these 8 make the 50 expected below.
            GlobalData::instance()->addDevPoint(8);
            // Far above the 400 of the last level, so a word takes the place of the number.
            setResortPoints(900);
            getBar(kPropertyCharmPoint)->guide();
        });
    player.pass(1s);
    EXPECT_EQ(player.ask([] { return getText(kPropertyDpPoint); }), "50");
    EXPECT_EQ(player.ask([] { return getText(kPropertyResortPoint); }), "Highest");

    player.ask([] { VipManager::instance()->vipLevelUp(5, 0); });
    // The new VIP level raises the limit from 35 to 60 and the counter must follow without being
    // made anew.
    EXPECT_EQ(player.ask([] { return getText(kPropertyPower); }), "20/60") << "of 35 before";
}

TEST(InfoBarPlay, HintsForNeighboursHavePicturesAndTexts)
{
    Player player;
    player.pass(2s);
    const std::string texts = player.ask(
        []
        {
            // A number of its own, so that the text about dishes can be recognized by its 7.
            CDishTable::getNeighborData()->m_nTotalCanEatCount = 7;
            const engine::Size screen = engine::Director::instance()->getWindowSize();
            engine::Point place(0.2f * screen.width, 0.9f * screen.height);
            std::string all;
            const auto show = [&](engine::Sprite* icon, const std::string& text)
            {
                engine::Label* const label = engine::Label::create(text, "", 24);
                label->setAnchorPoint({0, 0.5f});
                label->setPosition(place + engine::Point(60, 0));
                icon->setPosition(place);
                // Moves the place for the next call. Five hints with two lines each make ten rows,
                // from 0.9 down to 0.09 of the height, so all fit on the screen.
                place.y -= 0.09f * screen.height;
                hudOnScreen()->addChild(icon, 1000000);
                hudOnScreen()->addChild(label, 1000000);
                // Collected in one string, so the checks at the end cover all ten texts and can
                // print them when they fail.
                all += text + '\n';
            };
            // These live until the function returns, which is long enough: they are asked for
            // icons and texts in the loop below.
            CKitchenVisitHintPanelDelegate dishes;
            CFriendTreeVisitHintPanelDelegate tree;
            CBuddyCleanDecoDelegate cleaning;
            CBuddyFeritilizeHintPanelDelegate fertilizer;
            CBuddyFluidHintPanelDelegate potion;
            for (CHintPanelDelegate* const hint :
                 std::initializer_list<CHintPanelDelegate*>{&dishes, &tree, &cleaning, &fertilizer, &potion})
            {
                show(hint->getFirstIcon(), hint->getFirstTips());
                show(hint->getSecondIcon(), hint->getSecondTips());
            }
            return all;
        });
    player.pass(100ms);
    EXPECT_NE(texts.find("taste 7 dishes"), std::string::npos) << texts;
    EXPECT_EQ(texts.find('_'), std::string::npos) << texts;
}
