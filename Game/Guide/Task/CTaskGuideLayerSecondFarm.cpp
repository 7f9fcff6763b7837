/*
 * Holds CTaskGuideLayer's second farm and helicopter steps; each body is the NOT_BUILT_YET macro
 * alone, with no state handled here.
 */
#include "Game/Guide/Task/CTaskGuideLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void CTaskGuideLayer::updateSecondFarm0()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::onCloseDadLetter(engine::Object*)
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateSecondFarm1()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateGoToSecondFarm()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateHelicopterGuide()
{
    NOT_BUILT_YET;
}
