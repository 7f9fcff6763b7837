#include "Game/UI/Tip/CScrollTipsLayerData.h"

#include "Engine/Platform/NotBuiltYet.h"

CScrollTipsDataLua* CScrollTipsDataLua::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CScrollTipsDataLua::init()
{
    NOT_BUILT_YET;
    return false;
}

void CScrollTipsDataLua::addTipsData(int, const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void CScrollTipsDataLua::setTitle(const char*)
{
    NOT_BUILT_YET;
}
