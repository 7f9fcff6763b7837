/*
 * The service that tells the rest of the game whether a guide or story is running, and starts or
 * ends them. Every query here answers false, so callers see a player who is not being guided.
 */
#include "Game/Guide/CGuideService.h"

#include "Engine/Platform/NotBuiltYet.h"

// With false, the popups and features that hold back during the guide are not held back.
bool CGuideService::isInGuideMode()
{
    NOT_BUILT_YET;
    return false;
}

void CGuideService::reset()
{
    NOT_BUILT_YET;
}

bool CGuideService::checkIfNeedShowGuide()
{
    NOT_BUILT_YET;
    return false;
}

void CGuideService::setStoryType(const char*)
{
    NOT_BUILT_YET;
}

bool CGuideService::showStoryIfNeed()
{
    NOT_BUILT_YET;
    return false;
}

void CGuideService::showIntroductionLayer()
{
    NOT_BUILT_YET;
}

bool CGuideService::isInStoryMode()
{
    NOT_BUILT_YET;
    return false;
}

bool CGuideService::showGuideLayerIfNeed()
{
    NOT_BUILT_YET;
    return false;
}

void CGuideService::guideFinished()
{
    NOT_BUILT_YET;
}

void CGuideService::enablePostActions()
{
    NOT_BUILT_YET;
}

void CGuideService::disablePostActions()
{
    NOT_BUILT_YET;
}

void CGuideService::stopDemoAnimation()
{
    NOT_BUILT_YET;
}

void CGuideService::showShopLayer()
{
    NOT_BUILT_YET;
}

bool CGuideService::getIsNeedShowOPGuide()
{
    NOT_BUILT_YET;
    return false;
}

// The flag is dropped: after a call with true, getIsNeedShowOPGuide still gives false.
void CGuideService::setIsNeedShowOPGuide(bool)
{
    NOT_BUILT_YET;
}

void CGuideService::onHoneyCollected(MakerUI*)
{
    NOT_BUILT_YET;
}
