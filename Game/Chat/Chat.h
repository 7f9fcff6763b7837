#pragma once

#include "Engine/Base/Signal.h"

#include <cstdint>

namespace Zentik
{
class GetHistoryMessage;
class MessageEntry;
class MessageView;
}
namespace engine
{
class Array;
}

class ChatMessageTable;
class ChatSession;

/// Who talks with whom. Any other number is a chat that only hands messages on.
enum ChatType : int
{
    ChatType_P2P = 1,
    ChatType_Group = 2,
    ChatType_Broadcast = 3,
    ChatType_Like = 4,
    ChatType_Pet_team = 5,
    ChatType_Pet_team_chat = 6
};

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
    ChatMessageGroupUnstored = 101,
    ChatMessageGroupPassing = 110,
    ChatMessagePushOnly = 120,
    ChatMessagePetTeam = 130
};

/// One conversation: keeps its messages until they go to the history, sends, receives, and serves pages to scripts.
class Chat : public engine::has_slots
{
public:
    Chat(int type, int64_t xid, ChatSession* session);
    ~Chat() override;
    Chat(const Chat&) = delete;
    Chat& operator=(const Chat&) = delete;

    /// What is not yet in the history goes there.
    virtual void save();
    virtual Zentik::MessageEntry* sendMessage(const char* text);
    virtual void sendPushMsg(const char* text);
    /// The new message's id, 0 where the kind of chat has none.
    virtual int64_t addLocalMessage(const char* text, bool saveNow);
    virtual bool clearDB();
    virtual void open();
    virtual void close();
    virtual void onMessageSent(int result, Zentik::MessageEntry* message);
    virtual void receiveMessage(Zentik::MessageEntry* message);
    virtual void beginCheckOfflineMessages();
    /// Null ends the check; a view has its messages fetched.
    virtual void endCheckOfflineMessages(Zentik::MessageView* view);
    virtual void onGotOfflineMessages(Zentik::GetHistoryMessage* request);
    virtual void onGotHistoryMessages(Zentik::GetHistoryMessage* request);
    virtual void addMessage(Zentik::MessageEntry* message, bool countAsUnread);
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

    void getHistoryMessages(int handler, engine::Array* messages, int count, int skip);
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
    void dump();

protected:
    ChatSession* getSession() const { return m_session; }
    /// Null until the chat is open.
    ChatMessageTable* getTable() const;

private:
    int m_type;
    int64_t m_xid;
    ChatSession* m_session; ///< not owned
    int m_maxMessageCountInMemory = 100;
    int m_maxMessageCountInDB = 1000;
    bool m_offLineAutoSave = true;
};
