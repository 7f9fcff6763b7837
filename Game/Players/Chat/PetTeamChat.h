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

/// What a pet team talks about. Only the player's own chat is kept.
class PetTeamChat : public Chat
{
public:
    PetTeamChat(int64_t xid, ChatSession* session);

    /// Deletes a team's history.
    static bool dropTable(int64_t id);

    Zentik::MessageEntry* sendMessage(const char* text) override;
    void open() override;
    void receiveMessage(Zentik::MessageEntry* message) override;
    void onGotOfflineMessages(Zentik::GetHistoryMessage* request) override;

    void saveOnSendMsg(Zentik::MessageEntry* message);

protected:
    void onMessageSentDone(Zentik::SendMessage* request);
};
