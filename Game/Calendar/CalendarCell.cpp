/*
 * Definitions for one calendar day: its date, status, reward requests and tips. Each body runs the
 * NOT_BUILT_YET macro, and create and init then return null and false. The inline getters in the
 * header read the cell's own fields, which start as locked and day 0.
 */
#include "Game/Calendar/CalendarCell.h"

#include "Engine/Platform/NotBuiltYet.h"

// Null is a possible result, so test it before setting a date or a delegate.
CalendarCell* CalendarCell::create(float)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CalendarCell::init()
{
    NOT_BUILT_YET;
    return false;
}

void CalendarCell::onEnter()
{
    NOT_BUILT_YET;
}

void CalendarCell::onExit()
{
    NOT_BUILT_YET;
}

void CalendarCell::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void CalendarCell::setDate(int, int, int)
{
    NOT_BUILT_YET;
}

void CalendarCell::setCalendarDelegate(CalendarLayer*)
{
    NOT_BUILT_YET;
}

void CalendarCell::takeReward()
{
    NOT_BUILT_YET;
}

void CalendarCell::retrieveRewardByRc(bool)
{
    NOT_BUILT_YET;
}

void CalendarCell::showTips()
{
    NOT_BUILT_YET;
}

void CalendarCell::changeStatus(DailyGiftStatus)
{
    NOT_BUILT_YET;
}

void CalendarCell::requestTakeReward()
{
    NOT_BUILT_YET;
}

void CalendarCell::requestRetriveByRC()
{
    NOT_BUILT_YET;
}

void CalendarCell::loadConfig()
{
    NOT_BUILT_YET;
}

// The three strings are plain pointers. Code that needs one after the call returns has to copy it.
void CalendarCell::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}
