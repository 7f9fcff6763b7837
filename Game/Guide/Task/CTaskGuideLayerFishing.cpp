/*
 * Holds the fishing handlers that updateStep() calls, and disableLightLayer(). Each body runs
 * NOT_BUILT_YET and leaves m_nStep as it is.
 */
#include "Game/Guide/Task/CTaskGuideLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void CTaskGuideLayer::disableLightLayer()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateFishingFeatureGuide()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateNetFishingFeatureGuide()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::showFishingGuide()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateTaskGoFishing()
{
    NOT_BUILT_YET;
}
