/*
 * Checks when the scheduler calls timers, updates and script functions, frame by frame. A test
 * schedules a method of Listener, lets RunningScene draw frames of a chosen length, and then reads
 * what the listener noted. Listener also runs the function in `then`, through which tests change
 * the scheduler from inside of a call. A new timer does not count the first frame after it is set,
 * so the sums below start one frame later.
 */
#include "Engine/Scene/Scheduler.h"

#include "Engine/Script/LuaEngine.h"
#include "Engine/Script/LuaStack.h"
#include "Engine/Script/ScriptClass.h"
#include "Tests/Engine/Scene/RunningScene.h"

#include <gtest/gtest.h>

#include <functional>
#include <lua.hpp>
#include <vector>

using namespace engine;

namespace
{
struct Listener : Object
{
    void hear(float dt)
    {
        times.push_back(dt);
        // A copy, as the call may clear `then` or release this listener; the function must outlive
        // both while it runs.
        if (const auto now = then)
            now();
    }
    void hearToo(float) { ++others; }
    void update(float) override
    {
        ++updates;
        if (then)
            then();
    }

    std::vector<float> times;
    std::function<void()> then;
    int others = 0;
    int updates = 0;
};

struct SchedulerTest : testing::Test
{
    /// The frames, counted from 0, in which the listener was called.
    std::vector<int> callsIn(int frames, double seconds)
    {
        std::vector<int> calls;
        for (int i = 0; i < frames; ++i)
        {
            const size_t before = listener->times.size();
            scene.frame(seconds);
            for (size_t call = before; call < listener->times.size(); ++call)
                calls.push_back(i);
        }
        return calls;
    }

    RunningScene scene;
    Scheduler* scheduler = scene.director->getScheduler();
    Ref<Listener> listener = Ref<Listener>::adopt(new Listener);
    Callback<float> hear = {listener.get(), &Listener::hear};
};
}

TEST_F(SchedulerTest, CallsAfterTheDelayThenEachInterval)
{
    const struct
    {
        float interval;
        unsigned repeat;
        float delay;
        double frame;
        std::vector<int> calls;
    } cases[] = {
        // What is scheduled between two frames belongs to the coming one, numbered 0, and never runs in it.
        {0.1f, 6, 0.1f, 0.1, {1, 2, 3, 4, 5, 6, 7}},
        {4, 1, 2, 1, {2, 6}},
        {0, 1, 2, 1, {2, 3}},
        {0, 0, 0, 1, {1}},
        {-1, Scheduler::forever, 0, 1, {1, 2, 3, 4, 5, 6, 7, 8, 9}},
        {1, Scheduler::forever, 0, 0.4, {3, 5, 8}},
        {1, Scheduler::forever, 0, 2.5, {1, 2, 3, 4, 5, 6, 7, 8, 9}},
    };
    // Worked out: with frames of 0.4 an interval of 1 is passed at 1.2 in frame 3; the 0.2 left
    // over count on, so frame 5 is next and then frame 8. Frames of 2.5 still give one call each,
    // with no catching up. An interval of -1 acts as 0.
    for (const auto& expected : cases)
    {
        scheduler->schedule(hear, expected.interval, expected.repeat, expected.delay);
        EXPECT_EQ(callsIn(10, expected.frame), expected.calls) << expected.interval << ' ' << expected.delay;
        scheduler->unscheduleAll(listener.get());
    }
}

TEST_F(SchedulerTest, SettingAgainStartsAfreshExceptForPlainRepeating)
{
    // Each round sets the delay of 1 back to its start, so 20 frames of 0.3 never reach it.
    for (int i = 0; i < 20; ++i)
    {
        scheduler->schedule(hear, 0, 0, 1);
        scene.frame(0.3);
    }
    EXPECT_TRUE(listener->times.empty());
    scheduler->unschedule(hear);

    // Plain repeating keeps its time instead: the first of the 21 frames does not count, and 20
    // times 0.25 makes 5 calls.
    for (int i = 0; i < 21; ++i)
    {
        scheduler->schedule(hear, 1);
        scene.frame(0.25);
    }
    EXPECT_EQ(listener->times, std::vector<float>(5, 1.0f));
}

TEST_F(SchedulerTest, CallBacksMayChangeAnyTimer)
{
    auto* const other = new Listener;
    const Callback<float> hearOther = {other, &Listener::hear};
    const Callback<float> hearToo = {listener.get(), &Listener::hearToo};
    scheduler->schedule(hear, 0);
    scheduler->schedule(hearOther, 0);
    scheduler->scheduleUpdate(other);

    listener->then = [&]
    {
        listener->then = nullptr;
        // This gives up the test's only reference while a timer and an update of `other` are still
        // set.
        other->release();
        scheduler->schedule(hearToo, 0);
        scheduler->unschedule(hear);
        scheduler->schedule(hear, 0, 0);
    };
    scene.frames(2, 0.1);
    EXPECT_EQ(listener->times.size(), 1u);
    EXPECT_EQ(listener->others, 0) << "scheduled in this frame";
    scene.frames(3, 0.1);
    EXPECT_EQ(listener->times.size(), 2u) << "one more time, as asked for";
    EXPECT_EQ(listener->others, 3);

    // The caller destroys itself.
    auto* const mortal = new Listener;
    mortal->then = [mortal] { mortal->release(); };
    scheduler->schedule({mortal, &Listener::hear}, 0);
    // Frame 1 makes the call that releases it; frame 2 must not call it again.
    scene.frames(3, 0.1);
}

TEST_F(SchedulerTest, UpdatesRunByPriorityAndBeforeTimers)
{
    std::string order;
    const Ref<Listener> others[] = {Ref<Listener>::adopt(new Listener), Ref<Listener>::adopt(new Listener)};
    listener->then = [&] { order += 't'; };
    others[0]->then = [&] { order += '0'; };
    others[1]->then = [&]
    {
        order += '1';
        scheduler->unscheduleUpdate(others[0]);
        // Set anew during its own update, it must not run twice in this frame, though 5 comes
        // after the current priority.
        scheduler->scheduleUpdate(others[1], 5);
    };
    scheduler->schedule(hear, 0);
    scheduler->scheduleUpdate(others[0], 1);
    scheduler->scheduleUpdate(others[1], -1);
    scene.frames(2, 0.1);
    EXPECT_EQ(order, "1t");
    scheduler->unscheduleAll(others[1].get());
    scene.frame(0.1);
    EXPECT_EQ(order, "1tt");
}

TEST_F(SchedulerTest, PausedTimersGoOnWhereTheyWere)
{
    scheduler->schedule(hear, 1);
    // Only the second frame counts, which leaves the timer at 0.6 of 1. The five paused frames add
    // nothing, and the next 0.6 makes 1.2, past the interval.
    scene.frames(2, 0.6);
    scheduler->pauseTarget(listener.get());
    scene.frames(5, 0.6);
    EXPECT_TRUE(listener->times.empty());
    scheduler->resumeTarget(listener.get());
    scene.frame(0.6);
    EXPECT_EQ(listener->times.size(), 1u);
}

TEST_F(SchedulerTest, CallsScriptFunctionsUntilTheyAreUnscheduled)
{
    LuaEngine* const lua = LuaEngine::instance();
    lua_State* const state = lua->getStack()->getState();
    ScriptEngine::setCurrent(lua);
    openScriptModule(state, "Engine");
    lua->executeString("calls = 0; scheduler = Director:instance():getScheduler() "
                       "timer = scheduler:scheduleScript(function() "
                       "  calls = calls + 1; if calls == 2 then scheduler:unscheduleScript(timer) end end) "
                       "scheduler:scheduleScript(function() calls = calls + 100 end, 0.2)");
    // Three of these frames count: the first function ends its own timer at its second call, and
    // 0.2 is reached once, giving 2 + 100. The frames after unscheduleAllScripts must add nothing.
    scene.frames(4, 0.1);
    scheduler->unscheduleAllScripts();
    scene.frames(4, 0.1);
    lua_getglobal(state, "calls");
    EXPECT_EQ(lua_tointeger(state, -1), 102);
    lua_pop(state, 1);
    lua->getStack()->reset();
    ScriptEngine::setCurrent(nullptr);
}
