#pragma once

#include "Framework/Cryptor/Aes.h"
#include "Framework/Cryptor/CDecryptor.h"

namespace Zentik
{
/// Decrypts one buffer with AES. Nothing in the game uses it yet.
class CAesDecryptor : public CDecryptor
{
public:
    CAesDecryptor();
    ~CAesDecryptor() override;
    CAesDecryptor(const CAesDecryptor&) = delete;
    CAesDecryptor& operator=(const CAesDecryptor&) = delete;

    /// 16, 24 or 32 characters.
    virtual bool setKey(const std::string& key);
    bool processBuffer(const void* data, size_t length) override;

protected:
    void onProcessBuffer(const uint8_t*, size_t, uint8_t*) override {}

private:
    OAES_CTX* m_context;
};
}
