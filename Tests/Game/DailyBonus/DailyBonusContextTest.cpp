/*
 * Feeds sections of the server's data to the parser and checks what the daily bonus makes of them:
 * the reward of the day, the price of continuing a series, and the presents for new players. The
 * context is one shared object, so what a test sees comes from the latest parse and the calls
 * after it.
 */
#include "Game/DailyBonus/DailyBonusContext.h"

#include "Framework/Serialize/CJSONReader.h"
#include "Game/Calendar/CalendarController.h"
#include "Game/WebService/InitData/Sections/GetInitData_DailyBonus.h"
#include "Tests/Support/ActionQueue.h"

namespace
{
class DailyBonus : public ActionQueue
{
protected:
    static void parse(const std::string& section)
    {
        Zentik::CJSONReader reader;
        ASSERT_TRUE(reader.parse(section.data(), section.size()));
        GetInitData_DailyBonus::parse(reader.getRootDataObject());
    }

    const engine::AutoreleasePool pool;
    DailyBonusContext& bonus = *DailyBonusContext::sharedDailyBonusContext();
};

// Left open on purpose: the caller appends the number of days left and the closing brace. Numbers
// come as text in places, and one reward is a bare 7, so that the parser meets both.
constexpr const char* series =
    R"({"setting": {"reward": [[{"item_type": "46", "num": 1}, {"item_type": "47", "num": 1}],
    {"item_type": "coins", "num": "30"}, {"item_type": "op", "num": 2}, 7, {"item_type": "gas", "num": 1}],
    "New_reward": [{"item_type": "a"}, {"item_type": "b"}, {"item_type": "c"}, {"item_type": "d"}, {"item_type": "big"}],
    "special_reward": {"12": {"item_type": "rc", "num": 1, "id": 99}}, "continue_cost": {"2": {"rc": 5, "coins": 100}},
    "newbie_rewards": {"1": 3201, "2": "3202"}, "duration": 50}, "newbie_days": {"2024-02-28": 1},
    "newbie_user": true, "login_gap_days": 2, "is_rewarded": "1", "new_bonus_left_days": )";
}

TEST_F(DailyBonus, FindsTheRewardOfTheDay)
{
    const struct
    {
        // The list has 5 places, so day 7 takes place 7 % 5 = 2, "op", and day 8 the bare 7, which
        // gives no type. Days 5 and 10 take the two entries of place 0 in turn, and day 50 stays
        // at the last. Day 12 has a special reward, but the new player's list goes before it: 5
        // days left give its first entry, 2 the fourth, and 9 the first again.
        int newDaysLeft;
        int day;
        const char* type;
    } cases[] = {{0, 1, "coins"}, {0, 7, "op"}, {0, 8, ""},   {0, 5, "46"}, {0, 10, "47"},    {0, 50, "47"},
                 {0, 12, "rc"},   {9, 12, "a"}, {5, 12, "a"}, {2, 5, "d"},  {1, 5, "unknown"}};
    for (const auto& each : cases)
    {
        parse(series + std::to_string(each.newDaysLeft) + ", \"continuous_day\": " + std::to_string(each.day) + "}");
        EXPECT_EQ(bonus.getTodayBonus().getType(), each.type) << each.newDaysLeft << " " << each.day;
    }
    BonusData cost;
    EXPECT_TRUE(bonus.getContinueCost(2, cost));
    // Day 2 has a price in rc and one in coins; the one in rc is reported.
    EXPECT_EQ(cost.getType() + std::to_string(cost.getAmount()), "rc5");
    EXPECT_FALSE(bonus.getContinueCost(1, cost));
    EXPECT_TRUE(bonus.getIsDailyBonusGot());

    parse(R"({"setting": {"reward": [[{}]]}, "continuous_day": 9})");
    EXPECT_EQ(bonus.getContinuousDay(), 1) << "without a day's reward there is no series";
}

TEST_F(DailyBonus, ANewPlayerGetsOnePresentForEachDate)
{
    parse(series + std::string("0}"));
    CalendarController& calendar = *controllers()->getCalendarController();
    calendar.setDate(2024, 2, 28);
    EXPECT_TRUE(bonus.isNewbieRewardGotToday());
    // February 2024 has 29 days, so its 30th is the 1st of March. Claiming on that day must count
    // for the real date, which is set next.
    calendar.setDate(2024, 2, 30); // The calendar counts on until the next load.
    EXPECT_EQ(bonus.getToday(), "2024-03-01");
    EXPECT_EQ(bonus.claimNewbieReward(), 3202);
    calendar.setDate(2024, 3, 1);
    EXPECT_TRUE(bonus.isNewbieRewardGotToday());
    EXPECT_EQ(bonus.claimNewbieReward(), 0) << "there is no third present";

    EXPECT_TRUE(bonus.canShowNewbie());
    bonus.setNewbieDeadline(5);
    EXPECT_FALSE(bonus.canShowNewbie());
}
