/*
 * Feeds the power manager frames of equal length and checks the idle level it reports after each,
 * and how an action, a pause and a stop act on it.
 */
#include "Framework/Device/CPowerManagerAndroidImpl.h"

#include "Tests/Engine/Scene/RunningScene.h"

#include <gmock/gmock.h>

using namespace Zentik;
using testing::ElementsAre;

TEST(CPowerManager, NotesHowLongNobodyTouchesTheScreen)
{
    constexpr int Active = CPowerManager::Active;
    constexpr int Idle = CPowerManager::Idle;
    constexpr int LongIdle = CPowerManager::LongIdle;

    RunningScene scene;
    CPowerManagerAndroidImpl manager;
    const auto levelsIn = [&](int frames)
    {
        std::vector<int> levels;
        for (int i = 0; i < frames; ++i)
        {
            scene.frame(20);
            levels.push_back(manager.getIdleLevel());
        }
        return levels;
    };

    manager.start();
    // In steps of 20 the fourth frame makes 80 and brings Idle, the fifth makes 100 and brings
    // LongIdle, which then stays.
    EXPECT_THAT(levelsIn(6), ElementsAre(Active, Active, Active, Idle, LongIdle, LongIdle));
    manager.onAction();
    EXPECT_EQ(manager.getIdleLevel(), Active);
    EXPECT_THAT(levelsIn(4), ElementsAre(Active, Active, Active, Idle));
    // Idle was just reached, so this shows that a pause alone leads back to Active.
    manager.pause();
    EXPECT_EQ(manager.getIdleLevel(), Active);
    manager.stop();
    EXPECT_THAT(levelsIn(2), ElementsAre(Active, Active));
}
