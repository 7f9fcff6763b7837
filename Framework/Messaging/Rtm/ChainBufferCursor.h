#pragma once

#include <cstddef>
#include <cstdint>
#include <string_view>

namespace rtm
{
class ChainBuffer;

/// Reads a buffer from front to back. The buffer must outlive it. Reading past the end throws std::out_of_range.
class ChainBufferCursor
{
public:
    explicit ChainBufferCursor(const ChainBuffer& buffer);

    /// Bytes up to the end of the buffer.
    size_t left() const { return m_left; }
    /// The bytes that lie together from here on, none at the end.
    std::string_view peek() const;
    void skip(size_t length);
    void pull(void* bytes, size_t length);

    /// An integer whose highest byte comes first.
    template <class T> T readBE()
    {
        uint8_t bytes[sizeof(T)];
        pull(bytes, sizeof(T));
        uint64_t value = 0;
        for (const uint8_t byte : bytes)
            value = value << 8 | byte;
        return static_cast<T>(value);
    }

private:
    const ChainBuffer* m_buffer;
    size_t m_block = 0;
    size_t m_offset = 0;
    size_t m_left;
};
}
