/*
 * Sends a group's messages, takes in those that are pushed, and changes stored texts by their
 * sender. The result of sending comes back through onMessageSentDone(), which unpacks the request
 * for the common code in Chat.
 */
#include "Game/Players/Chat/GroupChat.h"

#include "Engine/Script/ScriptClass.h"
#include "Framework/Messaging/MessageEntry.h"
#include "Game/Players/Chat/PostMessage.h"

GroupChat::GroupChat(int64_t xid, ChatSession* session) : Chat(Zentik::ChatType_Group, xid, session) {}

Zentik::MessageEntry* GroupChat::sendMessage(const char* text)
{
    Zentik::MessageEntry* const message = createMessage(getXId(), text, ChatMessageGroupSent);
    postMessage(message, this, &GroupChat::onMessageSentDone);
    // Kept without looking at the result, which is reported separately.
    keepSent(message);
    return message;
}

void GroupChat::onMessageSentDone(Zentik::SendGroupMessage* request)
{
    onMessageSent(request->getResult(), request->getMessage());
}

void GroupChat::receiveMessage(Zentik::MessageEntry* message)
{
    // Types from ChatMessageGroupUnstored upward are only announced and never reach
    // Chat::receiveMessage(). The comparison relies on the order of the type values.
    if (message->getMessageType() >= ChatMessageGroupUnstored)
        tellReceived(message);
    else
        Chat::receiveMessage(message);
}

bool GroupChat::setMessageStrByFromId(int64_t senderId, int64_t messageId, const char* text)
{
    // False without a table, as when the change fails.
    return getTable() && getTable()->changeMsgStrByFromId(senderId, messageId, text);
}

bool GroupChat::setMessageStrByFromIdAndTime(int64_t senderId, int time, const char* text)
{
    return getTable() && getTable()->changeMsgStrByFromIdAndTime(senderId, time, text);
}

static const auto binding = engine::ScriptClass<GroupChat, Chat>("Game", "GroupChat")
                                .method("setMessageStrByFromId", &GroupChat::setMessageStrByFromId)
                                .method("setMessageStrByFromIdAndTime", &GroupChat::setMessageStrByFromIdAndTime);
