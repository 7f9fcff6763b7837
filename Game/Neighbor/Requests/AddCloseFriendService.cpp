/*
 * A request built from an array and a C string, neither of which is kept; constructor and process
 * hold only the NOT_BUILT_YET marker.
 */
#include "Game/Neighbor/Requests/AddCloseFriendService.h"

#include "Engine/Platform/NotBuiltYet.h"

AddCloseFriendService::AddCloseFriendService(engine::Array*, const char*)
{
    NOT_BUILT_YET;
}

void AddCloseFriendService::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
