/*
 * Holds the chats of each player and decides which chat a pushed message belongs to. Sessions live
 * in one static map by player id, but only the current one listens to pushes: open() closes the
 * session before it, opens the history, reopens the chats and connects the signals, and end()
 * undoes this. A push goes through route(), which keeps a copy and asks findTarget() for the chat,
 * made on demand by getChat(). After a check for offline messages the answer is handed to the
 * chats, which then fetch what they still miss.
 */
#include "Game/Players/Chat/ChatSession.h"

#include "Engine/Base/Array.h"
#include "Engine/Script/LuaStack.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Messaging/ChatMessages.h"
#include "Framework/Messaging/MessageEntry.h"
#include "Framework/Messaging/MessageHub.h"
#include "Framework/Messaging/Notifications.h"
#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/OnPlayerChange.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Players/Chat/BroadcastChat.h"
#include "Game/Players/Chat/ChatDB.h"
#include "Game/Players/Chat/GroupChat.h"
#include "Game/Players/Chat/P2PChat.h"
#include "Game/Players/Chat/PetTeamChat.h"
#include "Game/Players/Chat/PetTeamProtocol.h"
#include "Game/Players/Chat/UnReadChat.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Library/Debugging/Logging.h"
#include "Library/Global/CLibraryGlobal.h"

using engine::Ref;
using Zentik::MessageEntry;
using Zentik::PushBroadcastMessage;
using Zentik::PushGroupMessage;
using Zentik::PushMessage;

namespace
{
// This ends only the hub's connection. Sessions stay in ms_sessionMap until they are removed.
const OnPlayerChange leaveChats([] { Zentik::MessageHub::instance()->disconnect(); });

/// From here on, the type of a message is that of its chat.
constexpr int firstOwnType = 50;

// The new chat is returned without an owner, so getChat() adopts it. A type without a class of its
// own becomes an UnReadChat, which is given the type as well.
Chat* makeChat(int type, int64_t xid, ChatSession* session)
{
    switch (type)
    {
    case Zentik::ChatType_P2P:
        return new P2PChat(xid, session);
    case Zentik::ChatType_Group:
        return new GroupChat(xid, session);
    case Zentik::ChatType_Broadcast:
        return new BroadcastChat(xid, session);
    case Zentik::ChatType_Pet_team:
        return new PetTeamProtocol(xid, session);
    case Zentik::ChatType_Pet_team_chat:
        return new PetTeamChat(xid, session);
    default:
        return new UnReadChat(type, xid, session);
    }
}

// A switch that was never stored counts as off.
bool isSwitchedOn(const char* name)
{
    return ServerStoredData::instance()->getBoolForKey(name, false);
}

// An id that isn't in the neighbor list counts as not temporary.
bool isTemporaryNeighbor(int64_t id)
{
    const PlayerData* const neighbor = CNeighborList::sharedNeighborList()->getNeighborByIntId(id);
    return neighbor && neighbor->getIsTemporaryNeighbor();
}
}

ChatSession::ChatSession(int64_t userId) : m_userId(userId) {}

// After removeSession() this is the second end() for the session, so each step in end() must bear
// being repeated.
ChatSession::~ChatSession()
{
    end();
}

ChatSession* ChatSession::getSession(int64_t userId)
{
    // The lookup adds an empty entry for a new id, which is filled below. The map keeps the
    // reference, so the pointer returned is good only while the session stays in the map or is
    // held elsewhere.
    Ref<ChatSession>& session = (*ms_sessionMap)[userId];
    if (!session)
    {
        session = Ref<ChatSession>::adopt(new ChatSession(userId));
        session->load(nullptr);
    }
    return session;
}

ChatSession* ChatSession::getCurrentSession()
{
    return ms_pCurrSession;
}

void ChatSession::removeSession(int64_t userId)
{
    const auto found = ms_sessionMap->find(userId);
    if (found == ms_sessionMap->end())
        return;
    // The reference is taken out of the map first. It keeps the session alive until end() is
    // through, while a lookup made meanwhile no longer finds it.
    const Ref<ChatSession> session = std::move(found->second);
    ms_sessionMap->erase(found);
    session->end();
}

void ChatSession::removeAllSessions()
{
    // Each removal erases an entry, so the loop starts again from begin() instead of keeping an
    // iterator.
    while (!ms_sessionMap->empty())
        removeSession(ms_sessionMap->begin()->first);
}

void ChatSession::load(Zentik::IDataObject* data)
{
    // A history that is open already is kept. Without data, or without the key in it, saving
    // counts as allowed.
    if (m_store || (data && !data->getBool("save_chat_history", true)))
        return;
    m_store = std::make_unique<ChatDB>();
    m_store->open(Zentik::getLibraryGlobal()->getDefaultLogger()->getCacheRootPath() + "/" + std::to_string(m_userId) +
                  ".db3");
}

void ChatSession::open()
{
    if (ms_pCurrSession == this)
        return;
    // What is pushed to one player must not reach another's history.
    if (ms_pCurrSession)
        ms_pCurrSession->close();
    // This comes before the chats are reopened, since they need the store to be there.
    load(nullptr); // It may have been closed before.
    for (const Ref<Chat>& chat : getChats())
    {
        // Made meanwhile, it has no history yet.
        chat->close();
        chat->open();
    }
    // From here on pushes can arrive, so the history and the chats have to be ready by now.
    PushGroupMessage::onReceivedCallback.connect(this, &ChatSession::onGroupMessage);
    PushMessage::onReceivedCallback.connect(this, &ChatSession::onMessage);
    PushBroadcastMessage::onReceivedCallback.connect(this, &ChatSession::onBroadcast);
    ms_pCurrSession = this;
}

void ChatSession::close()
{
    if (ms_pCurrSession == this)
        end();
}

// Does the work of close() for sessions that aren't current too, as removeSession() and the
// destructor need it. Blocked ids and the copies of pushed messages are left alone, so they
// outlast closing and reopening.
void ChatSession::end()
{
    if (ms_pCurrSession == this)
        ms_pCurrSession = nullptr;
    PushGroupMessage::onReceivedCallback.disconnect(this);
    PushMessage::onReceivedCallback.disconnect(this);
    PushBroadcastMessage::onReceivedCallback.disconnect(this);
    // Chats are closed while the store still exists. Their tables hold a plain pointer to it, so
    // resetting it first would leave them with a dangling one.
    removeAllChats();
    m_store.reset();
}

// Chats

Chat* ChatSession::getChat(int type, int64_t xid)
{
    // These chats exist once per player, so the id asked for is replaced. With type 50, the ids 7
    // and 9 both lead to the same chat.
    if (type == Zentik::ChatType_Like || type >= firstOwnType)
        xid = m_userId;
    // The chat is in the map before open() runs, so a call back into getChat() for it finds this
    // one and makes no second. A std::map keeps this reference valid while other chats are added,
    // but not if this entry is erased.
    Ref<Chat>& chat = m_chats[{type, xid}];
    if (!chat)
    {
        chat = Ref<Chat>::adopt(makeChat(type, xid, this));
        chat->open();
    }
    return chat;
}

void ChatSession::removeChat(int type, int64_t xid)
{
    if (type == Zentik::ChatType_Broadcast)
        xid = m_userId;
    const auto found = m_chats.find({type, xid});
    if (found == m_chats.end())
        return;
    // Taken out before it is closed, so that close() works on a living chat which the session no
    // longer lists.
    const Ref<Chat> chat = std::move(found->second);
    m_chats.erase(found);
    chat->close();
}

void ChatSession::removeAllChats()
{
    // The map is emptied before the first close(). Whatever a chat does to m_chats while closing
    // can't disturb this loop.
    for (const auto& [key, chat] : std::exchange(m_chats, {}))
        chat->close();
}

// A copy that holds references. Callers loop over it while the chats they call may add or remove
// others.
std::vector<Ref<Chat>> ChatSession::getChats() const
{
    std::vector<Ref<Chat>> chats;
    for (const auto& [key, chat] : m_chats)
        chats.push_back(chat);
    return chats;
}

void ChatSession::saveAllChats()
{
    for (const Ref<Chat>& chat : getChats())
        chat->save();
}

// What is pushed

void ChatSession::onMessage(PushMessage* push)
{
    route(Zentik::ChatType_P2P, push->getMessage());
}

void ChatSession::onGroupMessage(PushGroupMessage* push)
{
    route(Zentik::ChatType_Group, push->getMessage());
}

void ChatSession::onBroadcast(PushBroadcastMessage* push)
{
    route(Zentik::ChatType_Broadcast, push->getMessage());
}

// The kind tells which push brought the message. It can differ from the message's own chat type,
// and findTarget() looks at both.
void ChatSession::route(int kind, MessageEntry* message)
{
    if (!message)
        return;
    constexpr size_t mostPushed = 1000;
    // A copy is kept before the target is known, so dropped messages are among these too. When the
    // 1001st comes in, the oldest goes.
    m_pushed.push_back(Ref<MessageEntry>::adopt(new MessageEntry(*message)));
    if (m_pushed.size() > mostPushed)
        m_pushed.pop_front();
    // The reference keeps the chat alive even if receiving the message removes it from the
    // session.
    if (const Ref<Chat> chat{findTarget(kind, *message)})
        chat->receiveMessage(message);
}

/// The chat that gets a pushed message. Null when it is dropped, or was for the scripts alone.
Chat* ChatSession::findTarget(int kind, MessageEntry& message)
{
    // The order of the checks matters. Pet team and group messages are settled before the switches
    // and the blocked ids are looked at, so neither holds them back.
    const int type = message.getMessageType();
    if (type == ChatMessagePetTeam || type == ChatMessagePetTeamOther)
        return getChat(Zentik::ChatType_Pet_team, m_userId);
    // Either sign is enough: the group push, or one of the group types brought by another push.
    if (kind == Zentik::ChatType_Group || type == ChatMessageGroupUnstored || type == ChatMessageGroup ||
        type == ChatMessageGroupPassing || type == ChatMessageGroupOther)
        return getChat(Zentik::ChatType_Group, message.getXId());

    const int chatType = message.getChatType();
    if (chatType == Zentik::ChatType_Broadcast || chatType == Zentik::ChatType_Like)
    {
        onMessageReceivedLua.fire(
            [&](engine::LuaStack& stack)
            {
                stack.pushInt(chatType);
                stack.pushObject(&message, "MessageEntry");
                // The number of arguments pushed for the script, the chat type and the message. It
                // must match the pushes above.
                return 2;
            });
        return nullptr;
    }
    // Senders with ids below firstPlayerId are dropped whatever the switch says.
    if (isSwitchedOn("chat_switch_block_all") || message.getFromId() < firstPlayerId)
        return nullptr;
    // Pet team chat passes the blocked ids, but not the two switches.
    const bool isPetTeam = type == ChatMessagePetTeamChat;
    if (!isPetTeam && kind == Zentik::ChatType_P2P && isBlocked(message.getXId()))
        return nullptr;
    // Other types name their own chat if they are 50 or above. A type 57 handled here goes to
    // getChat(57, m_userId), while a type 49 is dropped.
    if (!isPetTeam && type != ChatMessageLocalNotice && type != ChatMessageOrdinary && type != ChatMessageDaily)
        return type < firstOwnType ? nullptr : getChat(type, m_userId);

    if (isSwitchedOn("chat_switch_block_daily") && isTemporaryNeighbor(isPetTeam ? m_userId : message.getXId()))
        return nullptr;
    if (isPetTeam)
        return getChat(Zentik::ChatType_Pet_team_chat, m_userId);
    // Group pushes have returned above, so this is a broadcast push whose message has another chat
    // type.
    if (kind != Zentik::ChatType_P2P)
        return getChat(kind, message.getXId());
    // Only a conversation between two is kept by the other's id. The remaining chat types are kept
    // by the player's own.
    return getChat(chatType, chatType == Zentik::ChatType_P2P ? message.getXId() : m_userId);
}

// Holds back messages of the P2P push from now on. What the chats have already received stays.
void ChatSession::block(int64_t userId)
{
    m_blocked.insert(userId);
}

void ChatSession::unblock(int64_t userId)
{
    m_blocked.erase(userId);
}

bool ChatSession::isBlocked(int64_t userId) const
{
    return m_blocked.count(userId) > 0;
}

// What came while the player was away

void ChatSession::checkOfflineMessage()
{
    // One check at a time, and only on an authorized connection. Otherwise the call does nothing
    // and has to be made again later.
    if (m_checkingOfflineMessages ||
        Zentik::MessageHub::instance()->getConnectionState() != Zentik::ConnectionState_Authorized)
        return;
    // Set before sending, so that an answer arriving during send() can clear it.
    m_checkingOfflineMessages = true;
    auto* const request = new Zentik::CheckOfflineMessage;
    request->onReceivedCallback.connect(this, &ChatSession::onOfflineMessagesChecked);
    request->send();
}

void ChatSession::onOfflineMessagesChecked(Zentik::CheckOfflineMessage* answer)
{
    // Each chat first hears that the check is over, even when it failed. Those with waiting
    // messages are called a second time below, with their numbers.
    for (const Ref<Chat>& chat : getChats())
        chat->endCheckOfflineMessages(nullptr);
    if (answer->isSuccess())
    {
        for (engine::Object* const member : *answer->getList())
        {
            auto* const view = static_cast<Zentik::MessageView*>(member);
            // getChat() makes a missing chat, so messages from someone new find a place.
            if (view->msgNum > 0)
                getChat(view->msgViewType, view->fromXid)->endCheckOfflineMessages(view);
        }
        // The list is taken anew, since the loop above may have added chats.
        for (const Ref<Chat>& chat : getChats())
            chat->fetchStillMissed();
    }
    // Cleared last, so a check asked for by a chat during these steps is ignored.
    m_checkingOfflineMessages = false;
}

// Scripts use the names in quotes. Renaming a C++ method is harmless as long as its string here
// stays.
static const auto binding = engine::ScriptClass<ChatSession, engine::Object>("Game", "ChatSession")
                                .function("getSession", &ChatSession::getSession)
                                .function("getCurrentSession", &ChatSession::getCurrentSession)
                                .function("removeSession", &ChatSession::removeSession)
                                .function("removeAllSessions", &ChatSession::removeAllSessions)
                                .method("load", &ChatSession::load)
                                .method("open", &ChatSession::open)
                                .method("close", &ChatSession::close)
                                .method("getUserId", &ChatSession::getUserId)
                                .method("getChat", &ChatSession::getChat)
                                .method("removeChat", &ChatSession::removeChat)
                                .method("removeAllChats", &ChatSession::removeAllChats)
                                .method("saveAllChats", &ChatSession::saveAllChats)
                                .method("dump", &ChatSession::dump)
                                .method("checkOfflineMessage", &ChatSession::checkOfflineMessage)
                                .method("block", &ChatSession::block)
                                .method("unblock", &ChatSession::unblock)
                                .method("isBlocked", &ChatSession::isBlocked)
                                .method("setMaxDBSaveCount", &ChatSession::setMaxDBSaveCount)
                                .method("setMaxGroupdDBSaveCount", &ChatSession::setMaxGroupdDBSaveCount)
                                .method("canTranslate", &ChatSession::canTranslate)
                                .method("canFilter", &ChatSession::canFilter)
                                .field("onMessageSentLua", &ChatSession::onMessageSentLua)
                                .field("onMessageReceivedLua", &ChatSession::onMessageReceivedLua)
                                .field("onGotOfflineMessages", &ChatSession::onGotOfflineMessages);
