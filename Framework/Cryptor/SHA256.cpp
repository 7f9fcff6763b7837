// The old functions of OpenSSL keep their state where they are told to, and take no memory.
#define OPENSSL_SUPPRESS_DEPRECATED

#include "Framework/Cryptor/SHA256.h"

#include "Library/Util/CEncoding.h"

#include <openssl/sha.h>

namespace
{
SHA256_CTX* state(unsigned char* bytes)
{
    return reinterpret_cast<SHA256_CTX*>(bytes);
}
}

void SHA256::init()
{
    static_assert(sizeof(m_state) == sizeof(SHA256_CTX));
    SHA256_Init(state(m_state));
}

void SHA256::update(const unsigned char* bytes, uint32_t length)
{
    SHA256_Update(state(m_state), bytes, length);
}

void SHA256::final(unsigned char digest[32])
{
    SHA256_Final(digest, state(m_state));
}

std::string sha256(std::string text)
{
    class SHA256 hash;
    hash.update(reinterpret_cast<const unsigned char*>(text.data()), static_cast<uint32_t>(text.size()));
    unsigned char digest[32];
    hash.final(digest);
    return Zentik::toHex(digest, sizeof(digest));
}
