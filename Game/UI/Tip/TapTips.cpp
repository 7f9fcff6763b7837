#include "Game/UI/Tip/TapTips.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

TapTips* TapTips::create(engine::Node*, const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

TapTips::TapTips(engine::Node*, const char*)
{
    NOT_BUILT_YET;
}

TapTips::~TapTips() = default;

bool TapTips::init()
{
    NOT_BUILT_YET;
    return false;
}

void TapTips::removeTapTipsLayer(float)
{
    NOT_BUILT_YET;
}

void TapTips::setMessageFont(const CFontManager::fontConfig&)
{
    NOT_BUILT_YET;
}

void TapTips::onEnter()
{
    NOT_BUILT_YET;
}

void TapTips::onExit()
{
    NOT_BUILT_YET;
}

bool TapTips::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void TapTips::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void TapTips::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

engine::Size TapTips::calculateTipsSize()
{
    NOT_BUILT_YET;
    return {};
}

bool TapTips::isTouchInEmptyArea(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

bool TapTips::addMaskLayer()
{
    NOT_BUILT_YET;
    return false;
}

bool TapTips::addTipsMessage()
{
    NOT_BUILT_YET;
    return false;
}

bool TapTips::addTipsBackground()
{
    NOT_BUILT_YET;
    return false;
}

void TapTips::appearWithAnimation()
{
    NOT_BUILT_YET;
}

void TapTips::doRemoveInstance()
{
    NOT_BUILT_YET;
}
