/*
 * Drives the shared achievement controller with game events and saved data, then checks what each
 * achievement counts, shows and owes the player. A fixture builds achievements in code and files
 * them in the controller's context, and the tests feed them through onAchievementUpdate() or by
 * setting their state directly. Phases and claims are followed separately: a reward is due while
 * the phase reached is ahead of the phase rewarded. The context, the player data and the store
 * dictionary outlive a test, so the fixture resets or removes what the tests rely on.
 */
#include "Game/Progress/Awards/CAchievementController.h"

#include "Engine/Base/Dictionary.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"
#include "Game/Progress/Awards/CAchievementData.h"
#include "Game/Progress/Awards/GetInitData_Achievement.h"
#include "Tests/Support/ActionQueue.h"

#include <string_view>

namespace
{
// Gives each test an empty achievement context and a player of level 10. That level matters to the
// tests: a display level of 11 keeps an achievement locked until the player is raised.
class Achievements : public ActionQueue
{
protected:
    Achievements()
    {
        // The context belongs to the shared controller and may still hold achievements from
        // elsewhere, which would change the counts and lists checked here.
        context.clearAchievementData();
        GlobalData::instance()->getPlayerData()->setLevel(10);
    }
    ~Achievements() override
    {
        // References handed out by add() must not be used after this, nor after any other clearing
        // of the context.
        context.clearAchievementData();
        // Runs after tests that added neither item too, so removing an absent key has to be
        // harmless.
        for (const int id : {seed, fish})
            GlobalData::instance()->getStoreDict()->removeObjectForKey(std::to_string(id));
    }

    // Files an achievement with one phase for each total, in the order given; totals are
    // cumulative, so {2, 4, 6} means 2, then 4, then 6 in all. Ids rise from 1 within a test, and
    // both shown() and the saved data below refer to them. The local Ref ends with the method, so
    // the returned reference relies on the context to keep the object.
    CAchievementData& add(const char* type, const char* filter, const char* action, std::initializer_list<int> totals,
                          int category = 1)
    {
        const auto achievement = engine::Ref<CAchievementData>::adopt(new CAchievementData(++lastId));
        achievement->setType(type);
        achievement->setFilter(filter);
        achievement->setAction(action);
        achievement->setCategory(category);
        for (const int total : totals)
        {
            const auto phase = engine::Ref<CAchievementPhase>::adopt(new CAchievementPhase);
            phase->setTotal(total);
            // The rewards must be in place before the next line reaches for them through the
            // phase.
            phase->setRewardsData(engine::autoreleased(new RewardsData));
            phase->getRewardData()->setCoins(100 * total);
            achievement->addAchievePhase(phase);
        }
        context.addAchievementData(achievement);
        return *achievement;
    }
    // Puts an item into the global store under its id as text, the same form in which events name
    // it. The one property decides which filters match it; the selling price of 12 is used by the
    // coin cases.
    static void addItem(int id, const char* property, const char* value)
    {
        const auto item = engine::Ref<StoreData>::adopt(new StoreData);
        item->setId(id);
        item->setIntValue("sell_for", 12);
        item->setStringValue(property, value);
        GlobalData::instance()->getStoreDict()->setObject(item, std::to_string(id));
    }
    /// The ids of a list as it is shown.
    std::string shown(AchievementState state)
    {
        // A blank follows each id, the last one included, so expected texts end in a blank.
        std::string ids;
        // Asking for the list is more than a read: it also moves achievements on to a phase they
        // have already earned, which the test of phases relies on.
        for (engine::Object* const each : *context.getDisplayedAchievement(state))
            ids += std::to_string(static_cast<CAchievementData*>(each)->getId()) + ' ';
        return ids;
    }

    static constexpr int seed = 901;
    static constexpr int fish = 902;
    CAchievementController& controller = *controllers()->getAchievementController();
    // Initialised from the controller, so it has to stay declared after it.
    CAchievementContext& context = *controller.getAchievementContext();
    int lastId = 0;
};
}

// Sends one event to one achievement for each case. A count of 0 means that the event must be
// ignored, because the action, the filter or the kind of item doesn't fit.
TEST_F(Achievements, CountWhatTheyNameAndNothingElse)
{
    // Only the first item has a type and only the second a fish_type. That is why planting 901
    // counts for seeds, while catching 901 adds nothing to fishnums and catching 902 does.
    addItem(seed, "type", "seeds");
    addItem(fish, "fish_type", "fish");
    // Read by the transfer_time case: it adds 2 for this duration, although its event carries a
    // count of 1.
    controller.setTransferDuration(150);
    // The count isn't always the event's own. Five seeds planted in one event count once, and two
    // gas harvests count 20. Sales count coins: 5 items at 12 make 60, while 200,000,000 at 12
    // would make 2,400,000,000, more than an int holds, and stop at 2,147,483,647.
    const struct
    {
        const char* type;
        const char* filter;
        const char* action;
        QMEvent event;
        int count;
    } cases[] = {
        {"collect_product", "7", "collect_product", {"collect_product", "7", 3}, 3},
        {"collect_product", "7", "collect_product", {"collect_product", "8", 3}, 0},
        {"collect_product", "7", "harvest", {"getProductionHouseProduct", "7", 2}, 2},
        {"collect_product", "transfer_line", "transferUpgrade", {"transferUpgrade", "9", 1}, 1},
        {"collect_product", "transfer_time", "getFromTransferQueue", {"getFromTransferQueue", "7", 1}, 2},
        {"consume", "gas", "", {"harvest_plants", "gas", 2}, 20},
        {"consume", "kettle", "", {"water_tree", "5", 2}, 2},
        {"consume", "op", "", {"automation", "op", 4}, 4},
        {"consume", "op", "", {"water_tree", "5", 4}, 0},
        {"collect", "seeds", "", {"add_plant", "901", 5}, 1},
        {"collect", "animals", "", {"add_object", "901", 5}, 0},
        {"collect", "all", "neighbor_harvest", {"neighbor_harvest", "55", 1}, 1},
        {"collect", "mission", "finish_task", {"finish_task", "mission", 1}, 1},
        {"collect", "fishnums", "fish", {"fish", "902", 1, "fishnums"}, 1},
        {"collect", "fishnums", "fish", {"fish", "901", 1, "fishnums"}, 0},
        {"collect", "fishnums", "fish", {"fish", "902", 1, "fishBoostNum"}, 1},
        {"collect", "", "", {"collect_product", "", 1}, 0},
        {"sell_product", "coins", "sell_items", {"sell_items", "901", 5}, 60},
        {"sell_product", "coins", "sell_items", {"sell_items", "901", 200'000'000}, 2'147'483'647},
        {"cook_products", "cook_pros", "cook", {"cook", "31", 4}, 1},
        {"skill", "11", "castSkill", {"castSkill", "11", 1}, 1},
        {"stovecook", "soup", "", {"stove_cook", "3", 1, "soup"}, 1},
        {"doll_order", "", "finishDoll", {"finishDoll", "doll_order", 1}, 1},
        {"hotel", "", "hotel_upgrade", {"hotel_upgrade", "", 6}, 6},
    };
    for (const auto& each : cases)
    {
        // Leaves a single achievement to hear the event. The reference from the round before is
        // dead from here on.
        context.clearAchievementData();
        // The total of 1000 is no ceiling: the largest sale is expected to be counted far beyond
        // it.
        CAchievementData& achievement = add(each.type, each.filter, each.action, {1000});
        controller.onAchievementUpdate(each.event);
        EXPECT_EQ(achievement.getCollected(), each.count)
            << each.type << ' ' << each.filter << " by " << each.event.action;
    }
}

// Three achievements want the same event, but one is below its display level and one has had its
// only phase rewarded.
TEST_F(Achievements, AreOnlyAskedWhileTheyRun)
{
    CAchievementData& open = add("collect_product", "7", "", {10});
    CAchievementData& locked = add("collect_product", "7", "", {10});
    locked.setDisplayLevel(11);
    CAchievementData& done = add("collect_product", "7", "", {10});
    // With a single phase, a rewards phase of 1 means that nothing is left to claim.
    done.getAchievementState()->setRewardsPhase(1);
    const QMEvent event("collect_product", "7", 1);
    controller.onAchievementUpdate(event);
    // Just the open one runs at level 10.
    EXPECT_EQ(context.getRunningAchievements()->count(), 1);

    // At level 11 the locked one joins in. It starts from nothing, as the first event passed it
    // by: open ends at 2, locked at 1.
    GlobalData::instance()->getPlayerData()->setLevel(11);
    controller.onAchievementUpdate(event);
    EXPECT_EQ(open.getCollected(), 2);
    EXPECT_EQ(locked.getCollected(), 1);
    EXPECT_EQ(done.getCollected(), 0);
}

// Five products pass the totals 2 and 4 but not 6. The event itself reports only the first phase;
// asking for the list reports the second.
TEST_F(Achievements, ReportEachPhaseOnceAndCatchUpWhenTheyAreShown)
{
    CAchievementData& achievement = add("collect_product", "7", "", {2, 4, 6});
    controller.onAchievementUpdate({"collect_product", "7", 5});
    EXPECT_EQ(achievement.getAchievementState()->getCurrPhase(), 1) << "one phase for each event";
    EXPECT_EQ(shown(AchievementStateUnlocked), "1 ");
    EXPECT_EQ(achievement.getAchievementState()->getCurrPhase(), 2);
    // Phases 1 and 2 are reached and neither is claimed.
    EXPECT_EQ(context.getRewardsToGet(), 2);
    // Sends off what has been queued, so that sent() can list it. There is one check for each
    // phase and none twice.
    QMGameStateController::instance()->postActions(true);
    EXPECT_EQ(sent(), "MobileDataHandler.handle: achievement_check achievement_check");
}

// Ids follow the order of the calls, 1 to 6. The fourth has reached its first total of 100 and
// leads, the third is half way, and the first two have nothing. The fifth, of category 7, appears
// in neither list.
TEST_F(Achievements, ShowRewardsFirstThenWhatIsMostAdvanced)
{
    add("collect_product", "1", "", {10});
    add("collect_product", "2", "", {10});
    add("collect_product", "3", "", {10}, 2).setCollected(5);
    add("collect_product", "4", "", {100, 200}, 3).setCollected(100);
    add("collect_product", "5", "", {10}, 7);
    add("collect_product", "6", "", {10}).setDisplayLevel(11);
    EXPECT_EQ(shown(AchievementStateUnlocked), "4 3 2 1 ") << "of equals the last one first";
    EXPECT_EQ(shown(AchievementStateLocked), "6 ");
    EXPECT_EQ(context.getRewardsToGet(), 1);
    EXPECT_EQ(context.getAchievementTotalCount(), 5);
}

// The text shows the whole amount, while the bar covers only the current phase. With totals 10 and
// 30, one claim and 20 collected, the text is 20/30 but the bar is (20 - 10) / (30 - 10) = 0.5.
TEST_F(Achievements, TellHowFarTheyAre)
{
    const struct
    {
        const char* type;
        const char* filter;
        const char* action;
        std::initializer_list<int> totals;
        int collected;
        int claimed;
        float progress;
        const char* text;
    } cases[] = {
        {"collect_product", "7", "", {10, 30}, 5, 0, 0.5f, "5/10"},
        {"collect_product", "7", "", {10, 30}, 20, 1, 0.5f, "20/30"},
        {"collect_product", "7", "", {10, 30}, 40, 2, 1, "30/30"},
        {"collect_product", "7", "", {10000}, 2500, 0, 0.25f, "25%"},
        {"collect", "expansion", "", {56, 64}, 52, 0, 0.5f, "13/14"},
        {"collect_product", "transfer_time", "getFromTransferQueue", {10}, 150, 0, 0.2f, "2/10"},
    };
    for (const auto& each : cases)
    {
        CAchievementData& achievement = add(each.type, each.filter, each.action, each.totals);
        // Set on the state, past the controller, so no phase moves and no action is sent. For
        // transfer_time the state holds the raw 150, which is reported as 2.
        achievement.getAchievementState()->setCollected(each.collected);
        achievement.getAchievementState()->setRewardsPhase(each.claimed);
        std::string first;
        // Both halves are filled by the call; only their joined text is checked, not where it is
        // split.
        std::string second;
        achievement.getProgressStr(first, second);
        EXPECT_EQ(first + second, each.text);
        EXPECT_FLOAT_EQ(achievement.getProgress(), each.progress) << each.text;
    }
}

// Restores three achievements from a saved section. The achievements must exist first, since the
// entries are matched to them by id.
TEST_F(Achievements, GoOnWhereThePlayerLeftThem)
{
    CAchievementData& products = add("collect_product", "7", "", {2, 4, 6});
    CAchievementData& seeds = add("collect", "seeds", "", {5});
    CAchievementData& locked = add("collect_product", "8", "", {2, 4});
    locked.setDisplayLevel(11);
    // The bare 5 and the unknown id 99 must be passed over without stopping the rest. An entry by
    // "type" counts different items, so 901, 902, 901 makes 2.
    constexpr std::string_view section = R"([
        {"id": 1, "reward": 1, "phase": 3, "by": "id", "qty": 7}, 5, {"id": 99, "phase": 1},
        {"id": 2, "reward": 0, "phase": 0, "by": "type", "type_array": [901, 902, 901]},
        {"id": 3, "reward": 0, "phase": 2, "by": "id", "qty": 4}])";
    Zentik::CJSONReader reader;
    // Stops the test here on a parse error, as the root object is needed next.
    ASSERT_TRUE(reader.parse(section.data(), section.size()));
    GetInitData_Achievement::parse(reader.getRootDataObject());
    EXPECT_EQ(products.getCollected(), 7);
    EXPECT_TRUE(products.isRewarding());
    EXPECT_EQ(seeds.getCollected(), 2);
    // The first has reached phase 3 with one rewarded, so two are due. The locked one has two
    // phases unrewarded as well, but they stay out of the sum.
    EXPECT_EQ(context.getRewardsToGet(), 2) << "locked ones can't be claimed yet";
    EXPECT_TRUE(context.getAchievementRewardedOnce());
}
