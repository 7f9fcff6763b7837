/*
 * Reads JSON through small values that each share ownership of the whole parsed document and point
 * at one node in it, so a value found stays good when the one it came from is gone. What isn't
 * there is a null pointer, which look turns into a JSON null, so lookups can be chained and end
 * empty without a check between them.
 */
#include "Tests/Play/Json.h"

#include <rapidjson/document.h>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

#include <cstdlib>
#include <stdexcept>

namespace
{
const rapidjson::Value& look(const void* value)
{
    static const rapidjson::Value none;
    return value ? *static_cast<const rapidjson::Value*>(value) : none;
}
}

Json Json::parse(const std::string& text)
{
    const auto document = std::make_shared<rapidjson::Document>();
    if (document->Parse(text.data(), text.size()).HasParseError())
        throw std::runtime_error("this is no JSON: " + text.substr(0, 200));
    Json json;
    // The cast to Value comes before the type is lost, since look casts the void pointer back to
    // exactly that.
    json.m_value = static_cast<const rapidjson::Value*>(document.get());
    json.m_document = document;
    return json;
}

Json Json::operator[](const char* member) const
{
    Json found = *this;
    const rapidjson::Value& object = look(m_value);
    const bool isThere = object.IsObject() && object.HasMember(member);
    found.m_value = isThere ? &object[member] : nullptr;
    return found;
}

Json Json::operator[](int index) const
{
    Json found = *this;
    const rapidjson::Value& array = look(m_value);
    // The sign is checked before the cast, which would turn -1 into a huge index.
    const bool isThere = array.IsArray() && index >= 0 && static_cast<unsigned>(index) < array.Size();
    found.m_value = isThere ? &array[static_cast<unsigned>(index)] : nullptr;
    return found;
}

size_t Json::size() const
{
    const rapidjson::Value& value = look(m_value);
    return value.IsObject() ? value.MemberCount() : value.IsArray() ? value.Size() : 0;
}

std::vector<std::string> Json::names() const
{
    std::vector<std::string> names;
    const rapidjson::Value& value = look(m_value);
    if (value.IsObject())
        for (const auto& member : value.GetObject())
            names.emplace_back(member.name.GetString());
    return names;
}

std::string Json::text() const
{
    const rapidjson::Value& value = look(m_value);
    if (value.IsString())
        return {value.GetString(), value.GetStringLength()};
    rapidjson::StringBuffer text;
    rapidjson::Writer writer(text);
    value.Accept(writer);
    return text.GetString();
}

int64_t Json::number() const
{
    // A missing value reads as "null" and so gives 0, while "12abc" gives 12.
    return std::strtoll(text().c_str(), nullptr, 10);
}
