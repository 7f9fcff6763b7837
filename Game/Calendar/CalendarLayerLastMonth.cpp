/*
 * Definitions for the calendar tab's last month offer, from setup and countdown to purchase and
 * closing. Each body is the NOT_BUILT_YET macro, and none calls another.
 */
#include "Game/Calendar/CalendarLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void CalendarLayer::initLastMonthReward()
{
    NOT_BUILT_YET;
}

void CalendarLayer::showLastMonth(bool)
{
    NOT_BUILT_YET;
}

void CalendarLayer::updateLastMonthCountDown()
{
    NOT_BUILT_YET;
}

void CalendarLayer::buyLastMonthReward()
{
    NOT_BUILT_YET;
}

void CalendarLayer::closeLastMonthOffer()
{
    NOT_BUILT_YET;
}
