#pragma once

#include <cstdint>
#include <deque>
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

/// One chat's table in the history. Without a history every operation answers 0, false or null.
class ChatMessageTable
{
public:
    /// Makes the table when it is missing.
    ChatMessageTable(ChatDB* store, const std::string& name, int mostRows);

    bool add(Zentik::MessageEntry* message);
    /// A negative count means all. The number of messages tried.
    int addRange(const std::deque<Zentik::MessageEntry*>& messages, int count, int start);

    // What is read goes to the front of the list. The number of rows read.

    int getLast(std::deque<Zentik::MessageEntry*>& messages, int limit, int offset);
    int getLastByTime(std::deque<Zentik::MessageEntry*>& messages, int time, int count);
    int getLastBeforeTime(std::deque<Zentik::MessageEntry*>& messages, int time, int count);

    int getCount();
    Zentik::MessageEntry* getMessage(int64_t messageId);
    bool changeMsgStr(int64_t messageId, const char* text);
    bool changeMsgStrByFromId(int64_t senderId, int64_t messageId, const char* text);
    bool changeMsgStrByFromIdAndTime(int64_t senderId, int time, const char* text);
    bool changeMsgState(int64_t messageId, int state);
    bool deleteMsg(int64_t messageId);
    bool deleteMsgByTimeAndFrom(int64_t senderId, int time);
    bool deleteMsgByTime(int time);
    bool clearDB();
    /// Drops the oldest rows above a number, 0 for the table's own. The number of rows left.
    int checkDBCount(int most);

    static Zentik::MessageEntry* createMessage(SQLite::Statement& row);
};
