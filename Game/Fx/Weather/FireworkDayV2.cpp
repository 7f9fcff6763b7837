/*
 * The three phase updates and the weather's own methods each run NOT_BUILT_YET. createWeather()
 * then returns null and initWeather() false, so a caller has to check both.
 */
#include "Game/Fx/Weather/FireworkDayV2.h"

#include "Engine/Platform/NotBuiltYet.h"

void FireworkDayV2Enter::updateWeather()
{
    NOT_BUILT_YET;
}

void FireworkDayV2Execute::updateWeather()
{
    NOT_BUILT_YET;
}

void FireworkDayV2Leave::updateWeather()
{
    NOT_BUILT_YET;
}

WeatherBase* FireworkDayV2::createWeather()
{
    NOT_BUILT_YET;
    return nullptr;
}

FireworkDayV2::FireworkDayV2()
{
    NOT_BUILT_YET;
}

// m_phase is a unique_ptr, so the current phase is deleted together with the weather.
FireworkDayV2::~FireworkDayV2() = default;

// The argument is a bare pointer, whereas m_option is a std::string, which must not be built from
// null.
void FireworkDayV2::setOption(const char*)
{
    NOT_BUILT_YET;
}

bool FireworkDayV2::initWeather()
{
    NOT_BUILT_YET;
    return false;
}

void FireworkDayV2::resetWeather()
{
    NOT_BUILT_YET;
}

void FireworkDayV2::drawWeather()
{
    NOT_BUILT_YET;
}

void FireworkDayV2::updateWeather()
{
    NOT_BUILT_YET;
}

const char* FireworkDayV2::getSubType() const
{
    NOT_BUILT_YET;
    return "";
}

void FireworkDayV2::onStateEnter()
{
    NOT_BUILT_YET;
}

void FireworkDayV2::onStateExecute()
{
    NOT_BUILT_YET;
}

void FireworkDayV2::onStateLeave()
{
    NOT_BUILT_YET;
}
