/*
 * Stores notices that aren't sent to the service, and hands arriving messages to scripts without
 * storing or counting them.
 */
#include "Game/Players/Chat/BroadcastChat.h"

#include "Framework/Messaging/MessageEntry.h"

BroadcastChat::BroadcastChat(int64_t xid, ChatSession* session) : Chat(Zentik::ChatType_Broadcast, xid, session) {}

int64_t BroadcastChat::addLocalMessage(const char* text, bool saveNow)
{
    Zentik::MessageEntry* const message = createMessage(getXId(), text, ChatMessageLocalNotice);
    message->setFromId(getXId());
    // Nothing will answer for a notice, so the waiting state from createMessage has to go.
    message->setMessageState(Zentik::MsgState_unkown);
    addMessage(message, false);
    if (saveNow)
        save();
    return message->getMessageId();
}

void BroadcastChat::receiveMessage(Zentik::MessageEntry* message)
{
    tellReceived(message);
}
