#pragma once

#include <cstddef>
#include <cstdint>

namespace Zentik
{
/// Before enciphered blocks stands the length of the plain bytes, the lowest byte first.
constexpr size_t lengthHeaderSize = 8;

inline void writeLengthHeader(uint64_t length, uint8_t* out)
{
    for (size_t i = 0; i < lengthHeaderSize; ++i)
        out[i] = static_cast<uint8_t>(length >> 8 * i);
}

inline uint64_t readLengthHeader(const uint8_t* in)
{
    uint64_t length = 0;
    for (size_t i = 0; i < lengthHeaderSize; ++i)
        length |= static_cast<uint64_t>(in[i]) << 8 * i;
    return length;
}
}
