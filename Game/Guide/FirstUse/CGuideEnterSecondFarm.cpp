/*
 * Holds the bodies of CGuideEnterSecondFarm, which run NOT_BUILT_YET; create() gives null and
 * init() false.
 */
#include "Game/Guide/FirstUse/CGuideEnterSecondFarm.h"

#include "Engine/Platform/NotBuiltYet.h"

CGuideEnterSecondFarm* CGuideEnterSecondFarm::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CGuideEnterSecondFarm::init()
{
    NOT_BUILT_YET;
    return false;
}

void CGuideEnterSecondFarm::guideButtonPressed()
{
    NOT_BUILT_YET;
}
