/*
 * The phase updates, the weather's methods and the rainbow and twinkle helpers each run
 * NOT_BUILT_YET. createWeather() then returns null and initWeather() false, so a caller has to
 * check both.
 */
#include "Game/Fx/Weather/RainbowDay.h"

#include "Engine/Platform/NotBuiltYet.h"

void RainbowDayEnter::updateWeather()
{
    NOT_BUILT_YET;
}

void RainbowDayExecute::updateWeather()
{
    NOT_BUILT_YET;
}

void RainbowDayLeave::updateWeather()
{
    NOT_BUILT_YET;
}

WeatherBase* RainbowDay::createWeather()
{
    NOT_BUILT_YET;
    return nullptr;
}

RainbowDay::RainbowDay()
{
    NOT_BUILT_YET;
}

// Deletes the current phase through m_phase. WeatherSubTypeBase has a virtual destructor, so the
// base pointer is enough.
RainbowDay::~RainbowDay() = default;

void RainbowDay::setOption(const char*)
{
    NOT_BUILT_YET;
}

bool RainbowDay::initWeather()
{
    NOT_BUILT_YET;
    return false;
}

void RainbowDay::resetWeather()
{
    NOT_BUILT_YET;
}

void RainbowDay::drawWeather()
{
    NOT_BUILT_YET;
}

void RainbowDay::updateWeather()
{
    NOT_BUILT_YET;
}

const char* RainbowDay::getSubType() const
{
    NOT_BUILT_YET;
    return "";
}

void RainbowDay::onStateEnter()
{
    NOT_BUILT_YET;
}

void RainbowDay::onStateExecute()
{
    NOT_BUILT_YET;
}

void RainbowDay::onStateLeave()
{
    NOT_BUILT_YET;
}

void RainbowDay::updateRainbow()
{
    NOT_BUILT_YET;
}

void RainbowDay::addTwinkle(float, float)
{
    NOT_BUILT_YET;
}

// Takes no argument, so a call doesn't say which twinkle has ended.
void RainbowDay::finishedTwinkle()
{
    NOT_BUILT_YET;
}
