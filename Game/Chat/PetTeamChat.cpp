/*
 * Fixes the chat type as pet team chat, a different value from the one PetTeamProtocol passes to
 * the same base. sendMessage gives null and dropTable gives false, while the receiving and saving
 * calls leave their message entries untouched.
 */
#include "Game/Chat/PetTeamChat.h"
#include "Engine/Platform/NotBuiltYet.h"

PetTeamChat::PetTeamChat(int64_t xid, ChatSession* session) : Chat(ChatType_Pet_team_chat, xid, session) {}

bool PetTeamChat::dropTable(int64_t)
{
    NOT_BUILT_YET;
    return false;
}

void PetTeamChat::save()
{
    NOT_BUILT_YET;
}

Zentik::MessageEntry* PetTeamChat::sendMessage(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void PetTeamChat::open()
{
    NOT_BUILT_YET;
}

void PetTeamChat::close()
{
    NOT_BUILT_YET;
}

void PetTeamChat::receiveMessage(Zentik::MessageEntry*)
{
    NOT_BUILT_YET;
}

void PetTeamChat::onGotOfflineMessages(Zentik::GetHistoryMessage*)
{
    NOT_BUILT_YET;
}

void PetTeamChat::saveOnSendMsg(Zentik::MessageEntry*)
{
    NOT_BUILT_YET;
}

void PetTeamChat::onMessageSentDone(Zentik::SendMessage*)
{
    NOT_BUILT_YET;
}
