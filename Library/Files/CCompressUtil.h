#pragma once

namespace Zentik
{
/// Compresses and decompresses whole buffers. `outLength` is the room of the output before and its length after.
class CCompressUtil
{
public:
    static bool Compress(void* out, unsigned long& outLength, const void* in, unsigned long inLength);
    static bool UnCompress(void* out, unsigned long& outLength, const void* in, unsigned long inLength);

    /// How much room the compressed form of this many bytes may need.
    static constexpr unsigned CalczBound(unsigned length)
    {
        return length + (length >> 12) + (length >> 14) + (length >> 25) + 13;
    }
};
}
