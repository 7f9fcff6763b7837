#pragma once

#include <functional>
#include <memory>
#include <string>

namespace SQLite
{
class Database;
class Statement;
}

/// One player's chat history: a database file. Errors end here, as false or 0.
class ChatDB
{
public:
    ChatDB();
    ~ChatDB();
    ChatDB(const ChatDB&) = delete;
    ChatDB& operator=(const ChatDB&) = delete;

    /// A damaged file is put aside, and a new one made.
    bool open(const std::string& path);
    void close();
    bool execCmd(const char* sql);
    /// Hands each row to the function. The number of rows.
    int query(const std::function<void(SQLite::Statement&)>& row, const char* sql);
    /// Null while nothing is open. For statements with parameters.
    SQLite::Database* getDatabase() const { return m_database.get(); }

private:
    /// SQLite's code for the failure, or SQLITE_OK.
    int connect(const std::string& path);

    std::unique_ptr<SQLite::Database> m_database;
};
