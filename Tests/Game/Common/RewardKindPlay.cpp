/*
 * Plays through a welcome gift that holds two of every kind that can be a reward. It first asks
 * the running game for a picture and a text of each kind, then takes the gift and compares the
 * purse before and after. At the end game and server must agree, also after a restart.
 */
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/RewardKind.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/UI/Widget/IconNodeUtil.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

#include <array>

using namespace std::chrono_literals;

namespace
{
/// What the game counts by itself, and tells the server.
std::array<int, 5> getPurse(Player& player)
{
    return player.ask(
        []
        {
            const PlayerData& data = *GlobalData::instance()->getPlayerData();
            return std::array{data.getGold(), data.getMoney(), data.getExperience(), data.getOP(),
                              data.getTradeCurrency()};
        });
}

std::array<int, 5> plus(std::array<int, 5> purse, const std::array<int, 5>& gain)
{
    for (size_t i = 0; i < purse.size(); ++i)
        purse[i] += gain[i];
    return purse;
}
}

TEST(RewardKindPlay, EveryKindThatIsShownIsPaid)
{
    std::string rewards;
    // The JSON is built from the game's own table, so a new kind is tested without a change here.
    for (const RewardKind& kind : getRewardKinds())
        if (kind.isReward())
            rewards += std::string(rewards.empty() ? "" : ",") + '"' + kind.name + "\": 2";
    Player player(R"({"welcomeback": {"index": "7", "reward": {)" + rewards + "}}}");
    const std::string faults = player.ask(
        []
        {
            std::string unseen;
            for (const RewardKind& kind : getRewardKinds())
            {
                // A missing picture or text stands in the log, too.
                const bool isSeen = IconNodeUtil::createIconSprite(kind.type) &&
                                    IconNodeUtil::createPictureSprite(kind.type) &&
                                    (kind.type == IconType_Dice || !IconNodeUtil::getIconName(kind.type, "").empty());
                // Kinds that aren't rewards are tried but not reported, and dice may go without a
                // text.
                if (kind.isReward() && !isSeen)
                    unseen += std::string(kind.name) + " ";
            }
            return unseen;
        });
    EXPECT_EQ(faults, "") << "lack a picture or a text";

    player.waitFor("Welcome back!");
    player.pass(1s);
    // Read when the greeting is up and a second has passed, so the difference covers the gift: 2
    // in each of the five counts.
    const auto before = getPurse(player);
    player.tap("Take");
    player.pass(4s);
    EXPECT_EQ(getPurse(player), plus(before, {2, 2, 2, 2, 2}));
    EXPECT_EQ(findDisagreement(player), "");
    player.restart();
    EXPECT_EQ(findDisagreement(player), "");
}
