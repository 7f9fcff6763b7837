/*
 * Encodes values in the layout that BinaryProtocolReader decodes, appending each to the output at
 * once. Nothing is checked or patched later, so the order of calls is the order of the bytes.
 */
#include "Framework/Messaging/Rtm/BinaryProtocolWriter.h"

#include "Framework/Messaging/Rtm/ChainBuffer.h"

namespace rtm
{
void BinaryProtocolWriter::writeMessageBegin(std::string_view name, MessageType type, int32_t sequence)
{
    // Mark and type share one 32-bit word, the type in its lowest byte.
    m_output.writeBE(versionMark | static_cast<uint32_t>(type));
    writeString(name);
    writeI32(sequence);
}

void BinaryProtocolWriter::writeFieldBegin(TType type, int16_t id)
{
    m_output.writeBE(static_cast<uint8_t>(type));
    writeI16(id);
}

void BinaryProtocolWriter::writeFieldStop()
{
    // One byte with no id, unlike other fields.
    m_output.writeBE(static_cast<uint8_t>(TType::Stop));
}

void BinaryProtocolWriter::writeMapBegin(TType keyType, TType valueType, size_t size)
{
    m_output.writeBE(static_cast<uint8_t>(keyType));
    // The header is 6 bytes: two types and a 32-bit size.
    writeListBegin(valueType, size);
}

void BinaryProtocolWriter::writeListBegin(TType elementType, size_t size)
{
    m_output.writeBE(static_cast<uint8_t>(elementType));
    writeI32(static_cast<int32_t>(size));
}

void BinaryProtocolWriter::writeByte(int8_t value)
{
    m_output.writeBE(value);
}

void BinaryProtocolWriter::writeI16(int16_t value)
{
    m_output.writeBE(value);
}

void BinaryProtocolWriter::writeI32(int32_t value)
{
    m_output.writeBE(value);
}

void BinaryProtocolWriter::writeI64(int64_t value)
{
    m_output.writeBE(value);
}

void BinaryProtocolWriter::writeString(std::string_view value)
{
    // The length counts bytes, and no terminator follows.
    writeI32(static_cast<int32_t>(value.size()));
    m_output.writeRaw(value.data(), value.size());
}
}
