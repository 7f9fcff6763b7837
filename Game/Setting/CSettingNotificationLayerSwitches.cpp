/*
 * Holds the menu, theme and farm reload members of CSettingNotificationLayer, each of which runs
 * NOT_BUILT_YET.
 */
#include "Game/Setting/CSettingNotificationLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void CSettingNotificationLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void CSettingNotificationLayer::toggleHalloweenTheme()
{
    NOT_BUILT_YET;
}

void CSettingNotificationLayer::reloadFarm(float)
{
    NOT_BUILT_YET;
}
