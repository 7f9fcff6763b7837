#pragma once

#include "Engine/Base/Object.h"

#include <cstddef>
#include <cstdint>
#include <map>
#include <string>
#include <vector>

namespace Zentik
{
class IDataObject;

/// One member of a dictionary while it is walked.
class IDataDictMember : public engine::Object
{
public:
    virtual IDataObject* key() = 0;
    virtual IDataObject* value() = 0;
};

/// One node of a parsed document, whatever its format. Each node owns those that were reached through it, and the
/// reader owns them all: they are Objects only so that scripts which keep one too long notice it. What is missing or of
/// another kind gives the default. DataRange.h has the loops over members and elements.
class IDataObject : public engine::Object
{
public:
    enum Format : int
    {
        JSON,
        MsgPack
    };

    explicit IDataObject(int format) : m_format(format) {}

    bool isType(int format) const { return m_format == format; }

    virtual bool hasKey(const char* key) = 0;

    virtual bool isString() = 0;
    /// A number or a truth as a text, which lasts until the end of the frame.
    virtual const char* getString() = 0;
    virtual const char* getString(const char* key, const char* fallback) = 0;

    virtual bool isBool() = 0;
    virtual bool getBool(bool fallback) = 0;
    virtual bool getBool(const char* key, bool fallback) = 0;

    virtual bool isInt32() = 0;
    virtual int32_t getInt32(int32_t fallback) = 0;
    virtual int32_t getInt32(const char* key, int32_t fallback) = 0;
    virtual uint32_t getUInt32(const char* key, uint32_t fallback) = 0;

    virtual bool isInt64() = 0;
    virtual int64_t getInt64(int64_t fallback) = 0;
    virtual int64_t getInt64(const char* key, int64_t fallback) = 0;
    virtual uint64_t getUInt64(const char* key, uint64_t fallback) = 0;

    virtual bool isFloat() = 0;
    virtual float getFloat(float fallback) = 0;
    virtual float getFloat(const char* key, float fallback) = 0;

    virtual bool isDouble() = 0;
    virtual double getDouble(double fallback) = 0;
    virtual double getDouble(const char* key, double fallback) = 0;

    /// Null when there is no such member.
    virtual IDataObject* getObject(const char* key) = 0;

    virtual bool isArray() = 0;
    virtual int arraySize() = 0;
    /// Null outside.
    virtual IDataObject* getArrayObject(int index) = 0;
    virtual int getArraySize(const char* key) = 0;
    virtual IDataObject* getArrayObject(const char* key, int index) = 0;
    /// Appends the elements.
    virtual void getArray(const char* key, std::vector<IDataObject*>& out) = 0;

    virtual bool isDictionary() = 0;
    virtual int dictSize() = 0;
    virtual bool isDictionary(const char* key) = 0;
    virtual void getDictionary(const char* key, std::map<std::string, IDataObject*>& out) = 0;

    virtual bool dictBegin() = 0;
    /// True while there is a current member.
    virtual bool dictEnd() = 0;
    virtual void dictNext() = 0;
    virtual IDataDictMember* currDictMember() = 0;

    /// These also read numbers from texts and from other kinds of numbers.
    virtual int64_t tryGetInt64();
    virtual int64_t tryGetInt64(const char* key);
    virtual int32_t tryGetInt32();
    virtual int32_t tryGetInt32(const char* key, int32_t fallback);
    virtual float tryGetFloat();
    virtual float tryGetFloat(const char* key);
    virtual double tryGetDouble();
    virtual double tryGetDouble(const char* key);
    virtual bool tryGetBool();
    virtual bool tryGetBool(const char* key);

    /// The node in its own format and a zero byte, which the size counts. The caller deletes it with delete[].
    virtual char* serialize(size_t& size) = 0;

protected:
    /// Without the fraction, and never beyond the 64 bits.
    static int64_t wholePart(double number);

private:
    int m_format;
};
}
