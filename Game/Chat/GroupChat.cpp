/*
 * Fixes the chat type as group in the Chat base and answers with constants: sendMessage gives null
 * and both text changes give false. Messages received or added are neither stored nor freed here.
 */
#include "Game/Chat/GroupChat.h"
#include "Engine/Platform/NotBuiltYet.h"

GroupChat::GroupChat(int64_t xid, ChatSession* session) : Chat(ChatType_Group, xid, session) {}

Zentik::MessageEntry* GroupChat::sendMessage(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void GroupChat::receiveMessage(Zentik::MessageEntry*)
{
    NOT_BUILT_YET;
}

void GroupChat::addMessage(Zentik::MessageEntry*, bool)
{
    NOT_BUILT_YET;
}

bool GroupChat::setMessageStrByFromId(int64_t, int64_t, const char*)
{
    NOT_BUILT_YET;
    return false;
}

bool GroupChat::setMessageStrByFromIdAndTime(int64_t, int, const char*)
{
    NOT_BUILT_YET;
    return false;
}

void GroupChat::onMessageSentDone(Zentik::SendGroupMessage*)
{
    NOT_BUILT_YET;
}
