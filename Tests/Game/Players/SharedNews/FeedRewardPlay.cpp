/*
 * Opens links to news and checks who gets the present: a friend's news pay two nails once, the
 * same news again and the player's own pay nothing. countNails() asks the running game while
 * getFarm() gives the farm's data, and the two must agree. At the end the panel for sharing one's
 * own news is queued directly.
 */
#include "Game/Common/CControllerManager.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Players/SharedNews/CFeedRewardConfig.h"
#include "Game/Players/SharedNews/CFeedRewardLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
int countNails(Player& player)
{
    return player.ask([] { return CGiftService::instance()->getGiftItemCountById("3201", false); });
}

/// As when the player taps the link in somebody's news: the game comes back after a while, and loads what is new.
void openNews(Player& player, const std::string& sender)
{
    // The link must be set before leaving, so that it is there when the game comes back; for
    // "friend" its key is friend:5:level_up:1.
    player.ask(
        [](const std::string& name)
        {
            getApp()->setOpenUrl("meadowrun://open?feedreward_uniq_id=" + name + ":5:level_up:1");
            return true;
        },
        sender);
    player.leave(3h);
    player.waitForFarm();
}
}

TEST(FeedRewardPlay, AFriendsNewsBringAPresentOnce)
{
    Player player;
    // The farm may hold nails already, so later counts are compared with this one.
    const int before = countNails(player);
    openNews(player, "friend");
    player.waitFor("A present!");
    player.pass(1s);
    player.look("feed-reward");
    player.tap("OK");
    player.pass(2s);
    EXPECT_FALSE(player.sees("A present!"));
    EXPECT_EQ(countNails(player), before + 2);
    EXPECT_EQ(player.getFarm()["gifts"]["3201"], before + 2);

    // The same sender gives the same key, so this counts as news already paid for.
    openNews(player, "friend");
    player.waitFor("You have had the present");
    player.pass(1s);
    player.tap("OK");
    EXPECT_EQ(countNails(player), before + 2);
    player.pass(1s);

    openNews(player, "sample"); // the player's own
    player.waitFor("This is your own news");
    player.pass(1s);
    player.tap("OK");
    EXPECT_EQ(player.getFarm()["gifts"]["3201"], before + 2);
    player.pass(1s);

    player.ask(
        []
        {
            const auto panel = engine::Ref<CFeedRewardLayer>::adopt(new CFeedRewardLayer);
            CFeedRewardConfig news;
            news.setShareDesc("feedreward_level");
            panel->init();
            panel->setFeedRewardConfig(&news, "7");
            controllers()->getNodeQueueManager()->pushNodeToQueue(panel, 10, 0, false, true);
            return true;
        });
    // The "7" given along with the config ends up as the level in this text.
    player.waitFor("I reached level 7!");
    player.pass(1s);
    player.look("feed-share");
    player.tap("Share");
    player.pass(1s);
}
