#pragma once

#include <cstddef>
#include <string>
#include <vector>

namespace rtm
{
/// Bytes in a chain of blocks, which grows without moving what it holds. All blocks but the last are full.
class ChainBuffer
{
public:
    explicit ChainBuffer(size_t blockSize = 512);

    void writeRaw(const void* bytes, size_t length);
    /// An integer, its highest byte first.
    template <class T> void writeBE(T value)
    {
        char bytes[sizeof(T)];
        for (size_t i = 0; i < sizeof(T); ++i)
            bytes[i] = static_cast<char>(value >> 8 * (sizeof(T) - 1 - i));
        writeRaw(bytes, sizeof(T));
    }
    void appendChainBuffer(const ChainBuffer& other);

    size_t length() const { return m_length; }
    const std::vector<std::string>& blocks() const { return m_blocks; }

    /// What lies behind the offset, nothing when that is past the end.
    ChainBuffer clone(size_t offset) const;

private:
    std::vector<std::string> m_blocks;
    size_t m_blockSize;
    size_t m_length = 0;
};
}
