/*
 * Queues tasks for small plots and checks the order in which they start and finish, with and
 * without a progress bar. Each plot writes "+" on starting and "-" on finishing to one shared
 * string, so a single comparison shows the whole sequence. The queue is a singleton: what one test
 * leaves in it would reach the next, so the fixture empties both.
 */
#include "Game/Objects/TaskQueue.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Files/Files.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

using engine::Ref;

namespace
{
std::string events;

struct Plot : engine::Object
{
    explicit Plot(const char* plotName) : name(plotName) {}
    // The queue doesn't keep a plot alive, so a plot has to withdraw its tasks before its
    // callbacks point to nothing.
    ~Plot() override { TaskQueue::instance()->removeAppropriateTaskObject(this); }
    void start(engine::Object*) { events += name + "+ "; }
    void finish(engine::Object*) { events += name + "- "; }
    void queue(engine::Node* parent, bool skipBar = false)
    {
        engine::Dictionary* const parameters = engine::Dictionary::create();
        parameters->setObject(engine::String::create("Harvesting"), "name");
        TaskQueue::instance()->addTask({this, &Plot::start}, {this, &Plot::finish}, parent, {}, parameters, skipBar);
    }
    std::string name;
};

struct TaskQueueTest : testing::Test
{
    TaskQueueTest()
    {
        engine::Files::addSearchPath("images");
        services->getGraphicsContext()->init();
        services->getTextureManager()->loadTextureSheet("general.plist");
        events.clear();
    }
    // This runs before the members are destroyed, while the stage and services that the tasks may
    // use still exist.
    ~TaskQueueTest() override { TaskQueue::instance()->flushTaskQueue(); }

    GameServices services;
    Stage stage{{1138, 640}};
    Ref<engine::Node> hud = engine::Node::create();
};
}

TEST_F(TaskQueueTest, RunsOneAfterAnotherBehindTheirBars)
{
    stage.add(hud);
    const auto a = Ref<Plot>::adopt(new Plot("a"));
    const auto b = Ref<Plot>::adopt(new Plot("b"));
    a->queue(hud);
    b->queue(hud, true);
    a->queue(hud);
    // The first task starts within the call that queues it. The other two wait, so there is one
    // bar.
    EXPECT_EQ(events, "a+ ");
    EXPECT_EQ(hud->getChildCount(), 1);
    TaskQueue::instance()->updateProgressBarPosition({569, 320});
    stage.run(20);
    stage.save("progress_bar");
    EXPECT_EQ(events, "a+ ");
    stage.run(25);
    // The first bar ends between steps 20 and 45. The task without a bar then starts and finishes
    // at once, and the third begins in the same run.
    EXPECT_EQ(events, "a+ a- b+ b- a+ ");
    stage.run(45);
    EXPECT_EQ(events, "a+ a- b+ b- a+ a- ");
    EXPECT_EQ(hud->getChildCount(), 0);
}

TEST_F(TaskQueueTest, WhoGoesIsNotCalledAndLetsTheNextStart)
{
    stage.add(hud);
    auto a = Ref<Plot>::adopt(new Plot("a"));
    const auto b = Ref<Plot>::adopt(new Plot("b"));
    a->queue(hud);
    b->queue(hud);
    stage.run(5);
    // This drops the last reference. The destructor takes the running task out, so "a-" never
    // comes and b starts straight away.
    a = nullptr;
    EXPECT_EQ(events, "a+ b+ ");
    EXPECT_EQ(hud->getChildCount(), 1);
    // Flushing drops the running task without finishing it, unlike finishAll().
    TaskQueue::instance()->flushTaskQueue();
    stage.run(60);
    EXPECT_EQ(events, "a+ b+ ");
    EXPECT_EQ(hud->getChildCount(), 0);
    EXPECT_FALSE(TaskQueue::instance()->isTaskProcessing());
}

TEST_F(TaskQueueTest, FinishesAllWhenTheFarmIsLeft)
{
    stage.add(hud);
    const auto a = Ref<Plot>::adopt(new Plot("a"));
    const auto b = Ref<Plot>::adopt(new Plot("b"));
    a->queue(hud);
    b->queue(hud);
    a->queue(hud);
    stage.run(5);
    TaskQueue::instance()->finishAll();
    // The waiting tasks are started too before they are finished, so each start has its end.
    EXPECT_EQ(events, "a+ a- b+ b- a+ a- ");
    EXPECT_EQ(hud->getChildCount(), 0);
    // Were a timer of the finished tasks still going, it would add to the events here.
    stage.run(60);
    b->queue(hud);
    EXPECT_EQ(events, "a+ a- b+ b- a+ a- b+ ");
}

TEST_F(TaskQueueTest, GoesOnWhenABarHasGoneWithItsLayer)
{
    stage.add(hud);
    const auto a = Ref<Plot>::adopt(new Plot("a"));
    a->queue(hud);
    stage.run(5);
    // The bar goes without the queue being told. The next task queued finds that out, and the
    // stranded one is finished before it starts.
    hud->removeAllChildren();
    a->queue(hud);
    EXPECT_EQ(events, "a+ a- a+ ");
}
