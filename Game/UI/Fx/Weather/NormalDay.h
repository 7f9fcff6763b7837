#pragma once

#include "Game/UI/Fx/Weather/WeatherBase.h"

/// A plain day, over after three ticks.
class NormalDay : public WeatherBase
{
public:
    NormalDay() : WeatherBase("NormalDay") {}
};
