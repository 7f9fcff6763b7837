#pragma once

#include "Library/Util/Lasting.h"

#include <cstdint>
#include <map>

/// Keeps one player's chats and routes pushed messages to them.
class ChatSession
{
private:
    /// By the player's id.
    static inline constinit Zentik::Lasting<std::map<int64_t, ChatSession*>> ms_sessionMap;
};
