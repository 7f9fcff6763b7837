/*
 * Checks how a reward reads its items from text, and how it pays coins, RC and tokens into the
 * shared player data and lists them by name.
 */
#include "Game/Progress/Stories/Reward/RewardsData.h"

#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Tests/Support/GameServices.h"

#include <gtest/gtest.h>

TEST(RewardsData, ReadsItsItems)
{
    // Pairs may be parted by semicolons or commas. Of two entries for 7 the first stays, so 7:2
    // wins over 7:5; a zero count, a missing count and a missing id are dropped.
    const struct
    {
        const char* text;
        std::map<int, int> items;
    } cases[] = {
        {"", {}},
        {"3201:2", {{3201, 2}}},
        {"6:1;7:2", {{6, 1}, {7, 2}}},
        {"7:2,6:1,,7:5,8:0,9,:3", {{6, 1}, {7, 2}}},
    };
    for (const auto& one : cases)
    {
        const auto rewards = engine::Ref<RewardsData>::adopt(new RewardsData);
        rewards->setStringValue("items", one.text);
        EXPECT_EQ(rewards->getItems(), one.items) << one.text;
    }
}

TEST(RewardsData, PaysEachKindOnce)
{
    const GameServices services;
    GlobalData* const data = GlobalData::instance();
    PlayerData* const player = data->getPlayerData();
    player->setGold(100);
    player->setMoney(10);
    data->clearTokenData();
    const auto rewards = engine::Ref<RewardsData>::adopt(new RewardsData);
    rewards->setCoins(60);
    rewards->setIntValue("RC", 5);
    rewards->setIntValue("purple_token", 2);
    rewards->addRewards();
    EXPECT_EQ(player->getGold(), 160);
    EXPECT_EQ(player->getMoney(), 15);
    // The purple tokens are kept under the id 1005.
    EXPECT_EQ(data->getTokenId2Nums(), (std::map<int, int>{{1005, 2}}));

    std::map<std::string, int> listed;
    getAllRewardFromData(rewards.get(), listed);
    EXPECT_EQ(listed, (std::map<std::string, int>{{"coins", 60}, {"rc", 5}, {"purple_token", 2}}));
}
