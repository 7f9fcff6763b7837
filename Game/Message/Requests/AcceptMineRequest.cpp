/*
 * The constructor and process each run NOT_BUILT_YET alone and read none of their arguments.
 */
#include "Game/Message/Requests/AcceptMineRequest.h"

#include "Engine/Platform/NotBuiltYet.h"

AcceptMineRequest::AcceptMineRequest(const char*, int, bool)
{
    NOT_BUILT_YET;
}

void AcceptMineRequest::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
