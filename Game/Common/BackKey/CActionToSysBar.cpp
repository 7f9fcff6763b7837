#include "Game/Common/BackKey/CActionToSysBar.h"

#include "Engine/Platform/NotBuiltYet.h"

CActionToSysBar::~CActionToSysBar()
{
    NOT_BUILT_YET;
}

void CActionToSysBar::addToInspector()
{
    NOT_BUILT_YET;
}

void CActionToSysBar::removeFromInspector()
{
    NOT_BUILT_YET;
}

void CActionToSysBar::registerBackFun(int)
{
    NOT_BUILT_YET;
}

void CActionToSysBar::unregisterBackFun()
{
    NOT_BUILT_YET;
}

void CActionToSysBar::disableScriptFun()
{
    NOT_BUILT_YET;
}
