/*
 * The constructor and the data overload of process run NOT_BUILT_YET and store nothing.
 */
#include "Game/Message/Requests/DealSpecialInvite.h"

#include "Engine/Platform/NotBuiltYet.h"

DealSpecialInvite::DealSpecialInvite(const char*, int, bool)
{
    NOT_BUILT_YET;
}

void DealSpecialInvite::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
