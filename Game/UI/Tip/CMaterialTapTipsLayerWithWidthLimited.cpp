#include "Game/UI/Tip/CMaterialTapTipsLayerWithWidthLimited.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

CMaterialTapTipsLayerWithWidthLimited::CMaterialTapTipsLayerWithWidthLimited(int itemId, const char* tips,
                                                                             const char* name, float)
    : CMaterialTapTipsLayer(itemId, tips, name)
{
    NOT_BUILT_YET;
}

CMaterialTapTipsLayerWithWidthLimited* CMaterialTapTipsLayerWithWidthLimited::create(int, const char*, const char*,
                                                                                     float)
{
    NOT_BUILT_YET;
    return nullptr;
}

CMaterialTapTipsLayerWithWidthLimited::~CMaterialTapTipsLayerWithWidthLimited() = default;

engine::Size CMaterialTapTipsLayerWithWidthLimited::calculateTipsSize()
{
    NOT_BUILT_YET;
    return {};
}

bool CMaterialTapTipsLayerWithWidthLimited::addTipsMessage()
{
    NOT_BUILT_YET;
    return false;
}

void CMaterialTapTipsLayerWithWidthLimited::adjustTipsBackgroundPosition()
{
    NOT_BUILT_YET;
}

void CMaterialTapTipsLayerWithWidthLimited::moveTipsBackgroundAndLabelBy(float)
{
    NOT_BUILT_YET;
}

void CMaterialTapTipsLayerWithWidthLimited::flipY()
{
    NOT_BUILT_YET;
}
