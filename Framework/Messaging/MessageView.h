#pragma once

#include "Engine/Base/Array.h"

#include <cstdint>

namespace Zentik
{
/// Earlier messages of one sender or group: what is asked for, and then what was found.
class MessageView : public engine::Object
{
public:
    /// An array of MessageEntry.
    engine::Array* getMsgList() { return msgList; }

    int8_t msgViewType = -1;
    int msgNum = 0;
    int64_t fromXid = -1;
    int64_t msgOffset = -1;
    engine::Ref<engine::Array> msgList = engine::Ref<engine::Array>::adopt(new engine::Array);
};

/// Whether a player is online.
class UserStatus : public engine::Object
{
public:
    UserStatus(int64_t userId, bool online) : m_lUserId(userId), m_bOnline(online) {}

    int64_t m_lUserId;
    bool m_bOnline;
};
}
