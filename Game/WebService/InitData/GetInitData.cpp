/*
 * Names "retrieve_data" to GetInitDataBase and passes the three ids on unchanged; the reply
 * handler is marked NOT_BUILT_YET.
 */
#include "Game/WebService/InitData/GetInitData.h"

#include "Engine/Platform/NotBuiltYet.h"

GetInitData::GetInitData(const char* udid, const char* gcid, const char* snsid)
    : GetInitDataBase("retrieve_data", udid, gcid, snsid)
{
    NOT_BUILT_YET;
}

void GetInitData::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
