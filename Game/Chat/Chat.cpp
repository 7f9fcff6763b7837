/*
 * Definitions for the conversation base class: sending, receiving, paging through history and
 * access to the message table. The constructor stores the type, id and session, and the remaining
 * bodies run the NOT_BUILT_YET macro and return null, false or 0 where a result is due. Virtual
 * methods can be replaced by a kind of chat, as BroadcastChat does, while the history and table
 * calls are the same for each kind.
 */
#include "Game/Chat/Chat.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Chat/ChatSession.h"

// The session is borrowed and has to outlive the chat. The limits of 100 messages in memory and
// 1000 in the database, and the auto-save flag, come from the header's defaults.
Chat::Chat(int type, int64_t xid, ChatSession* session) : m_type(type), m_xid(xid), m_session(session) {}

// Destroying a chat neither calls save() nor deletes the session.
Chat::~Chat() = default;

void Chat::save()
{
    NOT_BUILT_YET;
}

// The entry can be null, so test it before reading from it.
Zentik::MessageEntry* Chat::sendMessage(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void Chat::sendPushMsg(const char*)
{
    NOT_BUILT_YET;
}

int64_t Chat::addLocalMessage(const char*, bool)
{
    NOT_BUILT_YET;
    return 0;
}

bool Chat::clearDB()
{
    NOT_BUILT_YET;
    return false;
}

void Chat::open()
{
    NOT_BUILT_YET;
}

void Chat::close()
{
    NOT_BUILT_YET;
}

void Chat::onMessageSent(int, Zentik::MessageEntry*)
{
    NOT_BUILT_YET;
}

void Chat::receiveMessage(Zentik::MessageEntry*)
{
    NOT_BUILT_YET;
}

void Chat::beginCheckOfflineMessages()
{
    NOT_BUILT_YET;
}

void Chat::endCheckOfflineMessages(Zentik::MessageView*)
{
    NOT_BUILT_YET;
}

void Chat::onGotOfflineMessages(Zentik::GetHistoryMessage*)
{
    NOT_BUILT_YET;
}

void Chat::onGotHistoryMessages(Zentik::GetHistoryMessage*)
{
    NOT_BUILT_YET;
}

void Chat::addMessage(Zentik::MessageEntry*, bool)
{
    NOT_BUILT_YET;
}

int Chat::checkUnreadMessageCount()
{
    NOT_BUILT_YET;
    return 0;
}

// The array keeps what the caller put in it.
void Chat::getHistoryMessages(int, engine::Array*, int, int)
{
    NOT_BUILT_YET;
}

// Three plain ints in the order handler, count, offset. The compiler can't notice if two are
// swapped.
void Chat::getHistoryMessageFromRTM(int, int, int)
{
    NOT_BUILT_YET;
}

// The time comes before the count, here and in loadMsgBeforeTime. Both are ints, so a swapped pair
// still compiles.
void Chat::loadMsgByTime(engine::Array*, int, int)
{
    NOT_BUILT_YET;
}

void Chat::loadMsgBeforeTime(engine::Array*, int, int)
{
    NOT_BUILT_YET;
}

// The table calls from here on give the header's answers for a chat without a table: 0, false or
// null. That agrees with getTable(), which returns null.
int Chat::checkDBCount(int)
{
    NOT_BUILT_YET;
    return 0;
}

int Chat::getDataBaseCount()
{
    NOT_BUILT_YET;
    return 0;
}

bool Chat::setMessageStr(int64_t, const char*)
{
    NOT_BUILT_YET;
    return false;
}

bool Chat::deleteMsg(int64_t)
{
    NOT_BUILT_YET;
    return false;
}

// The sender's id comes first and the time second, the reverse of the order in the name. Swapped
// arguments would compile, since both are integers.
bool Chat::deleteMsgByTimeAndFrom(int64_t, int)
{
    NOT_BUILT_YET;
    return false;
}

bool Chat::deleteMsgByTime(int)
{
    NOT_BUILT_YET;
    return false;
}

Zentik::MessageEntry* Chat::getMessage(int64_t)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool Chat::changeMsgState(int64_t, int)
{
    NOT_BUILT_YET;
    return false;
}

bool Chat::addMessageToDB(Zentik::MessageEntry*)
{
    NOT_BUILT_YET;
    return false;
}

void Chat::clear()
{
    NOT_BUILT_YET;
}

void Chat::dump()
{
    NOT_BUILT_YET;
}

// The method is const but the pointer it returns is not, so the type lets a caller change the
// table through a const chat.
ChatMessageTable* Chat::getTable() const
{
    NOT_BUILT_YET;
    return nullptr;
}
