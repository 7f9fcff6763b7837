#include "Game/UI/Tip/CSpecificTapTips.h"

#include "Engine/Platform/NotBuiltYet.h"

CSpecificTapTips::CSpecificTapTips(int itemId, const char*, engine::Array*, const char*, const char* tips,
                                   const char* name)
    : CMaterialTapTipsLayerWithWarningMsg(itemId, "", tips, name)
{
    NOT_BUILT_YET;
}

CSpecificTapTips* CSpecificTapTips::create(int, const char*, engine::Array*, const char*, const char*, const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CSpecificTapTips::init()
{
    NOT_BUILT_YET;
    return false;
}

void CSpecificTapTips::setPosition(const engine::Point&)
{
    NOT_BUILT_YET;
}

bool CSpecificTapTips::addFieldTips()
{
    NOT_BUILT_YET;
    return false;
}

bool CSpecificTapTips::addTipsMessage()
{
    NOT_BUILT_YET;
    return false;
}
