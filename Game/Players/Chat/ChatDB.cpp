#include "Game/Players/Chat/ChatDB.h"

#include "Library/Debugging/Logging.h"
#include "Library/Global/CLibraryGlobal.h"

#include <SQLiteCpp/Database.h>
#include <SQLiteCpp/Statement.h>
#include <sqlite3.h>

#include <filesystem>

ChatDB::ChatDB() = default;
ChatDB::~ChatDB() = default;

bool ChatDB::open(const std::string& path)
{
    close();
    const int failure = connect(path);
    if (failure == SQLITE_OK)
        return true;
    // On a full phone, say, the history is only out of reach for now.
    if (failure != SQLITE_CORRUPT && failure != SQLITE_NOTADB)
        return false;

    // A damaged history is put aside, and a new one begins. Where even that fails, the chats do without.
    Zentik::getLibraryGlobal()->getDefaultLogger()->writeFormatLog(Zentik::LogWarning, LogCategory::Message,
                                                                   "The chat history %s can't be read", path.c_str());
    std::error_code error;
    std::filesystem::rename(path, path + ".damaged", error);
    return !error && connect(path) == SQLITE_OK;
}

int ChatDB::connect(const std::string& path)
{
    try
    {
        m_database = std::make_unique<SQLite::Database>(path, SQLite::OPEN_READWRITE | SQLite::OPEN_CREATE);
        // A message costs no wait for the disk, and survives the end of the game at any moment. This also reads the
        // file, which opening doesn't.
        m_database->exec("PRAGMA journal_mode=WAL; PRAGMA synchronous=NORMAL; SELECT count(*) FROM sqlite_master");
        return SQLITE_OK;
    }
    catch (const SQLite::Exception& exception)
    {
        m_database.reset();
        return exception.getErrorCode();
    }
}

void ChatDB::close()
{
    m_database.reset();
}

bool ChatDB::execCmd(const char* sql)
{
    if (!m_database || !sql)
        return false;
    try
    {
        m_database->exec(sql);
        return true;
    }
    catch (const SQLite::Exception&)
    {
        return false;
    }
}

int ChatDB::query(const std::function<void(SQLite::Statement&)>& row, const char* sql)
{
    if (!m_database || !sql)
        return 0;
    try
    {
        SQLite::Statement statement(*m_database, sql);
        int count = 0;
        for (; statement.executeStep(); ++count)
            row(statement);
        return count;
    }
    catch (const SQLite::Exception&)
    {
        return 0;
    }
}
