#include "Game/HUD/HUDLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void HUDLayer::showMapEditButton(bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::showRoadCharmInspectBtn(bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::setRoadsEditorVisible(bool, bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::returnToRoadsEditMainUI()
{
    NOT_BUILT_YET;
}

void HUDLayer::highLightRoadsEditButton(int)
{
    NOT_BUILT_YET;
}

void HUDLayer::highLightRoadsEditButton(int, bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::updateRoadsLockStatus()
{
    NOT_BUILT_YET;
}

void HUDLayer::setRoadsEditWarningUIVisible(bool)
{
    NOT_BUILT_YET;
}

HUDRoadsEditPanel* HUDLayer::getRoadsEditPanel()
{
    NOT_BUILT_YET;
    return nullptr;
}

void HUDLayer::addRoadEditorGuideButton()
{
    NOT_BUILT_YET;
}

void HUDLayer::removeRoadEditorGuideButton()
{
    NOT_BUILT_YET;
}

void HUDLayer::roadEditorHelpBtnCallBack(engine::Object*)
{
    NOT_BUILT_YET;
}

void HUDLayer::addMapEditorGuideButton(bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::setupMapEditorGuideArrow()
{
    NOT_BUILT_YET;
}

void HUDLayer::mapEditorHelpBtnCallBack(engine::Object*)
{
    NOT_BUILT_YET;
}

void HUDLayer::hideRoadEditModeIcons()
{
    NOT_BUILT_YET;
}

void HUDLayer::hideMapEditModeIcons()
{
    NOT_BUILT_YET;
}
