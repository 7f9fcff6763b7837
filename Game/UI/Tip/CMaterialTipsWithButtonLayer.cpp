#include "Game/UI/Tip/CMaterialTipsWithButtonLayer.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

CMaterialTipsWithButtonLayer::CMaterialTipsWithButtonLayer(int itemId, bool, const char*, const char*, const char* tips,
                                                           const char* name)
    : CMaterialTapTipsLayer(itemId, tips, name)
{
    NOT_BUILT_YET;
}

CMaterialTipsWithButtonLayer* CMaterialTipsWithButtonLayer::create(int, bool, const char*, const char*, const char*,
                                                                   const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CMaterialTipsWithButtonLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CMaterialTipsWithButtonLayer::invokeCallback()
{
    NOT_BUILT_YET;
}

void CMaterialTipsWithButtonLayer::setExtraColor(const engine::Color3B&)
{
    NOT_BUILT_YET;
}

engine::Size CMaterialTipsWithButtonLayer::calculateTipsSize()
{
    NOT_BUILT_YET;
    return {};
}

void CMaterialTipsWithButtonLayer::onEnter()
{
    NOT_BUILT_YET;
}

bool CMaterialTipsWithButtonLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CMaterialTipsWithButtonLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CMaterialTipsWithButtonLayer::addButton()
{
    NOT_BUILT_YET;
}

void CMaterialTipsWithButtonLayer::addStockTip()
{
    NOT_BUILT_YET;
}

bool CMaterialTipsWithButtonLayer::addTipsMessage()
{
    NOT_BUILT_YET;
    return false;
}

void CMaterialTipsWithButtonLayer::moveTipsBackgroundAndLabelBy(float)
{
    NOT_BUILT_YET;
}

void CMaterialTipsWithButtonLayer::flipY()
{
    NOT_BUILT_YET;
}
