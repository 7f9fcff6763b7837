#include "Game/Fishing/Panels/CFishingAchievementLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CFishingAchievementLayer* CFishingAchievementLayer::create(bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

CFishingAchievementLayer::CFishingAchievementLayer()
{
    NOT_BUILT_YET;
}

CFishingAchievementLayer::~CFishingAchievementLayer() = default;

void CFishingAchievementLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CFishingAchievementLayer::onExit()
{
    NOT_BUILT_YET;
}

bool CFishingAchievementLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CFishingAchievementLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CFishingAchievementLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CFishingAchievementLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CFishingAchievementLayer::close()
{
    NOT_BUILT_YET;
}

bool CFishingAchievementLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

bool CFishingAchievementLayer::init(bool)
{
    NOT_BUILT_YET;
    return false;
}

bool CFishingAchievementLayer::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

engine::MenuHandler CFishingAchievementLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

engine::ControlHandler CFishingAchievementLayer::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

void CFishingAchievementLayer::selectType(int)
{
    NOT_BUILT_YET;
}

void CFishingAchievementLayer::selectCaughtFish()
{
    NOT_BUILT_YET;
}

void CFishingAchievementLayer::turnPages(bool)
{
    NOT_BUILT_YET;
}

void CFishingAchievementLayer::flipPageAnimation(bool)
{
    NOT_BUILT_YET;
}

void CFishingAchievementLayer::updateCells(bool)
{
    NOT_BUILT_YET;
}

void CFishingAchievementLayer::updateIndicators()
{
    NOT_BUILT_YET;
}

void CFishingAchievementLayer::updateIndicator()
{
    NOT_BUILT_YET;
}

void CFishingAchievementLayer::updateFishTypeBtn(int)
{
    NOT_BUILT_YET;
}

void CFishingAchievementLayer::clearAllCells()
{
    NOT_BUILT_YET;
}

void CFishingAchievementLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void CFishingAchievementLayer::setTipPanelContent()
{
    NOT_BUILT_YET;
}

void CFishingAchievementLayer::showTipPanel(float)
{
    NOT_BUILT_YET;
}

void CFishingAchievementLayer::hideTipPanel()
{
    NOT_BUILT_YET;
}
