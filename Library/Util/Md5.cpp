/*
 * Wraps OpenSSL's digest context, which the constructor starts, add feeds and finish turns into
 * hexadecimal text.
 */
#include "Library/Util/Md5.h"

#include "Library/Util/CEncoding.h"

#include <openssl/evp.h>

namespace Zentik
{
struct Md5::Context
{
    Context() : evp(EVP_MD_CTX_new()) { EVP_DigestInit_ex(evp, EVP_md5(), nullptr); }
    ~Context() { EVP_MD_CTX_free(evp); }

    EVP_MD_CTX* const evp;
};

Md5::Md5() : m_context(std::make_unique<Context>()) {}
// Defined here because unique_ptr needs the complete Context to delete it.
Md5::~Md5() = default;

void Md5::add(std::string_view bytes)
{
    EVP_DigestUpdate(m_context->evp, bytes.data(), bytes.size());
}

std::string Md5::finish()
{
    unsigned char digest[EVP_MAX_MD_SIZE];
    unsigned length = 0;
    // A failed digest gives an empty text instead of digits.
    return EVP_DigestFinal_ex(m_context->evp, digest, &length) ? toHex(digest, length) : "";
}

std::string md5Hex(std::string_view bytes)
{
    Md5 digest;
    digest.add(bytes);
    return digest.finish();
}
}
