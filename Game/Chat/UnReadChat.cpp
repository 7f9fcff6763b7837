/*
 * Takes its chat type from the caller, where the group, P2P and pet team chats fix their own in
 * the constructor. Both send methods answer null, whatever the id or text, so test the result.
 */
#include "Game/Chat/UnReadChat.h"
#include "Engine/Platform/NotBuiltYet.h"

UnReadChat::UnReadChat(int type, int64_t xid, ChatSession* session) : Chat(type, xid, session) {}

void UnReadChat::save()
{
    NOT_BUILT_YET;
}

void UnReadChat::open()
{
    NOT_BUILT_YET;
}

void UnReadChat::close()
{
    NOT_BUILT_YET;
}

void UnReadChat::receiveMessage(Zentik::MessageEntry*)
{
    NOT_BUILT_YET;
}

void UnReadChat::endCheckOfflineMessages(Zentik::MessageView*)
{
    NOT_BUILT_YET;
}

Zentik::MessageEntry* UnReadChat::sendGroupMessage(int64_t, const char*, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

Zentik::MessageEntry* UnReadChat::sendDefinedMessage(int64_t, const char*, int)
{
    NOT_BUILT_YET;
    return nullptr;
}
