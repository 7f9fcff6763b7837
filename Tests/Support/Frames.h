#pragma once

#include "Engine/Scene/Director.h"

#include <chrono>
#include <thread>

/// Runs frames without drawing until it is over. False after a time that only a fault takes, however busy the machine
/// is.
template <class Condition> bool runUntil(Condition isOver)
{
    const auto limit = std::chrono::steady_clock::now() + std::chrono::minutes(2);
    while (!isOver())
    {
        if (std::chrono::steady_clock::now() > limit)
            return false;
        engine::Director::instance()->updateScene(0.01f);
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    return true;
}
