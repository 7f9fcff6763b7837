#pragma once

#include "Framework/Cryptor/CDecryptor.h"
#include "Framework/Cryptor/Des.h"

namespace Zentik
{
/// Decrypts one buffer with DES.
class CDesDecryptor : public CDecryptor
{
public:
    /// Eight characters. Any other key is refused, and the present one stays: all zero on a new cipher.
    virtual bool setKey(const std::string& key);

protected:
    void onProcessBuffer(const uint8_t* block, size_t length, uint8_t* out) override;

private:
    des_context m_context = {};
};
}
