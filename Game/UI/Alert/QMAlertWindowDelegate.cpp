#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include "Engine/Platform/NotBuiltYet.h"

QMAlertWindowLuaDelegate* QMAlertWindowLuaDelegate::create(int, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void QMAlertWindowLuaDelegate::destroy(QMAlertWindowLuaDelegate*)
{
    NOT_BUILT_YET;
}

void QMAlertWindowLuaDelegate::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}
