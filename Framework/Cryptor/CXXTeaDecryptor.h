#pragma once

#include "Framework/Cryptor/CDecryptor.h"

namespace Zentik
{
/// Decrypts one buffer with XXTEA.
class CXXTeaDecryptor : public CDecryptor
{
public:
    /// Counts up to 16 characters.
    virtual bool setKey(const std::string& key);
    bool processBuffer(const void* data, size_t length) override;

protected:
    void onProcessBuffer(const uint8_t*, size_t, uint8_t*) override {}

private:
    std::string m_key;
};
}
