/*
 * Links an area object with the windows about its limited duration. There are separate methods for
 * too little time, for expiry and for buying a new one. Clicks come back through two
 * clickedButtonAtIndex() overloads, which differ in the type of window that was answered.
 */
#include "Game/MapObject/Popups/AreaBaseLimitDurationDelegate.h"

#include "Engine/Platform/NotBuiltYet.h"

AreaBaseLimitDurationDelegate* AreaBaseLimitDurationDelegate::create(AreaBase*)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBaseLimitDurationDelegate::AreaBaseLimitDurationDelegate()
{
    NOT_BUILT_YET;
}

AreaBaseLimitDurationDelegate::~AreaBaseLimitDurationDelegate() = default;

void AreaBaseLimitDurationDelegate::setAreaBase(AreaBase*)
{
    NOT_BUILT_YET;
}

void AreaBaseLimitDurationDelegate::showNotEnoughTimeWindow()
{
    NOT_BUILT_YET;
}

void AreaBaseLimitDurationDelegate::showExpiredWindow()
{
    NOT_BUILT_YET;
}

void AreaBaseLimitDurationDelegate::showBuyNewOneWindow()
{
    NOT_BUILT_YET;
}

// The check window version has a bool as third argument. The number of arguments alone sets it
// apart from the alert version, so a default for that bool could make a call with a null window
// ambiguous.
void AreaBaseLimitDurationDelegate::clickedButtonAtIndex(int, QMCheckWindow*, bool)
{
    NOT_BUILT_YET;
}

void AreaBaseLimitDurationDelegate::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}
