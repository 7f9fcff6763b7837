/*
 * Stores the messages of one chat in one SQLite table and turns rows back into messages. Single
 * statements go through run, which binds their values; groups of them go through change, which
 * wraps them in a transaction. The order of the history is the order of seqId, so messages that
 * come late are put in place by rewriting the rows after them. Database errors are caught on the
 * way and come out as false, 0 or an empty list.
 */
#include "Game/Players/Chat/ChatMessageTable.h"

#include "Framework/Messaging/MessageEntry.h"
#include "Game/Players/Chat/ChatDB.h"

#include <SQLiteCpp/Database.h>
#include <SQLiteCpp/Statement.h>
#include <SQLiteCpp/Transaction.h>
#include <SQLiteCpp/VariadicBind.h>

#include <algorithm>

using engine::Ref;
using Zentik::MessageEntry;

namespace
{
/// What stands for an apostrophe in the table.
constexpr std::string_view storedApostrophe = "<SQ>";
/// So many more messages of the same second may come with a page.
constexpr int sameSecond = 10;

// The search goes on behind the inserted text, so that isn't replaced again. The text to look for
// must not be empty, or the loop would find it at every place without end.
void replaceAll(std::string& text, std::string_view from, std::string_view to)
{
    for (size_t place = 0; (place = text.find(from, place)) != std::string::npos; place += to.size())
        text.replace(place, from.size(), to);
}

// Turns it's into it<SQ>s. createMessage turns it back, so every text written to the msg column
// has to pass through here.
std::string toStored(std::string text)
{
    replaceAll(text, "'", storedApostrophe);
    return text;
}

bool isSame(const MessageEntry& known, const MessageEntry& late)
{
    // Id and state are left out, so a fetched message matches its kept copy even where those
    // differ.
    return known.getFromId() == late.getFromId() && known.getMessageType() == late.getMessageType() &&
           known.getTimestamp() == late.getTimestamp() && known.getMessage() == late.getMessage();
}

bool isEarlier(const Ref<MessageEntry>& one, const Ref<MessageEntry>& other)
{
    return one->getTimestamp() < other->getTimestamp();
}
}

void dropKnown(ChatMessages& messages, const ChatMessages& known)
{
    // A list of what may still be matched. Each entry cancels one message: with one known hi and
    // two equal ones arriving, the first is dropped and the second stays.
    std::vector<const MessageEntry*> unmatched(known.begin(), known.end());
    std::erase_if(messages,
                  [&](const Ref<MessageEntry>& message)
                  {
                      const auto same =
                          std::find_if(unmatched.begin(), unmatched.end(),
                                       [&](const MessageEntry* other) { return isSame(*other, *message); });
                      if (same == unmatched.end())
                          return false;
                      unmatched.erase(same); // Who says a thing twice is heard twice.
                      return true;
                  });
}

void sortByTime(ChatMessages& messages)
{
    // A stable sort keeps messages with equal times in the order they had.
    std::stable_sort(messages.begin(), messages.end(), &isEarlier);
}

ChatMessageTable::ChatMessageTable(ChatDB* store, const std::string& name, int mostRows)
    : m_store(store), m_name(name), m_mostRows(mostRows)
{
    // An existing table is kept as it is. addAll fills the columns by position and createMessage
    // reads them by number, so their order here must match both. A failure isn't reported now; it
    // shows in the later calls.
    run("CREATE TABLE IF NOT EXISTS " + m_name +
        " (seqId INTEGER  PRIMARY KEY AUTOINCREMENT,"
        "msgId INT8,"
        "msgType INT1,"
        "fromId INT8,"
        "xId INT8,"
        "time INT4,"
        "state INT4,"
        "msg varchar(1024))");
}

/// Texts of players come only as values, never in the statement.
template <class... V> bool ChatMessageTable::run(const std::string& sql, const V&... values)
{
    // True means that the statement ran, not that it found a row: deleting an unknown id also
    // gives true.
    SQLite::Database* const database = m_store ? m_store->getDatabase() : nullptr;
    if (!database)
        return false;
    try
    {
        SQLite::Statement statement(*database, sql);
        if constexpr (sizeof...(V) > 0)
            SQLite::bind(statement, values...);
        statement.exec();
        return true;
    }
    catch (const SQLite::Exception&)
    {
        return false;
    }
}

bool ChatMessageTable::add(MessageEntry* message)
{
    // A null message gets as far as addAll, which refuses it, so the answer is false.
    return addRange({Ref<MessageEntry>(message)});
}

/// What the function changes is there as a whole or not at all, as it answers.
template <class F> bool ChatMessageTable::change(F function)
{
    SQLite::Database* const database = m_store ? m_store->getDatabase() : nullptr;
    if (!database)
        return false;
    try
    {
        // Leaving without the commit, by false or by an exception, rolls everything back. SQLite
        // doesn't nest transactions, so the function must not call change or addRange itself.
        SQLite::Transaction transaction(*database);
        if (!function())
            return false;
        transaction.commit();
        return true;
    }
    catch (const SQLite::Exception&)
    {
        return false;
    }
}

/// Within a change. There may be thousands, and preparing the statement takes longer than storing a message.
bool ChatMessageTable::addAll(const ChatMessages& messages)
{
    SQLite::Statement statement(*m_store->getDatabase(),
                                "INSERT INTO " + m_name + " VALUES (NULL, ?, ?, ?, ?, ?, ?, ?)");
    for (MessageEntry* const message : messages)
    {
        // One null refuses the whole list, since change then rolls back those already inserted.
        if (!message)
            return false;
        // The seven values follow the column order after seqId, which SQLite numbers itself
        // because of the NULL. Only the lowest byte of the state is stored.
        SQLite::bind(statement, message->getMessageId(), int{message->getMessageType()}, message->getFromId(),
                     message->getXId(), message->getTimestamp(), message->getMessageState() & 0xff,
                     toStored(message->getMessage()));
        statement.exec();
        // SQLite takes no new values for a statement that has run until it is reset.
        statement.reset();
    }
    return true;
}

bool ChatMessageTable::addRange(const ChatMessages& messages)
{
    // An empty list succeeds even without a database, as there is nothing to lose.
    return messages.empty() || change([&] { return addAll(messages); });
}

bool ChatMessageTable::addLate(const ChatMessages& late)
{
    if (late.empty())
        return true;
    // Rows from this time on are read, mixed with the late ones and written again with new seqIds.
    // With rows at 10, 20 and 30 and a late message at 15, those at 20 and 30 are deleted, then
    // 15, 20 and 30 are inserted. The row at 10 isn't touched.
    const int since = (*std::min_element(late.begin(), late.end(), &isEarlier))->getTimestamp();
    return change(
        [&]
        {
            // What can't be read must not be deleted below: an error here ends it all.
            ChatMessages all = late;
            // Stepped here and not through read, which would make an error look like no rows. The
            // exception goes up to change, which rolls back.
            SQLite::Statement row(*m_store->getDatabase(),
                                  "select * from " + m_name + " where time >= ? order by seqId");
            row.bind(1, since);
            while (row.executeStep())
                all.emplace_back(createMessage(row));
            sortByTime(all);
            // If the deletion fails, nothing is inserted, and false makes change undo it all.
            return run("delete from " + m_name + " where time >= ?", since) && addAll(all);
        });
}

ChatMessages ChatMessageTable::getAround(const ChatMessages& messages)
{
    ChatMessages found;
    if (messages.empty())
        return found;
    // Nothing older than the earliest message can equal one of them, so the rows before it needn't
    // be read.
    const int since = (*std::min_element(messages.begin(), messages.end(), &isEarlier))->getTimestamp();
    read(" where time >= " + std::to_string(since) + " order by seqId",
         [&](SQLite::Statement& row) { found.emplace_back(createMessage(row)); });
    return found;
}

int ChatMessageTable::read(const std::string& rest, const std::function<void(SQLite::Statement&)>& row)
{
    // The rest is joined into the statement as it is, so it may hold only fixed words and numbers.
    // All columns are selected because createMessage counts on their places.
    return m_store ? m_store->query(row, ("select * from " + m_name + rest).c_str()) : 0;
}

int ChatMessageTable::getLast(ChatMessages& messages, int limit, int offset)
{
    // SQLite takes a negative limit as no limit, so it must not get that far.
    if (limit <= 0)
        return 0;
    // Read from the newest and put in front one by one, so the list ends up oldest first. Of rows
    // 1 to 5, a limit of 2 and an offset of 1 give 3 and 4.
    return read(" order by seqId desc limit " + std::to_string(limit) + " offset " + std::to_string(offset),
                [&](SQLite::Statement& row) { messages.emplace_front(createMessage(row)); });
}

int ChatMessageTable::getLastByTime(ChatMessages& messages, int time, int count)
{
    return readEarliest(messages, "time > " + std::to_string(time), count);
}

int ChatMessageTable::getLastBeforeTime(ChatMessages& messages, int time, int count)
{
    return readEarliest(messages, "time < " + std::to_string(time), count);
}

/// The earliest ones, and those of the same second as the last of them. The latest comes first.
int ChatMessageTable::readEarliest(ChatMessages& messages, const std::string& condition, int count)
{
    if (count <= 0)
        return 0;
    int taken = 0;
    int lastTime = 0;
    // With a count of 2 and times 5, 6, 6 and 7, the second 6 comes along and 7 is left out, so 3
    // are returned. A next page that starts after time 6 would otherwise miss it. At most
    // sameSecond extra rows are read.
    read(" where " + condition + " order by time asc limit " + std::to_string(int64_t{count} + sameSecond),
         [&](SQLite::Statement& row)
         {
             const Ref<MessageEntry> message(createMessage(row));
             if (taken >= count && message->getTimestamp() != lastTime)
                 return;
             lastTime = message->getTimestamp();
             messages.push_front(message);
             ++taken;
         });
    return taken;
}

int ChatMessageTable::getCount()
{
    int count = 0;
    // The count stays 0 when the query fails, so 0 doesn't prove that the table is empty.
    if (m_store)
        m_store->query([&](SQLite::Statement& row) { count = row.getColumn(0).getInt(); },
                       ("select count(*) from " + m_name).c_str());
    return count;
}

MessageEntry* ChatMessageTable::getMessage(int64_t messageId)
{
    MessageEntry* message = nullptr;
    // Null when no row has the id. If several have it, the last one read is returned.
    read(" where msgId = " + std::to_string(messageId), [&](SQLite::Statement& row) { message = createMessage(row); });
    return message;
}

bool ChatMessageTable::changeMsgStr(int64_t messageId, const char* text)
{
    return text && run("update " + m_name + " set msg = ? where msgId = ?", toStored(text), messageId);
}

bool ChatMessageTable::changeMsgStrByFromId(int64_t senderId, int64_t messageId, const char* text)
{
    return text &&
           run("update " + m_name + " set msg = ? where msgId = ? and fromId = ?", toStored(text), messageId, senderId);
}

bool ChatMessageTable::changeMsgStrByFromIdAndTime(int64_t senderId, int time, const char* text)
{
    // Sender and second together may fit several messages, and all of them get the text.
    return text &&
           run("update " + m_name + " set msg = ? where time = ? and fromId = ?", toStored(text), time, senderId);
}

bool ChatMessageTable::changeMsgState(int64_t messageId, int state)
{
    return run("update " + m_name + " set state = ? where msgId = ?", state, messageId);
}

bool ChatMessageTable::changeSent(const MessageEntry& message)
{
    // The time is written too, so the row follows the message if its timestamp has changed since
    // it was stored.
    return run("update " + m_name + " set state = ?, time = ? where msgId = ?", int{message.getMessageState()},
               message.getTimestamp(), message.getMessageId());
}

bool ChatMessageTable::deleteMsg(int64_t messageId)
{
    return run("delete from " + m_name + " where msgId = ?", messageId);
}

bool ChatMessageTable::deleteMsgByTimeAndFrom(int64_t senderId, int time)
{
    return run("delete from " + m_name + " where time = ? and fromId = ?", time, senderId);
}

bool ChatMessageTable::deleteMsgByTime(int time)
{
    // Messages of exactly this second stay.
    return run("delete from " + m_name + " where time < ?", time);
}

bool ChatMessageTable::clearDB()
{
    return run("delete from " + m_name);
}

int ChatMessageTable::checkDBCount(int most)
{
    const int count = getCount();
    // A limit of 0 or less stands for the one given to the constructor. Adding messages doesn't
    // trim the table; that happens only when this is called.
    const int extra = count - (most > 0 ? most : m_mostRows);
    if (extra <= 0)
        return count;
    // With 1050 rows and a limit of 1000, the times of the 50 oldest are picked and every row with
    // one of those times goes. Rows that share a second go together, so more than 50 may be
    // deleted, and the rows are counted again.
    run("delete from " + m_name + " where time in (select time from " + m_name + " order by time limit ?)", extra);
    return getCount();
}

MessageEntry* ChatMessageTable::createMessage(SQLite::Statement& row)
{
    MessageEntry* const message = MessageEntry::create();
    // Column 0 is seqId, which a message doesn't carry. The numbers 1 to 7 follow the table's
    // definition, so the row must come from a select of all columns.
    message->setMessageId(row.getColumn(1).getInt64());
    message->setMessageType(static_cast<uint8_t>(row.getColumn(2).getInt()));
    message->setFromId(row.getColumn(3).getInt64());
    message->setXId(row.getColumn(4).getInt64());
    message->setTimestamp(row.getColumn(5).getInt());
    message->setMessageState(static_cast<Zentik::MessageState>(row.getColumn(6).getInt()));
    std::string text = row.getColumn(7).getString();
    replaceAll(text, storedApostrophe, "'");
    message->setMessage(text);
    return message;
}
