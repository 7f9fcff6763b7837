#pragma once

#include "Framework/Messaging/Rtm/BinaryProtocolReader.h"
#include "Framework/Messaging/Rtm/BinaryProtocolWriter.h"
#include "Framework/Messaging/Rtm/ChainBuffer.h"
#include "Framework/Messaging/Rtm/ProtocolException.h"

#include <map>
#include <string>
#include <tuple>
#include <type_traits>
#include <utility>
#include <vector>

/// Reads and writes any structure by its list of fields, and the messages made of them.
namespace rtm
{
template <class T>
concept Structure = requires(T& value)
{
    T::fields(value);
};
template <class T> constexpr bool isVector = false;
template <class T> constexpr bool isVector<std::vector<T>> = true;
template <class T> constexpr bool isMap = false;
template <class K, class V> constexpr bool isMap<std::map<K, V>> = true;

template <class T> constexpr TType typeOf()
{
    if constexpr (std::is_same_v<T, bool>)
        return TType::Bool;
    else if constexpr (std::is_same_v<T, int8_t>)
        return TType::Byte;
    else if constexpr (std::is_same_v<T, int32_t>)
        return TType::I32;
    else if constexpr (std::is_same_v<T, int64_t>)
        return TType::I64;
    else if constexpr (std::is_same_v<T, std::string>)
        return TType::String;
    else if constexpr (isVector<T>)
        return TType::List;
    else if constexpr (isMap<T>)
        return TType::Map;
    else
    {
        static_assert(Structure<T>, "no field of a message can be of this type");
        return TType::Struct;
    }
}

/// The number of a structure's first field.
template <class T> constexpr int16_t firstFieldOf()
{
    if constexpr (requires { T::firstField; })
        return T::firstField;
    else
        return 1;
}

template <class T> void write(BinaryProtocolWriter& writer, const T& value)
{
    if constexpr (std::is_same_v<T, bool>)
        writer.writeBool(value);
    else if constexpr (std::is_same_v<T, int8_t>)
        writer.writeByte(value);
    else if constexpr (std::is_same_v<T, int32_t>)
        writer.writeI32(value);
    else if constexpr (std::is_same_v<T, int64_t>)
        writer.writeI64(value);
    else if constexpr (std::is_same_v<T, std::string>)
        writer.writeString(value);
    else if constexpr (isVector<T>)
    {
        writer.writeListBegin(typeOf<typename T::value_type>(), value.size());
        for (const auto& element : value)
            write(writer, element);
    }
    else if constexpr (isMap<T>)
    {
        writer.writeMapBegin(typeOf<typename T::key_type>(), typeOf<typename T::mapped_type>(), value.size());
        for (const auto& [key, element] : value)
        {
            write(writer, key);
            write(writer, element);
        }
    }
    else
    {
        int16_t id = firstFieldOf<T>();
        const auto writeField = [&](const auto& field)
        {
            writer.writeFieldBegin(typeOf<std::remove_cvref_t<decltype(field)>>(), id++);
            write(writer, field);
        };
        std::apply([&](const auto&... field) { (writeField(field), ...); }, T::fields(value));
        writer.writeFieldStop();
    }
}

template <Structure T> unsigned readFields(BinaryProtocolReader& reader, T& structure);

template <class T> void read(BinaryProtocolReader& reader, T& value)
{
    if constexpr (std::is_same_v<T, bool>)
        value = reader.readBool();
    else if constexpr (std::is_same_v<T, int8_t>)
        value = reader.readByte();
    else if constexpr (std::is_same_v<T, int32_t>)
        value = reader.readI32();
    else if constexpr (std::is_same_v<T, int64_t>)
        value = reader.readI64();
    else if constexpr (std::is_same_v<T, std::string>)
        reader.readString(value);
    else if constexpr (isVector<T>)
    {
        value.clear();
        TType elementType;
        for (size_t left = reader.readListBegin(elementType); left > 0; --left)
            read(reader, value.emplace_back());
    }
    else if constexpr (isMap<T>)
    {
        value.clear();
        TType keyType;
        TType elementType;
        for (size_t left = reader.readMapBegin(keyType, elementType); left > 0; --left)
        {
            typename T::key_type key{};
            read(reader, key);
            read(reader, value[std::move(key)]);
        }
    }
    else
        readFields(reader, value);
}

/// Reads the fields in any order, and past those that the structure doesn't have or has with another type.
/// Answers which were there: a bit for each, from the first on.
template <Structure T> unsigned readFields(BinaryProtocolReader& reader, T& structure)
{
    unsigned present = 0;
    TType type;
    int16_t id;
    for (reader.readFieldBegin(type, id); type != TType::Stop; reader.readFieldBegin(type, id))
    {
        int index = 0;
        const auto readIfMeant = [&](auto& field)
        {
            const int own = index++;
            if (own + firstFieldOf<T>() != id || type != typeOf<std::remove_cvref_t<decltype(field)>>())
                return false;
            read(reader, field);
            present |= 1u << own;
            return true;
        };
        if (!std::apply([&](auto&... field) { return (readIfMeant(field) || ...); }, T::fields(structure)))
            reader.skip(type);
    }
    return present;
}

/// The body of a message that says all with its name.
struct Nothing
{
    static auto fields(auto&) { return std::tuple<>(); }
};

template <Structure T> ChainBuffer writeMessage(const char* name, MessageType type, const T& body)
{
    ChainBuffer message;
    BinaryProtocolWriter writer(message);
    writer.writeMessageBegin(name, type, 0);
    write(writer, body);
    return message;
}

/// What comes back from a method with an answer of type T: that, or else a refusal.
template <class T> struct Result
{
    static constexpr int16_t firstField = 0;
    T answer{};
    rtmGatedException refusal;

    static auto fields(auto& self) { return std::tie(self.answer, self.refusal); }
};

template <> struct Result<void>
{
    rtmGatedException refusal;

    static auto fields(auto& self) { return std::tie(self.refusal); }
};

/// Takes the answer out of a reply to the method. Throws what the other side refused it with, or what is wrong.
template <class Call> typename Call::Answer readAnswer(const ChainBuffer& reply)
{
    using Answer = typename Call::Answer;
    BinaryProtocolReader reader(reply);
    std::string name;
    MessageType type;
    int32_t sequence;
    reader.readMessageBegin(name, type, sequence);
    if (type == MessageType::Exception)
    {
        TApplicationException exception;
        readFields(reader, exception);
        throw exception;
    }
    if (type != MessageType::Reply)
        throw TApplicationException(TApplicationExceptionType::InvalidMessageType);
    if (name != Call::method)
        throw TApplicationException(TApplicationExceptionType::WrongMethodName);

    Result<Answer> result;
    const unsigned present = readFields(reader, result);
    constexpr unsigned refusalBit = std::is_void_v<Answer> ? 1 : 2;
    if constexpr (!std::is_void_v<Answer>)
        if (present & 1)
            return std::move(result.answer);
    if (present & refusalBit)
        throw result.refusal;
    if constexpr (!std::is_void_v<Answer>)
        throw TApplicationException(TApplicationExceptionType::MissingResult, "failed: unknown result");
}
}
