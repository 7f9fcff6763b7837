/*
 * Answers for a chat table that holds no history: changes report false, counts report 0 and
 * lookups give null. The parameters are unnamed, so no argument is read, and lists passed by
 * reference come back just as they were.
 */
#include "Game/Chat/ChatMessageTable.h"

#include "Engine/Platform/NotBuiltYet.h"

ChatMessageTable::ChatMessageTable(ChatDB*, const std::string&, int)
{
    NOT_BUILT_YET;
}

bool ChatMessageTable::add(Zentik::MessageEntry*)
{
    NOT_BUILT_YET;
    return false;
}

// The 0 holds for a negative count too. No entry is kept or freed here, so the messages stay with
// the caller.
int ChatMessageTable::addRange(const std::deque<Zentik::MessageEntry*>&, int, int)
{
    NOT_BUILT_YET;
    return 0;
}

// Go by the returned 0, not by the list: entries it held before the call are still in it.
int ChatMessageTable::getLast(std::deque<Zentik::MessageEntry*>&, int, int)
{
    NOT_BUILT_YET;
    return 0;
}

int ChatMessageTable::getLastByTime(std::deque<Zentik::MessageEntry*>&, int, int)
{
    NOT_BUILT_YET;
    return 0;
}

int ChatMessageTable::getLastBeforeTime(std::deque<Zentik::MessageEntry*>&, int, int)
{
    NOT_BUILT_YET;
    return 0;
}

int ChatMessageTable::getCount()
{
    NOT_BUILT_YET;
    return 0;
}

// Null for each id, so test the result before use.
Zentik::MessageEntry* ChatMessageTable::getMessage(int64_t)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool ChatMessageTable::changeMsgStr(int64_t, const char*)
{
    NOT_BUILT_YET;
    return false;
}

bool ChatMessageTable::changeMsgStrByFromId(int64_t, int64_t, const char*)
{
    NOT_BUILT_YET;
    return false;
}

bool ChatMessageTable::changeMsgStrByFromIdAndTime(int64_t, int, const char*)
{
    NOT_BUILT_YET;
    return false;
}

bool ChatMessageTable::changeMsgState(int64_t, int)
{
    NOT_BUILT_YET;
    return false;
}

bool ChatMessageTable::deleteMsg(int64_t)
{
    NOT_BUILT_YET;
    return false;
}

bool ChatMessageTable::deleteMsgByTimeAndFrom(int64_t, int)
{
    NOT_BUILT_YET;
    return false;
}

bool ChatMessageTable::deleteMsgByTime(int)
{
    NOT_BUILT_YET;
    return false;
}

bool ChatMessageTable::clearDB()
{
    NOT_BUILT_YET;
    return false;
}

int ChatMessageTable::checkDBCount(int)
{
    NOT_BUILT_YET;
    return 0;
}

// Static, so no table is needed to call it. The statement is neither stepped nor read.
Zentik::MessageEntry* ChatMessageTable::createMessage(SQLite::Statement&)
{
    NOT_BUILT_YET;
    return nullptr;
}
