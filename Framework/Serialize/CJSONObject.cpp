/*
 * Reads a rapidjson value through the IDataObject interface. A node only points to its value and
 * copies nothing, so the document must outlive it and stay unchanged. Access by key goes through
 * member(), which answers a shared null value for what is missing. Nodes for inner values are made
 * by create() and belong to the node that made them, until set() points that one elsewhere. A
 * dictionary can also be walked with dictBegin, dictEnd, dictNext and currDictMember, whose
 * position lies in the node.
 */
#include "Framework/Serialize/CJSONObject.h"

#include "Engine/Base/Values.h"
#include "Framework/Serialize/DataConversion.h"

#include <rapidjson/document.h>
#include <rapidjson/stringbuffer.h>

#include <algorithm>
#include <cstdint>
#include <limits>

using rapidjson::Value;

namespace Zentik
{
namespace
{
// Stands for a missing value and is recognised by its address, so a member that is null in the
// document still counts as present.
const Value none;
// Larger than any member count, so dictEnd() is false while no walk has begun.
constexpr size_t noWalk = std::numeric_limits<size_t>::max();

size_t countIn(const Value& value)
{
    return value.IsArray() ? value.Size() : value.IsObject() ? value.MemberCount() : 0;
}

/// The place of a value among those that lie directly in the owner; their count for any other value.
size_t placeIn(const Value& owner, const Value* value)
{
    const size_t count = countIn(owner);
    if (!count)
        return 0;
    // Calculated with plain addresses because the value may lie elsewhere. One before the first
    // element wraps to a huge number, which is cut to the count. In an object, name and value
    // share a place: with values of 16 bytes, the value of member 2 lies at 2 * 32 + 16 = 80, and
    // 80 / 32 is 2.
    const auto first = owner.IsArray() ? reinterpret_cast<uintptr_t>(owner.Begin())
                                       : reinterpret_cast<uintptr_t>(&*owner.MemberBegin());
    const size_t step = owner.IsArray() ? sizeof(Value) : sizeof(Value::Member);
    return std::min<size_t>((reinterpret_cast<uintptr_t>(value) - first) / step, count);
}

/// Null for what has no text.
const char* textOf(const Value& value)
{
    if (value.IsString())
        return value.GetString();
    if (value.IsBool())
        return value.GetBool() ? "true" : "false";
    // Takes the integers from 0 up, so only negative ones reach the signed case. Doubles get six
    // decimals: 0.5 becomes "0.500000".
    if (value.IsUint64())
        return engine::String::createWithFormat("%llu", static_cast<unsigned long long>(value.GetUint64()))->c_str();
    if (value.IsInt64())
        return engine::String::createWithFormat("%lld", static_cast<long long>(value.GetInt64()))->c_str();
    return value.IsDouble() ? engine::String::createWithFormat("%f", value.GetDouble())->c_str() : nullptr;
}

/// The bits of any integer; the default for everything else.
uint64_t bitsOf(const Value& value, uint64_t fallback)
{
    if (value.IsUint64())
        return value.GetUint64();
    return value.IsInt64() ? static_cast<uint64_t>(value.GetInt64()) : fallback;
}
}

CJSONDictMember::CJSONDictMember() = default;
CJSONDictMember::~CJSONDictMember() = default;

// Only stores the pointers. Nodes handed out earlier keep their old value until key() or value()
// is called again.
void CJSONDictMember::set(const Value* name, const Value* value)
{
    m_name = name;
    m_value = value;
}

IDataObject* CJSONDictMember::key()
{
    return bind(m_keyObject, m_name);
}

IDataObject* CJSONDictMember::value()
{
    return bind(m_valueObject, m_value);
}

// Uses one node again for the whole walk. What an earlier key() or value() returned therefore
// changes with the next such call, and its inner nodes are gone.
IDataObject* CJSONDictMember::bind(std::unique_ptr<CJSONObject>& object, const Value* value)
{
    if (object)
        object->set(value);
    else
        object = std::make_unique<CJSONObject>(value);
    return object.get();
}

CJSONObject::CJSONObject(const Value* value) : IDataObject(JSON), m_value(value ? value : &none), m_member(noWalk) {}

// The copy looks at the same value but starts without inner nodes and without a walk.
CJSONObject::CJSONObject(const CJSONObject& other) : CJSONObject(other.m_value) {}

CJSONObject::~CJSONObject() = default;

CJSONObject& CJSONObject::operator=(const CJSONObject& other)
{
    set(other.m_value);
    return *this;
}

// Keeps the address of the value, so a temporary must not be assigned.
CJSONObject& CJSONObject::operator=(const Value& value)
{
    set(&value);
    return *this;
}

void CJSONObject::set(const Value* value)
{
    // Destroys the inner nodes, so pointers from getObject, getArrayObject and the like end here.
    m_children.clear();
    m_member = noWalk;
    m_value = value ? value : &none;
}

void CJSONObject::clear()
{
    set(nullptr);
}

/// Documents that are kept are asked for the same values again and again, so each value has one node, in its place.
/// Nodes for anything else follow behind, and so do further ones for a value whose node is in the middle of a walk.
CJSONObject* CJSONObject::create(const Value* value)
{
    const size_t count = countIn(*m_value);
    // The first places are set aside for the direct values before anything is appended, so further
    // nodes come behind them. The nodes are held by pointer and stay where they are when the list
    // grows.
    if (m_children.size() < count)
        m_children.resize(count);
    if (const size_t place = placeIn(*m_value, value); place < count)
    {
        std::unique_ptr<CJSONObject>& node = m_children[place];
        if (!node)
            node = std::make_unique<CJSONObject>(value);
        // True here means that somebody is still walking this node. Sharing it would let a second
        // dictBegin() set the first walk back to 0.
        if (!node->dictEnd())
            return node.get();
    }
    return m_children.emplace_back(std::make_unique<CJSONObject>(value)).get();
}

// The result is a reference into the document or to none, so callers can compare addresses. Null
// keys and values that are no object give none. Of equal names the first is found.
const Value& CJSONObject::member(const char* key) const
{
    if (!key || !m_value->IsObject())
        return none;
    const auto found = m_value->FindMember(key);
    return found == m_value->MemberEnd() ? none : found->value;
}

bool CJSONObject::hasKey(const char* key)
{
    return &member(key) != &none;
}

bool CJSONObject::isString()
{
    return m_value->IsString();
}

const char* CJSONObject::getString()
{
    // Arrays, objects and null have no text and give an empty one, so the result is not null.
    const char* const text = textOf(*m_value);
    return text ? text : "";
}

// The fallback is for members that are missing, null, an array or an object; numbers and booleans
// are turned into text.
const char* CJSONObject::getString(const char* key, const char* fallback)
{
    if (const char* const text = textOf(member(key)))
        return text;
    return fallback ? fallback : "";
}

bool CJSONObject::isBool()
{
    return m_value->IsBool();
}

bool CJSONObject::getBool(bool fallback)
{
    return isBool() ? m_value->GetBool() : fallback;
}

bool CJSONObject::getBool(const char* key, bool fallback)
{
    const Value& value = member(key);
    // Only a missing or null member gives the fallback. Any other value that is not true counts as
    // false, even 1 or the text "true".
    return value.IsNull() ? fallback : value.IsTrue();
}

bool CJSONObject::isInt32()
{
    return m_value->IsInt();
}

int32_t CJSONObject::getInt32(int32_t fallback)
{
    return isInt32() ? m_value->GetInt() : fallback;
}

int32_t CJSONObject::getInt32(const char* key, int32_t fallback)
{
    const Value& value = member(key);
    // An integer outside the range is not cut: 3000000000 gives the fallback.
    return value.IsInt() ? value.GetInt() : fallback;
}

uint32_t CJSONObject::getUInt32(const char* key, uint32_t fallback)
{
    // Keeps the low 32 bits: -1 becomes 4294967295, and 4294967301 becomes 5.
    return static_cast<uint32_t>(bitsOf(member(key), fallback));
}

bool CJSONObject::isInt64()
{
    return m_value->IsInt64();
}

int64_t CJSONObject::getInt64(int64_t fallback)
{
    return isInt64() ? m_value->GetInt64() : fallback;
}

int64_t CJSONObject::getInt64(const char* key, int64_t fallback)
{
    // The way through unsigned bits and back leaves negative numbers as they were: -1 stays -1.
    return static_cast<int64_t>(bitsOf(member(key), static_cast<uint64_t>(fallback)));
}

uint64_t CJSONObject::getUInt64(const char* key, uint64_t fallback)
{
    return bitsOf(member(key), fallback);
}

bool CJSONObject::isFloat()
{
    return isDouble();
}

float CJSONObject::getFloat(float fallback)
{
    return static_cast<float>(getDouble(fallback));
}

float CJSONObject::getFloat(const char* key, float fallback)
{
    return static_cast<float>(getDouble(key, fallback));
}

bool CJSONObject::isDouble()
{
    return m_value->IsDouble();
}

double CJSONObject::getDouble(double fallback)
{
    // A number written without a fraction, such as 5, is an integer to rapidjson and gives the
    // fallback here. The version with a key takes any number and gives 5.0.
    return isDouble() ? m_value->GetDouble() : fallback;
}

double CJSONObject::getDouble(const char* key, double fallback)
{
    const Value& value = member(key);
    return value.IsNumber() ? value.GetDouble() : fallback;
}

IDataObject* CJSONObject::getObject(const char* key)
{
    const Value& value = member(key);
    // Null only for a missing member; one that is null in the document gets a node.
    return &value == &none ? nullptr : create(&value);
}

bool CJSONObject::isArray()
{
    return m_value->IsArray();
}

int CJSONObject::arraySize()
{
    return isArray() ? static_cast<int>(m_value->Size()) : 0;
}

IDataObject* CJSONObject::getArrayObject(int index)
{
    return elementOf(*m_value, index);
}

int CJSONObject::getArraySize(const char* key)
{
    const Value& value = member(key);
    return value.IsArray() ? static_cast<int>(value.Size()) : 0;
}

IDataObject* CJSONObject::getArrayObject(const char* key, int index)
{
    return elementOf(member(key), index);
}

IDataObject* CJSONObject::elementOf(const Value& array, int index)
{
    // The sign is tested before the cast, which would turn -1 into a huge index. A missing key
    // arrives as none, which is no array.
    if (!array.IsArray() || index < 0 || static_cast<rapidjson::SizeType>(index) >= array.Size())
        return nullptr;
    // The element's node belongs to the node of its array, so asking again, with or without the
    // key, finds the nodes already made there.
    CJSONObject* const owner = &array == m_value ? this : create(&array);
    return owner->create(&array[static_cast<rapidjson::SizeType>(index)]);
}

// Appends to the list and does not empty it; without such an array it stays as it is.
void CJSONObject::getArray(const char* key, std::vector<IDataObject*>& out)
{
    const Value& value = member(key);
    if (!value.IsArray())
        return;
    CJSONObject* const array = create(&value);
    for (const Value& element : value.GetArray())
        out.push_back(array->create(&element));
}

bool CJSONObject::isDictionary()
{
    return m_value->IsObject();
}

int CJSONObject::dictSize()
{
    return isDictionary() ? static_cast<int>(m_value->MemberCount()) : 0;
}

bool CJSONObject::isDictionary(const char* key)
{
    return member(key).IsObject();
}

void CJSONObject::getDictionary(const char* key, std::map<std::string, IDataObject*>& out)
{
    const Value& value = member(key);
    if (!value.IsObject())
        return;
    CJSONObject* const dictionary = create(&value);
    for (const auto& [name, memberValue] : value.GetObject())
    {
        // An entry that already has an object is kept. So of equal names in the document the first
        // wins, as in member(), and so does what the caller put in before.
        IDataObject*& object = out[std::string(name.GetString(), name.GetStringLength())];
        if (!object)
            object = dictionary->create(&memberValue);
    }
}

bool CJSONObject::dictBegin()
{
    m_member = 0;
    return isDictionary();
}

// True while there is a current member, so it is the condition to go on: dictBegin(), then as long
// as dictEnd() holds, currDictMember() and dictNext(). A walk that is left early stays open, and
// create() then makes further nodes for this value.
bool CJSONObject::dictEnd()
{
    return isDictionary() && m_member < m_value->MemberCount();
}

void CJSONObject::dictNext()
{
    // Needs a dictBegin() before it: one more than noWalk wraps to 0, which would start a walk.
    ++m_member;
}

IDataDictMember* CJSONObject::currDictMember()
{
    if (!dictEnd())
        return nullptr;
    const auto& current = m_value->MemberBegin()[static_cast<ptrdiff_t>(m_member)];
    // The same member object is filled for each step, so its pointer shows the new member after
    // the next call.
    m_dictMember.set(&current.name, &current.value);
    return &m_dictMember;
}

char* CJSONObject::serialize(size_t& size)
{
    rapidjson::StringBuffer text;
    writeJson(*m_value, text);
    // The buffer ends with this call, so the result comes from newBytes, with its length in size.
    return newBytes(text.GetString(), text.GetSize(), size);
}
}
