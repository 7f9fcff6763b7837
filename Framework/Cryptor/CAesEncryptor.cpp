/*
 * Packs a buffer into an AES container, asking oaes_encrypt first for the size and then for the
 * bytes. setKey must have succeeded before. The same input gives a different container each time,
 * because the header is partly random.
 */
#include "Framework/Cryptor/CAesEncryptor.h"

namespace Zentik
{
namespace
{
constexpr size_t blockSize = 16;
}

CAesEncryptor::CAesEncryptor() : m_context(oaes_alloc())
{
    m_stepSize = blockSize;
}

CAesEncryptor::~CAesEncryptor()
{
    oaes_free(&m_context);
}

bool CAesEncryptor::setKey(const std::string& key)
{
    return oaes_key_import_data(m_context, reinterpret_cast<const uint8_t*>(key.data()), key.size()) ==
           OAES_RET_SUCCESS;
}

bool CAesEncryptor::processBuffer(const void* data, size_t length)
{
    const auto* const plain = static_cast<const uint8_t*>(data);
    size_t size = 0;
    // The size request passes even without a key; the call below then fails.
    if (!length || oaes_encrypt(m_context, plain, length, nullptr, &size) != OAES_RET_SUCCESS)
        return false;
    std::vector<uint8_t> container(size);
    if (oaes_encrypt(m_context, plain, length, container.data(), &size) != OAES_RET_SUCCESS)
        return false;
    // Swapped in last, so a failure keeps the earlier result.
    m_processed.swap(container);
    return true;
}
}
