#include "Game/UI/Tip/CMaterialTapTipsLayerWithWarningMsg.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

CMaterialTapTipsLayerWithWarningMsg::CMaterialTapTipsLayerWithWarningMsg(int itemId, const char*, const char* tips,
                                                                         const char* name)
    : CMaterialTapTipsLayer(itemId, tips, name)
{
    NOT_BUILT_YET;
}

CMaterialTapTipsLayerWithWarningMsg* CMaterialTapTipsLayerWithWarningMsg::create(int, const char*, const char*,
                                                                                 const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CMaterialTapTipsLayerWithWarningMsg::init()
{
    NOT_BUILT_YET;
    return false;
}

engine::Size CMaterialTapTipsLayerWithWarningMsg::calculateTipsSize()
{
    NOT_BUILT_YET;
    return {};
}

bool CMaterialTapTipsLayerWithWarningMsg::addTipsMessage()
{
    NOT_BUILT_YET;
    return false;
}

void CMaterialTapTipsLayerWithWarningMsg::moveTipsBackgroundAndLabelBy(float)
{
    NOT_BUILT_YET;
}

void CMaterialTapTipsLayerWithWarningMsg::flipY()
{
    NOT_BUILT_YET;
}
