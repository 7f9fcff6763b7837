/*
 * createWeather() returns null for any name, and getWeatherList() an empty list.
 */
#include "Game/Fx/Weather/WeatherBase.h"

#include "Engine/Platform/NotBuiltYet.h"

WeatherBase* createWeather(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

std::vector<std::string> getWeatherList()
{
    NOT_BUILT_YET;
    return {};
}
