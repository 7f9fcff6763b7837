#include "Framework/Serialize/CMPObject.h"

#include "Engine/Base/Values.h"
#include "Framework/Serialize/DataConversion.h"

#include <msgpack.h>

#include <algorithm>
#include <limits>

namespace Zentik
{
namespace
{
const msgpack_object none{MSGPACK_OBJECT_NIL, {}};

bool isText(const msgpack_object& object)
{
    return object.type == MSGPACK_OBJECT_STR || object.type == MSGPACK_OBJECT_BIN;
}

std::string_view textIn(const msgpack_object& object)
{
    // Bytes lie as texts do.
    return {object.via.str.ptr, object.via.str.size};
}

bool isInteger(const msgpack_object& object)
{
    return object.type == MSGPACK_OBJECT_POSITIVE_INTEGER || object.type == MSGPACK_OBJECT_NEGATIVE_INTEGER;
}

/// Too large for 64 bits with a sign.
bool isHuge(const msgpack_object& object)
{
    return object.type == MSGPACK_OBJECT_POSITIVE_INTEGER &&
           object.via.u64 > static_cast<uint64_t>(std::numeric_limits<int64_t>::max());
}

bool isReal(const msgpack_object& object)
{
    return object.type == MSGPACK_OBJECT_FLOAT32 || object.type == MSGPACK_OBJECT_FLOAT64;
}

/// A number or a truth as a text, null for everything else.
const char* scalarText(const msgpack_object& object)
{
    if (object.type == MSGPACK_OBJECT_BOOLEAN)
        return object.via.boolean ? "true" : "false";
    if (isHuge(object))
        return engine::String::createWithFormat("%llu", static_cast<unsigned long long>(object.via.u64))->c_str();
    if (isInteger(object))
        return engine::String::createWithFormat("%lld", static_cast<long long>(object.via.i64))->c_str();
    return isReal(object) ? engine::String::createWithFormat("%f", object.via.f64)->c_str() : nullptr;
}

void pack(msgpack_packer& packer, const msgpack_object& object)
{
    if (isText(object))
        return packText(packer, object.via.str.ptr, object.via.str.size);
    if (object.type == MSGPACK_OBJECT_ARRAY)
    {
        msgpack_pack_array(&packer, object.via.array.size);
        for (uint32_t i = 0; i < object.via.array.size; ++i)
            pack(packer, object.via.array.ptr[i]);
    }
    else if (object.type == MSGPACK_OBJECT_MAP)
    {
        msgpack_pack_map(&packer, object.via.map.size);
        for (uint32_t i = 0; i < object.via.map.size; ++i)
        {
            pack(packer, object.via.map.ptr[i].key);
            pack(packer, object.via.map.ptr[i].val);
        }
    }
    else
        msgpack_pack_object(&packer, object);
}
}

CMPDictMember::CMPDictMember() = default;
CMPDictMember::~CMPDictMember() = default;

void CMPDictMember::set(const msgpack_object_kv* pair)
{
    if (m_pair == pair)
        return;
    m_pair = pair;
    if (!m_key)
    {
        m_key = std::make_unique<CMPObject>();
        m_value = std::make_unique<CMPObject>();
    }
    m_key->set(&pair->key);
    m_value->set(&pair->val);
}

IDataObject* CMPDictMember::key()
{
    return m_key.get();
}

IDataObject* CMPDictMember::value()
{
    return m_value.get();
}

CMPObject::CMPObject(const msgpack_object* object) : IDataObject(MsgPack), m_object(object ? object : &none) {}

CMPObject::CMPObject(const CMPObject& other) : CMPObject(other.m_object) {}

CMPObject::~CMPObject() = default;

void CMPObject::set(const msgpack_object* object)
{
    m_children.clear();
    m_members.clear();
    m_memberTexts.clear();
    m_pair = nullptr;
    m_object = object ? object : &none;
}

CMPObject* CMPObject::create(const msgpack_object* object)
{
    return object ? m_children.emplace_back(std::make_unique<CMPObject>(object)).get() : nullptr;
}

const msgpack_object* CMPObject::member(const char* key)
{
    if (!key || !isDictionary())
        return nullptr;
    const msgpack_object_map& map = m_object->via.map;
    if (m_members.empty())
    {
        m_members.reserve(map.size);
        for (const msgpack_object_kv* pair = map.ptr; pair != map.ptr + map.size; ++pair)
        {
            if (isText(pair->key))
                m_members[textIn(pair->key)] = &pair->val;
        }
    }
    const auto found = m_members.find(key);
    return found == m_members.end() ? nullptr : found->second;
}

bool CMPObject::hasKey(const char* key)
{
    return member(key);
}

bool CMPObject::isString()
{
    return isText(*m_object);
}

const char* CMPObject::getString()
{
    if (isString())
    {
        m_text = textIn(*m_object);
        return m_text.c_str();
    }
    const char* const text = scalarText(*m_object);
    return text ? text : "";
}

const char* CMPObject::getString(const char* key, const char* fallback)
{
    const msgpack_object* const value = member(key);
    if (!value)
        return fallback;
    if (isText(*value))
        return m_memberTexts.try_emplace(key, textIn(*value)).first->second.c_str();
    const char* const text = scalarText(*value);
    return text ? text : fallback;
}

bool CMPObject::isBool()
{
    return m_object->type == MSGPACK_OBJECT_BOOLEAN;
}

bool CMPObject::getBool(bool fallback)
{
    return isBool() ? m_object->via.boolean : fallback;
}

bool CMPObject::getBool(const char* key, bool fallback)
{
    const msgpack_object* const value = member(key);
    return value && value->type == MSGPACK_OBJECT_BOOLEAN ? value->via.boolean : fallback;
}

bool CMPObject::isInt32()
{
    return isInt64() && m_object->via.i64 == static_cast<int32_t>(m_object->via.i64);
}

int32_t CMPObject::getInt32(int32_t fallback)
{
    return static_cast<int32_t>(getInt64(fallback));
}

int32_t CMPObject::getInt32(const char* key, int32_t fallback)
{
    const msgpack_object* const value = member(key);
    if (!value || !isReal(*value))
        return static_cast<int32_t>(getInt64(key, fallback));
    const int64_t whole = wholePart(value->via.f64);
    return static_cast<int32_t>(std::clamp<int64_t>(whole, INT32_MIN, INT32_MAX));
}

uint32_t CMPObject::getUInt32(const char* key, uint32_t fallback)
{
    return static_cast<uint32_t>(getInt64(key, fallback));
}

bool CMPObject::isInt64()
{
    return isInteger(*m_object) && !isHuge(*m_object);
}

int64_t CMPObject::getInt64(int64_t fallback)
{
    return isInt64() ? m_object->via.i64 : fallback;
}

int64_t CMPObject::getInt64(const char* key, int64_t fallback)
{
    const msgpack_object* const value = member(key);
    if (!value)
        return fallback;
    if (isReal(*value))
        return wholePart(value->via.f64);
    return isInteger(*value) ? value->via.i64 : fallback;
}

uint64_t CMPObject::getUInt64(const char* key, uint64_t fallback)
{
    return static_cast<uint64_t>(getInt64(key, static_cast<int64_t>(fallback)));
}

bool CMPObject::isFloat()
{
    return isDouble() && m_object->via.f64 == static_cast<float>(m_object->via.f64);
}

float CMPObject::getFloat(float fallback)
{
    return static_cast<float>(getDouble(fallback));
}

float CMPObject::getFloat(const char* key, float fallback)
{
    return static_cast<float>(getDouble(key, fallback));
}

bool CMPObject::isDouble()
{
    return isReal(*m_object);
}

double CMPObject::getDouble(double fallback)
{
    return isDouble() ? m_object->via.f64 : fallback;
}

double CMPObject::getDouble(const char* key, double fallback)
{
    const msgpack_object* const value = member(key);
    if (!value)
        return fallback;
    if (isReal(*value))
        return value->via.f64;
    if (isHuge(*value))
        return static_cast<double>(value->via.u64);
    return isInteger(*value) ? static_cast<double>(value->via.i64) : fallback;
}

IDataObject* CMPObject::getObject(const char* key)
{
    return create(member(key));
}

bool CMPObject::isArray()
{
    return m_object->type == MSGPACK_OBJECT_ARRAY;
}

int CMPObject::arraySize()
{
    return isArray() ? static_cast<int>(m_object->via.array.size) : 0;
}

IDataObject* CMPObject::getArrayObject(int index)
{
    return index >= 0 && index < arraySize() ? create(&m_object->via.array.ptr[index]) : nullptr;
}

int CMPObject::getArraySize(const char* key)
{
    const msgpack_object* const value = member(key);
    return value && value->type == MSGPACK_OBJECT_ARRAY ? static_cast<int>(value->via.array.size) : 0;
}

IDataObject* CMPObject::getArrayObject(const char* key, int index)
{
    return index >= 0 && index < getArraySize(key) ? create(&member(key)->via.array.ptr[index]) : nullptr;
}

void CMPObject::getArray(const char* key, std::vector<IDataObject*>& out)
{
    const int size = getArraySize(key);
    const msgpack_object* const elements = size > 0 ? member(key)->via.array.ptr : nullptr;
    for (int i = 0; i < size; ++i)
        out.push_back(create(&elements[i]));
}

bool CMPObject::isDictionary()
{
    return m_object->type == MSGPACK_OBJECT_MAP;
}

int CMPObject::dictSize()
{
    return isDictionary() ? static_cast<int>(m_object->via.map.size) : 0;
}

bool CMPObject::isDictionary(const char* key)
{
    const msgpack_object* const value = member(key);
    return value && value->type == MSGPACK_OBJECT_MAP;
}

void CMPObject::getDictionary(const char* key, std::map<std::string, IDataObject*>& out)
{
    if (!isDictionary(key))
        return;
    const msgpack_object_map& map = member(key)->via.map;
    for (const msgpack_object_kv* pair = map.ptr; pair != map.ptr + map.size; ++pair)
    {
        if (isText(pair->key))
            out[std::string(textIn(pair->key))] = create(&pair->val);
    }
}

bool CMPObject::dictBegin()
{
    m_pair = isDictionary() ? m_object->via.map.ptr : nullptr;
    return isDictionary();
}

bool CMPObject::dictEnd()
{
    return m_pair && m_pair != m_object->via.map.ptr + m_object->via.map.size;
}

void CMPObject::dictNext()
{
    if (dictEnd())
        ++m_pair;
}

IDataDictMember* CMPObject::currDictMember()
{
    if (!dictEnd())
        return nullptr;
    m_dictMember.set(m_pair);
    return &m_dictMember;
}

char* CMPObject::serialize(size_t& size)
{
    return packBytes([this](msgpack_packer& packer) { pack(packer, *m_object); }, size);
}

void CMPObject::getArrayValueByIdx(int index, std::string& out)
{
    if (index < 0 || index >= arraySize())
        return;
    const msgpack_object& element = m_object->via.array.ptr[index];
    if (isText(element))
        out = textIn(element);
    else if (const char* const text = scalarText(element))
        out = text;
}
}
