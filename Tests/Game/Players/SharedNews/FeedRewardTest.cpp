/*
 * Checks without any screens which events pull a trigger of a news config, and whether the
 * controller pays the one who opens a link, going by the link's key and the status it is given.
 */
#include "Game/Players/SharedNews/CFeedRewardController.h"

#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Tests/Support/GameServices.h"

#include <gtest/gtest.h>

TEST(FeedRewardTest, ATriggerKnowsItsEvents)
{
    CFeedRewardConfig config;
    // The first list holds ids that are refused, the second ids that are accepted. An accepted id
    // wins when both name it, as 3 does for comeback, and an empty second list lets in an id that
    // isn't refused, as 4 for expand.
    config.addTrigger("level_up", {}, {"3"});
    config.addTrigger("expand", {"3"}, {});
    config.addTrigger("comeback", {"3"}, {"3"});
    const struct
    {
        const char* type;
        const char* id;
        bool isPulled;
    } cases[] = {{"level_up", "3", true}, {"level_up", "4", false}, {"expand", "3", false},
                 {"expand", "4", true},   {"comeback", "3", true},  {"level", "3", false}};
    for (const auto& c : cases)
        EXPECT_EQ(config.isTriggerPulled(c.type, c.id), c.isPulled) << c.type << c.id;
    EXPECT_EQ(config.getRandomFeedImgUrl(), "");
}

TEST(FeedRewardTest, PaysWhoOpensAnothersFeed)
{
    const engine::AutoreleasePool pool;
    const GameServices services;
    GlobalData::instance()->getPlayerData()->setUid("12");
    CFeedRewardController feeds;
    CFeedRewardConfig config;
    config.setId(7);
    config.setReceiverReward("3201", 2);
    feeds.addFeedRewardConfig(config);
    // A key starts with the sender and ends with the config's id. The player's own 12 turns status
    // 1 into -2, and config 8, which was never added, keeps status 1 but pays nothing.
    const struct
    {
        const char* key;
        int status;
        int shown;
        int gifts;
    } cases[] = {
        {"123:5:level_up:7", 1, 1, 2}, // a player whose number begins like one's own
        {"12:5:level_up:7", 1, -2, 0}, {"9:5:level_up:7", -1, -1, 0}, {"9:5:level_up:8", 1, 1, 0}, {"9", 1, 1, 0},
    };
    for (const auto& c : cases)
    {
        // Gifts pile up from row to row, so each row is measured by its difference.
        const int before = CGiftService::instance()->getGiftItemCountById("3201", false);
        feeds.gotReceiverFeedReward(c.key, static_cast<kFeedRewardRecieverRewardStatus>(c.status));
        EXPECT_EQ(feeds.getReceiverRewardStatus(), c.shown) << c.key;
        EXPECT_EQ(CGiftService::instance()->getGiftItemCountById("3201", false) - before, c.gifts) << c.key;
    }
    GlobalData::instance()->getPlayerData()->setUid("");
}
