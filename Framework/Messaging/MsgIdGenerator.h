#pragma once

#include <atomic>
#include <cstdint>

namespace Zentik
{
class MessageEntry;

/// Numbers new messages without ever repeating one. Any thread.
class MsgIdGenerator
{
public:
    /// The offset in seconds goes on top of the time.
    explicit MsgIdGenerator(int offset = 0) : m_offset(offset) {}

    int64_t getMsgId();

private:
    std::atomic<int> m_count{0};
    int m_offset;
};

/// Numbers a message that has no number yet.
void checkToFillMsgId(MessageEntry* message);
}
