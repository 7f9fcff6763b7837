/*
 * Takes one C string and a reply object and reads neither; both bodies hold only the NOT_BUILT_YET
 * marker.
 */
#include "Game/Neighbor/Requests/UserPullBackRequest.h"

#include "Engine/Platform/NotBuiltYet.h"

UserPullBackRequest::UserPullBackRequest(const char*)
{
    NOT_BUILT_YET;
}

void UserPullBackRequest::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
