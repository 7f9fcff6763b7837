/*
 * Checks a load step that holds the game back until the player's queued actions are saved. The
 * fixture is both the action queue and the step's delegate, so one object sends, answers and
 * counts completions. While an action waits, touches are off; its answer turns them on, sets the
 * step's scene and ends the step.
 */
#include "Game/Session/GameState/LoadStep/GameLoadWaitPostReturn.h"

#include "Engine/Input/TouchDispatcher.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Tests/Support/ActionQueue.h"

#include <memory>

namespace
{
class WaitForSaves : public ActionQueue, public Zentik::IGameLoadStepDeleagate
{
protected:
    WaitForSaves() { step->setDelegate(this); }
    void onStepCompleted(Zentik::CError*, Zentik::IGameLoadStep*) override { ++ends; }

    static bool canTouch() { return engine::Director::instance()->getTouchDispatcher()->isDispatchEvents(); }
    static SceneType getScene() { return currentScene(); }

    // Held by pointer so that a test can destroy the step while it waits.
    std::unique_ptr<GameLoadWaitPostReturn> step = std::make_unique<GameLoadWaitPostReturn>(SceneTypeSecondFarm);
    int ends = 0;
};
}

TEST_F(WaitForSaves, GoesOnWhenAllActionsAreSaved)
{
    act("fish");
    step->execute();
    EXPECT_EQ(sent(), "MobileDataHandler.handle: fish");
    EXPECT_FALSE(canTouch());
    EXPECT_EQ(ends, 0);
    answer("{}");
    EXPECT_TRUE(canTouch());
    EXPECT_EQ(ends, 1);
    EXPECT_EQ(getScene(), SceneTypeSecondFarm);

    step->execute();
    EXPECT_EQ(ends, 2) << "nothing waits";
}

TEST_F(WaitForSaves, ALoadThatIsGivenUpGivesTheTouchesBack)
{
    act("fish");
    step->execute();
    // The action is still unanswered here, so the destructor has to undo the touch lock, and the
    // later answer must neither complete a step nor change the scene.
    step.reset();
    EXPECT_TRUE(canTouch());
    answer("{}");
    EXPECT_EQ(ends, 0);
    EXPECT_EQ(getScene(), SceneTypeDefault);
}
