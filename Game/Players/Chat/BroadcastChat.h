#pragma once

#include "Game/Players/Chat/Chat.h"

#include <cstdint>

namespace Zentik
{
class MessageEntry;
}

class ChatSession;

/// What goes to everybody, and notices that are only kept here.
class BroadcastChat : public Chat
{
public:
    BroadcastChat(int64_t xid, ChatSession* session);

    int64_t addLocalMessage(const char* text, bool saveNow) override;
    void receiveMessage(Zentik::MessageEntry* message) override;
};
