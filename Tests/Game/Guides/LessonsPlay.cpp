#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Guides/CGuideService.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/Machines/MachineInput.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Progress/Stories/UI/CTaskTableViewCell.h"
#include "Game/Session/Application/GameApplication.h"
#include "Tests/Play/GuideHand.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

#include <vector>

using namespace std::chrono_literals;
using engine::Point;

namespace
{
constexpr int storyIcon = 10086;
constexpr const char* newcomer = R"({"server": {"newcomer": true}})";

/// Does what the hand shows. False when there is none.
bool follow(Player& player)
{
    const std::vector<Point> way = player.ask([] { return watchHand(); });
    if (way.size() > 1)
        player.drag(way);
    else if (!way.empty())
        player.tap(way.front().x, way.front().y);
    return !way.empty();
}

/// Lesson times ten plus sub-step; -1 when there are no lessons.
int getStep(Player& player)
{
    return player.ask(
        []
        {
            CGuideService* const guide = CGuideService::instance();
            return guide->isInGuideMode() ? guide->getGuideStep() : -1;
        });
}

/// What a player does next who knows nothing: reads, buys what the shop offers, and does what the hand shows.
void takeStep(Player& player)
{
    if (player.ask([] { return GameScene::sharedInstance()->hasLayer("ShopLayer"); }))
    {
        player.pass(1s);
        player.tap(player.sees("Bakery") ? "900" : player.sees("Bench") ? "80" : "6");
    }
    else if (player.sees("OK") && !player.sees("Go there"))
        player.tap("OK");
    else if (!follow(player))
    {
        if (player.ask([] { return findVisible<CTaskTableViewCell>() != nullptr; }))
            tapIn<CTaskTableViewCell>(player, storyIcon);
        else
            player.tap(640, 360);
    }
    player.pass(1s);
}

/// Until the lessons are over, or have come to a step.
void learn(Player& player, int lastStep = -1)
{
    constexpr int patience = 60;
    int shown = -1;
    for (int i = 0; i < patience; ++i)
    {
        const int step = getStep(player);
        if (step == lastStep || step < 0)
            return;
        if (std::exchange(shown, step) != step)
        {
            player.pass(3s);
            player.look("lesson-" + std::to_string(step));
        }
        takeStep(player);
    }
    ADD_FAILURE() << "the lessons don't get beyond step " << getStep(player);
}

void skipStory(Player& player)
{
    for (int picture = 1; picture <= 3; ++picture)
    {
        player.tap("Skip");
        player.pass(4s);
    }
    player.tap("OK");
    player.tap("Let's go!");
    player.pass(1s);
}
}

TEST(LessonsPlay, LeadFromTheOpeningStoryToAFreeFarm)
{
    Player player(newcomer);
    for (const char* const picture : {"story-1", "story-2", "story-3"})
    {
        player.pass(4s);
        player.look(picture);
        player.pass(7s);
    }
    player.pass(2s);
    player.look("story-letter");
    player.tap("OK");
    player.pass(1s);
    player.look("story-welcome");
    player.tap("Let's go!");
    player.pass(1s);

    learn(player);
    EXPECT_TRUE(player.findObject(10)) << "the bakery";
    EXPECT_EQ(player.saved("finish_task")["id"], 90001);
    // The next stories lead to the spade, to an apple tree and to a bench. Then all is free.
    for (const char* const story : {"Your own field", "A larger field", "A place to rest"})
    {
        for (int i = 0; i < 30 && !player.sees("Well done!"); ++i)
            takeStep(player);
        player.waitFor(story);
        player.look(std::string("lessons-") + story);
        player.tap("OK");
        player.pass(2s);
    }
    player.look("lessons-over");
    player.tap(HUDTag::setting);
    player.waitFor("Settings");
}

TEST(LessonsPlay, GoOnWhereTheyWere)
{
    constexpr int bakery = 10;
    Player player(newcomer);
    skipStory(player);
    learn(player, 20);

    // What belongs to an unfinished lesson isn't saved: it begins again.
    learn(player, 21);
    player.restart();
    player.pass(2s);
    EXPECT_EQ(getStep(player), 20);
    EXPECT_FALSE(player.findObject(bakery));

    // A load waits until all is saved, also that.
    learn(player, 21);
    player.ask([] { getApp()->startNormalLoadWithNewAccount(); });
    player.waitForFarm();
    player.pass(2s);
    EXPECT_EQ(getStep(player), 21);
    EXPECT_TRUE(player.findObject(bakery));
    learn(player, 30);
}

TEST(LessonsPlay, LeaveWheatForTheBakeryHoweverMuchTheCowEats)
{
    Player player(newcomer);
    skipStory(player);
    learn(player, 11);
    const auto feed = []
    {
        constexpr int cow = 5;
        constexpr int room = 3;
        auto* const maker = dynamic_cast<MakerUI*>(CGameMapHelper::getArea(cow));
        for (int i = 0; i < room; ++i)
            maker->getMachineInputs().front()->consumeProduct();
    };
    player.ask(feed);
    player.pass(4min);
    player.ask(feed);
    learn(player, 30);
}
