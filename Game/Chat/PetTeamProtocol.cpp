/*
 * Fixes the chat type as pet team in the Chat base. sendMessage gives null, and entries passed to
 * receiveMessage are neither stored nor freed.
 */
#include "Game/Chat/PetTeamProtocol.h"
#include "Engine/Platform/NotBuiltYet.h"

PetTeamProtocol::PetTeamProtocol(int64_t xid, ChatSession* session) : Chat(ChatType_Pet_team, xid, session) {}

Zentik::MessageEntry* PetTeamProtocol::sendMessage(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void PetTeamProtocol::receiveMessage(Zentik::MessageEntry*)
{
    NOT_BUILT_YET;
}

void PetTeamProtocol::onGotOfflineMessages(Zentik::GetHistoryMessage*)
{
    NOT_BUILT_YET;
}

void PetTeamProtocol::onMessageSentDone(Zentik::SendMessage*)
{
    NOT_BUILT_YET;
}
