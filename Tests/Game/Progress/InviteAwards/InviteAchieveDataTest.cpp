/*
 * Checks the rewards for invited friends: when a phase is due, how progress is reckoned, what the
 * saved section restores and what a claim pays. The fixture files achievements in the context of
 * the shared controller. There are two kinds: "map" goes through a list of totals, while "user"
 * repeats a single total round after round, and their rewards phases are counted differently.
 */
#include "Game/Progress/InviteAwards/InviteAchieveData.h"

#include "Engine/Base/Array.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/PlayerData.h"
#include "Game/Progress/InviteAwards/GetInitData_InviteAchievement.h"
#include "Game/Progress/InviteAwards/InviteAchieveController.h"
#include "Tests/Support/ActionQueue.h"

#include <string_view>

namespace
{
// Clears the shared context after each test. The tests either clear it themselves or add an id of
// their own.
class InviteAchievements : public ActionQueue
{
protected:
    ~InviteAchievements() override { context.clear(); }

    // Builds an achievement whose phases follow the order of the totals. The returned reference
    // lives as long as the context keeps the achievement, so context.clear() ends it.
    InviteAchieveData& add(int id, const char* type, std::initializer_list<int> totals)
    {
        const auto achievement = engine::Ref<InviteAchieveData>::adopt(new InviteAchieveData);
        achievement->setId(id);
        achievement->setType(type);
        for (const int total : totals)
        {
            const auto phase = engine::Ref<InviteAchievePhase>::adopt(new InviteAchievePhase);
            phase->setTotal(total);
            achievement->addAchievePhase(phase);
        }
        context.addInviteAchieveData(achievement);
        return *achievement;
    }

    InviteAchieveController& controller = *controllers()->getInviteAchieveController();
    InviteAchieveContext& context = *controller.getContext();
};
}

// For "map" the rewards phase is an index from 0: at 1 the total is 3, which 3 friends reach, and
// at 2 it is 10. For "user" it is the number of the next round: 12 friends fill two rounds of 5,
// so 2 is due and 3 isn't. Rounds never complete the achievement.
TEST_F(InviteAchievements, PayForEachPhaseAndForEachRoundOfFriends)
{
    const struct
    {
        const char* type;
        int collected;
        int claimed;
        bool isRewarding;
        bool isCompleted;
        float progress;
    } cases[] = {
        {"user", 1, 0, false, false, 0.2f}, // before the first round is full
        {"user", 12, 2, true, false, 0.4f}, {"user", 12, 3, false, false, 0.4f}, {"map", 3, 1, true, false, 1},
        {"map", 3, 2, false, false, 0},     {"map", 10, 3, false, true, 1},
    };
    for (const auto& each : cases)
    {
        context.clear();
        const bool isRepeated = std::string_view(each.type) == "user";
        InviteAchieveData& data = isRepeated ? add(1, each.type, {5}) : add(1, each.type, {1, 3, 10});
        // For 0 the state stays as it was made, as for a player who never claimed.
        if (each.claimed)
            data.getAchievementState()->setRewardsPhase(each.claimed);
        data.getAchievementState()->setCollected(each.collected);
        // Follows the collected count and has to come before the questions below.
        data.setCurrentPhase(each.collected);
        EXPECT_EQ(data.isRewarding(), each.isRewarding) << each.type << ' ' << each.collected << ' ' << each.claimed;
        EXPECT_EQ(data.isCompleted(), each.isCompleted) << each.type << ' ' << each.collected << ' ' << each.claimed;
        EXPECT_FLOAT_EQ(data.getProgress(), each.progress) << each.type << ' ' << each.collected;
    }
}

// The achievement is added first, because the saved values are matched to it by id; 99 has none
// and is passed over.
TEST_F(InviteAchievements, ComeWithTheFriendsWhoWereInvited)
{
    InviteAchieveData& staged = add(7, "map", {1, 3});
    constexpr std::string_view section = R"({
        "mission": {"7": 0, "99": 4}, "inviteeinfo": {"7": 3}, "is_invited": false, "invitation_confirm_coins": 300,
        "invitee_profile": {
            "F1": {"snsid": "n1", "username": "", "avatar_selected": "facebook", "level": 4},
            "F2": {"snsid": "n2", "username": "Ann", "avatar_selected": "0"}, "F3": {"avatar_selected": 12}}})";
    Zentik::CJSONReader reader;
    ASSERT_TRUE(reader.parse(section.data(), section.size()));
    GetInitData_InviteAchievement::parse(reader.getRootDataObject());
    // The saved 0 names the last phase claimed, so the next one is 1. Its total of 3 is met by the
    // 3 friends, which makes it due.
    EXPECT_EQ(staged.getAchievementState()->getRewardsPhase(), 1);
    EXPECT_TRUE(staged.isRewarding());
    EXPECT_FALSE(context.getIsInvited());
    EXPECT_EQ(context.getConfirmCoins(), 300);
    std::string players;
    for (engine::Object* const object : *context.getInvitedList())
    {
        const auto* const player = static_cast<PlayerData*>(object);
        players +=
            player->getDisplayId() + ' ' + player->getName() + ' ' + std::to_string(player->getCurrentAvatar()) + ", ";
    }
    // A friend is shown by the key of the entry, not by snsid. F3 has no name and gets the default
    // one. The avatar may come as text or number: "facebook" gives 0, the text "0" gives -1, and
    // the number 12 stays 12.
    EXPECT_EQ(players, "F1 guide_default_name 0, F2 Ann -1, F3 guide_default_name 12, ");
}

// Claims a reward and expects the coins as gold, the reward points as money, and a single request.
TEST_F(InviteAchievements, PayOnceForAClaim)
{
    const auto reward = engine::Ref<RewardsData>::adopt(new RewardsData);
    reward->setStringValue("items", "101:5");
    reward->setCoins(100);
    reward->setRewardPoints(5);
    PlayerData* const player = GlobalData::instance()->getPlayerData();
    // The player data is shared, so only the difference is checked, not a fixed sum.
    const int coins = player->getGold();
    const int gems = player->getMoney();
    controller.getReward(3, reward);
    EXPECT_EQ(player->getGold(), coins + 100);
    EXPECT_EQ(player->getMoney(), gems + 5);
    // The request waits in the queue until this call.
    QMGameStateController::instance()->postActions(true);
    EXPECT_EQ(sent(), "MobileDataHandler.handle: get_invitefriend_reward");
}
