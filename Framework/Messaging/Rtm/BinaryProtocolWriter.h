/*
 * Declares the encoder for outgoing messages. The caller keeps the structure right: as many
 * elements as a header announced, and a writeFieldStop behind the last field of each struct.
 */
#pragma once

#include "Framework/Messaging/Rtm/ProtocolTypes.h"

#include <cstddef>
#include <string_view>

namespace rtm
{
class ChainBuffer;

/// Writes messages in the Thrift binary protocol.
class BinaryProtocolWriter
{
public:
    explicit BinaryProtocolWriter(ChainBuffer& output) : m_output(output) {}

    void writeMessageBegin(std::string_view name, MessageType type, int32_t sequence);
    void writeFieldBegin(TType type, int16_t id);
    void writeFieldStop();
    void writeMapBegin(TType keyType, TType valueType, size_t size);
    void writeListBegin(TType elementType, size_t size);

    void writeBool(bool value) { writeByte(value); }
    void writeByte(int8_t value);
    void writeI16(int16_t value);
    void writeI32(int32_t value);
    void writeI64(int64_t value);
    void writeString(std::string_view value);

private:
    // Not owned: the buffer must outlive the writer.
    ChainBuffer& m_output;
};
}
