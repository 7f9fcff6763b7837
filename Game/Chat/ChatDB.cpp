/*
 * Answers callers of the chat store with fixed results: open and execCmd give false, and query
 * gives 0 without calling the row callback.
 */
#include "Game/Chat/ChatDB.h"
#include "Engine/Platform/NotBuiltYet.h"

#include <SQLiteCpp/Database.h>

ChatDB::ChatDB() = default;

ChatDB::~ChatDB() = default;

bool ChatDB::open(const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

void ChatDB::close()
{
    NOT_BUILT_YET;
}

bool ChatDB::execCmd(const char*)
{
    NOT_BUILT_YET;
    return false;
}

int ChatDB::query(const std::function<void(SQLite::Statement&)>&, const char*)
{
    NOT_BUILT_YET;
    return 0;
}
