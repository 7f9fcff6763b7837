/*
 * Constructor and process are NOT_BUILT_YET bodies that leave their arguments unread.
 */
#include "Game/Message/Requests/AcceptSysGift.h"

#include "Engine/Platform/NotBuiltYet.h"

AcceptSysGift::AcceptSysGift(const char*, const char*)
{
    NOT_BUILT_YET;
}

void AcceptSysGift::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
