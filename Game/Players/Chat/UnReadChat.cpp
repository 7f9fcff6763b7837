/*
 * Passes incoming messages on without storing them, and sends messages to a group or player named
 * in the call. The empty overrides of open and endCheckOfflineMessages keep the base class from
 * doing its own work there.
 */
#include "Game/Players/Chat/UnReadChat.h"

#include "Engine/Script/ScriptClass.h"
#include "Framework/Messaging/MessageEntry.h"
#include "Game/Players/Chat/PostMessage.h"

UnReadChat::UnReadChat(int type, int64_t xid, ChatSession* session) : Chat(type, xid, session) {}

void UnReadChat::open() {}

void UnReadChat::receiveMessage(Zentik::MessageEntry* message)
{
    tellReceived(message);
}

void UnReadChat::endCheckOfflineMessages(Zentik::MessageView*) {}

Zentik::MessageEntry* UnReadChat::sendGroupMessage(int64_t groupId, const char* text, int messageType)
{
    Zentik::MessageEntry* const message = createMessage(groupId, text, messageType);
    // No handler is connected, so this chat does not hear whether the send succeeded.
    postMessage<Zentik::SendGroupMessage>(message);
    // Group messages go through keepSent; those of sendDefinedMessage do not.
    keepSent(message);
    return message;
}

Zentik::MessageEntry* UnReadChat::sendDefinedMessage(int64_t xid, const char* text, int messageType)
{
    Zentik::MessageEntry* const message = createMessage(xid, text, messageType);
    postMessage<Zentik::SendMessage>(message);
    return message;
}

static const auto binding = engine::ScriptClass<UnReadChat, Chat>("Game", "UnReadChat")
                                .method("sendGroupMessage", &UnReadChat::sendGroupMessage)
                                .method("sendDefinedMessage", &UnReadChat::sendDefinedMessage);
