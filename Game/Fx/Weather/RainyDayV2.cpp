/*
 * The phases, the drops and the weather each run NOT_BUILT_YET, after which createWeather()
 * returns null and initWeather() false.
 */
#include "Game/Fx/Weather/RainyDayV2.h"

#include "Engine/Platform/NotBuiltYet.h"

void RainyDayV2Enter::updateWeather()
{
    NOT_BUILT_YET;
}

// The one phase with a drawWeather() of its own; those of entering and leaving are empty.
void RainyDayV2Execute::drawWeather()
{
    NOT_BUILT_YET;
}

void RainyDayV2Execute::updateWeather()
{
    NOT_BUILT_YET;
}

void RainyDayV2Leave::updateWeather()
{
    NOT_BUILT_YET;
}

RainyDayV2::RainDrop::RainDrop()
{
    NOT_BUILT_YET;
}

// By the header's constants a fall is about 20 ticks, 1 / 0.05, and a splash 10, five frames of 2
// ticks.
void RainyDayV2::RainDrop::update()
{
    NOT_BUILT_YET;
}

void RainyDayV2::RainDrop::draw()
{
    NOT_BUILT_YET;
}

WeatherBase* RainyDayV2::createWeather()
{
    NOT_BUILT_YET;
    return nullptr;
}

RainyDayV2::RainyDayV2()
{
    NOT_BUILT_YET;
}

// The sprites in RainDrop are static raw pointers, so this doesn't release them.
RainyDayV2::~RainyDayV2() = default;

void RainyDayV2::setOption(const char*)
{
    NOT_BUILT_YET;
}

bool RainyDayV2::initWeather()
{
    NOT_BUILT_YET;
    return false;
}

void RainyDayV2::resetWeather()
{
    NOT_BUILT_YET;
}

void RainyDayV2::drawWeather()
{
    NOT_BUILT_YET;
}

void RainyDayV2::updateWeather()
{
    NOT_BUILT_YET;
}

const char* RainyDayV2::getSubType() const
{
    NOT_BUILT_YET;
    return "";
}

void RainyDayV2::onStateEnter()
{
    NOT_BUILT_YET;
}

void RainyDayV2::onStateExecute()
{
    NOT_BUILT_YET;
}

void RainyDayV2::onStateLeave()
{
    NOT_BUILT_YET;
}

void RainyDayV2::updateRain()
{
    NOT_BUILT_YET;
}

void RainyDayV2::drawRain()
{
    NOT_BUILT_YET;
}
