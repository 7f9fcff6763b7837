/*
 * Declares a chat whose type is chosen by the creator. Its own send methods take the receiver as
 * an argument instead of using the chat's id, and return the message they created.
 */
#pragma once

#include "Game/Players/Chat/Chat.h"

#include <cstdint>

namespace Zentik
{
class MessageEntry;
class MessageView;
}

class ChatSession;

/// Hands messages to scripts and keeps none.
class UnReadChat : public Chat
{
public:
    UnReadChat(int type, int64_t xid, ChatSession* session);

    void open() override;
    void receiveMessage(Zentik::MessageEntry* message) override;
    void endCheckOfflineMessages(Zentik::MessageView* view) override;

    Zentik::MessageEntry* sendGroupMessage(int64_t groupId, const char* text, int messageType);
    Zentik::MessageEntry* sendDefinedMessage(int64_t xid, const char* text, int messageType);
};
