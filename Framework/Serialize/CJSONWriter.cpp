#include "Framework/Serialize/CJSONWriter.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Framework/DataBase.h"
#include "Framework/Serialize/DataConversion.h"
#include "Library/Util/CStringBuffer.h"
#include "Library/Util/CStringHelper.h"

#include <rapidjson/document.h>
#include <rapidjson/stringbuffer.h>

#include <cstdarg>

using rapidjson::Document;
using rapidjson::Value;

namespace Zentik
{
namespace
{
using FormattedText = CStringBuffer<512>;

Value copyOf(Document& document, const char* text)
{
    return Value(text ? text : "", document.GetAllocator());
}

void fillFromDictionary(Document& document, Value& value, const engine::Dictionary& dictionary)
{
    value.SetObject();
    // Numbers are no names.
    if (dictionary.hasNumberKeys())
        return;
    for (const auto& [name, item] : dictionary)
        CJSONWriter::objToJSONDict(document, value, name.c_str(), item);
}

/// False for what has no place in JSON: null, what is empty, objects of other classes.
bool itemToJSON(Document& document, Value& value, engine::Object* item)
{
    if (const auto* const text = dynamic_cast<engine::String*>(item))
        value = copyOf(document, text->c_str());
    else if (const auto* const integer = dynamic_cast<engine::Integer*>(item))
        value.SetInt(integer->getValue());
    else if (const auto* const real = dynamic_cast<engine::Double*>(item))
        value.SetDouble(real->getValue());
    else if (const auto* const single = dynamic_cast<engine::Float*>(item))
        value.SetDouble(single->getValue());
    else if (const auto* const truth = dynamic_cast<engine::Boolean*>(item))
        value.SetInt(truth->getValue());
    else if (const auto* const array = dynamic_cast<engine::Array*>(item); array && array->count() > 0)
        CJSONWriter::ccObjToJSON(document, value, item);
    else if (const auto* const dictionary = dynamic_cast<engine::Dictionary*>(item);
             dictionary && dictionary->count() > 0)
        CJSONWriter::ccObjToJSON(document, value, item);
    else if (const auto* const record = dynamic_cast<DataBase*>(item); record && record->count() > 0)
        CJSONWriter::ccObjToJSON(document, value, item);
    else
        return false;
    return true;
}
}

void CJSONWriter::addParam(const char* name, Value& value)
{
    if (!CStringHelper::isNullOrEmpty(name))
        m_value.AddMember(copyOf(m_document, name), value, m_document.GetAllocator());
}

void CJSONWriter::addParam(const char* name, const char* text)
{
    Value value = copyOf(m_document, text);
    addParam(name, value);
}

void CJSONWriter::addParam(const char* name, int number)
{
    Value value(number);
    addParam(name, value);
}

void CJSONWriter::addParam(const char* name, int64_t number)
{
    Value value(number);
    addParam(name, value);
}

void CJSONWriter::addParam(const char* name, uint64_t number)
{
    Value value(number);
    addParam(name, value);
}

void CJSONWriter::addParam(const char* name, double number)
{
    Value value(number);
    addParam(name, value);
}

void CJSONWriter::addParamf(const char* name, const char* format, ...)
{
    va_list arguments;
    va_start(arguments, format);
    addParam(name, FormattedText(format, arguments).toString());
    va_end(arguments);
}

void CJSONWriter::addParamStr(const char* name, int number)
{
    addParamf(name, "%d", number);
}

void CJSONWriter::addParamStr(const char* name, int64_t number)
{
    addParamf(name, "%lld", static_cast<long long>(number));
}

void CJSONWriter::addParamStr(const char* name, double number)
{
    addParamf(name, "%f", number);
}

void CJSONWriter::addArrayParam(Value& value)
{
    m_value.PushBack(value, m_document.GetAllocator());
}

void CJSONWriter::addArrayParam(const char* text)
{
    Value value = copyOf(m_document, text);
    addArrayParam(value);
}

void CJSONWriter::addArrayParam(int number)
{
    Value value(number);
    addArrayParam(value);
}

void CJSONWriter::addArrayParam(int64_t number)
{
    Value value(number);
    addArrayParam(value);
}

void CJSONWriter::addArrayParam(double number)
{
    Value value(number);
    addArrayParam(value);
}

void CJSONWriter::addArrayParamf(const char* format, ...)
{
    va_list arguments;
    va_start(arguments, format);
    addArrayParam(FormattedText(format, arguments).toString());
    va_end(arguments);
}

void CJSONWriter::addArrayParamStr(int number)
{
    addArrayParamf("%d", number);
}

void CJSONWriter::addArrayParamStr(int64_t number)
{
    addArrayParamf("%lld", static_cast<long long>(number));
}

void CJSONWriter::addArrayParamStr(double number)
{
    addArrayParamf("%f", number);
}

void CJSONWriter::toStr(rapidjson::StringBuffer& buffer) const
{
    writeJson(m_value, buffer);
}

std::string CJSONWriter::textsToJSON(const std::vector<std::pair<std::string, std::string>>& members)
{
    Document document(rapidjson::kObjectType);
    CJSONWriter writer(document, document);
    for (const auto& [name, value] : members)
        writer.addParam(name.c_str(), value.c_str());
    return toJson(document);
}

void CJSONWriter::ccObjToJSON(Document& document, Value& value, engine::Object* object)
{
    if (const auto* const array = dynamic_cast<engine::Array*>(object))
    {
        value.SetArray();
        for (engine::Object* const item : *array)
            objToJSONArray(document, value, item);
    }
    else if (const auto* const dictionary = dynamic_cast<engine::Dictionary*>(object))
        fillFromDictionary(document, value, *dictionary);
    else if (const auto* const record = dynamic_cast<DataBase*>(object))
        fillFromDictionary(document, value, *record->toDict());
}

void CJSONWriter::objToJSONDict(Document& document, Value& object, const char* name, engine::Object* item)
{
    Value value;
    if (itemToJSON(document, value, item))
        CJSONWriter(document, object).addParam(name, value);
}

void CJSONWriter::objToJSONArray(Document& document, Value& array, engine::Object* item)
{
    Value value;
    if (itemToJSON(document, value, item))
        CJSONWriter(document, array).addArrayParam(value);
}
}
