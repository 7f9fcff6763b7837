#pragma once

#include "Engine/Platform/Clock.h"

/// The wall clock in milliseconds.
struct CTickCounter
{
    static long long getNowTime() { return engine::Clock::milliseconds(); }
};
