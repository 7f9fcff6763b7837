/*
 * Supplies DES as the block step of CDecryptor; setKey prepares m_context, which each block then
 * uses.
 */
#include "Framework/Cryptor/CDesDecryptor.h"

namespace Zentik
{
bool CDesDecryptor::setKey(const std::string& key)
{
    if (key.size() != m_stepSize)
        return false;
    des_set_key(&m_context, reinterpret_cast<const uint8_t*>(key.data()));
    return true;
}

void CDesDecryptor::onProcessBuffer(const uint8_t* block, size_t, uint8_t* out)
{
    des_decrypt(&m_context, block, out);
}
}
