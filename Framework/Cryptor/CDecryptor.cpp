/*
 * Checks the length header against the buffer, then has the derived cipher decipher one block at a
 * time into m_processed.
 */
#include "Framework/Cryptor/CDecryptor.h"

#include "Framework/Cryptor/LengthHeader.h"

namespace Zentik
{
bool CDecryptor::processBuffer(const void* data, size_t length)
{
    // The size test comes first, or the subtraction would wrap around.
    if (!data || length < lengthHeaderSize || (length - lengthHeaderSize) % m_stepSize)
        return false;
    const auto* block = static_cast<const uint8_t*>(data);
    const uint64_t plainLength = readLengthHeader(block);
    if (plainLength > length - lengthHeaderSize)
        return false;

    // A plain length of 13 with blocks of 8 gives 2 steps and 16 bytes, cut to 13 at the end.
    const size_t steps = getStepsNum(plainLength);
    m_processed.resize(steps * m_stepSize);
    block += lengthHeaderSize;
    for (size_t i = 0; i < m_processed.size(); i += m_stepSize)
        onProcessBuffer(block + i, m_stepSize, m_processed.data() + i);
    m_processed.resize(plainLength);
    return true;
}
}
