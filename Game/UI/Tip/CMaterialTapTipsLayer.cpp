#include "Game/UI/Tip/CMaterialTapTipsLayer.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

CMaterialTapTipsLayer* CMaterialTapTipsLayer::create(int, const char*, const char*, float)
{
    NOT_BUILT_YET;
    return nullptr;
}

CMaterialTapTipsLayer::CMaterialTapTipsLayer(int, const char*, const char*)
{
    NOT_BUILT_YET;
}

CMaterialTapTipsLayer::~CMaterialTapTipsLayer() = default;

bool CMaterialTapTipsLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CMaterialTapTipsLayer::adjustTapTipsPosition(engine::Touch*)
{
    NOT_BUILT_YET;
}

void CMaterialTapTipsLayer::adjustTapTipsPosition(const engine::Point&)
{
    NOT_BUILT_YET;
}

void CMaterialTapTipsLayer::removeTapTipsLayer(float)
{
    NOT_BUILT_YET;
}

void CMaterialTapTipsLayer::setCloseTime(float)
{
    NOT_BUILT_YET;
}

void CMaterialTapTipsLayer::setTodoData(engine::Dictionary*)
{
    NOT_BUILT_YET;
}

void CMaterialTapTipsLayer::setMessageFont(const CFontManager::fontConfig&)
{
    NOT_BUILT_YET;
}

bool CMaterialTapTipsLayer::addMaskLayer()
{
    NOT_BUILT_YET;
    return false;
}

engine::Size CMaterialTapTipsLayer::calculateTipsSize()
{
    NOT_BUILT_YET;
    return {};
}

void CMaterialTapTipsLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CMaterialTapTipsLayer::onExit()
{
    NOT_BUILT_YET;
}

bool CMaterialTapTipsLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CMaterialTapTipsLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CMaterialTapTipsLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

bool CMaterialTapTipsLayer::addTipsMessage()
{
    NOT_BUILT_YET;
    return false;
}

void CMaterialTapTipsLayer::adjustTipsBackgroundPosition()
{
    NOT_BUILT_YET;
}

void CMaterialTapTipsLayer::moveTipsBackgroundAndLabelBy(float)
{
    NOT_BUILT_YET;
}

void CMaterialTapTipsLayer::flipY()
{
    NOT_BUILT_YET;
}

bool CMaterialTapTipsLayer::getMaterialNameAndTips()
{
    NOT_BUILT_YET;
    return false;
}

bool CMaterialTapTipsLayer::addTipsBackground()
{
    NOT_BUILT_YET;
    return false;
}

bool CMaterialTapTipsLayer::isTouchInEmptyArea(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

void CMaterialTapTipsLayer::appearWithAnimation()
{
    NOT_BUILT_YET;
}

void CMaterialTapTipsLayer::doRemoveInstance()
{
    NOT_BUILT_YET;
}

void CMaterialTapTipsLayer::updateTodoBtn()
{
    NOT_BUILT_YET;
}

void CMaterialTapTipsLayer::onTodoPressed(engine::Object*)
{
    NOT_BUILT_YET;
}
