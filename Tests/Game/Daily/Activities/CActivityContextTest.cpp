/*
 * Feeds activity documents to the real parser and checks what the shared activity context makes of
 * them: order, progress, rewards, countdown texts, picture paths and script access. The fixture
 * registers one story that the weekly activities refer to, and writes a script that notes each
 * panel refresh. Tests then move server time, report events or purchases, and look at the context,
 * the player's data and the requests sent. Since the context and the dictionaries are shared
 * between tests, whatever a test puts there has to be taken out again.
 */
#include "Game/Daily/Activities/CActivityContext.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Common/StoreData.h"
#include "Game/Daily/Activities/GetInitData_Activity.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Tests/Support/ActionQueue.h"
#include "Tests/Support/Archive.h"
#include "Tests/Support/Scripts.h"

namespace
{
/// Activities from the server's document, and story 7: collect five of item 2004.
class Activities : public ActionQueue
{
protected:
    // The task has to be in the story dictionary before a test parses a weekly activity with
    // story_id 7. The subtask's id 1 is the key under which the documents give progress, as in
    // "progress": {"1": 3}. The script replaces the panel's refresh with a note that takeNotes
    // returns.
    Activities()
    {
        auto* const task = engine::autoreleased(new TaskData);
        auto* const subTask = engine::autoreleased(new SubTaskData);
        task->setId(7);
        subTask->setStoryId(7);
        subTask->setId(1);
        subTask->setAction("collect_product");
        subTask->setFilter("2004");
        subTask->setTotal(5);
        subTask->setCategory("action");
        subTask->setType("default");
        task->subTaskList.emplace_back(subTask);
        CTaskService::instance()->getStoryDict()->setObject(task, "7");
        scripts.write("activity/controller.lua", "function refreshActivityLayer() note('refresh') end");
    }
    // The context and the story dictionary belong to singletons that outlive the fixture, so
    // activities and tasks left here would show up in the next test.
    ~Activities() override
    {
        activities.clearActivityData();
        CTaskService::instance()->getStoryDict()->removeAll();
    }

    // ASSERT_TRUE returns from the function it stands in, which is why this one must return void.
    // After a failure the calling test still goes on.
    static void parse(const std::string& section)
    {
        Zentik::CJSONReader reader;
        ASSERT_TRUE(reader.parse(section.data(), section.size()));
        GetInitData_Activity::parse(reader.getRootDataObject());
    }
    // Times are written relative to the server time at the moment of the call, so at(-5) lies five
    // seconds in the past.
    static std::string at(int seconds)
    {
        return std::to_string(static_cast<int>(QMGameStateController::getServerTime()) + seconds);
    }
    // The text in more goes in just before the closing brace and therefore has to begin with a
    // comma.
    static std::string story(int start, int end, const std::string& more = "")
    {
        return R"({"story_id": "7", "start_time": )" + at(start) + R"(, "end_time": )" + at(end) + more + "}";
    }

    // Declared before the other members, so the pool exists when the constructor autoreleases its
    // objects and is destroyed after those members.
    const engine::AutoreleasePool pool;
    const Scripts scripts{*getApp()->getLuaService()};
    CActivityContext& activities = *controllers()->getActivityContext();
};
}

TEST_F(Activities, StandInTheirOrder)
{
    // They end in 2099, as people write "never".
    const auto game = [](const char* name, int sort, const char* type = "open_null")
    {
        return R"({"activity_detail": true, "activity_type": ")" + std::string(type) + R"(", "activity_name": ")" +
               name + R"(", "sort": )" + std::to_string(sort) + R"(, "start_time": 5, "end_time": 4102358400})";
    };
    // The sort value decides first, and equal values keep the order of the document: top (1), then
    // first and second (both 3). The type open_nothing is dropped, although its 0 would put it in
    // front. Of the weekly stories, the one already running comes before the one that starts in 20
    // seconds, though it is written second.
    parse(R"({"setting": {"system_activity": [)" + game("first", 3) + "," + game("second", 3) + "," + game("top", 1) +
          "," + game("unknown", 0, "open_nothing") + R"(]}, "weekly_story": [)" + story(20, 30) + "," + story(-5, 30) +
          "]}");
    std::string names;
    for (int i = 0; i < activities.getActivityCount(kTagActivityGame); ++i)
        names += activities.getActivity(i, kTagActivityGame)->getName() + " ";
    EXPECT_EQ(names, "top first second ");
    ASSERT_EQ(activities.getActivityCount(kTagActivityWeekly), 2);
    EXPECT_TRUE(activities.getActivity(0, kTagActivityWeekly)->isActivityStarted());
    EXPECT_FALSE(activities.getActivity(1, kTagActivityWeekly)->isActivityStarted());
    EXPECT_EQ(activities.getAvailableActivities(kTagActivityGame)->count(), 3u);
    // Three games remain, so index 3 is one past the end. Such an index gives null, and so does a
    // negative one.
    EXPECT_EQ(activities.getActivity(3, kTagActivityGame), nullptr);
    EXPECT_EQ(activities.getAvailableActivity(-1, kTagActivityGame), nullptr);
}

TEST_F(Activities, CountTheirOwnProgressWhileTheyRun)
{
    // Three activities share story 7: one is running with 3 of 5 collected, one has yet to start,
    // and one is over. Only the first may count what happens now.
    parse(R"({"weekly_story": [)" + story(-9, 60, R"(, "checked_new": false, "progress": {"1": 3})") + "," +
          story(10, 60) + "," + story(-9, -1) + "]}");
    Activity* const running = activities.getActivity(0, kTagActivityWeekly);
    EXPECT_TRUE(activities.isWeeklyHasNew());
    // Asking is what marks the activity as seen: the first call answers true, the second false.
    EXPECT_TRUE(running->isFirstSeeNew());
    EXPECT_FALSE(running->isFirstSeeNew());
    EXPECT_FALSE(activities.isWeeklyHasReward());

    // 3 + 4 passes the total of 5, which finishes the running activity and makes its reward
    // available.
    activities.onActivityTaskProgress(QMEvent("collect_product", "2004", 4));
    EXPECT_TRUE(running->isActivityFinished());
    EXPECT_TRUE(activities.isWeeklyHasReward());
    // Progress belongs to the activity and not to the shared story, so the other two stay at 0
    // after the same event.
    EXPECT_EQ(activities.getActivity(1, kTagActivityWeekly)->getStoryData()->getCollected(1), 0);
    EXPECT_EQ(activities.getActivity(2, kTagActivityWeekly)->getStoryData()->getCollected(1), 0);
    queue.postActions(true);
    EXPECT_EQ(sent(), "MobileDataHandler.handle: weeklyStorySetStatus");
}

TEST_F(Activities, RefreshThePanelOnceAtTheirBeginningAndEnd)
{
    parse(R"({"weekly_story": [)" + story(2, 5) + "]}");
    // Time moves in steps of one second with a frame after each, so the game sees the start and
    // the end as they go by instead of one great leap.
    const auto pass = [](int seconds)
    {
        for (int i = 0; i < seconds; ++i)
        {
            QMGameStateController::syncServerTime(QMGameStateController::getServerTime() + 1);
            runFrame(1);
        }
    };
    // The story runs from second 2 to second 5. After 1 second nothing has happened, after 3 the
    // start has refreshed the panel, and after 7 the end has done so once more.
    pass(1);
    EXPECT_EQ(scripts.takeNotes(), "");
    pass(2);
    EXPECT_EQ(scripts.takeNotes(), "refresh;");
    pass(4);
    EXPECT_EQ(scripts.takeNotes(), "refresh;");
    // Asking for the time text of an activity that is over must not bring about a third refresh.
    activities.getActivity(0, kTagActivityWeekly)->getActivityTimeStr();
    pass(2);
    EXPECT_EQ(scripts.takeNotes(), "");
}

TEST_F(Activities, PayTheRewardOfAPurchaseOnce)
{
    // Here system_activity is an object with named entries where other tests use an array, and
    // both forms are read. Of the 50 that the reward needs, 40 are paid already. The reward
    // "nonsense" must not get in the way of the coins.
    parse(R"({"setting": {"system_activity": {"a": {"activity_detail": true, "activity_type": "open_payment_reward",
        "paymentreward_id": "p1", "paid_amount": 40, "config": {"min_cash_num": 50,
        "rewards": {"coins": 500, "nonsense": 3}}}}}})");
    Activity* const offer = activities.getActivity(0, kTagActivityGame);
    PlayerData& player = *GlobalData::instance()->getPlayerData();
    const int coins = player.getGold();
    // 40 is less than 50, so this claim pays nothing. It must not use up the reward either, since
    // a later claim succeeds.
    activities.getPaymentReward(offer);
    EXPECT_EQ(player.getGold(), coins);

    auto* const gems = engine::autoreleased(new StoreData);
    gems->setIntValue("price", 10);
    GlobalData::instance()->getStoreDict()->setObject(gems, "900");
    // One purchase at the price of 10 lifts the paid amount from 40 to 50, which is just enough.
    // The price is looked up in the store under 900, so the item has to be there first.
    activities.onPurchasedSuccessfully("gems", 1, "rc", 900);
    activities.getPaymentReward(offer);
    // A second claim adds neither coins nor a request.
    activities.getPaymentReward(offer);
    EXPECT_EQ(player.getGold(), coins + 500);
    queue.postActions(true);
    EXPECT_EQ(sent(), "MobileDataHandler.handle: activityPageGetReward");
    // The store dictionary is shared as well, and the fixture's destructor does not clear it.
    GlobalData::instance()->getStoreDict()->removeObjectForKey("900");
}

TEST_F(Activities, SayHowMuchTimeIsLeft)
{
    const struct
    {
        int left;
        // In each pair the first digit holds the tens and the second the units. 93825 seconds are
        // 1 day, 2 hours, 3 minutes and 45 seconds. Days stop at 99, as the case with 200 days
        // shows.
        const char* digits;
        // This text has no days, so the hours run on: 1 day and 2 hours give 26, and 200 days give
        // 4800. A moment in the past gives zeros in both texts.
        const char* untilStart;
    } cases[] = {
        {3, "sec1 = 0,sec2 = 3,min1 = 0,min2 = 0,hour1 = 0,hour2 = 0,day1 = 0,day2 = 0", "00:00:03"},
        {93825, "sec1 = 4,sec2 = 5,min1 = 0,min2 = 3,hour1 = 0,hour2 = 2,day1 = 0,day2 = 1", "26:03:45"},
        {200 * 86400, "sec1 = 0,sec2 = 0,min1 = 0,min2 = 0,hour1 = 0,hour2 = 0,day1 = 9,day2 = 9", "4800:00:00"},
        {-5, "sec1 = 0,sec2 = 0,min1 = 0,min2 = 0,hour1 = 0,hour2 = 0,day1 = 0,day2 = 0", "00:00:00"}};
    for (const auto& each : cases)
    {
        Activity activity;
        // The same moment serves as start and end, so one value of left covers both countdowns.
        activity.startTime = activity.endTime = std::stoi(at(each.left));
        EXPECT_EQ(activity.getActivityTimeStr(),
                  "local timeValue = {" + std::string(each.digits) + "} return timeValue");
        EXPECT_EQ(activity.getStartTimeCountDownStr(), each.untilStart);
    }
}

TEST_F(Activities, KeepPicturesInTheirFolder)
{
    const std::string root = testing::TempDir() + "pictures";
    services->getResourceManager()->setCacheRootPath(root.c_str());
    // This file lies outside activity_page, just where "../x.png" and "a/../../x.png" lead. The
    // empty answers below are therefore given because of the path and not because the file is
    // absent.
    writeFile(root + "/x.png", "");
    writeFile(root + "/activity_page/a/x.png", "");
    EXPECT_EQ(activities.getActivityPicPath("a/x.png"), root + "/activity_page/a/x.png");
    for (const char* const name : {"", "../x.png", "a/../../x.png"})
        EXPECT_EQ(activities.getActivityPicPath(name), "") << name;
}

TEST_F(Activities, AnswerScripts)
{
    parse(R"({"weekly_story": [)" + story(2, 5) + "]}");
    // A picture that is not there reaches a script as nil, not as an empty string. select("#",
    // ...) counts the returned values: the three arguments of getDate come back as three results,
    // and buySpinTime returns two.
    Scripts::run(R"(
        local activities = CControllerManager:instance():getActivityContext()
        assert(activities:getActivityPicPath("still/on/its/way.png") == nil)
        activities:getActivity(0, kTagActivityWeekly):scheduleSyncStatus()
        assert(select("#", CControllerManager:instance():getCalendarController():getDate(0, 0, 0)) == 3)
        assert(select("#", CControllerManager:instance():getFortuneWheelController():buySpinTime(0)) == 2)
    )");
}
