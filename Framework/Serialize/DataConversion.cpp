/*
 * Converts a tree of nodes into a RapidJSON document or into MessagePack bytes, and writes either
 * out to memory. For each format two functions call each other: objToJSON and objToMsgPack walk a
 * container, while valueToJSON and valueToMsgPack handle one child and go back to the first for a
 * nested container. JSON texts and members take their memory from the document's allocator, so the
 * document must outlive the values. Packed bytes are gathered in a buffer by packBytes and leave
 * as a copy made by newBytes.
 */
#include "Framework/Serialize/DataConversion.h"

#include "Framework/Serialize/DataRange.h"

#include <msgpack.h>
#include <rapidjson/document.h>
#include <rapidjson/writer.h>

#include <cmath>
#include <cstring>

using rapidjson::Document;
using rapidjson::StringBuffer;
using rapidjson::Value;

namespace Zentik
{
namespace
{
struct Writer : rapidjson::Writer<StringBuffer>
{
    using rapidjson::Writer<StringBuffer>::Writer;
    // Accept is a template over its handler, so this method is found through the static type
    // Writer, not through a virtual call. Passing the base class to Accept would bypass it.
    bool Double(double number)
    {
        // RapidJSON's own Double returns false for infinity and NaN, which would end the writing
        // in the middle of the text.
        return std::isfinite(number) ? rapidjson::Writer<StringBuffer>::Double(number) : Null();
    }
};

/// False for a node that JSON values leave out.
bool valueToJSON(Document& document, Value& value, IDataObject* object)
{
    // The first kind that fits wins: a node that answers yes to both isInt64 and isDouble is
    // written as a whole number.
    if (object->isDictionary() || object->isArray())
        objToJSON(document, value, object);
    else if (object->isBool())
        value.SetBool(object->getBool(false));
    else if (object->isString())
        value.SetString(object->getString(), document.GetAllocator());
    else if (object->isInt64())
        value.SetInt64(object->getInt64(0));
    else if (object->isDouble())
        value.SetDouble(object->getDouble(0));
    else
        return false;
    return true;
}

void packString(msgpack_packer& packer, const char* text)
{
    packText(packer, text, std::strlen(text));
}

/// Half as long where that changes nothing.
void packReal(msgpack_packer& packer, double number)
{
    // 0.5 survives the way to float and back, so it takes 5 bytes with its marker; 0.1 does not,
    // and takes 9. NaN equals nothing, not even itself, and goes out as a double.
    const float narrow = static_cast<float>(number);
    narrow == number ? msgpack_pack_float(&packer, narrow) : msgpack_pack_double(&packer, number);
}

// Must write exactly one item for each child, nil if no kind fits, because the header of the array
// or map has already promised their number.
void valueToMsgPack(msgpack_packer& packer, IDataObject* object)
{
    if (object->isDictionary() || object->isArray())
        objToMsgPack(packer, object);
    else if (object->isBool())
        object->getBool(false) ? msgpack_pack_true(&packer) : msgpack_pack_false(&packer);
    else if (object->isString())
        packString(packer, object->getString());
    else if (object->isInt64())
        msgpack_pack_int64(&packer, object->getInt64(0));
    else if (object->isDouble())
        packReal(packer, object->getDouble(0));
    else
        msgpack_pack_nil(&packer);
}
}

void objToJSON(Document& document, Value& value, IDataObject* object)
{
    if (object->isArray())
    {
        value.SetArray();
        for (int i = 0; i < object->arraySize(); ++i)
        {
            Value element;
            // An element that fits no kind is dropped and the later ones move up: if the middle
            // one of three is dropped, the third ends at index 1.
            if (valueToJSON(document, element, object->getArrayObject(i)))
                value.PushBack(element, document.GetAllocator());
        }
        return;
    }
    if (!object->isDictionary())
        return;

    value.SetObject();
    for (const auto [key, member] : DataMembers(object))
    {
        // The allocator makes this a copy, which is needed because key lasts only for one step of
        // the walk.
        Value name(key, document.GetAllocator());
        Value memberValue;
        // Members with an empty name are left out too, while objToMsgPack keeps them.
        if (name.GetStringLength() > 0 && valueToJSON(document, memberValue, member))
            value.AddMember(name, memberValue, document.GetAllocator());
    }
}

void objToMsgPack(msgpack_packer& packer, IDataObject* object)
{
    if (object->isArray())
    {
        msgpack_pack_array(&packer, static_cast<size_t>(object->arraySize()));
        for (int i = 0; i < object->arraySize(); ++i)
            valueToMsgPack(packer, object->getArrayObject(i));
        return;
    }
    if (!object->isDictionary())
        return;

    // The count goes out before the members, so dictSize has to agree with the number of steps in
    // the walk below.
    msgpack_pack_map(&packer, static_cast<size_t>(object->dictSize()));
    for (const auto [key, member] : DataMembers(object))
    {
        packString(packer, key);
        valueToMsgPack(packer, member);
    }
}

void packText(msgpack_packer& packer, const char* text, size_t length)
{
    msgpack_pack_v4raw(&packer, length);
    msgpack_pack_v4raw_body(&packer, text, length);
}

char* packBytes(const std::function<void(msgpack_packer&)>& pack, size_t& size)
{
    msgpack_sbuffer buffer;
    msgpack_sbuffer_init(&buffer);
    msgpack_packer packer;
    msgpack_packer_init(&packer, &buffer, msgpack_sbuffer_write);
    pack(packer);
    // The copy has to be made before the buffer's memory is freed.
    char* const bytes = newBytes(buffer.data, buffer.size, size);
    msgpack_sbuffer_destroy(&buffer);
    return bytes;
}

void writeJson(const Value& value, StringBuffer& text)
{
    Writer writer(text);
    value.Accept(writer);
}

std::string toJson(const Value& value)
{
    StringBuffer text;
    writeJson(value, text);
    return {text.GetString(), text.GetSize()};
}

char* newBytes(const char* bytes, size_t length, size_t& size)
{
    // Size is not touched here, so a caller that reads it after a null result must have set it to
    // 0 itself.
    if (length == 0)
        return nullptr;
    char* const copy = new char[length + 1];
    std::memcpy(copy, bytes, length);
    copy[length] = 0;
    // Five bytes give an array of six and a size of 6.
    size = length + 1;
    return copy;
}
}
