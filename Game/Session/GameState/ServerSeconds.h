#pragma once

#include "Game/Session/GameState/QMGameStateController.h"
#include "Library/Util/NearestInt.h"

#include <cstdint>

/// The server's time in whole seconds.
inline int64_t getServerSeconds()
{
    return static_cast<int64_t>(QMGameStateController::getServerTime());
}

/// From now until that time, rounded up; below 1 when it has come. Some write "never" as 2099, which is more seconds
/// away than an int can count.
inline int secondsUntil(int64_t time)
{
    return nearestInt(time - getServerSeconds());
}
