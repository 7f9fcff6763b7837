#pragma once

#include "Framework/Cryptor/CCryptor.h"

namespace Zentik
{
/// Decrypts what was written block by block behind the length of the plain bytes.
class CDecryptor : public CCryptor
{
public:
    /// False for a broken buffer.
    virtual bool processBuffer(const void* data, size_t length);

protected:
    virtual void onProcessBuffer(const uint8_t* block, size_t length, uint8_t* out) = 0;
};
}
