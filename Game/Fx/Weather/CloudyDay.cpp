/*
 * The phase updates, the lightning and the weather itself each run NOT_BUILT_YET, after which
 * createWeather() returns null and initWeather() false. RainyDayV2.h is included because the
 * header only forward-declares RainyDayV2, while m_rain needs the full type to delete it.
 */
#include "Game/Fx/Weather/CloudyDay.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Fx/Weather/RainyDayV2.h"

void CloudyDayEnter::updateWeather()
{
    NOT_BUILT_YET;
}

void CloudyDayExecute::updateWeather()
{
    NOT_BUILT_YET;
}

void CloudyDayLeave::updateWeather()
{
    NOT_BUILT_YET;
}

void LightningAnimation::reset()
{
    NOT_BUILT_YET;
}

void LightningAnimation::update()
{
    NOT_BUILT_YET;
}

void LightningAnimation::draw()
{
    NOT_BUILT_YET;
}

WeatherBase* CloudyDay::createWeather()
{
    NOT_BUILT_YET;
    return nullptr;
}

CloudyDay::CloudyDay()
{
    NOT_BUILT_YET;
}

// Has to stay in this file, where RainyDayV2 is complete. The rain goes first and m_phase last, as
// members are destroyed in reverse order.
CloudyDay::~CloudyDay() = default;

void CloudyDay::setOption(const char*)
{
    NOT_BUILT_YET;
}

bool CloudyDay::initWeather()
{
    NOT_BUILT_YET;
    return false;
}

void CloudyDay::resetWeather()
{
    NOT_BUILT_YET;
}

void CloudyDay::drawWeather()
{
    NOT_BUILT_YET;
}

void CloudyDay::updateWeather()
{
    NOT_BUILT_YET;
}

const char* CloudyDay::getSubType() const
{
    NOT_BUILT_YET;
    return "";
}

void CloudyDay::onStateEnter()
{
    NOT_BUILT_YET;
}

void CloudyDay::onStateExecute()
{
    NOT_BUILT_YET;
}

void CloudyDay::onStateLeave()
{
    NOT_BUILT_YET;
}

void CloudyDay::initLightningAnimation()
{
    NOT_BUILT_YET;
}

void CloudyDay::moveClouds()
{
    NOT_BUILT_YET;
}

// The cloud comes before the bolt; both are ints, so swapping them compiles.
void CloudyDay::adjustLightningPos(int, int)
{
    NOT_BUILT_YET;
}
