/*
 * Defines GetCurrentMessageCount's constructor, its reply and failure handlers and
 * setFarmStatusData, all marked NOT_BUILT_YET and none returning a result.
 */
#include "Game/WebService/Delegate/GetCurrentMessageCount.h"

#include "Engine/Platform/NotBuiltYet.h"

GetCurrentMessageCount::GetCurrentMessageCount()
{
    NOT_BUILT_YET;
}

void GetCurrentMessageCount::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetCurrentMessageCount::onWebRequestFailed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}

void GetCurrentMessageCount::setFarmStatusData(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
