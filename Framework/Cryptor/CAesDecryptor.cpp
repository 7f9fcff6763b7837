/*
 * Opens an AES container with two calls of oaes_decrypt, one for the size and one for the bytes. A
 * key must be set first, or the second call fails. The base's block loop is bypassed, as the
 * container has its own layout.
 */
#include "Framework/Cryptor/CAesDecryptor.h"

namespace Zentik
{
namespace
{
constexpr size_t blockSize = 16;
}

CAesDecryptor::CAesDecryptor() : m_context(oaes_alloc())
{
    m_stepSize = blockSize;
}

CAesDecryptor::~CAesDecryptor()
{
    oaes_free(&m_context);
}

bool CAesDecryptor::setKey(const std::string& key)
{
    return oaes_key_import_data(m_context, reinterpret_cast<const uint8_t*>(key.data()), key.size()) ==
           OAES_RET_SUCCESS;
}

bool CAesDecryptor::processBuffer(const void* data, size_t length)
{
    const auto* const container = static_cast<const uint8_t*>(data);
    size_t size = 0;
    if (oaes_decrypt(m_context, container, length, nullptr, &size) != OAES_RET_SUCCESS)
        return false;
    // One spare byte: with an empty buffer the call only reports the size.
    std::vector<uint8_t> plain(size + 1);
    if (oaes_decrypt(m_context, container, length, plain.data(), &size) != OAES_RET_SUCCESS)
        return false;
    // The second call took the padding off size, so this cuts both padding and spare byte.
    plain.resize(size);
    // Reached only on success; a failed call keeps the earlier result.
    m_processed.swap(plain);
    return true;
}
}
