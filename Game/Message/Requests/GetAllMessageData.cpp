/*
 * Constructor and process consist of NOT_BUILT_YET; the answer object is not read.
 */
#include "Game/Message/Requests/GetAllMessageData.h"

#include "Engine/Platform/NotBuiltYet.h"

GetAllMessageData::GetAllMessageData()
{
    NOT_BUILT_YET;
}

void GetAllMessageData::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
