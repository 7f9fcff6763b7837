/*
 * Defines the CruisersUtil functions, whose bodies are the NOT_BUILT_YET macro, with 0 or false
 * after it where a result is due.
 */
#include "Game/OuterMapObject/CruisersUtil.h"

#include "Engine/Platform/NotBuiltYet.h"

int CruisersUtil::getMyCruiserLevel()
{
    NOT_BUILT_YET;
    return 0;
}

void CruisersUtil::setMyCruiserLevel(int)
{
    NOT_BUILT_YET;
}

int CruisersUtil::getFinishedOrderCount()
{
    NOT_BUILT_YET;
    return 0;
}

void CruisersUtil::getNewCruiserComponent(int, int)
{
    NOT_BUILT_YET;
}

bool CruisersUtil::isCruiserComponentUnlocked(int, int)
{
    NOT_BUILT_YET;
    return false;
}

void CruisersUtil::syncSelfCruisers(const char*)
{
    NOT_BUILT_YET;
}

void CruisersUtil::showCruisesUnlockGuideIfNeed()
{
    NOT_BUILT_YET;
}

void CruisersUtil::showCruiserLayerWithName(const char*, const char*)
{
    NOT_BUILT_YET;
}

bool CruisersUtil::isCruiserUnlocked()
{
    NOT_BUILT_YET;
    return false;
}
