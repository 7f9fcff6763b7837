#pragma once

#include <rapidjson/fwd.h>

#include <cstdint>
#include <string>
#include <utility>
#include <vector>

namespace engine
{
class Object;
}

namespace Zentik
{
/// Builds JSON member by member, and from engine objects and records. Names and texts are copied.
class CJSONWriter
{
public:
    /// Writes into the value, an object or an array. Both must outlive the writer.
    CJSONWriter(rapidjson::Document& document, rapidjson::Value& value) : m_document(document), m_value(value) {}

    /// Members of an object. Without a name nothing is added; a null text becomes "".
    void addParam(const char* name, const char* text);
    void addParam(const char* name, int value);
    void addParam(const char* name, int64_t value);
    void addParam(const char* name, uint64_t value);
    void addParam(const char* name, double value);
    /// Moves the value, which is null afterwards.
    void addParam(const char* name, rapidjson::Value& value);
    void addParamf(const char* name, const char* format, ...) __attribute__((format(printf, 3, 4)));
    /// Numbers as texts.
    void addParamStr(const char* name, int value);
    void addParamStr(const char* name, int64_t value);
    void addParamStr(const char* name, double value);

    /// Elements of an array.
    void addArrayParam(rapidjson::Value& value);
    void addArrayParam(const char* text);
    void addArrayParamf(const char* format, ...) __attribute__((format(printf, 2, 3)));
    void addArrayParam(int value);
    void addArrayParam(int64_t value);
    void addArrayParam(double value);
    void addArrayParamStr(int value);
    void addArrayParamStr(int64_t value);
    void addArrayParamStr(double value);

    void toStr(rapidjson::StringBuffer& buffer) const;

    /// An object of texts, in this order.
    static std::string textsToJSON(const std::vector<std::pair<std::string, std::string>>& members);
    /// Turns a dictionary, an array or a record into JSON; anything else leaves the value as it is.
    static void ccObjToJSON(rapidjson::Document& document, rapidjson::Value& value, engine::Object* object);
    static void objToJSONDict(rapidjson::Document& document, rapidjson::Value& object, const char* name,
                              engine::Object* item);
    static void objToJSONArray(rapidjson::Document& document, rapidjson::Value& array, engine::Object* item);

private:
    rapidjson::Document& m_document;
    rapidjson::Value& m_value;
};
}
