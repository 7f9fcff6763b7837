/*
 * The phase updates and the weather's methods each run NOT_BUILT_YET. createWeather() then returns
 * null and initWeather() false, so a caller has to check both.
 */
#include "Game/Fx/Weather/NormalDay.h"

#include "Engine/Platform/NotBuiltYet.h"

void NormalDayEnter::updateWeather()
{
    NOT_BUILT_YET;
}

void NormalDayExecute::updateWeather()
{
    NOT_BUILT_YET;
}

void NormalDayLeave::updateWeather()
{
    NOT_BUILT_YET;
}

WeatherBase* NormalDay::createWeather()
{
    NOT_BUILT_YET;
    return nullptr;
}

void NormalDay::setOption(const char*)
{
    NOT_BUILT_YET;
}

bool NormalDay::initWeather()
{
    NOT_BUILT_YET;
    return false;
}

void NormalDay::drawWeather()
{
    NOT_BUILT_YET;
}

void NormalDay::updateWeather()
{
    NOT_BUILT_YET;
}

// Returns a bare pointer that the caller must not free.
const char* NormalDay::getSubType() const
{
    NOT_BUILT_YET;
    return "";
}

void NormalDay::onStateEnter()
{
    NOT_BUILT_YET;
}

void NormalDay::onStateExecute()
{
    NOT_BUILT_YET;
}

void NormalDay::onStateLeave()
{
    NOT_BUILT_YET;
}
