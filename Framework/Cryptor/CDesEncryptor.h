#pragma once

#include "Framework/Cryptor/CEncryptor.h"
#include "Framework/Cryptor/Des.h"

namespace Zentik
{
/// Encrypts one buffer with DES.
class CDesEncryptor : public CEncryptor
{
public:
    /// Eight characters. Any other key is refused, and the present one stays: all zero on a new cipher.
    virtual bool setKey(const std::string& key);

protected:
    void onProcessBuffer(const uint8_t* block, size_t length, uint8_t* out, size_t& outLength) override;

private:
    des_context m_context = {};
};
}
