#pragma once

#include "Framework/Serialize/IDataObject.h"

#include <rapidjson/fwd.h>

#include <memory>

namespace Zentik
{
class CJSONObject;

/// Name and value of one JSON member while walking.
class CJSONDictMember : public IDataDictMember
{
public:
    CJSONDictMember();
    ~CJSONDictMember() override;

    void set(const rapidjson::Value* name, const rapidjson::Value* value);
    IDataObject* key() override;
    IDataObject* value() override;

private:
    static IDataObject* bind(std::unique_ptr<CJSONObject>& object, const rapidjson::Value* value);

    const rapidjson::Value* m_name = nullptr;
    const rapidjson::Value* m_value = nullptr;
    std::unique_ptr<CJSONObject> m_keyObject;
    std::unique_ptr<CJSONObject> m_valueObject;
};

/// A node of a parsed JSON document.
class CJSONObject : public IDataObject
{
public:
    explicit CJSONObject(const rapidjson::Value* value = nullptr);
    CJSONObject(const CJSONObject& other);
    ~CJSONObject() override;
    CJSONObject& operator=(const CJSONObject& other);
    CJSONObject& operator=(const rapidjson::Value& value);

    /// Both destroy the nodes that were reached through this one.
    void set(const rapidjson::Value* value);
    void clear();
    /// A node that belongs to this one.
    CJSONObject* create(const rapidjson::Value* value);

    bool hasKey(const char* key) override;
    bool isString() override;
    const char* getString() override;
    const char* getString(const char* key, const char* fallback) override;
    bool isBool() override;
    bool getBool(bool fallback) override;
    bool getBool(const char* key, bool fallback) override;
    bool isInt32() override;
    int32_t getInt32(int32_t fallback) override;
    int32_t getInt32(const char* key, int32_t fallback) override;
    uint32_t getUInt32(const char* key, uint32_t fallback) override;
    bool isInt64() override;
    int64_t getInt64(int64_t fallback) override;
    int64_t getInt64(const char* key, int64_t fallback) override;
    uint64_t getUInt64(const char* key, uint64_t fallback) override;
    bool isFloat() override;
    float getFloat(float fallback) override;
    float getFloat(const char* key, float fallback) override;
    bool isDouble() override;
    double getDouble(double fallback) override;
    double getDouble(const char* key, double fallback) override;
    IDataObject* getObject(const char* key) override;
    bool isArray() override;
    int arraySize() override;
    IDataObject* getArrayObject(int index) override;
    int getArraySize(const char* key) override;
    IDataObject* getArrayObject(const char* key, int index) override;
    void getArray(const char* key, std::vector<IDataObject*>& out) override;
    bool isDictionary() override;
    int dictSize() override;
    bool isDictionary(const char* key) override;
    void getDictionary(const char* key, std::map<std::string, IDataObject*>& out) override;
    bool dictBegin() override;
    bool dictEnd() override;
    void dictNext() override;
    IDataDictMember* currDictMember() override;
    char* serialize(size_t& size) override;

private:
    const rapidjson::Value& member(const char* key) const;
    IDataObject* elementOf(const rapidjson::Value& array, int index);

    const rapidjson::Value* m_value;
    std::vector<std::unique_ptr<CJSONObject>> m_children;
    size_t m_member = 0;
    CJSONDictMember m_dictMember;
};
}
