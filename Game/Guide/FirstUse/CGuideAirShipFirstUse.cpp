/*
 * Holds the bodies of CGuideAirShipFirstUse, each of which runs NOT_BUILT_YET. create() gives null
 * and init() gives false, so a caller needs a null test before it uses the layer. The light spot
 * callbacks call nothing else in the class.
 */
#include "Game/Guide/FirstUse/CGuideAirShipFirstUse.h"

#include "Engine/Platform/NotBuiltYet.h"

CGuideAirShipFirstUse* CGuideAirShipFirstUse::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CGuideAirShipFirstUse::init()
{
    NOT_BUILT_YET;
    return false;
}

void CGuideAirShipFirstUse::guideButtonPressed()
{
    NOT_BUILT_YET;
}

void CGuideAirShipFirstUse::showLightPot(const engine::Point&, const engine::Point&)
{
    NOT_BUILT_YET;
}

void CGuideAirShipFirstUse::onEnter()
{
    NOT_BUILT_YET;
}

void CGuideAirShipFirstUse::onExit()
{
    NOT_BUILT_YET;
}

void CGuideAirShipFirstUse::onCreateLightSpot()
{
    NOT_BUILT_YET;
}

void CGuideAirShipFirstUse::onLightLayerClosed(engine::Node*)
{
    NOT_BUILT_YET;
}

void CGuideAirShipFirstUse::onRemoveSelf(float)
{
    NOT_BUILT_YET;
}
