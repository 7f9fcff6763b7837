/*
 * Runs one weather at a time from a timer of 30 ticks a second. Each tick updates the present
 * weather; once its subtype is empty, endWeather() removes it and startNextWeather() looks for
 * another in the same tick, first in m_next and then at the front of the queue. A requested
 * weather therefore starts on a tick and not inside the call that asks for it.
 */
#include "Game/UI/Fx/Weather/WeatherLayer.h"

#include "Game/Common/GlobalData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Fx/Weather/WeatherBase.h"

#include <utility>

WeatherLayer::WeatherLayer() = default;

WeatherLayer::~WeatherLayer() = default;

bool WeatherLayer::init()
{
    if (!Layer::init())
        return false;
    schedule({this, &WeatherLayer::updateWeather}, 1.0f / 30);
    return true;
}

WeatherLayer::WeatherNode WeatherLayer::nodeOf(const char* type, const char* option)
{
    return {type ? type : "", option ? option : ""};
}

void WeatherLayer::changeWeather(const char* type, const char* option, bool force)
{
    m_next = nodeOf(type, option);
    if (!m_weather)
        return;
    if (!force)
    {
        m_weather->onStateLeave();
        return;
    }
    // This path doesn't go through endWeather(), so no sigWeatherStopped is sent.
    stopWeatherSound();
    GlobalData::instance()->setWeatherAudioEffect("");
    m_weather.reset();
}

void WeatherLayer::addWeatherNode(const char* type, const char* option)
{
    m_queue.push_back(nodeOf(type, option));
}

void WeatherLayer::clearWeatherNode()
{
    // The present weather plays on, and one requested through changeWeather() still follows it.
    m_queue.clear();
    schedule({this, &WeatherLayer::updateWeather}, 1.0f / 30);
}

void WeatherLayer::resetWeather()
{
    if (m_weather)
        m_weather->resetWeather();
}

std::string WeatherLayer::getType() const
{
    return m_weather ? m_weather->getType() : "";
}

std::string WeatherLayer::getSubType() const
{
    return m_weather ? m_weather->getSubType() : "";
}

void WeatherLayer::updateWeather(float)
{
    if (m_weather)
    {
        m_weather->updateWeather();
        if (!getSubType().empty())
            return;
        endWeather();
    }
    startNextWeather();
}

void WeatherLayer::endWeather()
{
    // getType() reads from m_weather, so the signal has to go out before the reset.
    getApp()->getEventCenter()->sigWeatherStopped(getType());
    stopWeatherSound();
    GlobalData::instance()->setWeatherAudioEffect("");
    m_weather.reset();
    if (!m_queue.empty())
        return;
    FX::releaseRainResource();
    GlobalData::instance()->setIsRaining(false);
}

void WeatherLayer::startNextWeather()
{
    // The exchange empties m_next, so a request plays once and the queue gets its turn afterwards.
    WeatherNode next = std::exchange(m_next, {});
    if (next.type.empty())
    {
        if (m_queue.empty())
            return;
        next = m_queue.front();
        m_queue.pop_front();
    }
    m_weather = createWeather(next.type);
    // An unknown name is dropped here, and the next tick tries the following entry.
    if (!m_weather)
        return;
    m_weather->setOption(next.option);
    if (!m_weather->initWeather())
        return;
    m_lastType = next.type;
    m_weather->onStateEnter();
    getApp()->getEventCenter()->sigWeatherStarted(next.type);
}

void WeatherLayer::refresh()
{
    if (m_weather)
        m_weather->drawWeather();
}

void WeatherLayer::onExit()
{
    // The weather object outlives the exit, so its sound has to be stopped separately.
    stopWeatherSound();
    Layer::onExit();
}
