#include "Game/Session/Application/UserDefaultsCipher.h"

#include "Framework/Cryptor/CDesDecryptor.h"
#include "Framework/Cryptor/CDesEncryptor.h"

namespace
{
/// Stands before every enciphered value.
constexpr std::string_view magic = "QMSC";

std::string_view resultOf(const Zentik::CCryptor& cryptor)
{
    return {reinterpret_cast<const char*>(cryptor.getProcessedBuffData()), cryptor.getProcessedBuffSize()};
}
}

// Both ciphers keep their first key: the values on all devices are enciphered with it.

bool userDefaultsEncrypt(std::string_view plain, std::string& stored)
{
    Zentik::CDesEncryptor cryptor;
    if (!cryptor.processBuffer(plain.data(), plain.size()))
        return false;
    stored = magic;
    stored += resultOf(cryptor);
    return true;
}

bool userDefaultsDecrypt(std::string_view stored, std::string& plain)
{
    if (!stored.starts_with(magic))
        return false;
    stored.remove_prefix(magic.size());
    Zentik::CDesDecryptor cryptor;
    if (!cryptor.processBuffer(stored.data(), stored.size()))
        return false;
    plain = resultOf(cryptor);
    return true;
}
