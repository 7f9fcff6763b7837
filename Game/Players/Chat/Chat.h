#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Base/Signal.h"
#include "Game/Players/Chat/ChatMessageTable.h"

#include <cstdint>
#include <functional>
#include <memory>
#include <set>
#include <string>

namespace Zentik
{
class GetHistoryMessage;
class LuaEvent;
class MessageEntry;
class MessageView;
}
namespace engine
{
class Array;
class LuaStack;
}

class ChatSession;

/// The byte that says how a message is routed and kept.
enum ChatMessageType : uint8_t
{
    ChatMessageLocalNotice = 51,
    ChatMessageNotFromOffline = 52,
    ChatMessageDaily = 53,
    ChatMessageOrdinary = 55,
    ChatMessageGroupSent = 61,
    ChatMessageGroup = 62,
    ChatMessageGroupOther = 63,
    ChatMessagePetTeamOther = 88,
    ChatMessagePetTeamChat = 89,
    ChatMessageGroupUnstored = 101, ///< from here on, a group's messages are for the scripts alone
    ChatMessageGroupPassing = 110,
    ChatMessagePushOnly = 120,
    ChatMessagePetTeam = 130
};

/// Lower ids are not players.
inline constexpr int64_t firstPlayerId = 3;

/// One conversation: keeps its messages until they go to the history, sends, receives, and serves pages to scripts.
class Chat : public engine::Object, public engine::has_slots
{
public:
    Chat(int type, int64_t xid, ChatSession* session);
    ~Chat() override;
    Chat(const Chat&) = delete;
    Chat& operator=(const Chat&) = delete;

    /// What is not yet in the history goes there. What can't, stays in memory, up to a number of messages.
    void save();
    virtual Zentik::MessageEntry* sendMessage(const char* text);
    virtual void sendPushMsg(const char* text);
    /// The new message's id, 0 where the kind of chat has none.
    virtual int64_t addLocalMessage(const char* text, bool saveNow);
    virtual bool clearDB();
    virtual void open();
    void close();
    /// The service has the message, or not: 0 is success.
    virtual void onMessageSent(int result, Zentik::MessageEntry* message);
    virtual void receiveMessage(Zentik::MessageEntry* message);
    virtual void beginCheckOfflineMessages();
    /// Null ends the check; a view has its messages fetched.
    virtual void endCheckOfflineMessages(Zentik::MessageView* view);
    /// The service tells of missed messages once. Fetches those that a broken line has held back.
    void fetchStillMissed();
    virtual void onGotOfflineMessages(Zentik::GetHistoryMessage* request);
    virtual void onGotHistoryMessages(Zentik::GetHistoryMessage* request);
    void addMessage(Zentik::MessageEntry* message, bool countAsUnread);
    virtual int getMaxMessageCountInMemory() const { return m_maxMessageCountInMemory; }
    virtual void setMaxMessageCountInMemory(int count) { m_maxMessageCountInMemory = count; }
    virtual int getMaxMessageCountInDB() const { return m_maxMessageCountInDB; }
    virtual void setMaxMessageCountInDB(int count) { m_maxMessageCountInDB = count; }

    int getType() const { return m_type; }
    /// The other player, the group, or the player's own id.
    int64_t getXId() const { return m_xid; }
    /// Asking resets it.
    int checkUnreadMessageCount();
    void setOffLineAutoSaveOpen(bool open) { m_offLineAutoSave = open; }

    // Pages of history. The array gets the messages.

    /// The newest first, after skipping some. Calls the script function with the type, the other's id and the array.
    void getHistoryMessages(int handler, engine::Array* messages, int count, int skip);
    /// The service's history. The script function gets the request with its answer.
    void getHistoryMessageFromRTM(int handler, int count, int offset);
    void loadMsgByTime(engine::Array* messages, int time, int count);
    void loadMsgBeforeTime(engine::Array* messages, int time, int count);

    // The chat's table. Without one: 0, false or null.

    int checkDBCount(int most);
    int getDataBaseCount();
    bool setMessageStr(int64_t messageId, const char* text);
    bool deleteMsg(int64_t messageId);
    bool deleteMsgByTimeAndFrom(int64_t senderId, int time);
    bool deleteMsgByTime(int time);
    Zentik::MessageEntry* getMessage(int64_t messageId);
    bool changeMsgState(int64_t messageId, int state);
    bool addMessageToDB(Zentik::MessageEntry* message);

    /// Forgets what is in memory without saving it.
    void clear();
    void dump() {}

    static std::string getTableName(int type, int64_t xid);

protected:
    ChatSession* getSession() const { return m_session; }
    /// Null until the chat is open.
    ChatMessageTable* getTable() const { return m_table.get(); }

    /// A new message of the player.
    Zentik::MessageEntry* createMessage(int64_t xid, const char* text, int messageType) const;
    void keepSent(Zentik::MessageEntry* message);
    static void setSentState(Zentik::MessageEntry& message, int result);

    /// Calls the session's script functions with the type of this chat and what the function pushes.
    void tellScripts(Zentik::LuaEvent ChatSession::*event, const std::function<int(engine::LuaStack&)>& push) const;
    void tellReceived(Zentik::MessageEntry* message) const;

    /// Takes out what the chat has already.
    void dropKept(ChatMessages& messages) const;
    /// Puts messages that came late among the others.
    void keepLate(ChatMessages& messages, bool countAsUnread);

private:
    void fetchMissed(int offset);
    void leaveMissed(engine::Array& answer);
    bool keepsMissed(const Zentik::MessageEntry& message, std::set<int>& petTeamChats) const;

    int m_type;
    int64_t m_xid;
    engine::Weak<ChatSession> m_session;
    std::unique_ptr<ChatMessageTable> m_table;
    ChatMessages m_buffer; ///< not in the table yet
    int m_unreadCount = 0;
    int m_liveCount = 0;   ///< messages that came while missed ones were being fetched
    int m_missedCount = 0; ///< as the service counts them, until they have come
    int m_fetchCount = 0;  ///< requests for them that are under way
    bool m_isChecking;
    int m_maxMessageCountInMemory = 100;
    int m_maxMessageCountInDB = 1000;
    bool m_offLineAutoSave = true;
};
