#include "Game/HUD/HUDLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void HUDLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void HUDLayer::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void HUDLayer::guideButtonPressed()
{
    NOT_BUILT_YET;
}

CGuideIntroductionLayer* HUDLayer::delayShowHint(float, int, const char*, const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void HUDLayer::showHint(engine::Node*, void*)
{
    NOT_BUILT_YET;
}

void HUDLayer::showLockingHint(const std::string&, const engine::Point&)
{
    NOT_BUILT_YET;
}

void HUDLayer::showExperienceBank()
{
    NOT_BUILT_YET;
}

void HUDLayer::showFarmStatus()
{
    NOT_BUILT_YET;
}

void HUDLayer::switchToSecondFarm(const engine::Point&)
{
    NOT_BUILT_YET;
}

void HUDLayer::openRoadEditor(int)
{
    NOT_BUILT_YET;
}
