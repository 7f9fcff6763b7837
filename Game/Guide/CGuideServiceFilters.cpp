/*
 * Questions that other features put to the guide before they act. The answers are the permissive
 * ones: touching, moving and unlocked features give true, while checks for special treatment give
 * false.
 */
#include "Game/Guide/CGuideService.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Map/MapPosition.h"

bool CGuideService::isEnableTouchAreaID(int)
{
    NOT_BUILT_YET;
    return true;
}

bool CGuideService::canMoveObject(int)
{
    NOT_BUILT_YET;
    return true;
}

bool CGuideService::isNeedShowSoilHand()
{
    NOT_BUILT_YET;
    return false;
}

// Value-initialized for every id, so the result does not tell a known id from an unknown one.
MapPosition CGuideService::getFloatingAddPos(int)
{
    NOT_BUILT_YET;
    return {};
}

bool CGuideService::checkIfHaveObjectOnMap(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CGuideService::isPureGuideTaskID(int)
{
    NOT_BUILT_YET;
    return false;
}

bool CGuideService::isNoviceTask(int)
{
    NOT_BUILT_YET;
    return false;
}

bool CGuideService::isTaskNeedDownloadIcon(int)
{
    NOT_BUILT_YET;
    return false;
}

bool CGuideService::isFeatureUnlocked(const char*)
{
    NOT_BUILT_YET;
    return true;
}

bool CGuideService::isFeatureNeedFTUE(const char*)
{
    NOT_BUILT_YET;
    return false;
}

// Leaves isFeatureNeedFTUE unchanged; that gives false both before and after this call.
void CGuideService::setFeatureFTUEDone(const char*)
{
    NOT_BUILT_YET;
}
