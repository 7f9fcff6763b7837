#pragma once

#include "Framework/Serialize/IDataObject.h"

#include <memory>
#include <string_view>
#include <unordered_map>

struct msgpack_object;
struct msgpack_object_kv;

namespace Zentik
{
class CMPObject;

/// Name and value of one MessagePack pair while walking.
class CMPDictMember : public IDataDictMember
{
public:
    CMPDictMember();
    ~CMPDictMember() override;

    void set(const msgpack_object_kv* pair);
    IDataObject* key() override;
    IDataObject* value() override;

private:
    const msgpack_object_kv* m_pair = nullptr;
    std::unique_ptr<CMPObject> m_key;
    std::unique_ptr<CMPObject> m_value;
};

/// A node of an unpacked MessagePack document.
class CMPObject : public IDataObject
{
public:
    explicit CMPObject(const msgpack_object* object = nullptr);
    CMPObject(const CMPObject& other);
    ~CMPObject() override;
    CMPObject& operator=(const CMPObject&) = delete;

    /// Destroys the nodes that were reached through this one.
    void set(const msgpack_object* object);
    /// A node that belongs to this one. Null for null.
    CMPObject* create(const msgpack_object* object);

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

    /// An element of an array as a text.
    void getArrayValueByIdx(int index, std::string& out);

private:
    const msgpack_object* member(const char* key);

    const msgpack_object* m_object;
    std::unordered_map<std::string_view, const msgpack_object*> m_members; ///< filled by the first search
    std::vector<std::unique_ptr<CMPObject>> m_children;
    std::map<std::string, std::string> m_memberTexts;
    CMPDictMember m_dictMember;
    std::string m_text;
    const msgpack_object_kv* m_pair = nullptr;
};
}
