/*
 * Answers a close-friend request with two user ids and a decision.
 */
#include "Game/Message/Requests/AcceptCloseFriendWish.h"

#include "Engine/Platform/NotBuiltYet.h"

AcceptCloseFriendWish::AcceptCloseFriendWish(const char*, const char*, bool)
{
    NOT_BUILT_YET;
}

void AcceptCloseFriendWish::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
