#pragma once

#include "Engine/Base/Object.h"

#include <cstdint>
#include <memory>
#include <string>

namespace engine
{
class Array;
class Dictionary;
}

/// The types that a record's field can have.
enum DBType : int
{
    DBTypeNone = 0,
    DBTypeInt = 1,
    DBTypeLong = 2,
    DBTypeFloat = 3,
    DBTypeBool = 4,
    DBTypeString = 5,
    DBTypeArray = 6,
    DBTypeDictionary = 7,
    DBTypeObject = 8,
    DBTypePointer = 9,
    DBTypeAny = 10
};

/// Holds any field's value.
union DBValue
{
    int32_t intValue;
    int64_t longValue;
    float floatValue;
    bool boolValue;
    const char* stringValue;
    engine::Object* objectValue;
    void* pointerValue;
};
static_assert(sizeof(DBValue) == 8);

/// Two neighbouring fields in a record's table. A header is the key's index x 256 + the type; 0 is an empty field.
struct DBPackElement
{
    bool isAvailForInsert(int slot, int index) const { return headers[slot] == 0 || isMatch(slot, index); }
    bool isMatch(int slot, int index) const { return headers[slot] >> 8 == index; }
    void setValue(int slot, int32_t header, const DBValue& value)
    {
        headers[slot] = header;
        values[slot] = value;
    }

    int32_t headers[2];
    DBValue values[2];
};
static_assert(sizeof(DBPackElement) == 24);

/// A position in a record's table, as element and slot.
struct DBIdx
{
    explicit DBIdx(int position) { set(position); }
    void set(int newPosition)
    {
        position = newPosition;
        sync();
    }
    void sync()
    {
        element = position / 2;
        slot = position % 2;
    }

    int position;
    int element;
    int slot;
};

/// A compact record of named fields, the base of the game's data classes. Names are known by numbers in the whole
/// process, and equal texts are stored once. A meta record answers for fields that the record lacks. Main thread.
class DataBase : public engine::Object
{
public:
    /// The number of fields to expect; the record grows when there are more.
    explicit DataBase(int fields = -1);
    DataBase(const DataBase& other);
    DataBase& operator=(const DataBase&) = delete;
    ~DataBase() override;
    /// A plain record, whatever class this one is of.
    engine::Object* copyWithZone(void* zone) override;

    /// The number of a name; 0 for an unknown one that isn't to be created.
    static int getKey(const char* name, DBType type, bool create);
    static const char* getKeyNameByIdx(int index);
    static DBType getDBTypeByIdx(int index);
    static bool isDBTypeMemoryHold(DBType type);
    static bool isDBValueMemoryHold(int index);

    void setIntValue(const char* name, int value);
    void setLongValue(const char* name, int64_t value);
    void setFloatValue(const char* name, float value);
    void setBoolValue(const char* name, bool value);
    /// Null texts change nothing.
    void setStringValue(const char* name, const char* value);
    void setPropertyByName(const char* name, const char* value);
    void setCCArray(const char* name, engine::Array* array);
    void setCCDict(const char* name, engine::Dictionary* dictionary);
    void setObject(engine::Object* object, const std::string& name);
    /// The record doesn't own what it points to.
    void setPointerValue(const char* name, void* pointer);
    void setPropertyByName(const char* name, DBValue& value, DBType type);

    /// Each converts what another type can say, and gives 0, false, "" or null for a missing field. Converted texts
    /// last until the end of the frame.
    int getIntValue(const char* name) const;
    int64_t getLongValue(const char* name) const;
    float getFloatValue(const char* name) const;
    bool getBoolValue(const char* name) const;
    const char* getStringValue(const char* name) const;
    /// As getStringValue, but null for a missing field.
    const char* getPropertyByName(const char* name) const;
    const char* getPropertyByName(int index, DBType type) const;
    void* getPointerValue(const char* name) const;
    engine::Array* getCCArray(const char* name) const;
    engine::Dictionary* getCCDict(const char* name) const;

    /// Null when missing.
    DBValue* getPropertyValueByName(int index) const;
    void getPropertyValueTypeByName(int index, DBType* type, DBValue** value) const;
    static const char* getCStringFromValue(DBType type, const DBValue* value);

    /// Null: names are no numbers.
    virtual engine::Object* objectForKey(int64_t key);
    virtual engine::Array* allKeys();
    /// Always empty: nobody looks for fields by their value.
    virtual engine::Array* allKeysForObject(engine::Object* object);
    /// An engine string for a simple value.
    virtual engine::Object* objectForKey(const std::string& name);

    /// The meta record's fields count too.
    unsigned count() const;
    /// Without the meta record's fields.
    engine::Dictionary* toDict() const;
    void removeAllObjects();
    /// Does nothing: a record loses its fields only together.
    void removeKey(const char*) {}
    void setMetaDictionary(DataBase* meta);

    /// The field's text {a=1;b=2} as a dictionary of engine strings.
    engine::Dictionary* getDicValue(const char* name) const;
    /// The field's text {id=5;num=3},{id=6;num=4} as 5 -> 3, 6 -> 4.
    engine::Dictionary* getDicValueFromArray(const char* name) const;

    /// Takes texts that only one record uses out of the shared pool.
    static void purgeSharedStrValue();

private:
    struct Field;
    /// In this record or in its meta records.
    Field find(const char* name) const;
    Field find(int index) const;
    /// Calls visit(index, type, value) for each field of the record itself.
    template <class Visit> void forEach(Visit visit) const;

    void setPropertyValueByName(int index, DBValue value, DBType type, bool acquire);
    /// A place that is empty or holds this field already.
    bool getAvailElement(int index, DBIdx& place) const;
    /// The place that holds this field.
    bool getTargetElement(int index, DBIdx& place) const;
    template <class Test> bool probe(int index, DBIdx& place, Test test) const;
    void swapElement(const DBIdx& one, const DBIdx& other);
    void capacityIncrease();
    void copyPackElement(const DBPackElement& element, bool acquire);
    static void releasePackElement(const DBPackElement& element);
    static void acquireValue(DBType type, DBValue& value);
    static void releaseValue(DBType type, const DBValue& value);

    /// The one copy of a text that all records share. Each user gives it back.
    static const char* getValueStr(const char* text);
    static void removeValueStr(const char* text);

    engine::Ref<DataBase> m_meta;
    std::unique_ptr<DBPackElement[]> m_elements;
    int m_elementCount;
};
