/*
 * Runs the NOT_BUILT_YET macro on construction and on processing, leaving both arguments unread.
 */
#include "Game/Vip/GetVipPackData.h"

#include "Engine/Platform/NotBuiltYet.h"

GetVipPackData::GetVipPackData(int)
{
    NOT_BUILT_YET;
}

void GetVipPackData::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
