#pragma once

#include "Engine/Base/Object.h"

#include <cstdint>
#include <deque>
#include <functional>
#include <string>

namespace SQLite
{
class Statement;
}
namespace Zentik
{
class MessageEntry;
}

class ChatDB;

using ChatMessages = std::deque<engine::Ref<Zentik::MessageEntry>>;

/// One chat's table in the history. Without a history every operation answers 0, false or null.
class ChatMessageTable
{
public:
    /// Makes the table when it is missing.
    ChatMessageTable(ChatDB* store, const std::string& name, int mostRows);

    bool add(Zentik::MessageEntry* message);
    /// All of them or none.
    bool addRange(const ChatMessages& messages);
    /// Puts messages that came late among the others, by their time, and first among those of the same second.
    bool addLate(const ChatMessages& late);
    /// Those that could be among the given ones, the newest last.
    ChatMessages getAround(const ChatMessages& messages);

    // What is read goes to the front of the list. Their number.

    /// The newest ones, the newest last.
    int getLast(ChatMessages& messages, int limit, int offset);
    /// The earliest after a time, the latest of them first, with others of its second.
    int getLastByTime(ChatMessages& messages, int time, int count);
    /// The same before a time.
    int getLastBeforeTime(ChatMessages& messages, int time, int count);

    int getCount();
    Zentik::MessageEntry* getMessage(int64_t messageId);
    bool changeMsgStr(int64_t messageId, const char* text);
    bool changeMsgStrByFromId(int64_t senderId, int64_t messageId, const char* text);
    bool changeMsgStrByFromIdAndTime(int64_t senderId, int time, const char* text);
    bool changeMsgState(int64_t messageId, int state);
    /// Its state, and the time at which the service got it.
    bool changeSent(const Zentik::MessageEntry& message);
    bool deleteMsg(int64_t messageId);
    bool deleteMsgByTimeAndFrom(int64_t senderId, int time);
    bool deleteMsgByTime(int time);
    bool clearDB();
    /// Drops the oldest rows above a number, 0 for the table's own, and others of the same second with them. The number
    /// of rows left.
    int checkDBCount(int most);

    static Zentik::MessageEntry* createMessage(SQLite::Statement& row);

private:
    template <class... V> bool run(const std::string& sql, const V&... values);
    template <class F> bool change(F function);
    bool addAll(const ChatMessages& messages);
    int read(const std::string& rest, const std::function<void(SQLite::Statement&)>& row);
    int readEarliest(ChatMessages& messages, const std::string& condition, int count);

    ChatDB* m_store; ///< not owned
    std::string m_name;
    int m_mostRows;
};

/// Takes out the messages that are known already.
void dropKnown(ChatMessages& messages, const ChatMessages& known);
/// Sorts by time. Messages of the same second stay in their order.
void sortByTime(ChatMessages& messages);
