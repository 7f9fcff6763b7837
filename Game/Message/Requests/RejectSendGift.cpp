/*
 * The constructor and process are NOT_BUILT_YET bodies that keep nothing from their arguments.
 */
#include "Game/Message/Requests/RejectSendGift.h"

#include "Engine/Platform/NotBuiltYet.h"

RejectSendGift::RejectSendGift(const char*)
{
    NOT_BUILT_YET;
}

void RejectSendGift::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
