/*
 * Sends chat text to one other player and takes in the outcome. An ordinary message is posted and
 * then kept, while a push-only one is posted and not kept.
 */
#include "Game/Players/Chat/P2PChat.h"

#include "Framework/Messaging/MessageEntry.h"
#include "Game/Players/Chat/PostMessage.h"

P2PChat::P2PChat(int64_t xid, ChatSession* session) : Chat(Zentik::ChatType_P2P, xid, session) {}

Zentik::MessageEntry* P2PChat::sendMessage(const char* text)
{
    Zentik::MessageEntry* const message = Chat::sendMessage(text);
    // The handler's parameter picks the kind of request, here SendMessage.
    postMessage(message, this, &P2PChat::onMessageSentDone);
    keepSent(message);
    return message;
}

void P2PChat::sendPushMsg(const char* text)
{
    postMessage<Zentik::SendMessage>(createMessage(getXId(), text, ChatMessagePushOnly));
}

void P2PChat::onMessageSentDone(Zentik::SendMessage* request)
{
    onMessageSent(request->getResult(), request->getMessage());
}
