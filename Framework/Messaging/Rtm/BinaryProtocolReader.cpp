/*
 * Decodes the Thrift binary format from a cursor that moves forward only as values are read or
 * skipped. Callers read a header first and then exactly the values it announces; skip() passes
 * over those they don't know. Sizes are checked against the bytes left before they are used, and
 * nesting is limited, so bad data ends in an exception.
 */
#include "Framework/Messaging/Rtm/BinaryProtocolReader.h"

#include "Framework/Messaging/Rtm/ProtocolException.h"

namespace rtm
{
namespace
{
/// Far more than any message needs.
constexpr int maximumDepth = 64;
}

void BinaryProtocolReader::readMessageBegin(std::string& name, MessageType& type, int32_t& sequence)
{
    // The version mark sets the top bit, so a head of zero or more has no version in it.
    const int32_t head = readI32();
    if (head >= 0)
        throw TProtocolException(TProtocolExceptionType::BadVersion,
                                 "No version identifier... old protocol client in strict mode? sz=" +
                                     std::to_string(head));
    // The upper 16 bits must match the mark and the lowest byte is the type. Bits 8 to 15 are
    // ignored.
    if ((static_cast<uint32_t>(head) & 0xFFFF0000) != versionMark)
        throw TProtocolException(TProtocolExceptionType::BadVersion,
                                 "Bad version identifier, sz=" + std::to_string(head));
    type = static_cast<MessageType>(head & 0xFF);
    readString(name);
    sequence = readI32();
}

void BinaryProtocolReader::readFieldBegin(TType& type, int16_t& id)
{
    type = static_cast<TType>(readByte());
    // A Stop is a single byte without an id; reading one would eat into whatever follows the
    // struct.
    id = type == TType::Stop ? int16_t{0} : readI16();
}

size_t BinaryProtocolReader::readMapBegin(TType& keyType, TType& valueType)
{
    // A map header is the key type followed by the same bytes as a list header: value type, then
    // size.
    keyType = static_cast<TType>(readByte());
    return readListBegin(valueType);
}

size_t BinaryProtocolReader::readListBegin(TType& elementType)
{
    elementType = static_cast<TType>(readByte());
    return readSize();
}

/// Each byte of a text and each element of a container takes at least a byte of what is left.
size_t BinaryProtocolReader::readSize()
{
    const int32_t size = readI32();
    if (size < 0)
        throw TProtocolException(TProtocolExceptionType::NegativeSize);
    // For example, a size of 5 with 3 bytes left is refused here, before anyone allocates or loops
    // for it.
    if (static_cast<size_t>(size) > m_cursor.left())
        throw TProtocolException(TProtocolExceptionType::SizeLimit);
    return static_cast<size_t>(size);
}

void BinaryProtocolReader::readString(std::string& value)
{
    value.resize(readSize());
    m_cursor.pull(value.data(), value.size());
}

void BinaryProtocolReader::skip(TType type, int depth)
{
    // Bounds the recursion, and with it the stack. The outermost value has depth 0, so depth 64
    // still passes and 65 throws.
    if (depth > maximumDepth)
        throw TProtocolException(TProtocolExceptionType::SizeLimit);
    switch (type)
    {
    case TType::Bool:
    case TType::Byte:
        return m_cursor.skip(1);
    case TType::I16:
        return m_cursor.skip(2);
    case TType::I32:
        return m_cursor.skip(4);
    case TType::I64:
        return m_cursor.skip(8);
    case TType::String:
        return m_cursor.skip(readSize());
    case TType::Struct:
    {
        TType field;
        int16_t id;
        // Reading the Stop that ends the loop also consumes it, so the cursor is left just behind
        // the struct.
        for (readFieldBegin(field, id); field != TType::Stop; readFieldBegin(field, id))
            skip(field, depth + 1);
        return;
    }
    case TType::Map:
    {
        TType key;
        TType value;
        const size_t size = readMapBegin(key, value);
        return skipElements(key, value, size, depth + 1);
    }
    case TType::Set:
    case TType::List:
    {
        TType element;
        const size_t size = readListBegin(element);
        // Stop as the value type takes no bytes, so lists and sets can share the loop for maps.
        return skipElements(element, TType::Stop, size, depth + 1);
    }
    case TType::Stop:
        break;
    }
}

void BinaryProtocolReader::skipElements(TType keyType, TType valueType, size_t size, int depth)
{
    for (size_t i = 0; i < size; ++i)
    {
        const size_t before = m_cursor.left();
        // Two map entries from I64 to Bool take 2 * (8 + 1) = 18 bytes.
        skip(keyType, depth);
        skip(valueType, depth);
        if (m_cursor.left() == before)
            return; // elements of unknown types take no bytes, however many there are
    }
}
}
