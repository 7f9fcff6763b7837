/*
 * Declares the chat that carries pet team invitations. Live and offline messages pass the same
 * text test before they are stored, and the outcome of a send goes to a script.
 */
#pragma once

#include "Game/Players/Chat/Chat.h"

#include <cstdint>

namespace Zentik
{
class GetHistoryMessage;
class MessageEntry;
class SendMessage;
}

class ChatSession;

/// Invitations into pet teams. Scripts read and write the texts.
class PetTeamProtocol : public Chat
{
public:
    PetTeamProtocol(int64_t xid, ChatSession* session);

    Zentik::MessageEntry* sendMessage(const char* text) override;
    void receiveMessage(Zentik::MessageEntry* message) override;
    void onGotOfflineMessages(Zentik::GetHistoryMessage* request) override;

protected:
    void onMessageSentDone(Zentik::SendMessage* request);
};
