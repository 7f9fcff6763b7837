#pragma once

#include "Framework/Cryptor/CEncryptor.h"

namespace Zentik
{
/// Encrypts one buffer with XXTEA.
class CXXTeaEncryptor : public CEncryptor
{
public:
    /// Counts up to 16 characters.
    virtual bool setKey(const std::string& key);
    bool processBuffer(const void* data, size_t length) override;

protected:
    void onProcessBuffer(const uint8_t*, size_t, uint8_t*, size_t&) override {}

private:
    std::string m_key;
};
}
