/*
 * Stores bytes in blocks of fixed size, filling the last one before it adds another.
 */
#include "Framework/Messaging/Rtm/ChainBuffer.h"

#include <algorithm>

namespace rtm
{
ChainBuffer::ChainBuffer(size_t blockSize) : m_blockSize(blockSize) {}

void ChainBuffer::writeRaw(const void* bytes, size_t length)
{
    const char* next = static_cast<const char*>(bytes);
    m_length += length;
    while (length > 0)
    {
        // The full size is reserved at once, so appending never reallocates a block. With blocks
        // of 512, 600 bytes become 512 and 88.
        if (m_blocks.empty() || m_blocks.back().size() == m_blockSize)
            m_blocks.emplace_back().reserve(m_blockSize);
        std::string& block = m_blocks.back();
        const size_t part = std::min(length, m_blockSize - block.size());
        block.append(next, part);
        next += part;
        length -= part;
    }
}

void ChainBuffer::appendChainBuffer(const ChainBuffer& other)
{
    for (const std::string& block : other.m_blocks)
        writeRaw(block.data(), block.size());
}

ChainBuffer ChainBuffer::clone(size_t offset) const
{
    ChainBuffer copy;
    for (size_t i = offset / m_blockSize; i < m_blocks.size(); ++i)
    {
        // Only the first block copied can start midway: offset 600 with blocks of 512 starts at
        // byte 88 of block 1, or at its end if it is shorter.
        const size_t begin = std::min(m_blocks[i].size(), offset > i * m_blockSize ? offset - i * m_blockSize : 0);
        copy.writeRaw(m_blocks[i].data() + begin, m_blocks[i].size() - begin);
    }
    return copy;
}
}
