/*
 * Supplies DES as the block step of CEncryptor, with the key held in m_context.
 */
#include "Framework/Cryptor/CDesEncryptor.h"

namespace Zentik
{
bool CDesEncryptor::setKey(const std::string& key)
{
    if (key.size() != m_stepSize)
        return false;
    des_set_key(&m_context, reinterpret_cast<const uint8_t*>(key.data()));
    return true;
}

void CDesEncryptor::onProcessBuffer(const uint8_t* block, size_t, uint8_t* out, size_t& outLength)
{
    des_encrypt(&m_context, block, out);
    // The base class moves on by this count.
    outLength = m_stepSize;
}
}
