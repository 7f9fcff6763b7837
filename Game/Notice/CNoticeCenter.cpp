/*
 * Runs the NOT_BUILT_YET marker in each method and keeps nothing from the config;
 * showLoadingNoticeBoardIfNeeded() answers false.
 */
#include "Game/Notice/CNoticeCenter.h"

#include "Engine/Platform/NotBuiltYet.h"

void CNoticeCenter::reset()
{
    NOT_BUILT_YET;
}

void CNoticeCenter::parseConfig(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

bool CNoticeCenter::showLoadingNoticeBoardIfNeeded()
{
    NOT_BUILT_YET;
    return false;
}

void CNoticeCenter::setNotDisplayForToday()
{
    NOT_BUILT_YET;
}
