/*
 * Declares the chat between two players, whose ordinary messages report their outcome to
 * onMessageSentDone while push-only ones connect no handler.
 */
#pragma once

#include "Game/Players/Chat/Chat.h"

#include <cstdint>

namespace Zentik
{
class MessageEntry;
class SendMessage;
}

class ChatSession;

/// A conversation with one other player.
class P2PChat : public Chat
{
public:
    P2PChat(int64_t xid, ChatSession* session);

    Zentik::MessageEntry* sendMessage(const char* text) override;
    void sendPushMsg(const char* text) override;

protected:
    void onMessageSentDone(Zentik::SendMessage* request);
};
