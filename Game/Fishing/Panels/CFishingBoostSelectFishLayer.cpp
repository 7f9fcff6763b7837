#include "Game/Fishing/Panels/CFishingBoostSelectFishLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CFishingBoostSelectFishLayer* CFishingBoostSelectFishLayer::create(StoreData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

CFishingBoostSelectFishLayer::CFishingBoostSelectFishLayer(StoreData*)
{
    NOT_BUILT_YET;
}

CFishingBoostSelectFishLayer::~CFishingBoostSelectFishLayer() = default;

bool CFishingBoostSelectFishLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CFishingBoostSelectFishLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CFishingBoostSelectFishLayer::onExit()
{
    NOT_BUILT_YET;
}

void CFishingBoostSelectFishLayer::willClose(float)
{
    NOT_BUILT_YET;
}

void CFishingBoostSelectFishLayer::close()
{
    NOT_BUILT_YET;
}

void CFishingBoostSelectFishLayer::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

engine::MenuHandler CFishingBoostSelectFishLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

engine::ControlHandler CFishingBoostSelectFishLayer::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

bool CFishingBoostSelectFishLayer::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void CFishingBoostSelectFishLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void CFishingBoostSelectFishLayer::scrollViewDidScroll(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

void CFishingBoostSelectFishLayer::scrollViewDidEndMoving(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

void CFishingBoostSelectFishLayer::scrollViewTouchBegan(const engine::Point&)
{
    NOT_BUILT_YET;
}

void CFishingBoostSelectFishLayer::scrollViewTouchEnd(const engine::Point&)
{
    NOT_BUILT_YET;
}

void CFishingBoostSelectFishLayer::setCurrentCell(int)
{
    NOT_BUILT_YET;
}

CFishCell* CFishingBoostSelectFishLayer::getCurrCell(float)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CFishingBoostSelectFishLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void CFishingBoostSelectFishLayer::addIcon(const char*, engine::Node*)
{
    NOT_BUILT_YET;
}

void CFishingBoostSelectFishLayer::updateFishName()
{
    NOT_BUILT_YET;
}

void CFishingBoostSelectFishLayer::updateArrow()
{
    NOT_BUILT_YET;
}

void CFishingBoostSelectFishLayer::onProductChanged(int, SceneType)
{
    NOT_BUILT_YET;
}
