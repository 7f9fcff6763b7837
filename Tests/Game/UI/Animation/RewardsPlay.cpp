/*
 * Lets three rewards fly at once and checks what the player then sees and owns. Game objects are
 * touched inside the lambdas given to ask, and the test itself keeps plain values.
 */
#include "Game/Farm/Scene/GameScene.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/UI/Animation/CRewardAnimator.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/Purse.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(RewardsPlay, RewardsFlyToWhereTheyBelong)
{
    const auto kindOf = [](const std::string& key)
    {
        CollectRewardData reward;
        reward.parse(key.c_str(), 2);
        return reward.kind;
    };
    const auto give = []
    {
        std::vector<CollectRewardData> rewards(3);
        rewards[0].parse("coins", 2);
        rewards[1].parse("2013", 2);
        rewards[2].parse("30023", 2);
        engine::Node* const place = engine::Node::create();
        place->setPosition(640, 300);
        GameScene::sharedInstance()->addChild(place);
        CRewardAnimator::startAnimation(place, rewards, true);
    };
    Player player;
    player.pass(1s);
    // Case counts: "coins" below pays out, "Coins" is nothing.
    EXPECT_EQ(player.ask(kindOf, std::string("Coins")), COLLECT_REWARD_DATA_NOTHING);
    EXPECT_EQ(player.ask(kindOf, std::string("0")), COLLECT_REWARD_DATA_NOTHING);
    EXPECT_EQ(player.ask(kindOf, std::string("2013")), COLLECT_REWARD_DATA_PRODUCT);
    EXPECT_EQ(player.ask(kindOf, std::string("30023")), COLLECT_REWARD_DATA_ITEM);

    const int coinsBefore = player.ask(getCoins);
    player.ask(give);
    player.pass(1200ms);
    player.look("rewards-flying");
    player.pass(1250ms);
    // This is 2450 ms after the start. The text is looked for at this very moment, so a change to
    // the timing of the flight can break the check.
    EXPECT_TRUE(player.sees("+2 Carrot"));
    EXPECT_EQ(player.ask(getCoins), coinsBefore + 2);
}
