/*
 * Hands out one session per player id from a shared map, and gives fixed answers for the chats
 * inside a session. getSession fills the map on demand, while getCurrentSession only reads a
 * shared pointer that getSession does not set.
 */
#include "Game/Chat/ChatSession.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Chat/Chat.h"

ChatSession::ChatSession(int64_t userId) : m_userId(userId) {}

ChatSession* ChatSession::getSession(int64_t userId)
{
    NOT_BUILT_YET;
    // The subscript inserts a null pointer for a new id, and the reference lets the new session go
    // into that same slot. For id 7, the first call finds null and stores a session, and the
    // second returns that one.
    ChatSession*& session = (*ms_sessionMap)[userId];
    if (!session)
        session = new ChatSession(userId);
    return session;
}

ChatSession* ChatSession::getCurrentSession()
{
    return ms_pCurrSession;
}

ChatSession::~ChatSession() = default;

void ChatSession::removeSession(int64_t)
{
    NOT_BUILT_YET;
}

void ChatSession::removeAllSessions()
{
    NOT_BUILT_YET;
}

void ChatSession::load(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void ChatSession::open()
{
    NOT_BUILT_YET;
}

void ChatSession::close()
{
    NOT_BUILT_YET;
}

// Null for each type and id, so test the result.
Chat* ChatSession::getChat(int, int64_t)
{
    NOT_BUILT_YET;
    return nullptr;
}

void ChatSession::removeChat(int, int64_t)
{
    NOT_BUILT_YET;
}

void ChatSession::removeAllChats()
{
    NOT_BUILT_YET;
}

void ChatSession::saveAllChats()
{
    NOT_BUILT_YET;
}

void ChatSession::dump()
{
    NOT_BUILT_YET;
}

void ChatSession::checkOfflineMessage()
{
    NOT_BUILT_YET;
}

void ChatSession::block(int64_t)
{
    NOT_BUILT_YET;
}

void ChatSession::unblock(int64_t)
{
    NOT_BUILT_YET;
}

bool ChatSession::isBlocked(int64_t) const
{
    NOT_BUILT_YET;
    return false;
}

ChatDB* ChatSession::getChatDB() const
{
    NOT_BUILT_YET;
    return nullptr;
}
