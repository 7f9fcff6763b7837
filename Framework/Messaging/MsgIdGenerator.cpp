/*
 * Builds message numbers from the clock and a running count.
 */
#include "Framework/Messaging/MsgIdGenerator.h"

#include "Engine/Platform/Clock.h"
#include "Framework/Messaging/MessageEntry.h"
#include "Framework/Messaging/MessageHub.h"

namespace Zentik
{
int64_t MsgIdGenerator::getMsgId()
{
    constexpr int64_t idsPerSecond = int64_t{1} << 30;
    const int64_t seconds = engine::Clock::seconds() + m_offset;
    // The count goes on top of the shifted time and doesn't restart each second: at second 10, a
    // third call gives 10 * 2^30 + 3.
    return seconds * idsPerSecond + ++m_count;
}

void checkToFillMsgId(MessageEntry* message)
{
    // Any negative number means none yet; 0 is kept.
    if (message->getMessageId() < 0)
        message->setMessageId(MessageHub::instance()->getMsgIdGenerator()->getMsgId());
}
}
