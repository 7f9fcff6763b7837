#include "Engine/Platform/Clock.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Session/GameState/QMGameStateController.h"

#include <gtest/gtest.h>

namespace
{
/// Each test begins with a server whose time is the device's, whatever earlier ones were told.
class ServerTimeOfEachTest : public testing::EmptyTestEventListener
{
    void OnTestStart(const testing::TestInfo&) override
    {
        const auto sync = &QMGameStateController::syncServerTime;
        if (!QMGameStateController::getLoginServerTime())
            return;
        GlobalData::instance()->getConfigData()->setServerTimeMaxDiff(0);
        // The time never runs backwards, so the two clocks meet in 1970.
        sync(QMGameStateController::getServerTime() + 1);
        engine::Clock::set(1'000'000);
        sync(1);
        engine::Clock::set(0);
    }
};

const bool isListening = []
{
    testing::UnitTest::GetInstance()->listeners().Append(new ServerTimeOfEachTest);
    return true;
}();
}
