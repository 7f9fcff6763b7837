#include "Game/Message/Requests/GetMoreGiftRequests.h"

#include "Engine/Platform/NotBuiltYet.h"

GetMoreGiftRequests::GetMoreGiftRequests()
{
    NOT_BUILT_YET;
}

void GetMoreGiftRequests::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

bool GetMoreGiftRequests::process(const char*)
{
    NOT_BUILT_YET;
    return false;
}
