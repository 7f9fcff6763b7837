/*
 * Defines GetEMartStrangerData's constructor and reply handler, both marked NOT_BUILT_YET.
 */
#include "Game/WebService/InitData/GetEMartStrangerData.h"

#include "Engine/Platform/NotBuiltYet.h"

GetEMartStrangerData::GetEMartStrangerData(const char*)
{
    NOT_BUILT_YET;
}

void GetEMartStrangerData::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
