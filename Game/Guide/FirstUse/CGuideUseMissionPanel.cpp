/*
 * Holds the bodies of CGuideUseMissionPanel, each of which runs NOT_BUILT_YET. create() gives null
 * and init() gives false, and the timed methods ignore the seconds passed to them.
 */
#include "Game/Guide/FirstUse/CGuideUseMissionPanel.h"

#include "Engine/Platform/NotBuiltYet.h"

CGuideUseMissionPanel* CGuideUseMissionPanel::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CGuideUseMissionPanel::init()
{
    NOT_BUILT_YET;
    return false;
}

void CGuideUseMissionPanel::onEnter()
{
    NOT_BUILT_YET;
}

void CGuideUseMissionPanel::onExit()
{
    NOT_BUILT_YET;
}

void CGuideUseMissionPanel::onCreateLightSpot(float)
{
    NOT_BUILT_YET;
}

void CGuideUseMissionPanel::onLightLayerClosed(engine::Node*)
{
    NOT_BUILT_YET;
}

void CGuideUseMissionPanel::checkMissionPanelClosed(float)
{
    NOT_BUILT_YET;
}

void CGuideUseMissionPanel::onRemoveSelf(float)
{
    NOT_BUILT_YET;
}
