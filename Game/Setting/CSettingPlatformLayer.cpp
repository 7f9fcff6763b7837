/*
 * Defines the platform setting layer, with its login, alert and button members. Each runs
 * NOT_BUILT_YET; create then gives null and init gives false.
 */
#include "Game/Setting/CSettingPlatformLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

// The result is null and has to be tested before use.
CSettingPlatformLayer* CSettingPlatformLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CSettingPlatformLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CSettingPlatformLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CSettingPlatformLayer::onExit()
{
    NOT_BUILT_YET;
}

void CSettingPlatformLayer::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void CSettingPlatformLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void CSettingPlatformLayer::loginSNS()
{
    NOT_BUILT_YET;
}

void CSettingPlatformLayer::onUserAuth(bool)
{
    NOT_BUILT_YET;
}

void CSettingPlatformLayer::enableButtons(bool)
{
    NOT_BUILT_YET;
}

void CSettingPlatformLayer::adjustFont(engine::Label*, engine::MenuItem*)
{
    NOT_BUILT_YET;
}
