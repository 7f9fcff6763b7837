/*
 * Declares the chat that a session makes for each group id, with its own way of sending and
 * receiving, and changes to stored texts by sender.
 */
#pragma once

#include "Game/Players/Chat/Chat.h"

#include <cstdint>

namespace Zentik
{
class MessageEntry;
class SendGroupMessage;
}

class ChatSession;

/// A conversation of a group.
class GroupChat : public Chat
{
public:
    GroupChat(int64_t xid, ChatSession* session);

    Zentik::MessageEntry* sendMessage(const char* text) override;
    void receiveMessage(Zentik::MessageEntry* message) override;

    bool setMessageStrByFromId(int64_t senderId, int64_t messageId, const char* text);
    bool setMessageStrByFromIdAndTime(int64_t senderId, int time, const char* text);

protected:
    // sendMessage() hands this to postMessage(), so its parameter must stay the group request.
    void onMessageSentDone(Zentik::SendGroupMessage* request);
};
