#include "Framework/Messaging/Rtm/Frame.h"

#include "Framework/Messaging/Rtm/ChainBufferCursor.h"

namespace rtm
{
namespace
{
constexpr uint16_t magic = 0x0FFF;
constexpr size_t wordSize = 4; ///< of the header's size
/// Magic, flags, sequence number and header size.
constexpr size_t fixedSize = 10;
}

int writeVarint32(uint32_t value, uint8_t* out)
{
    int length = 0;
    for (; value > 0x7F; value >>= 7)
        out[length++] = static_cast<uint8_t>(value | 0x80);
    out[length++] = static_cast<uint8_t>(value);
    return length;
}

ChainBuffer addHeader(const ChainBuffer& payload, uint16_t flags, uint32_t sequence, int16_t protocolId)
{
    // The protocol and the number of transforms, filled up to whole words by 1 to 4 zeros.
    uint8_t header[3 * wordSize] = {};
    int used = writeVarint32(static_cast<uint32_t>(protocolId), header);
    used += writeVarint32(0, header + used);
    const size_t words = static_cast<size_t>(used) / wordSize + 1;

    ChainBuffer frame;
    frame.writeBE(static_cast<uint32_t>(payload.length() + words * wordSize + fixedSize));
    frame.writeBE(magic);
    frame.writeBE(flags);
    frame.writeBE(sequence);
    frame.writeBE(static_cast<uint16_t>(words));
    frame.writeRaw(header, words * wordSize);
    frame.appendChainBuffer(payload);
    return frame;
}

std::optional<ChainBuffer> removeHeader(const ChainBuffer& frame, uint16_t& flags, uint32_t& sequence)
{
    if (frame.length() < lengthSize + fixedSize)
        return {};
    ChainBufferCursor cursor(frame);
    const auto length = cursor.readBE<uint32_t>();
    if (length < fixedSize || length > cursor.left())
        return {};
    cursor.skip(sizeof(magic)); // not looked at
    flags = cursor.readBE<uint16_t>();
    sequence = cursor.readBE<uint32_t>();
    const size_t words = cursor.readBE<uint16_t>();
    return frame.clone(lengthSize + fixedSize + words * wordSize);
}
}
