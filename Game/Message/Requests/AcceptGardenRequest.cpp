/*
 * Answers a garden request, with the decision passed as a bool.
 */
#include "Game/Message/Requests/AcceptGardenRequest.h"

#include "Engine/Platform/NotBuiltYet.h"

AcceptGardenRequest::AcceptGardenRequest(const char*, bool)
{
    NOT_BUILT_YET;
}

void AcceptGardenRequest::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
