#include "Library/Util/Md5.h"

#include <openssl/evp.h>

namespace Zentik
{
std::string md5Hex(std::string_view bytes)
{
    unsigned char digest[EVP_MAX_MD_SIZE];
    unsigned length = 0;
    if (!EVP_Digest(bytes.data(), bytes.size(), digest, &length, EVP_md5(), nullptr))
        return "";

    constexpr const char* digits = "0123456789abcdef";
    std::string text;
    for (unsigned i = 0; i < length; ++i)
        text.append({digits[digest[i] >> 4], digits[digest[i] & 15]});
    return text;
}
}
