#include "Game/Common/BackKey/Inspector.h"

#include "Engine/Platform/NotBuiltYet.h"

Inspector* Inspector::instance()
{
    NOT_BUILT_YET;
    return nullptr;
}

void Inspector::addInspectObj(CActionToSysBar*)
{
    NOT_BUILT_YET;
}

void Inspector::removeInspectObj(CActionToSysBar*)
{
    NOT_BUILT_YET;
}
