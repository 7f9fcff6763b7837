/*
 * WeatherBase.h is needed here because the layer's header only forward-declares WeatherBase, and
 * m_weather can't delete an incomplete type.
 */
#include "Game/Fx/Weather/WeatherLayer.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Fx/Weather/WeatherBase.h"

WeatherLayer::WeatherLayer()
{
    NOT_BUILT_YET;
}

// Defaulted here and not in the header, for the same reason.
WeatherLayer::~WeatherLayer() = default;

bool WeatherLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

// Type comes before option; both are C strings, so swapping them compiles.
void WeatherLayer::changeWeather(const char*, const char*, bool)
{
    NOT_BUILT_YET;
}

void WeatherLayer::addWeatherNode(const char*, const char*)
{
    NOT_BUILT_YET;
}

void WeatherLayer::clearWeatherNode()
{
    NOT_BUILT_YET;
}

void WeatherLayer::resetWeather()
{
    NOT_BUILT_YET;
}

// Returned by value, so the caller's string outlives a change of weather.
std::string WeatherLayer::getType() const
{
    NOT_BUILT_YET;
    return {};
}

std::string WeatherLayer::getSubType() const
{
    NOT_BUILT_YET;
    return {};
}

WeatherBase* WeatherLayer::getCurrentWeather() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void WeatherLayer::updateWeather(float)
{
    NOT_BUILT_YET;
}

void WeatherLayer::refresh()
{
    NOT_BUILT_YET;
}

void WeatherLayer::onExit()
{
    NOT_BUILT_YET;
}
