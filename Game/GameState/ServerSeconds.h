#pragma once

#include "Game/GameState/QMGameStateController.h"

#include <cstdint>

/// The server's time in whole seconds.
inline int64_t getServerSeconds()
{
    return static_cast<int64_t>(QMGameStateController::getServerTime());
}
