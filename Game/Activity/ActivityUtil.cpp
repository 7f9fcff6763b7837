/*
 * Collects the activity-dependent factors for harvests, fishing, mastery, costs and times,
 * together with the icon check and the circus animation. Each factor method returns 0 without
 * consulting a running activity, and the two that take a name give the same answer for every name.
 * No value is remembered between calls.
 */
#include "Game/Activity/ActivityUtil.h"

#include "Engine/Platform/NotBuiltYet.h"

void ActivityUtil::checkActivityHUDIconStatus()
{
    NOT_BUILT_YET;
}

bool ActivityUtil::hasActivityProcessing()
{
    NOT_BUILT_YET;
    return false;
}

int ActivityUtil::getCropsHarvestFactor()
{
    NOT_BUILT_YET;
    // Zero is not the neutral factor. A caller that multiplies 12 crops by it gets 0, whereas a
    // factor of 1 would leave the 12 unchanged.
    return 0;
}

int ActivityUtil::getTreeHarvestFactor()
{
    NOT_BUILT_YET;
    return 0;
}

int ActivityUtil::getFishingResultFactor()
{
    NOT_BUILT_YET;
    return 0;
}

int ActivityUtil::getMasteryPointFactor()
{
    NOT_BUILT_YET;
    return 0;
}

float ActivityUtil::getAnimalMachineCostTimeFactor()
{
    NOT_BUILT_YET;
    // The integer 0 is converted to 0.0f on return. Used as a divisor it would not raise an error
    // in the usual floating-point arithmetic but give infinity or NaN, so a caller should only
    // divide after a test.
    return 0;
}

float ActivityUtil::getAnimalMachineCostOpFactor()
{
    NOT_BUILT_YET;
    return 0;
}

float ActivityUtil::getSeafoodHouseBonusRate()
{
    NOT_BUILT_YET;
    return 0;
}

float ActivityUtil::getZeppelinCostTimeFactor()
{
    NOT_BUILT_YET;
    return 0;
}

float ActivityUtil::getFlowersInGardenCostTimeFactor()
{
    NOT_BUILT_YET;
    return 0;
}

float ActivityUtil::getMoveToBarFactor(const char*)
{
    NOT_BUILT_YET;
    return 0;
}

float ActivityUtil::getActivityOpCostFactor(const char*)
{
    NOT_BUILT_YET;
    return 0;
}

void ActivityUtil::circusRunAnimation()
{
    NOT_BUILT_YET;
}

void ActivityUtil::circusStopAnimation()
{
    NOT_BUILT_YET;
}
