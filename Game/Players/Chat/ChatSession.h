#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Base/Signal.h"
#include "Framework/Scripting/LuaEvent.h"
#include "Game/Players/Chat/ChatMessageTable.h"
#include "Library/Util/Lasting.h"

#include <cstdint>
#include <map>
#include <memory>
#include <set>
#include <utility>
#include <vector>

namespace Zentik
{
class CheckOfflineMessage;
class IDataObject;
class MessageEntry;
class PushBroadcastMessage;
class PushGroupMessage;
class PushMessage;
}

class Chat;

/// Keeps one player's chats, routes pushed messages to them, and fetches what came while the player was away.
class ChatSession : public engine::Object, public engine::has_slots
{
public:
    explicit ChatSession(int64_t userId);
    ~ChatSession() override;
    ChatSession(const ChatSession&) = delete;
    ChatSession& operator=(const ChatSession&) = delete;

    /// Made and loaded when it is missing.
    static ChatSession* getSession(int64_t userId);
    /// The open one, or null.
    static ChatSession* getCurrentSession();
    static void removeSession(int64_t userId);
    static void removeAllSessions();

    virtual bool getIsEnableChatDB() const { return m_isEnableChatDB; }
    virtual void setIsEnableChatDB(bool enabled) { m_isEnableChatDB = enabled; }
    virtual bool getCheckingOfflineMessages() const { return m_checkingOfflineMessages; }
    /// How many rows checkDBCount(0) leaves in a chat's table.
    virtual int getMaxDBSaveCount() const { return m_maxDBSaveCount; }
    virtual void setMaxDBSaveCount(int count) { m_maxDBSaveCount = count; }
    /// The same for groups.
    virtual int getMaxGroupdDBSaveCount() const { return m_maxGroupdDBSaveCount; }
    virtual void setMaxGroupdDBSaveCount(int count) { m_maxGroupdDBSaveCount = count; }

    /// Opens the history. The data may be null, and may forbid it.
    void load(Zentik::IDataObject* data);
    /// Makes the session current, and listens to what is pushed. The one before is closed.
    void open();
    /// Nothing for a session that isn't current.
    void close();
    int64_t getUserId() const { return m_userId; }

    /// Made and opened on first use. All chats of the types 4, and 50 and above, are with the player.
    Chat* getChat(int type, int64_t xid);
    void removeChat(int type, int64_t xid);
    void removeAllChats();
    void saveAllChats();
    void dump() {}
    /// Fetches what came while the player was away. Needs the line to the messaging service.
    void checkOfflineMessage();

    void block(int64_t userId);
    void unblock(int64_t userId);
    bool isBlocked(int64_t userId) const;

    bool canTranslate() const { return false; }
    bool canFilter() const { return false; }
    /// Null without a history.
    ChatDB* getChatDB() const { return m_store.get(); }
    /// The latest messages that were pushed, as they came.
    const ChatMessages& getPushed() const { return m_pushed; }

    // Script functions: (chat type, result, message), (chat type, message), (chat type, xid, inserted, live)

    Zentik::LuaEvent onMessageSentLua;
    Zentik::LuaEvent onMessageReceivedLua;
    Zentik::LuaEvent onGotOfflineMessages;

private:
    void end();
    void onMessage(Zentik::PushMessage* push);
    void onGroupMessage(Zentik::PushGroupMessage* push);
    void onBroadcast(Zentik::PushBroadcastMessage* push);
    void onOfflineMessagesChecked(Zentik::CheckOfflineMessage* answer);
    void route(int kind, Zentik::MessageEntry* message);
    Chat* findTarget(int kind, Zentik::MessageEntry& message);
    std::vector<engine::Ref<Chat>> getChats() const;

    /// By the player's id.
    static inline constinit Zentik::Lasting<std::map<int64_t, engine::Ref<ChatSession>>> ms_sessionMap;
    static inline constinit ChatSession* ms_pCurrSession = nullptr;

    int64_t m_userId;
    bool m_isEnableChatDB = false;
    bool m_checkingOfflineMessages = false;
    int m_maxDBSaveCount = 200;
    int m_maxGroupdDBSaveCount = 2000;
    std::unique_ptr<ChatDB> m_store;
    std::map<std::pair<int, int64_t>, engine::Ref<Chat>> m_chats; ///< by type and the other's id
    std::set<int64_t> m_blocked;
    ChatMessages m_pushed;
};
