/*
 * Checks which lesson step the guide derives from the running story, which objects it leaves
 * touchable meanwhile, and that a feature is explained once. The table tests reset the guide, let
 * run() make one story the running one, and call checkIfNeedShowGuide() before they query the
 * result. The guide and the task service are singletons, so the fixture clears both when it goes.
 */
#include "Game/Guides/CGuideService.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Story/SubTaskData.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Tests/Support/GameServices.h"

#include "Engine/Base/Dictionary.h"

#include <gtest/gtest.h>

#include <map>

namespace
{
/// The guide of a player with one running story, whose three tasks want two things each.
class GuideServiceTest : public testing::Test
{
protected:
    GuideServiceTest() { guide.reset(); }
    ~GuideServiceTest() override
    {
        tasks.clear();
        tasks.getStoryDict()->removeAll();
        guide.reset();
    }

    // Replaces whatever story ran before. The story is both registered in the dictionary under its
    // id and pushed as running, with the counts given per task number; a task missing from the map
    // has no count at all.
    void run(int id, const std::map<int, int>& collected)
    {
        tasks.clear();
        auto* const story = engine::autoreleased(new TaskData);
        story->setId(id);
        story->setBoolValue("visible", true);
        for (int number = 1; number <= 3; ++number)
        {
            auto* const task = engine::autoreleased(new SubTaskData);
            task->setId(number);
            task->setTotal(2);
            story->subTaskList.emplace_back(task);
        }
        tasks.getStoryDict()->setObject(story, std::to_string(id));
        StoryData running(story);
        running.id = std::to_string(id);
        running.collected = collected;
        tasks.pushStoryBack(running);
    }

    const GameServices services;
    // Members are destroyed in reverse order, so the pool goes before the services, and after the
    // destructor's body has emptied the task service. The autoreleased stories and tasks need it
    // alive while they are made.
    const engine::AutoreleasePool pool;
    CTaskService& tasks = *CTaskService::instance();
    CGuideService& guide = *CGuideService::instance();
};
}

TEST_F(GuideServiceTest, LessonsGoOnAtTheFirstUnfinishedTask)
{
    const struct
    {
        int story;
        std::map<int, int> collected;
        // The tens are the lesson and the units count the finished tasks before the first open
        // one. Story 99002 with counts 2, 2 and 0 gives 22: lesson 2, two tasks done. A story
        // without a lesson gives -1.
        int step;
    } cases[] = {{99000, {}, 0},
                 {99001, {{1, 2}}, 11},
                 {99001, {{1, 1}, {2, 0}}, 10}, // half done is not done
                 {99002, {{1, 2}, {2, 2}, {3, 0}}, 22},
                 {90001, {{1, 0}, {2, 0}}, 30},
                 {90002, {}, -1},
                 {101, {{1, 0}}, -1}};
    for (const auto& each : cases)
    {
        // Without the reset, the step of the row before could still be in place.
        guide.reset();
        run(each.story, each.collected);
        EXPECT_EQ(guide.checkIfNeedShowGuide(), each.step >= 0) << each.story;
        EXPECT_EQ(guide.getGuideStep(), each.step) << each.story;
        EXPECT_EQ(guide.isInGuideMode(), each.step >= 0) << each.story;
    }
}

TEST_F(GuideServiceTest, EachLessonLeavesOnlyItsOwnObjectsToTouch)
{
    constexpr int cow = 5;
    constexpr int bakery = 10;
    constexpr int corn = 4;
    constexpr int fence = 92;
    const struct
    {
        int story;
        bool cow;
        bool bakery;
    } cases[] = {{99000, false, false}, {99001, true, false}, {99002, false, true}, {90001, false, false}};
    for (const auto& each : cases)
    {
        guide.reset();
        run(each.story, {});
        guide.checkIfNeedShowGuide();
        EXPECT_EQ(guide.isEnableTouchAreaID(cow), each.cow) << each.story;
        EXPECT_EQ(guide.isEnableTouchAreaID(bakery), each.bakery) << each.story;
        // Corn may be touched in all four lessons and the fence in none, so neither needs a column
        // in the table.
        EXPECT_TRUE(guide.isEnableTouchAreaID(corn));
        EXPECT_FALSE(guide.isEnableTouchAreaID(fence));
    }
    guide.reset();
    // The same fence answers again once no lesson is running, so it was the lesson that held it
    // back.
    EXPECT_TRUE(guide.isEnableTouchAreaID(fence));
}

// A name counts as unexplained until it is marked as done, even one that the game has no guide
// for.
TEST_F(GuideServiceTest, AFeatureIsExplainedOnce)
{
    EXPECT_FALSE(guide.isFeatureNeedFTUE(""));
    EXPECT_TRUE(guide.isFeatureNeedFTUE("a new tool"));
    guide.setFeatureFTUEDone("a new tool");
    EXPECT_FALSE(guide.isFeatureNeedFTUE("a new tool"));
}
