/*
 * Deciphers the whole buffer in one call instead of block by block, with the key that setKey
 * stored unchecked.
 */
#include "Framework/Cryptor/CXXTeaDecryptor.h"

#include "Framework/Cryptor/XXTea.h"

#include <cstdlib>

namespace Zentik
{
bool CXXTeaDecryptor::setKey(const std::string& key)
{
    m_key = key;
    return true;
}

bool CXXTeaDecryptor::processBuffer(const void* data, size_t length)
{
    size_t size = 0;
    unsigned char* const result = xxtea_decrypt(data, length, m_key.c_str(), &size);
    if (!result)
        return false;
    // Copied, because the returned buffer must be released with free.
    m_processed.assign(result, result + size);
    std::free(result);
    return true;
}
}
