/*
 * Sends, receives and stores pet team messages around one kept chat, the one whose id is the
 * player's own user id. Messages can be sent from or arrive at another instance, so the live paths
 * look up the kept chat through getOwnChat. A sent message is stored only after its result has
 * come back, a received one right away. The controller script is called for results, for received
 * messages and for successfully loaded offline ones.
 */
#include "Game/Players/Chat/PetTeamChat.h"

#include "Engine/Base/Array.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Messaging/MessageEntry.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Players/Chat/ChatDB.h"
#include "Game/Players/Chat/ChatSession.h"
#include "Game/Players/Chat/PostMessage.h"

using engine::Ref;
using Zentik::MessageEntry;

namespace
{
constexpr const char* controllerScript = "pet_team/petTeamMsgController.lua";

/// The one chat that is kept. Null without an open session.
PetTeamChat* getOwnChat()
{
    ChatSession* const session = ChatSession::getCurrentSession();
    // The cast also turns a chat of another class into null, so callers have a single pointer to
    // test.
    return session ? dynamic_cast<PetTeamChat*>(session->getChat(Zentik::ChatType_Pet_team_chat, session->getUserId()))
                   : nullptr;
}
}

PetTeamChat::PetTeamChat(int64_t xid, ChatSession* session) : Chat(Zentik::ChatType_Pet_team_chat, xid, session) {}

bool PetTeamChat::dropTable(int64_t id)
{
    const ChatSession* const session = ChatSession::getCurrentSession();
    ChatDB* const store = session ? session->getChatDB() : nullptr;
    // IF EXISTS lets a team without a stored table count as dropped. False means no session, no
    // store or a failed command.
    const std::string name = getTableName(Zentik::ChatType_Pet_team_chat, id);
    return store && store->execCmd(("DROP TABLE IF EXISTS '" + name + "'").c_str());
}

void PetTeamChat::open()
{
    // For player 42, opening the chat with id 77 does nothing.
    if (getXId() == GlobalData::instance()->getPlayerData()->getIntUserId())
        Chat::open();
}

MessageEntry* PetTeamChat::sendMessage(const char* text)
{
    // Nothing is kept at this point. onMessageSentDone decides about that once the result is in.
    MessageEntry* const message = createMessage(getXId(), text, ChatMessagePetTeamChat);
    postMessage(message, this, &PetTeamChat::onMessageSentDone);
    return message;
}

void PetTeamChat::onMessageSentDone(Zentik::SendMessage* request)
{
    MessageEntry* const message = request->getMessage();
    // The state comes first, so that the script and the save further down meet a message that
    // already carries its result.
    setSentState(*message, request->getResult());
    CLuaHelper::executeGlobalFunction(
        controllerScript, "pet_team_onSendMsg",
        {request->getResult(), std::to_string(message->getXId()), message->getMessage(), {message, "MessageEntry"}});
    const ChatSession* const session = ChatSession::getCurrentSession();
    // The instance that sent the message need not be the kept one, hence the second lookup. For
    // user 42, a message addressed to 42 is stored, and one addressed to 77 is only reported to
    // the script.
    if (session && message->getXId() == session->getUserId())
        if (PetTeamChat* const chat = getOwnChat())
            chat->saveOnSendMsg(message);
}

void PetTeamChat::saveOnSendMsg(MessageEntry* message)
{
    addMessage(message, false);
    save();
}

void PetTeamChat::receiveMessage(MessageEntry* message)
{
    // The reference holds the chat until the save below, whatever the script does to the session
    // in between. Without an own chat the script still hears the message.
    const Ref<PetTeamChat> chat(getOwnChat());
    if (chat)
        chat->addMessage(message, false);
    CLuaHelper::executeGlobalFunction(controllerScript, "pet_team_receiveMsg",
                                      {message->getMessage(), {message, "MessageEntry"}});
    if (chat)
        chat->save();
}

void PetTeamChat::onGotOfflineMessages(Zentik::GetHistoryMessage* request)
{
    if (!request->isSuccess())
        return;
    ChatMessages messages;
    for (engine::Object* const member : *request->getMessageView()->getMsgList())
    {
        auto* const message = static_cast<MessageEntry*>(member);
        // Putting each match at the front reverses the order: a list A, B, C becomes C, B, A, and
        // back() is A.
        if (message->getMessageType() == ChatMessagePetTeamChat)
            messages.emplace_front(message);
    }
    dropKept(messages);
    keepLate(messages, false);
    // Also called when no message is left, then with 0 and an empty text.
    CLuaHelper::executeGlobalFunction(
        controllerScript, "pet_team_gotOfflineMsg",
        {static_cast<int>(messages.size()), messages.empty() ? "" : messages.back()->getMessage()});
}

static const auto binding =
    engine::ScriptClass<PetTeamChat, Chat>("Game", "PetTeamChat").function("dropTable", &PetTeamChat::dropTable);
