/*
 * Checks which reward the daily bonus gives for a day and how claiming it or restoring a broken
 * streak changes the player. A test parses a server document into the shared context and asks that
 * context for rewards, prices and dates. The claiming tests go on to the controller, which pays
 * ordinary days at once but has to ask the server for each fifth day's package, and they record
 * its signal about the outcome. Parsing comes first in each case, because it overwrites the state
 * that a test then adjusts.
 */
#include "Game/Daily/Bonus/DailyBonusContext.h"

#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/PlayerData.h"
#include "Game/Daily/Bonus/DailyBonusControllor.h"
#include "Game/Daily/Bonus/GetInitData_DailyBonus.h"
#include "Game/Daily/Calendar/CalendarController.h"
#include "Tests/Support/ActionQueue.h"

#include <utility>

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

// Left open on purpose: callers append the number of newcomer days, any further keys and the
// closing brace. In "reward", index 0 holds the list of packages for each fifth day and the
// indices 1 to 4 hold the days between. The bare 7 at index 3 is no reward object.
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
        int newDaysLeft;
        int day;
        // Ordinary days go by the remainder of 5: day 7 takes index 2, "op", and day 8 meets the
        // bare 7 and gets nothing. Day 5 takes the first package, day 10 the second, and day 50
        // stays with the last. Day 12 has a special reward. While newcomer days are left, their
        // series comes before all of this: 5 or more left give "a", 2 give "d" and 1 gives "big".
        const char* type;
    } cases[] = {{0, 1, "coins"}, {0, 7, "op"}, {0, 8, ""},   {0, 5, "46"}, {0, 10, "47"}, {0, 50, "47"},
                 {0, 12, "rc"},   {9, 12, "a"}, {5, 12, "a"}, {2, 5, "d"},  {1, 5, "big"}};
    for (const auto& each : cases)
    {
        parse(series + std::to_string(each.newDaysLeft) + ", \"continuous_day\": " + std::to_string(each.day) + "}");
        EXPECT_EQ(bonus.getTodayBonus().getType(), each.type) << each.newDaysLeft << " " << each.day;
    }
    parse(series + std::string(R"(2, "continuous_day": 1})"));
    // With 2 newcomer days left, today is "d" and tomorrow "big". In three days that series is
    // over, and the streak's day 1 + 3 = 4 gives "gas".
    const auto typeIn = [this](int days) { return bonus.getBonusIn(days).getType(); };
    EXPECT_EQ(typeIn(0) + "," + typeIn(1) + "," + typeIn(3), "d,big,gas") << "a newcomer who came late";

    BonusData cost;
    // The price for a gap of 2 days names both rc and coins, and rc is the one taken. A gap of 1
    // day has no entry, so there is no price.
    EXPECT_TRUE(bonus.getContinueCost(2, cost));
    EXPECT_EQ(cost.getType() + std::to_string(cost.getAmount()), "rc5");
    EXPECT_FALSE(bonus.getContinueCost(1, cost));
    EXPECT_TRUE(bonus.getIsDailyBonusGot());

    // Day 6 leaves a remainder of 1 and so takes the coins, although the list of packages is
    // empty. This document also gives is_rewarded as a boolean where the other gives the text "1".
    parse(
        R"({"setting": {"reward": [[], {"item_type": "coins", "num": 30}]}, "continuous_day": 6, "is_rewarded": true})");
    EXPECT_EQ(bonus.getTodayBonus().getType(), "coins") << "newcomers may have no series of their own";
    EXPECT_TRUE(bonus.getIsDailyBonusGot());

    // Only the list of packages is there, with no entry for the days between, so day 9 falls back
    // to 1.
    parse(R"({"setting": {"reward": [[{}]]}, "continuous_day": 9})");
    EXPECT_EQ(bonus.getContinuousDay(), 1) << "without a day's reward there is no series";
}

TEST_F(DailyBonus, ANewPlayerGetsOnePresentForEachDate)
{
    parse(series + std::string("0}"));
    CalendarController& calendar = *controllers()->getCalendarController();
    calendar.setDate(2024, 2, 28);
    // The document already lists 2024-02-28 among the days on which a present was taken.
    EXPECT_TRUE(bonus.isNewbieRewardGotToday());
    calendar.setDate(2024, 2, 30); // The calendar counts on until the next load.
    EXPECT_EQ(bonus.getToday(), "2024-03-01");
    // One date is on record, so this is the second present. Its number is written as text in the
    // document and is still read.
    EXPECT_EQ(bonus.claimNewbieReward(), 3202);
    // 30 February was counted as 1 March, since February 2024 has 29 days. The present claimed
    // under that date must be found again under the real one.
    calendar.setDate(2024, 3, 1);
    EXPECT_TRUE(bonus.isNewbieRewardGotToday());
    EXPECT_EQ(bonus.claimNewbieReward(), 0) << "there is no third present";

    EXPECT_TRUE(bonus.canShowNewbie());
    bonus.setNewbieDeadline(5);
    EXPECT_FALSE(bonus.canShowNewbie());
}

// Claiming

namespace
{
// Adds the controller, the player's purse and a record of the controller's signal, which must be
// connected before a test claims anything.
class DailyBonusClaim : public DailyBonus, public engine::has_slots
{
protected:
    DailyBonusClaim()
    {
        config.setPostMergeEnabled(false);
        controller.requestFinished.connect(this, &DailyBonusClaim::hear);
    }
    // The setting outlives the fixture, so it is switched on again for the tests that follow.
    ~DailyBonusClaim() override { config.setPostMergeEnabled(true); }
    // The document says that today's bonus has been taken, so the flag can only be cleared after
    // parsing.
    void begin(int newDaysLeft, int day)
    {
        parse(series + std::to_string(newDaysLeft) + ", \"continuous_day\": " + std::to_string(day) + "}");
        bonus.setIsDailyBonusGot(false);
    }
    void hear(bool success) { told += success ? "came;" : "failed;"; }
    // Reading empties the record, so each check hears only what came since the last one.
    std::string takeTold() { return std::exchange(told, {}); }

    DailyBonusControllor& controller = *DailyBonusControllor::sharedDailyBonusControllor();
    PlayerData& player = *GlobalData::instance()->getPlayerData();
    std::string told;
};
}

TEST_F(DailyBonusClaim, PaysEachDayOnceAndFetchesEachFifthDaysPackage)
{
    player.setGold(0);
    player.setMoney(0);
    begin(0, 6);
    controller.claimDailyBonus(6);
    // The second claim must change nothing: day 6 pays 30 coins and not 60.
    controller.claimDailyBonus(6);
    EXPECT_EQ(player.getGold(), 30);
    EXPECT_TRUE(bonus.getIsDailyBonusGot());
    queue.postActions(false);
    EXPECT_EQ(sent(), "MobileDataHandler.handle: getDailyBonusReward");

    begin(0, 12);
    controller.claimDailyBonus(12);
    EXPECT_EQ(player.getMoney(), 1) << "a special reward takes the place of the day's own";

    begin(0, 10);
    clear();
    // The claims below insist on exactly one waiting request, so those of the earlier days have to
    // go first.
    web.requests.clear();
    // Claims twice before the answer arrives. The second claim must not send another request while
    // the first is under way.
    const auto claim = [this](const std::string& reply)
    {
        controller.claimDailyBonus(10);
        controller.claimDailyBonus(10);
        ASSERT_EQ(web.requests.size(), 1u) << reply;
        answer(reply);
    };
    // An error text, an error code and a reply that is no object all count as refusals. The day
    // stays unclaimed after each, which lets the next round send its request.
    for (const char* const refusal : {R"({"error": "not today"})", R"({"error_code": 7})", "[]"})
    {
        claim(refusal);
        EXPECT_EQ(takeTold(), "failed;") << refusal;
        EXPECT_FALSE(bonus.getIsDailyBonusGot()) << refusal;
    }
    claim(R"({"reward": {"3205": 2}})");
    EXPECT_EQ(takeTold(), "came;");
    EXPECT_TRUE(bonus.getIsDailyBonusGot());
    // Once the package has come, a further claim does not even ask the server.
    controller.claimDailyBonus(10);
    EXPECT_TRUE(web.requests.empty());
}

TEST_F(DailyBonusClaim, AStreakIsRestoredForItsPriceOrGivenUp)
{
    const struct
    {
        int gap;
        int money;
        bool confirms;
        int day;
        int moneyLeft;
        // A gap of 2 days costs 5: with 5 the streak goes on from 12 to 13, and with 4 it starts
        // again at 1 while money and gap stay. A gap of 3 has no price, so agreeing changes
        // neither money nor gap. Declining starts again at 1 and closes the gap without payment.
        int gapLeft;
    } cases[] = {{2, 5, true, 13, 0, 0}, {2, 4, true, 1, 4, 2}, {3, 9, true, 1, 9, 3}, {3, 9, false, 1, 9, 0}};
    for (const auto& each : cases)
    {
        // Parsing sets the gap to 2 and the day to 1, so the values of the case must be set after
        // it.
        begin(0, 1);
        bonus.setLastContinuousDay(12);
        bonus.setLoginGapDays(each.gap);
        player.setMoney(each.money);
        controller.renewContinueDays(each.confirms);
        EXPECT_EQ(bonus.getContinuousDay(), each.day) << each.gap << " " << each.money;
        EXPECT_EQ(player.getMoney(), each.moneyLeft) << each.gap << " " << each.money;
        EXPECT_EQ(bonus.getLoginGapDays(), each.gapLeft) << each.gap << " " << each.money;
    }
}
