/*
 * Walks through a chained buffer without changing it: peek() shows the rest of the current block,
 * skip() moves on, and pull() uses both to copy bytes that may span blocks.
 */
#include "Framework/Messaging/Rtm/ChainBufferCursor.h"

#include "Framework/Messaging/Rtm/ChainBuffer.h"

#include <cstring>
#include <stdexcept>

namespace rtm
{
ChainBufferCursor::ChainBufferCursor(const ChainBuffer& buffer) : m_buffer(&buffer), m_left(buffer.length()) {}

std::string_view ChainBufferCursor::peek() const
{
    return m_left ? std::string_view(m_buffer->blocks()[m_block]).substr(m_offset) : std::string_view();
}

void ChainBufferCursor::skip(size_t length)
{
    if (length > m_left)
        throw std::out_of_range("underflow");
    m_left -= length;
    m_offset += length;
    // With blocks of 4 and 6 bytes and 3 bytes read, skip(5) makes the offset 8, which becomes 4
    // in the second block. At the end m_left is 0, which stops the loop before it indexes past the
    // last block.
    while (m_left && m_offset >= m_buffer->blocks()[m_block].size())
        m_offset -= m_buffer->blocks()[m_block++].size();
}

void ChainBufferCursor::pull(void* bytes, size_t length)
{
    if (length > m_left)
        throw std::out_of_range("underflow");
    char* next = static_cast<char*>(bytes);
    while (length > 0)
    {
        const std::string_view part = peek().substr(0, length);
        std::memcpy(next, part.data(), part.size());
        next += part.size();
        length -= part.size();
        skip(part.size());
    }
}
}
