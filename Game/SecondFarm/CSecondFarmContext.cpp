/*
 * Answers false to each question about unlocking and guides, after the NOT_BUILT_YET macro. The
 * setters and parseConfig run the macro alone and leave their arguments unread.
 */
#include "Game/SecondFarm/CSecondFarmContext.h"

#include "Engine/Platform/NotBuiltYet.h"

bool CSecondFarmContext::isUnlocked()
{
    NOT_BUILT_YET;
    return false;
}

bool CSecondFarmContext::needShowUnlockGuild()
{
    NOT_BUILT_YET;
    return false;
}

bool CSecondFarmContext::getUnlockGuideCompleted()
{
    NOT_BUILT_YET;
    return false;
}

void CSecondFarmContext::setUnlockGuideCompleted()
{
    NOT_BUILT_YET;
}

bool CSecondFarmContext::getNeedEnterSFGuide()
{
    NOT_BUILT_YET;
    return false;
}

void CSecondFarmContext::setNeedEnterSFGuide(bool)
{
    NOT_BUILT_YET;
}

void CSecondFarmContext::parseConfig(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
