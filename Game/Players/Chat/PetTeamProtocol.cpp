/*
 * Carries pet team invitations as chat messages and leaves their meaning to scripts. Each incoming
 * message is handed to the launcher script, but stored only if it is an invitation with a high
 * enough sender id. Offline history is filtered by type and text, then stored and reported as a
 * count with one text. The outcome of a send goes to the controller script, and the sent message
 * is not stored here.
 */
#include "Game/Players/Chat/PetTeamProtocol.h"

#include "Engine/Base/Array.h"
#include "Framework/Messaging/MessageEntry.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Players/Chat/ChatSession.h"
#include "Game/Players/Chat/PostMessage.h"

using Zentik::MessageEntry;

namespace
{
constexpr const char* controllerScript = "pet_team/petTeamMsgController.lua";

bool isInvitation(const MessageEntry& message)
{
    // The search is case-sensitive and finds the word anywhere, so "uninvited" passes and "Invite"
    // does not.
    return message.getMessage().find("invite") != std::string::npos;
}
}

PetTeamProtocol::PetTeamProtocol(int64_t xid, ChatSession* session) : Chat(Zentik::ChatType_Pet_team, xid, session) {}

MessageEntry* PetTeamProtocol::sendMessage(const char* text)
{
    MessageEntry* const message = createMessage(getXId(), text, ChatMessagePetTeam);
    postMessage(message, this, &PetTeamProtocol::onMessageSentDone);
    return message;
}

void PetTeamProtocol::onMessageSentDone(Zentik::SendMessage* request)
{
    // Success and failure take the same way; the script tells them apart by the result.
    CLuaHelper::executeGlobalFunction(controllerScript, "pet_team_InvateMsgOnSend",
                                      {request->getResult(), request->getMessage()->getMessage()});
}

void PetTeamProtocol::receiveMessage(MessageEntry* message)
{
    CLuaHelper::executeGlobalFunction("pet_team/launcher.lua", "PetTeamReceiveRTMsg",
                                      {message->getMessage(), {message, "MessageEntry"}});
    ChatSession* const session = ChatSession::getCurrentSession();
    // The script has heard the message by now. These tests only decide whether it is stored.
    if (!session || message->getFromId() < firstPlayerId || !isInvitation(*message))
        return;
    const int64_t player = GlobalData::instance()->getPlayerData()->getIntUserId();
    // The invitation belongs in the chat under the player's own id, which need not be this
    // instance.
    if (auto* const chat = dynamic_cast<PetTeamProtocol*>(session->getChat(Zentik::ChatType_Pet_team, player)))
    {
        chat->addMessage(message, false);
        chat->save();
    }
}

void PetTeamProtocol::onGotOfflineMessages(Zentik::GetHistoryMessage* request)
{
    if (!request->isSuccess())
        return;
    ChatMessages invitations;
    for (engine::Object* const member : *request->getMessageView()->getMsgList())
    {
        auto* const message = static_cast<MessageEntry*>(member);
        const int type = message->getMessageType();
        // Both message types are accepted here, whereas a live message is judged by sender and
        // text alone.
        if ((type == ChatMessagePetTeam || type == ChatMessagePetTeamOther) && isInvitation(*message))
            invitations.emplace_front(message);
    }
    // This has to come before the test for emptiness, because back() below needs at least one
    // element. The script then gets the count of what is left.
    dropKept(invitations);
    if (invitations.empty())
        return;
    keepLate(invitations, false);
    CLuaHelper::executeGlobalFunction(controllerScript, "pet_team_invateMsg_gotOfflineMsg",
                                      {static_cast<int>(invitations.size()), invitations.back()->getMessage()});
}
