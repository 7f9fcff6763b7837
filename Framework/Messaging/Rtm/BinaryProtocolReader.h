#pragma once

#include "Framework/Messaging/Rtm/ChainBufferCursor.h"
#include "Framework/Messaging/Rtm/ProtocolTypes.h"

#include <string>

namespace rtm
{
/// Reads messages in the Thrift binary protocol. Throws TProtocolException for data that breaks it, and
/// std::out_of_range where the data ends early. No size that the data names is believed before it is there.
class BinaryProtocolReader
{
public:
    explicit BinaryProtocolReader(const ChainBuffer& input) : m_cursor(input) {}

    void readMessageBegin(std::string& name, MessageType& type, int32_t& sequence);
    /// The type is Stop behind the last field.
    void readFieldBegin(TType& type, int16_t& id);
    /// These answer the number of elements.
    size_t readMapBegin(TType& keyType, TType& valueType);
    size_t readListBegin(TType& elementType);

    bool readBool() { return readByte() & 1; }
    int8_t readByte() { return m_cursor.readBE<int8_t>(); }
    int16_t readI16() { return m_cursor.readBE<int16_t>(); }
    int32_t readI32() { return m_cursor.readBE<int32_t>(); }
    int64_t readI64() { return m_cursor.readBE<int64_t>(); }
    void readString(std::string& value);

    /// Reads past one value. An unknown type takes no bytes.
    void skip(TType type) { skip(type, 0); }

private:
    size_t readSize();
    void skip(TType type, int depth);
    void skipElements(TType keyType, TType valueType, size_t size, int depth);

    ChainBufferCursor m_cursor;
};
}
