#include "Framework/Device/CPowerManagerAndroidImpl.h"

#include "Engine/Platform/Clock.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"

#include <gtest/gtest.h>

using namespace Zentik;

TEST(CPowerManager, NotesHowLongNobodyTouchesTheScreen)
{
    constexpr int64_t start = 1'500'000'000;
    const auto at = [](int64_t seconds) { engine::Clock::set((start + seconds) * 1'000'000); };
    engine::Scheduler* const scheduler = engine::Director::instance()->getScheduler();
    const auto tick = [&] { scheduler->update(20); };

    at(0);
    CPowerManagerAndroidImpl manager;
    manager.start();
    const struct
    {
        int seconds;
        int level;
    } steps[] = {{60, CPowerManager::Active},
                 {75, CPowerManager::Idle},
                 {70, CPowerManager::Idle},
                 {71, CPowerManager::LongIdle}};
    for (const auto& step : steps)
    {
        at(step.seconds);
        tick();
        EXPECT_EQ(manager.getIdleLevel(), step.level) << step.seconds;
    }

    manager.onAction();
    EXPECT_EQ(manager.getIdleLevel(), CPowerManager::Active);
    tick();
    EXPECT_EQ(manager.getIdleLevel(), CPowerManager::Active);

    manager.stop();
    at(1000);
    tick();
    EXPECT_EQ(manager.getIdleLevel(), CPowerManager::Active);
    engine::Clock::set(0);
}
