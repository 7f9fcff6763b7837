/*
 * Fixes the chat type as P2P in the Chat base. sendMessage answers null, so callers must test the
 * result.
 */
#include "Game/Chat/P2PChat.h"
#include "Engine/Platform/NotBuiltYet.h"

P2PChat::P2PChat(int64_t xid, ChatSession* session) : Chat(ChatType_P2P, xid, session) {}

Zentik::MessageEntry* P2PChat::sendMessage(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void P2PChat::sendPushMsg(const char*)
{
    NOT_BUILT_YET;
}

void P2PChat::onMessageSentDone(Zentik::SendMessage*)
{
    NOT_BUILT_YET;
}
