/*
 * Holds CTaskGuideLayer's steps around neighbors and the drift bottle; their bodies are the
 * NOT_BUILT_YET macro alone and touch no guide state themselves.
 */
#include "Game/Guide/Task/CTaskGuideLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void CTaskGuideLayer::updateVisitVavuzu()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateGuideNeighborAddFertilizer()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateGoBackHome()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateShowDriftBottle()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::showArrowToNeighborBtn()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::showArrowToDriftBottle()
{
    NOT_BUILT_YET;
}
