#pragma once

#include "Framework/Cryptor/CCryptor.h"

namespace Zentik
{
/// Encrypts block by block behind the length of the plain bytes.
class CEncryptor : public CCryptor
{
public:
    /// False for an empty buffer and when the cipher fails.
    virtual bool processBuffer(const void* data, size_t length);
    virtual bool processString(const std::string& text);

protected:
    virtual void onProcessBuffer(const uint8_t* block, size_t length, uint8_t* out, size_t& outLength) = 0;
};
}
