/*
 * Keeps a record's fields in a small table of packed pairs, with names turned into numbers by
 * getKey. A setter wraps its value in a DBValue and hands it on to setPropertyValueByName, which
 * finds a place or enlarges the table, takes hold of the new value and lets the old one go. A
 * getter goes through find, which searches this record and then its chain of meta records, and
 * converts the result by its stored type. Acquiring and releasing must stay balanced, since texts
 * are pooled and engine objects are counted.
 */
#include "Framework/DataBase.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Platform/Log.h"
#include "Library/Util/CStringHelper.h"

#include <cstdlib>
#include <cstring>
#include <utility>

using engine::Array;
using engine::Dictionary;
using engine::Object;
using Zentik::CStringHelper;

namespace
{
constexpr int usualElements = 3;
constexpr int growth = 2; ///< elements

/// The most used names have the numbers below this one. Their fields stand where a search begins.
constexpr int endOfDefaultKeys = 11;

// Index 12 with type 5 makes the header 12 x 256 + 5 = 3077, from which keyOf gives back 12 and
// typeOf 5.
constexpr int keyOf(int32_t header)
{
    return header >> 8;
}

DBType typeOf(int32_t header)
{
    return static_cast<DBType>(header & 0xFF);
}

std::unique_ptr<DBPackElement[]> emptyElements(int count)
{
    // make_unique clears the elements, so all headers are 0 and all places empty.
    return std::make_unique<DBPackElement[]>(static_cast<size_t>(count));
}

// A text is read as far as it is a decimal number, so "12ab" gives 12. Floats, objects and
// pointers give 0.
int64_t wholeNumber(DBType type, const DBValue& value)
{
    switch (type)
    {
    case DBTypeInt:
        return value.intValue;
    case DBTypeLong:
        return value.longValue;
    case DBTypeBool:
        return value.boolValue;
    case DBTypeString:
        return std::strtoll(value.stringValue, nullptr, 10);
    default:
        return 0;
    }
}

bool isTrue(const char* text)
{
    return !std::strcmp(text, "1") || !std::strcmp(text, "true") || !std::strcmp(text, "TRUE");
}
}

// The result of a search; a missing field has DBTypeNone and null. The value points into a
// record's table, so it is good only until that record changes: growing, exchanging and clearing
// move or drop it.
struct DataBase::Field
{
    /// Null unless the field holds an engine object.
    Object* object() const { return value && isDBTypeMemoryHold(type) ? value->objectValue : nullptr; }

    DBType type = DBTypeNone;
    DBValue* value = nullptr;
};

// visit must not set or remove fields of this record, because a new table could replace the one
// that element still refers to.
template <class Visit> void DataBase::forEach(Visit visit) const
{
    for (int i = 0; i < m_elementCount; ++i)
    {
        const DBPackElement& element = m_elements[i];
        for (int slot = 0; slot < 2; ++slot)
        {
            if (element.headers[slot])
                visit(keyOf(element.headers[slot]), typeOf(element.headers[slot]), element.values[slot]);
        }
    }
}

// 5 expected fields give 4 elements, that is 8 places. Even 0 fields give one element, so the
// searches can divide by the number of places.
DataBase::DataBase(int fields) : m_elementCount(fields < 0 ? usualElements : (fields + 1) / 2 + 1)
{
    // Not in the initializer list, because m_elements is declared before m_elementCount and would
    // be built from a count that isn't set yet.
    m_elements = emptyElements(m_elementCount);
}

DataBase::DataBase(const DataBase& other)
    : Object(other), m_meta(other.m_meta), m_elements(emptyElements(other.m_elementCount)),
      m_elementCount(other.m_elementCount)
{
    // Setting the fields anew gives the copy its own hold on each text and object. The meta record
    // is shared.
    for (int i = 0; i < m_elementCount; ++i)
        copyPackElement(other.m_elements[i], true);
}

DataBase::~DataBase()
{
    removeAllObjects();
}

Object* DataBase::copyWithZone(void*)
{
    return new DataBase(*this);
}

void DataBase::setIntValue(const char* name, int value)
{
    DBValue field{.intValue = value};
    setPropertyByName(name, field, DBTypeInt);
}

void DataBase::setLongValue(const char* name, int64_t value)
{
    DBValue field{.longValue = value};
    setPropertyByName(name, field, DBTypeLong);
}

void DataBase::setFloatValue(const char* name, float value)
{
    DBValue field{.floatValue = value};
    setPropertyByName(name, field, DBTypeFloat);
}

void DataBase::setBoolValue(const char* name, bool value)
{
    DBValue field{.boolValue = value};
    setPropertyByName(name, field, DBTypeBool);
}

void DataBase::setStringValue(const char* name, const char* value)
{
    setPropertyByName(name, value);
}

void DataBase::setPropertyByName(const char* name, const char* value)
{
    if (!name)
        return;
    DBValue field{.stringValue = value};
    setPropertyByName(name, field, DBTypeString);
}

void DataBase::setCCArray(const char* name, Array* array)
{
    DBValue field{.objectValue = array};
    setPropertyByName(name, field, DBTypeArray);
}

void DataBase::setCCDict(const char* name, Dictionary* dictionary)
{
    DBValue field{.objectValue = dictionary};
    setPropertyByName(name, field, DBTypeDictionary);
}

void DataBase::setObject(Object* object, const std::string& name)
{
    DBValue field{.objectValue = object};
    setPropertyByName(name.c_str(), field, DBTypeObject);
}

void DataBase::setPointerValue(const char* name, void* pointer)
{
    DBValue field{.pointerValue = pointer};
    setPropertyByName(name, field, DBTypePointer);
}

void DataBase::setPropertyByName(const char* name, DBValue& value, DBType type)
{
    // Checked before getKey, so that a null text doesn't create a number for the name. A null
    // object, in contrast, is stored as a field and hides a meta record's field of the same name.
    if (type == DBTypeString && !value.stringValue)
        return;
    setPropertyValueByName(getKey(name, type, true), value, type, true);
}

int DataBase::getIntValue(const char* name) const
{
    // Keeps the low 32 bits: a long field of 4294967301 gives 5.
    return static_cast<int>(getLongValue(name));
}

int64_t DataBase::getLongValue(const char* name) const
{
    const Field field = find(name);
    return field.value ? wholeNumber(field.type, *field.value) : 0;
}

float DataBase::getFloatValue(const char* name) const
{
    const Field field = find(name);
    if (field.type == DBTypeFloat)
        return field.value->floatValue;
    return field.type == DBTypeString ? static_cast<float>(std::atof(field.value->stringValue)) : 0;
}

bool DataBase::getBoolValue(const char* name) const
{
    const Field field = find(name);
    switch (field.type)
    {
    case DBTypeInt:
        return field.value->intValue != 0;
    case DBTypeBool:
        return field.value->boolValue;
    case DBTypeString:
        return isTrue(field.value->stringValue);
    default:
        return false;
    }
}

const char* DataBase::getStringValue(const char* name) const
{
    const char* const text = getPropertyByName(name);
    return text ? text : "";
}

const char* DataBase::getPropertyByName(const char* name) const
{
    const Field field = find(name);
    return getCStringFromValue(field.type, field.value);
}

const char* DataBase::getPropertyByName(int index, DBType) const
{
    // The type argument plays no part; the stored type decides.
    const Field field = find(index);
    return getCStringFromValue(field.type, field.value);
}

void* DataBase::getPointerValue(const char* name) const
{
    const Field field = find(name);
    return field.type == DBTypePointer ? field.value->pointerValue : nullptr;
}

Array* DataBase::getCCArray(const char* name) const
{
    // The cast goes by the object's class and not by the field's type, so an array stored with
    // setObject is found too.
    return dynamic_cast<Array*>(find(name).object());
}

Dictionary* DataBase::getCCDict(const char* name) const
{
    return dynamic_cast<Dictionary*>(find(name).object());
}

// A text field gives the pooled text itself, not a copy. Bools give "1" or "0", which isTrue reads
// back correctly. Objects give null.
const char* DataBase::getCStringFromValue(DBType type, const DBValue* value)
{
    if (!value)
        return nullptr;
    switch (type)
    {
    case DBTypeInt:
        return CStringHelper::getCStringFromInt(value->intValue)->c_str();
    case DBTypeLong:
        return CStringHelper::getCStringFromInt(value->longValue)->c_str();
    case DBTypeFloat:
        return CStringHelper::getCStringFromDouble(value->floatValue)->c_str();
    case DBTypeBool:
        return value->boolValue ? "1" : "0";
    case DBTypeString:
        return value->stringValue;
    case DBTypePointer:
        return CStringHelper::getCStringFromInt(reinterpret_cast<intptr_t>(value->pointerValue))->c_str();
    default:
        return nullptr;
    }
}

Object* DataBase::objectForKey(int64_t)
{
    return nullptr;
}

Object* DataBase::objectForKey(const std::string& name)
{
    const Field field = find(name.c_str());
    if (isDBTypeMemoryHold(field.type))
        return field.object();
    const char* const text = getCStringFromValue(field.type, field.value);
    return text ? CStringHelper::getCString(text) : nullptr;
}

Array* DataBase::allKeys()
{
    Array* const names = Array::create();
    // A name that this record shares with a meta record is listed twice, just as count counts it
    // twice.
    for (const DataBase* record = this; record; record = record->m_meta)
        record->forEach([&](int index, DBType, const DBValue&)
                        { names->addObject(CStringHelper::getCString(getKeyNameByIdx(index))); });
    return names;
}

Array* DataBase::allKeysForObject(Object*)
{
    return Array::create();
}

unsigned DataBase::count() const
{
    unsigned fields = 0;
    for (const DataBase* record = this; record; record = record->m_meta)
        record->forEach([&](int, DBType, const DBValue&) { ++fields; });
    return fields;
}

Dictionary* DataBase::toDict() const
{
    Dictionary* const dictionary = Dictionary::create();
    forEach(
        [&](int index, DBType type, const DBValue& value)
        {
            if (type == DBTypePointer)
                return;
            Object* const object = isDBTypeMemoryHold(type)
                                       ? value.objectValue
                                       : CStringHelper::getCString(getCStringFromValue(type, &value));
            if (object)
                dictionary->setObject(object, getKeyNameByIdx(index));
        });
    return dictionary;
}

void DataBase::removeAllObjects()
{
    // What is released may use this record, so its fields are empty by then.
    const int oldCount = m_elementCount;
    // The new table is as large as the old one, so m_elementCount stays right.
    const std::unique_ptr<DBPackElement[]> old = std::exchange(m_elements, emptyElements(oldCount));
    for (int i = 0; i < oldCount; ++i)
        releasePackElement(old[i]);
}

void DataBase::setMetaDictionary(DataBase* meta)
{
    // The chain of meta records must end: find, count and allKeys follow it until null and would
    // never return from a ring.
    m_meta = meta;
}

DataBase::Field DataBase::find(const char* name) const
{
    return find(getKey(name, DBTypeAny, false));
}

DataBase::Field DataBase::find(int index) const
{
    // Index 0 must not reach the table: the header of an empty place also gives 0 when shifted and
    // would match.
    if (index < 1)
        return {};
    for (const DataBase* record = this; record; record = record->m_meta)
    {
        DBIdx place(0);
        // The nearest record with the field answers, even if its value there is null or has
        // another type.
        if (record->getTargetElement(index, place))
        {
            DBPackElement& element = record->m_elements[place.element];
            return {typeOf(element.headers[place.slot]), &element.values[place.slot]};
        }
    }
    return {};
}

DBValue* DataBase::getPropertyValueByName(int index) const
{
    return find(index).value;
}

void DataBase::getPropertyValueTypeByName(int index, DBType* type, DBValue** value) const
{
    const Field field = find(index);
    *type = field.type;
    *value = field.value;
}

// With acquire the record takes a hold of its own on the value. Without it the value brings along
// the hold it already has, as when fields move into a larger table.
void DataBase::setPropertyValueByName(int index, DBValue value, DBType type, bool acquire)
{
    if (index < 1)
    {
        engine::reportAssertion("Framework/DataBase", "setPropertyValueByName", __LINE__);
        return;
    }

    DBIdx place(0);
    // One enlargement is enough, as it adds 4 places. The search then starts again, because the
    // number of places decides where it begins.
    while (!getAvailElement(index, place))
        capacityIncrease();

    // Must come before the release below: if the same object is set again, the record's hold may
    // be the last one, and releasing first would destroy the object.
    if (acquire)
        acquireValue(type, value);
    DBPackElement& element = m_elements[place.element];
    const int32_t oldHeader = element.headers[place.slot];
    const DBValue oldValue = element.values[place.slot];
    element.setValue(place.slot, index << 8 | type, value);

    // Brings a common name to its own position. In 6 places number 13 starts at position 0; if
    // number 1 comes later, it lands on position 1 and then trades places with 13.
    if (index < endOfDefaultKeys && index < m_elementCount * 2)
        swapElement(place, DBIdx(index - 1));
    // Last, because the end of an old object may change this record.
    releaseValue(typeOf(oldHeader), oldValue);
}

// Tries the starting position, then goes outward both ways and wraps at the ends until test
// accepts a place. With 6 places and index 11 the start is 10 % 6 = 4, followed by 5, 3, 0, 2 and
// 1. Half the table in each direction covers all positions. After a failure, place only holds the
// last position tried.
template <class Test> bool DataBase::probe(int index, DBIdx& place, Test test) const
{
    const auto fits = [&](int position)
    {
        place.set(position);
        return test(m_elements[place.element], place.slot);
    };
    const int positions = m_elementCount * 2;
    int ahead = (index - 1) % positions;
    int behind = ahead;
    if (fits(ahead))
        return true;
    for (int distance = 1; distance <= m_elementCount; ++distance)
    {
        ahead = ahead + 1 < positions ? ahead + 1 : 0;
        behind = behind > 0 ? behind - 1 : positions - 1;
        if (fits(ahead) || fits(behind))
            return true;
    }
    return false;
}

bool DataBase::getAvailElement(int index, DBIdx& place) const
{
    // Looked for first: an exchange may have left the field behind an empty place.
    if (getTargetElement(index, place))
        return true;
    // The field has no place yet, so this finds an empty one near the start and fails only when
    // the table is full.
    return probe(index, place,
                 [index](const DBPackElement& element, int slot) { return element.isAvailForInsert(slot, index); });
}

bool DataBase::getTargetElement(int index, DBIdx& place) const
{
    place.set((index - 1) % (m_elementCount * 2));
    if (m_elements[place.element].isMatch(place.slot, index))
        return true;
    // A field is there only once, so the straight way, which is the quickest, finds it too.
    const DBPackElement* const elements = m_elements.get();
    for (int element = 0; element < m_elementCount; ++element)
    {
        const bool isFirst = elements[element].isMatch(0, index);
        if (!isFirst && !elements[element].isMatch(1, index))
            continue;
        // position still says where the search started. Callers must use element and slot, and
        // sync would overwrite both.
        place.element = element;
        place.slot = isFirst ? 0 : 1;
        return true;
    }
    return false;
}

// Whole fields trade places, so nothing is acquired or released. Both positions may be the same.
void DataBase::swapElement(const DBIdx& one, const DBIdx& other)
{
    DBPackElement& first = m_elements[one.element];
    DBPackElement& second = m_elements[other.element];
    std::swap(first.headers[one.slot], second.headers[other.slot]);
    std::swap(first.values[one.slot], second.values[other.slot]);
}

void DataBase::capacityIncrease()
{
    const int oldCount = m_elementCount;
    const std::unique_ptr<DBPackElement[]> old = std::exchange(m_elements, emptyElements(oldCount + growth));
    m_elementCount += growth;
    // The old table goes away without releasing anything, so the holds pass to the new one.
    // Acquiring here would leave each text and object held once too often.
    for (int i = 0; i < oldCount; ++i)
        copyPackElement(old[i], false);
}

void DataBase::copyPackElement(const DBPackElement& element, bool acquire)
{
    for (int slot = 0; slot < 2; ++slot)
    {
        const int32_t header = element.headers[slot];
        if (header)
            setPropertyValueByName(keyOf(header), element.values[slot], typeOf(header), acquire);
    }
}

void DataBase::releasePackElement(const DBPackElement& element)
{
    for (int slot = 0; slot < 2; ++slot)
        releaseValue(typeOf(element.headers[slot]), element.values[slot]);
}

// A text is replaced by its pooled copy, so the changed value must be stored and not the caller's
// pointer.
void DataBase::acquireValue(DBType type, DBValue& value)
{
    if (type == DBTypeString)
        value.stringValue = getValueStr(value.stringValue);
    else if (isDBTypeMemoryHold(type) && value.objectValue)
        value.objectValue->retain();
}

// Undoes one acquireValue. It needs the value as stored, since a text must be given back by its
// pooled pointer.
void DataBase::releaseValue(DBType type, const DBValue& value)
{
    if (type == DBTypeString)
        removeValueStr(value.stringValue);
    else if (isDBTypeMemoryHold(type) && value.objectValue)
        value.objectValue->release();
}
