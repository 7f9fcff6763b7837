/*
 * Constructor and process run NOT_BUILT_YET; the list of strings passed in is not kept.
 */
#include "Game/Message/Requests/RejectAcceptGift.h"

#include "Engine/Platform/NotBuiltYet.h"

RejectAcceptGift::RejectAcceptGift(const std::vector<std::string>&)
{
    NOT_BUILT_YET;
}

void RejectAcceptGift::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
