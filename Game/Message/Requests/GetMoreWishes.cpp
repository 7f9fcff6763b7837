#include "Game/Message/Requests/GetMoreWishes.h"

#include "Engine/Platform/NotBuiltYet.h"

GetMoreWishes::GetMoreWishes()
{
    NOT_BUILT_YET;
}

void GetMoreWishes::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

bool GetMoreWishes::process(const char*)
{
    NOT_BUILT_YET;
    return false;
}
