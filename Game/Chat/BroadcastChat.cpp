/*
 * A chat whose type is fixed to broadcast, with its own versions of adding a local message and
 * receiving one.
 */
#include "Game/Chat/BroadcastChat.h"
#include "Engine/Platform/NotBuiltYet.h"

// Callers supply just the id and the session. The type is always ChatType_Broadcast, so getType()
// returns 3.
BroadcastChat::BroadcastChat(int64_t xid, ChatSession* session) : Chat(ChatType_Broadcast, xid, session) {}

// By the header's rule, 0 means that there is no message id.
int64_t BroadcastChat::addLocalMessage(const char*, bool)
{
    NOT_BUILT_YET;
    return 0;
}

void BroadcastChat::receiveMessage(Zentik::MessageEntry*)
{
    NOT_BUILT_YET;
}
