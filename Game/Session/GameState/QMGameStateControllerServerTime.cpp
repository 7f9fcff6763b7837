#include "Game/Session/GameState/QMGameStateController.h"

#include "Engine/Platform/SteadyClock.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Session/GameState/ServerTime.h"

#include <algorithm>
#include <cmath>
#include <limits>

// All in seconds.
static double s_offset = 0;    ///< by which the server's clock is ahead
static double s_loginTime = 0; ///< what the server said last
static double s_heldTime = 0;  ///< the time stands here until the clock has come so far

/// Not by the phone's clock: setting that must neither ripen the farm nor stop it.
static double getLocalTime()
{
    return static_cast<double>(engine::SteadyClock::now()) / 1e6;
}

double QMGameStateController::getServerTime()
{
    return std::max(s_heldTime, getLocalTime() + s_offset);
}

bool QMGameStateController::syncServerTime(double time)
{
    // A reply without a time says 0. One that the game's records can't hold is no time either.
    if (!(time > 0 && time < std::numeric_limits<int>::max()))
        return true;
    const double current = getServerTime();
    if (s_loginTime > 0)
    {
        const int tolerated = GlobalData::instance()->getConfigData()->getServerTimeMaxDiff();
        if (tolerated > 0 && std::abs(time - current) >= tolerated)
            return false;
        s_heldTime = time < current ? current : 0;
    }
    s_loginTime = time;
    s_offset = time - getLocalTime();
    return true;
}

void forgetServerTime()
{
    s_loginTime = s_heldTime = 0;
}

double QMGameStateController::getLoginServerTime()
{
    return s_loginTime;
}
