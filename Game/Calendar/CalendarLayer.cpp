/*
 * Definitions for the calendar tab: scene entry, touches, cell lookup, payment and progress. The
 * big reward and last month groups of the same class are in CalendarLayerBigReward.cpp and
 * CalendarLayerLastMonth.cpp, so a change to the class can span three source files. Bodies run the
 * NOT_BUILT_YET macro and then return null, false, 0 or an empty handler where a result is due.
 */
#include "Game/Calendar/CalendarLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CalendarLayer::CalendarLayer()
{
    NOT_BUILT_YET;
}

CalendarLayer::~CalendarLayer() = default;

bool CalendarLayer::initWithNode(engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void CalendarLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CalendarLayer::onExit()
{
    NOT_BUILT_YET;
}

void CalendarLayer::refresh()
{
    NOT_BUILT_YET;
}

bool CalendarLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CalendarLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CalendarLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CalendarLayer::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

// The braces build a default MenuHandler, so the result names no method of this panel.
engine::MenuHandler CalendarLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

// Static in the header, so it can be asked without a panel and can't read m_today.
bool CalendarLayer::isTodayGot()
{
    NOT_BUILT_YET;
    return false;
}

// A caller has to test for null before using the cell.
CalendarCell* CalendarLayer::getCell(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

int CalendarLayer::getMissedCount()
{
    NOT_BUILT_YET;
    return 0;
}

void CalendarLayer::onStatusChange(CalendarCell*)
{
    NOT_BUILT_YET;
}

void CalendarLayer::refreshBtnOk()
{
    NOT_BUILT_YET;
}

void CalendarLayer::updateCumulativeProgress()
{
    NOT_BUILT_YET;
}

// A caller has to check the result before handing out what was to be paid for.
bool CalendarLayer::deductMoney(int, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void CalendarLayer::addRewardToGiftBox(int)
{
    NOT_BUILT_YET;
}

void CalendarLayer::loadCells()
{
    NOT_BUILT_YET;
}

int CalendarLayer::getWeekRowNum(int, int)
{
    NOT_BUILT_YET;
    return 0;
}

// Returns nothing in spite of its name, so a caller gets no time from it.
void CalendarLayer::getDealineTime()
{
    NOT_BUILT_YET;
}

void CalendarLayer::takeTodayReward(engine::Object*)
{
    NOT_BUILT_YET;
}
