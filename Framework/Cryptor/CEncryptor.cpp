/*
 * Writes the plain length, then lets the derived cipher work through the zero-padded blocks in
 * place. CDecryptor needs that length to drop the zeros again.
 */
#include "Framework/Cryptor/CEncryptor.h"

#include "Framework/Cryptor/LengthHeader.h"

#include <cstring>

namespace Zentik
{
bool CEncryptor::processBuffer(const void* data, size_t length)
{
    if (!data || !length)
        return false;
    // 13 bytes in blocks of 8 take 2 blocks, the last with 3 zeros.
    m_processed.assign(lengthHeaderSize + getStepsNum(length) * m_stepSize, 0);
    writeLengthHeader(length, m_processed.data());

    // Each block is enciphered in its place, the last one with the zeros behind it.
    uint8_t* block = m_processed.data() + lengthHeaderSize;
    std::memcpy(block, data, length);
    for (size_t steps = getStepsNum(length); steps; --steps)
    {
        size_t written = 0;
        onProcessBuffer(block, m_stepSize, block, written);
        // A cipher must report a full block, or the next round starts at the wrong place.
        block += written;
    }
    return true;
}

bool CEncryptor::processString(const std::string& text)
{
    return processBuffer(text.data(), text.size());
}
}
