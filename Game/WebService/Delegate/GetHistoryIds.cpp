/*
 * Defines GetHistoryIds' constructor and reply handler, both marked NOT_BUILT_YET.
 */
#include "Game/WebService/Delegate/GetHistoryIds.h"

#include "Engine/Platform/NotBuiltYet.h"

GetHistoryIds::GetHistoryIds(const char*, int)
{
    NOT_BUILT_YET;
}

void GetHistoryIds::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
