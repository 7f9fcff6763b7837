/*
 * Follows a loader by letting test steps and an owner write into one shared text, which take
 * returns and empties. An update begins the current step, and the step's result comes back through
 * onStepCompleted, which moves the loader on or leaves it waiting after an error. The text
 * therefore shows the exact order of starts, runs, ends and destructions.
 */
#include "Framework/GameLoad/GameLoader.h"

#include "Engine/Script/ScriptClass.h"
#include "Library/Debugging/CError.h"
#include "Tests/Support/Scripts.h"

#include <gtest/gtest.h>

#include <string>

using namespace Zentik;

namespace
{
std::string events;

struct Step : IGameLoadStep
{
    explicit Step(int type) : IGameLoadStep(type) {}
    ~Step() override { events += "~" + std::to_string(m_type) + " "; }
    void onStartStep(int type, int count) override
    {
        events += "start" + std::to_string(type) + "/" + std::to_string(count) + " ";
    }
    void execute() override { events += "run" + std::to_string(m_type) + " "; }
};

/// Has ended as soon as it begins, at the second attempt.
struct QuickStep : Step
{
    using Step::Step;
    void execute() override
    {
        Step::execute();
        // The first run only makes the step ready again, so the next update runs it once more. The
        // second run reports its completion from inside execute, and the loader may be released
        // before this call returns.
        if (m_attempts++ == 0)
            setReady(true);
        else
            m_delegate->onStepCompleted(nullptr, this);
    }
    int m_attempts = 0;
};

struct Owner : GameLoaderDelegate
{
    void endStep(GameLoader*) override { events += "step "; }
    void endProcess(GameLoader* ended) override
    {
        events += "end ";
        // Gives up the reference that came with new, although the loader is still in the middle of
        // this call. The pointer is cleared so that a test can see the end.
        ended->release();
        loader = nullptr;
    }
    GameLoader* loader = new GameLoader(this);
};

// Makes Step known to scripts as TestStep, derived from IGameLoadStep, so that queues and loaders
// there accept it.
const auto binding = engine::ScriptClass<Step, IGameLoadStep>("GameLoad", "TestStep").constructor<int>();

std::string take()
{
    return std::exchange(events, "");
}
}

TEST(GameLoader, RunsStepsOneAfterAnotherUntilOneFails)
{
    Owner owner;
    GameLoader* const loader = owner.loader;
    loader->start();
    EXPECT_EQ(loader->getCurrentStep(), nullptr);
    EXPECT_EQ(loader->getStepIndex(), -1);

    for (const int type : {1, 2})
        loader->addLoadStep(new Step(type));
    loader->addLoadStep(nullptr);
    loader->insertStep(new Step(0), 0);
    loader->insertStep(new Step(2), 9);
    // The steps are now 0, 1, 2, 2: null was ignored, and place 9 lies past the end and meant the
    // end. The first of the two equal types is found.
    EXPECT_EQ(loader->getStepIndex(2), 2);
    EXPECT_EQ(loader->getStepIndex(7), -1);

    loader->start();
    EXPECT_EQ(take(), "");
    loader->onUpdateLoader(0);
    // The step is under way, so a second update must not run it again.
    loader->onUpdateLoader(0);
    EXPECT_EQ(take(), "start0/4 run0 ");

    CError error(4, 7);
    loader->onStepCompleted(&error, loader->getCurrentStep());
    loader->onUpdateLoader(0);
    EXPECT_EQ(take(), "");
    // After an error, updates leave the step alone until it is made ready. It then begins from the
    // start, with onStartStep.
    loader->getCurrentStep()->setReady(true);
    loader->onUpdateLoader(0);
    EXPECT_EQ(take(), "start0/4 run0 ");

    // An error object with code 0 counts as success.
    error.setErrorCode(0);
    loader->onStepCompleted(&error, loader->getCurrentStep());
    EXPECT_EQ(take(), "step ");
    // Runs the step at once, without waiting for an update and without onStartStep.
    loader->gotoStep(3);
    EXPECT_EQ(loader->getStepIndex(), 3);
    EXPECT_EQ(take(), "run2 ");
    loader->onStepCompleted(nullptr, loader->getCurrentStep());
    // The last step brings endProcess instead of endStep. The owner then releases the loader,
    // which destroys its steps in their order.
    EXPECT_EQ(take(), "end ~0 ~1 ~2 ~2 ");
}

TEST(GameLoader, MayEndWhileItsLastStepBegins)
{
    Owner owner;
    auto* const step = new QuickStep(5);
    // QuickStep calls its delegate without a check, so one must be set before it runs.
    step->setDelegate(owner.loader);
    owner.loader->addLoadStep(step);
    owner.loader->start();
    owner.loader->onUpdateLoader(0);
    EXPECT_EQ(take(), "start5/1 run5 ");
    owner.loader->onUpdateLoader(0);
    EXPECT_EQ(take(), "start5/1 run5 end ~5 ");
    EXPECT_EQ(owner.loader, nullptr);
}

TEST(GameLoader, IsBuiltByScripts)
{
    ScriptServices services;
    const Scripts scripts(*services.getLuaService());
    scripts.run(R"(
        local queue = GameLoadQueue:new()
        queue:addStep(TestStep:new(1))
        queue:update():execute()
        note(queue:getCurrentStep():getType(), queue:currStep(), queue:stepCount(), tostring(queue:isCompleted()))
        queue:delete()

        local loader = GameLoader:new(nil)
        local step = TestStep:new(2)
        step:setDelegate(loader)
        loader:addLoadStep(step)
        loader:start()
        step:getDelegate():onStepCompleted(nil, step)
        loader:delete()
    )");
    // The queue counts as completed as soon as its only step has been handed out by update, even
    // before that step has run.
    EXPECT_EQ(scripts.takeNotes(), "1 1 1 true;");
    // Step 2 was reported complete without having run, as its loader got no update. Each step is
    // destroyed with its holder.
    EXPECT_EQ(take(), "run1 ~1 ~2 ");
}
