/*
 * Checks the rules by which stories start, count events, finish and lead on to others. A story
 * goes into the service's dictionary through define(), becomes current by insertToCurrentStories()
 * or onGotTaskData(), and then takes events from happen(). The effect is read back from the
 * collected counts and from two texts that the fixture writes as signals arrive. Service and
 * player data are shared instances, so the fixture empties the service before and after each of
 * its tests and sets the money anew. The split of a remaining time, tested last, needs none of
 * this.
 */
#include "Game/Progress/Stories/CTaskService.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/PlayerData.h"
#include "Game/Progress/Stories/CStoryDataSubTaskProgressHandler.h"
#include "Game/Progress/Stories/CTaskListener.h"
#include "Game/Progress/Stories/Mission/CTLMissionController.h"
#include "Game/Progress/Stories/Story/CLevelStoryController.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Tests/Support/ActionQueue.h"
#include "Tests/Support/Scripts.h"

#include <tuple>

namespace
{
// One subtask as a row of a table. Three values are enough, since the rest have defaults; a row of
// empty braces leaves action and filter null and the total 0.
struct Wanted
{
    const char* action;
    const char* filter;
    int total;
    const char* properties = "";
    const char* category = "action";
    const char* type = "default";
};

// The result is autoreleased, so a pool must be alive around the call. The index becomes the
// subtask's id, which is also the key of the collected counts. It starts at 1, while
// getSubTaskData() takes a position from 0.
SubTaskData* makeSubTask(const Wanted& wanted, int storyId, int index)
{
    auto* const subTask = engine::autoreleased(new SubTaskData);
    subTask->setStoryId(storyId);
    subTask->setId(index);
    subTask->setAction(wanted.action);
    subTask->setFilter(wanted.filter);
    subTask->setTotal(wanted.total);
    subTask->setStringValue("properties", wanted.properties);
    subTask->setCategory(wanted.category);
    subTask->setType(wanted.type);
    // The full price of a skip for each subtask made here; the costs expected in the skip tests
    // derive from it.
    subTask->setSpendRp(5);
    return subTask;
}

// Puts a blank after each id, the last one too, so expected texts end in a blank and an empty list
// gives an empty text.
std::string list(const std::vector<int>& ids)
{
    std::string text;
    for (const int id : ids)
        text += std::to_string(id) + " ";
    return text;
}

/// The task service with stories of its own, and a player with some money.
class Stories : public ActionQueue, public engine::has_slots
{
protected:
    // Clearing comes before connecting, so whatever it signals can't get into the recorded texts.
    Stories()
    {
        service.clear();
        service.getStoryDict()->removeAll();
        GlobalData::instance()->getPlayerData()->setMoney(100);
        getApp()->getEventCenter()->sigTaskChanged.connect(this, &Stories::onTaskChanged);
        getApp()->getEventCenter()->sigGameEvent.connect(this, &Stories::onGameEvent);
    }
    // Runs while pool, texts and base class still exist, so clearing may release stories and send
    // signals without harm to the slots.
    ~Stories() override
    {
        service.clear();
        service.getStoryDict()->removeAll();
    }

    // Must come before the story is made current, because an unknown id is passed over. The order
    // decides the place among current stories, higher first. Subtasks get the ids 1, 2 and so on
    // by their place in the list. A next id is only a number here and need not be defined.
    TaskData* define(int id, int order, std::initializer_list<Wanted> subTasks, std::initializer_list<int> next = {})
    {
        auto* const task = engine::autoreleased(new TaskData);
        task->setId(id);
        task->setIntValue("left_mission_order", order);
        for (const Wanted& wanted : subTasks)
            task->subTaskList.emplace_back(makeSubTask(wanted, id, static_cast<int>(task->subTaskList.size()) + 1));
        for (const int nextId : next)
        {
            auto* const link = engine::autoreleased(new NextTaskData);
            link->setId(nextId);
            task->nextTaskList.emplace_back(link);
        }
        service.getStoryDict()->setObject(task, std::to_string(id));
        return task;
    }
    // Keeps the service's own order and repeats, so one comparison checks order, duplicates and
    // absence together.
    std::string running()
    {
        std::string text;
        for (const StoryData& story : service.getCurrStories())
            text += story.id + " ";
        return text;
    }
    // Calls the listener directly and not through the event center; the counts can be read as soon
    // as it returns.
    void happen(const char* action, const char* item, int count)
    {
        service.getListener()->onTaskProgress(QMEvent(action, item, count));
    }
    // Appends with each signal, so an empty text proves that none came. One signal with 1 and 3
    // finished and 2 added gives "-1 3 +2 ".
    void onTaskChanged(const std::vector<int>& finished, const std::vector<int>& added)
    {
        changes += "-" + list(finished) + "+" + list(added);
    }
    void onGameEvent(const QMEvent& event)
    {
        // Events with the action "default" are left out, so that the text holds only named ones.
        if (event.action != "default")
            currencyEvents += event.action + " " + std::to_string(event.count) + ", ";
    }

    // The first member, so it exists before the constructor's body and goes after the other
    // members. Autoreleased tasks, links and subtasks of a test can be used until then.
    const engine::AutoreleasePool pool;
    CTaskService& service = *CTaskService::instance();
    std::string changes;
    std::string currencyEvents;
};
}

// The orders 5, 3, 4 and 3 put the stories in the sequence 1, 3, 4, 2. Of the two with order 3,
// story 4 was inserted later and stands ahead of story 2.
TEST_F(Stories, RunInTheirOrderAndOnlyOnce)
{
    for (const auto& [id, order] : {std::pair{1, 5}, {2, 3}, {3, 4}, {4, 3}})
    {
        define(id, order, {});
        service.insertToCurrentStories(id, false);
        // Repeated on purpose: an id that already runs must not appear twice.
        service.insertToCurrentStories(id, false);
    }
    // Story 99 has no entry in the dictionary, so nothing is added.
    service.insertToCurrentStories(99, true);
    EXPECT_EQ(running(), "1 3 4 2 ");
    EXPECT_EQ(changes, "");
}

// The second round matters: if clear() kept a memory of stories already loaded, the same data
// would then be refused and the count would be 0.
TEST_F(Stories, ComeAgainWithARepeatedLoad)
{
    const StoryData story(define(1, 1, {{}}));
    for (int load = 0; load < 2; ++load)
    {
        service.clear();
        service.onGotTaskData({story});
        EXPECT_EQ(service.getCurrStoryCount(), 1) << load;
    }
}

TEST_F(Stories, AreNotEndedByACountdownFromBeforeTheirLoad)
{
    TaskData* const machine = define(1, 2, {{}});
    machine->setStringValue("story_type", "time_machine");
    TaskData* const sky = define(2, 1, {{}});
    sky->setStringValue("story_type", "starry_sky");
    // Both countdowns start before the load, and clear() has to stop them. One that went on would
    // find the freshly loaded stories and could end them.
    service.startTimeMachineCountting();
    service.startStarrySkyCountting();
    service.clear();
    service.onGotTaskData({StoryData(machine), StoryData(sky)});
    // A single frame of 1.5 seconds gives a countdown that is still running the time to act.
    runFrame(1.5f);
    EXPECT_EQ(running(), "1 2 ");
}

TEST_F(Stories, CountFinishAndStartTheNext)
{
    constexpr int missing = 99;
    // The undefined id stands first among the next stories, so the service has to go past it to
    // reach 2 and 3.
    define(1, 2, {{"collect_product", "2004", 5}, {"sell_items", "2004", 1}}, {missing, 2, 3});
    define(2, 0, {{"collect_product", "2111", 3}});
    // Is complete at once and leads back to itself: this must end.
    define(3, 0, {{"", "coins", 1, "", "collect", "user"}}, {3});
    // Story 3 wants 1 coin and looks at what the player owns, so these 10 complete it the moment
    // it starts.
    GlobalData::instance()->getPlayerData()->setGold(10);
    service.insertToCurrentStories(1, false);

    // Nine are offered for a total of 5; the count stops at the total.
    happen("collect_product", "2004", 9);
    EXPECT_EQ(service.getStory(1)->getCollected(1), 5);
    // Story 2 wants this product but doesn't run yet. The event is not kept for it: its count is
    // still 0 after it has started.
    happen("collect_product", "2111", 1);
    EXPECT_EQ(changes, "");
    // Completes story 1, which starts 2 and 3. Story 3 finishes at once, and its link to itself
    // doesn't start it again. A single signal reports the whole chain, and 3 is not among the
    // added ones because it no longer runs.
    happen("sell_items", "2004", 1);
    EXPECT_EQ(changes, "-1 3 +2 ");
    EXPECT_EQ(running(), "2 ");
    EXPECT_EQ(service.getStory(2)->getCollected(1), 0);
    // Finished stories are sent only with the queued actions, one finish_task each for 1 and 3.
    QMGameStateController::instance()->postActions(true);
    EXPECT_EQ(sent(), "MobileDataHandler.handle: finish_task finish_task");
}

TEST_F(Stories, SkipForTheMissingShare)
{
    // The price is charged for the missing share. With 3 of 10 collected, 5 * 7 / 10 is 3.5, which
    // becomes 4; with fullPrice it stays 5, and with 10 of 10 it is 0.
    const struct
    {
        int collected;
        bool fullPrice;
        // Counts toward the total: 9 collected and 2 gifts cover 10, so the skip is free and works
        // without money.
        int gifts;
        int money;
        bool isDone;
        // Reported even if the player can't pay: with 3 in hand the cost is still 4, while count
        // and money stay as they were.
        int cost;
        int after;
    } cases[] = {
        {3, false, 0, 100, true, 4, 10}, {3, true, 0, 100, true, 5, 10}, {10, false, 0, 100, true, 0, 10},
        {3, false, 0, 3, false, 4, 3},   {9, false, 2, 0, true, 0, 10},
    };
    // The second subtask stays open, so story 1 doesn't finish with the skip and its count can
    // still be read.
    TaskData* const task = define(1, 1, {{"collect_product", "2004", 10}, {"collect_product", "2111", 1}});
    // Paying finishes another story, and what follows moves up.
    define(2, 2, {{"rc_decrease", "rc", 1}});
    for (const auto& one : cases)
    {
        service.clear();
        service.insertToCurrentStories(1, false);
        service.insertToCurrentStories(2, false);
        StoryData* const story = service.getStory(1);
        story->collected[1] = one.collected;
        GlobalData::instance()->getPlayerData()->setMoney(one.money);
        CStoryDataSubTaskProgressHandler progress(story);
        int cost = 0;
        bool isFinished = true;
        EXPECT_EQ(service.requestSkipTaskWithRP(&progress, task->getSubTaskData(0), "1", cost, isFinished,
                                                one.fullPrice, one.gifts),
                  one.isDone);
        EXPECT_EQ(cost, one.cost);
        // The story is looked up again because story 2 has the higher order and stands ahead of
        // it. When paying finishes story 2, story 1 changes its place, and the earlier pointer
        // must not be used.
        EXPECT_EQ(service.getStory(1)->getCollected(1), one.after);
        EXPECT_EQ(GlobalData::instance()->getPlayerData()->getMoney(), one.money - (one.isDone ? one.cost : 0));
    }
}

// Gold and money differ for a negative change: addGold(-4) leaves nothing in the text, while
// addMoney(-4) gives rc_decrease with the positive count 4.
TEST_F(Stories, HearOfAPriceAsSpendingAndNotAsNegativeIncome)
{
    for (const int change : {6, -4})
    {
        GlobalData::instance()->addGold(change);
        GlobalData::instance()->addMoney(change);
    }
    EXPECT_EQ(currencyEvents, "coins_increase 6, rc_increase 6, rc_decrease 4, ");
}

TEST_F(Stories, AreReadCountedAndSkippedByScripts)
{
    define(1, 1, {{"collect_product", "2004", 10}, {"sell_items", "2004", 3}});
    service.insertToCurrentStories(1, false);
    happen("collect_product", "2004", 3);

    const Scripts scripts{*services->getLuaService()};
    // Has to come before the script runs, which uses the game's classes by name.
    engine::openScriptModule(scripts.stack.getState(), "Game");
    // The collection runs right after the handler is made from an entry of a temporary list, to
    // prove that the handler still works once the script no longer holds that list.
    scripts.run(R"(
        local tasks = CTaskService:instance()
        local story = tasks:getStoryData('1')
        local progress = CStoryDataSubTaskProgressHandler(tasks:getCurrStories()[1])
        collectgarbage()
        local isSold = tasks:getListener():updateSubTaskProgress(progress, story:getSubTaskData(1),
                                                                 QMEvent('sell_items', '2004', 2))
        note(progress:getData():getId(), progress:getCollected(1), progress:getCollected(2), tostring(isSold))
        local isDone, cost, isFinished = tasks:requestSkipTaskWithRP(progress, story:getSubTaskData(0), '1')
        note(tostring(isDone), cost, tostring(isFinished), progress:getCollected(1), progress:getCollected(2))
        note(tasks:getFinishedSubTaskNum(1)))");
    // Selling 2 of 3 leaves the second subtask open, hence false. The skip costs 4 for 7 missing
    // of 10 and fills the first count. The second goes back from 2 to 0, so what was counted
    // through the handler alone is not kept. At the end, one of two subtasks is finished.
    EXPECT_EQ(scripts.takeNotes(), "1 3 2 false;true 4 false 10 0;1 2;");
    EXPECT_EQ(service.getStory(1)->getCollected(1), 10);
}

TEST_F(Stories, AskScriptsOnlyWhereAnEventMayCount)
{
    define(7, 1, {{"collect_product", "2004", 5}, {"sell_items", "2004", 5}, {"cook", "2004", 5}});
    service.insertToCurrentStories(7, false);
    const Scripts scripts{*services->getLuaService()};
    // The function notes each question and returns nothing; the event counts all the same.
    scripts.write("more_activities/controller.lua",
                  "function more_activities_IsActivityStoryReady(story) note(story) end");
    happen("sell_items", "2004", 1);
    // Only the second of three subtasks fits the event, so the script is asked once and not three
    // times.
    EXPECT_EQ(scripts.takeNotes(), "7;");
    EXPECT_EQ(service.getStory(7)->getCollected(2), 1);
}

TEST_F(Stories, CountEventsByTheirRules)
{
    // Each row starts from 0. A comma in the action means that either one counts. The item has to
    // match the filter, as 124 against 123 shows, yet finish_order takes 77 for 5. Properties have
    // to agree for addTransferQueue and gardenTakeCare, where "all" fits 77; for
    // stoveClaimProduct, a stove_cook event counts just when they differ.
    const struct
    {
        Wanted wanted;
        QMEvent event;
        // Not simply the event's count: plow_water_soil takes 5 as 1, and 8 products against a
        // total of 3 give 3.
        int count;
    } cases[] = {
        {{"harvest_plants,plant_seeds", "123", 9}, {"plant_seeds", "123", 2}, 2},
        {{"harvest_plants,plant_seeds", "123", 9}, {"harvest_plants", "124", 2}, 0},
        {{"finish_order", "5", 9}, {"finish_order", "77", 1}, 1},
        {{"plow_water_soil", "", 9}, {"plow_water_soil", "1", 5}, 1},
        {{"addTransferQueue", "all", 9, "x:1"}, {"addTransferQueue", "7", 1, "x:2"}, 0},
        {{"addTransferQueue", "all", 9, "x:1"}, {"addTransferQueue", "7", 1, "x:1"}, 1},
        {{"fertilize", "fertilize", 9}, {"fertilize", "4", 3}, 3},
        {{"collect_surprise", "4", 9}, {"collect_surprise", "4", 3}, 0},
        {{"gardenTakeCare", "all", 9, "stage:1,flower_id:all"}, {"gardenTakeCare", "4", 1, "stage:1,flower_id:77"}, 1},
        {{"gardenTakeCare", "all", 9, "stage:1"}, {"gardenTakeCare", "4", 1, "flower_id:77"}, 0},
        {{"stoveClaimProduct", "", 9, "a:1"}, {"stove_cook", "9", 1, "a:2"}, 1},
        {{"stoveClaimProduct", "", 9, "a:1"}, {"stove_cook", "9", 1, "a:1"}, 0},
        {{"collect_product", "4", 9}, {"", "4", 1}, 0},
        {{"collect_product", "4", 3}, {"collect_product", "4", 8}, 3},
        {{"", "level", 20, "", "collect", "user"}, {}, 7},
    };
    // Read by the last row, which gets 7 from the player although its event is empty.
    GlobalData::instance()->getPlayerData()->setLevel(7);
    for (const auto& one : cases)
    {
        // A new story for each row, not known to the service, so no count carries over from the
        // row before.
        StoryData story;
        CStoryDataSubTaskProgressHandler progress(&story);
        SubTaskData* const subTask = makeSubTask(one.wanted, 1, 1);
        service.getListener()->updateSubTaskProgress(&progress, subTask, one.event);
        EXPECT_EQ(story.getCollected(1), one.count) << one.wanted.action << " " << one.event.action;
    }
}

TEST_F(Stories, CountOnlyWhatStandsOnTheirFarm)
{
    CSceneManager* const scenes = controllers()->getSceneManager();
    define(1, 1, {{"", "level", 5, "", "collect", "warehouse"}})->setIntValue("scene", SceneTypeDefault);
    service.insertToCurrentStories(1, false);
    // Differs from what a recount would give, so the checks can tell whether one took place.
    service.getStory(1)->collected[1] = 3;
    scenes->setCurrentScene(SceneTypeSecondFarm);
    happen("cook", "1", 1);
    // The story belongs to the default scene; on the second farm its count is left alone.
    EXPECT_EQ(service.getStory(1)->getCollected(1), 3);
    scenes->setCurrentScene(SceneTypeDefault);
    // The event has nothing to do with the subtask, but it makes the service read the present
    // state again. Such a recount may also lower a count, here from 3 to 0.
    happen("cook", "1", 1);
    EXPECT_EQ(service.getStory(1)->getCollected(1), 0) << "there is no warehouse";
}

TEST_F(Stories, OfferTheButtonThatHelps)
{
    // Kept in chosen when no button is offered, so it has to be set again before each call.
    constexpr int none = -1;
    // Where several ways are open, showMe goes before the gift box and the gift box before the
    // shop. Some actions decide by themselves: cut_tree and accept_gift keep their own button even
    // with shopping set, and recycle_product gets none.
    const struct
    {
        Wanted wanted;
        int shopping;
        int giftBox;
        int showMe;
        int tag;
    } cases[] = {
        {{"cook", "5", 1}, 0, 0, 0, kTagCraft},
        {{"collect_product", "5", 1}, 0, 0, 0, none},
        {{"collect_product", "5", 1}, 1, 0, 0, kTagGotoShop},
        {{"collect_product", "5", 1}, 1, 1, 0, kTagGoGiftBox},
        {{"collect_product", "5", 1}, 1, 1, 6, kTagShowMe + 6},
        {{"cut_tree", "nor_saw", 1}, 1, 0, 0, kTagPlow},
        {{"accept_gift", "5", 1}, 1, 0, 0, kTagAskGift},
        {{"recycle_product", "5", 1}, 1, 0, 0, none},
    };
    for (const auto& [wanted, shopping, giftBox, showMe, tag] : cases)
    {
        SubTaskData* const subTask = makeSubTask(wanted, 1, 1);
        subTask->setShopping(shopping);
        subTask->setGoGiftBox(giftBox);
        subTask->setShowMe(showMe);
        int chosen = none;
        EXPECT_EQ(service.getSubTaskGotoString(subTask, chosen) != nullptr, tag != none) << wanted.action;
        EXPECT_EQ(chosen, tag) << wanted.action;
    }
    // Such a filter makes the total a threshold to be reached once: with 5 wanted, 7 shows as 1/1
    // and 4 as 0/1, not as 4/5.
    EXPECT_EQ(service.getSubTaskProgressString(makeSubTask({"buy_item", "size_x", 5}, 1, 1), 7), "1/1");
    EXPECT_EQ(service.getSubTaskProgressString(makeSubTask({"buy_item", "size_x", 5}, 1, 1), 4), "0/1");
}

TEST_F(Stories, BeginOnceWithTheirLevel)
{
    CLevelStoryController levels;
    // Stories 1 and 3 share a name and a level, so only one of them may begin.
    for (const auto& [id, level, name] : {std::tuple{1, 5, "first"}, {2, 7, "second"}, {3, 5, "first"}})
    {
        define(id, id, {{"collect_product", "5", 1}});
        auto* const story = engine::autoreleased(new CLevelStoryData);
        story->setStartId(id);
        story->setAcceptLevel(level);
        story->setStoryName(engine::String::create(name));
        levels.getLevelStoryConfig()->getLevelStoryDataList()->addObject(story);
    }
    levels.levelChanged(4);
    EXPECT_EQ(running(), "");
    // The level jumps over 5: a story begins when its level is reached or passed.
    levels.levelChanged(6);
    EXPECT_EQ(running(), "1 ");
    // With story 1 gone, a second start of it, or a late start of 3 with the same name, would show
    // in the next comparison.
    service.removeCurrentStories(1);
    levels.levelChanged(7);
    EXPECT_EQ(running(), "2 ");
}

// A negative time counts as none. 90061 seconds are 86400 + 3600 + 60 + 1, which gives one of each
// unit.
TEST(CTLMissionController, SplitsTheTimeThatIsLeft)
{
    const struct
    {
        int seconds;
        RemainTime time;
    } cases[] = {{-5, {}}, {59, {0, 0, 0, 59}}, {3600, {0, 1, 0, 0}}, {90061, {1, 1, 1, 1}}};
    for (const auto& [seconds, time] : cases)
    {
        const RemainTime split = CTLMissionController::transformRemainTime(seconds);
        EXPECT_EQ(std::tie(split.days, split.hours, split.minutes, split.seconds),
                  std::tie(time.days, time.hours, time.minutes, time.seconds))
            << seconds;
    }
}
