#pragma once

#include "Framework/Cryptor/Aes.h"
#include "Framework/Cryptor/CEncryptor.h"

namespace Zentik
{
/// Encrypts one buffer with AES. Nothing in the game uses it yet.
class CAesEncryptor : public CEncryptor
{
public:
    CAesEncryptor();
    ~CAesEncryptor() override;
    CAesEncryptor(const CAesEncryptor&) = delete;
    CAesEncryptor& operator=(const CAesEncryptor&) = delete;

    /// 16, 24 or 32 characters.
    virtual bool setKey(const std::string& key);
    bool processBuffer(const void* data, size_t length) override;

protected:
    void onProcessBuffer(const uint8_t*, size_t, uint8_t*, size_t&) override {}

private:
    OAES_CTX* m_context;
};
}
