/*
 * Collects texts by name, single values in one map and lists in another, and writes both out as
 * URL parameters or JSON members. The typed add methods turn their value into text and go through
 * addEntry, so null checks and replacing happen in one place. Both maps are ordered, so the same
 * content gives the same output. In JSON, single values whose name carries the array symbol are
 * written as lists of one.
 */
#include "Library/Util/CNameValueCollection.h"

#include "Library/Util/CEncoding.h"
#include "Library/Util/CStringBuffer.h"
#include "Library/Util/Text.h"

#include <rapidjson/document.h>

#include <sstream>

namespace Zentik
{
namespace
{
/// The longest text of a float, and its end.
constexpr int floatSize = 16;

using Json = rapidjson::Value;

// Copies the text with the document's allocator, so the JSON value stays valid after the string is
// gone.
Json toJson(const std::string& text, rapidjson::Document& document)
{
    return Json(text.data(), static_cast<rapidjson::SizeType>(text.size()), document.GetAllocator());
}

// AddMember moves the value into the object and leaves null behind. An empty name is dropped, such
// as the one filterArraySymbol makes of "[]".
void addMember(rapidjson::Document& document, Json& object, const std::string& name, Json& value)
{
    if (!name.empty())
        object.AddMember(toJson(name, document), value, document.GetAllocator());
}

void addList(rapidjson::Document& document, Json& object, const std::string& name,
             const std::vector<std::string>& values, bool encodes)
{
    Json list(rapidjson::kArrayType);
    for (const std::string& value : values)
        list.PushBack(toJson(encode(value, encodes), document), document.GetAllocator());
    addMember(document, object, filterArraySymbol(name), list);
}
}

void CNameValueCollection::addEntry(const char* name, const char* value)
{
    if (name && value)
        m_values[name] = value;
}

void CNameValueCollection::addInt32(const char* name, int value)
{
    addEntry(name, std::to_string(value).c_str());
}

void CNameValueCollection::addInt64(const char* name, int64_t value)
{
    addEntry(name, std::to_string(value).c_str());
}

void CNameValueCollection::addUInt64(const char* name, uint64_t value)
{
    addEntry(name, std::to_string(value).c_str());
}

void CNameValueCollection::addFloat(const char* name, float value)
{
    // The buffer is a temporary that lives until addEntry returns, which has copied the text by
    // then. 0.5 becomes "0.500000".
    addEntry(name, CStringBuffer<floatSize>("%f", value));
}

void CNameValueCollection::addBoolean(const char* name, bool value)
{
    addEntry(name, value ? "true" : "false");
}

void CNameValueCollection::addBooleanInt(const char* name, bool value)
{
    addEntry(name, value ? "1" : "0");
}

void CNameValueCollection::addArrayEntry(const char* name, const char* value)
{
    if (name && value)
        m_lists[name].emplace_back(value);
}

// The pointer leads into the map and holds only until that entry is replaced or the collection is
// cleared.
const char* CNameValueCollection::getValue(const char* name) const
{
    if (!name)
        return nullptr;
    const auto found = m_values.find(name);
    return found == m_values.end() ? nullptr : found->second.c_str();
}

void CNameValueCollection::clear()
{
    m_values.clear();
    m_lists.clear();
}

bool CNameValueCollection::writeToUrlParam(std::string& out, bool encode) const
{
    // Empty before the first pair, so text that is already in out gets no "&" behind it.
    const char* separator = "";
    const auto write = [&](const std::string& name, const std::string& value)
    {
        out.append(separator).append(name).append("=").append(encode ? urlEncode(value) : value);
        separator = "&";
    };
    for (const auto& [name, value] : m_values)
        write(name, value);
    // A list repeats its name for each value: x and y under b give "b=x&b=y".
    for (const auto& [name, values] : m_lists)
        for (const std::string& value : values)
            write(name, value);
    // The separator's first character is zero until a pair has been written, which makes this
    // false.
    return *separator;
}

bool CNameValueCollection::writeToUrlParam(std::stringstream& out, bool encode) const
{
    std::string text;
    const bool isWritten = writeToUrlParam(text, encode);
    out << text;
    return isWritten;
}

bool CNameValueCollection::writeToJson(rapidjson::Document& document, rapidjson::Value& object,
                                       const std::set<std::string>& leftOut, bool encode) const
{
    if ((m_values.empty() && m_lists.empty()) || !object.IsObject())
        return false;

    for (const auto& [name, value] : m_values)
    {
        // A member that the object already has wins over a single value of the same name.
        if (leftOut.count(name) || isArraySymbol(name) || object.HasMember(name.c_str()))
            continue;
        // Qualified because the parameter encode hides the function of that name.
        Json text = toJson(Zentik::encode(value, encode), document);
        addMember(document, object, name, text);
    }
    for (const auto& [name, values] : m_lists)
        if (!leftOut.count(name))
            addList(document, object, name, values, encode);
    // A single value under the name of a list is a list too, behind all others.
    for (const auto& [name, value] : m_values)
        if (!leftOut.count(name) && isArraySymbol(name))
            addList(document, object, name, {value}, encode);
    return true;
}
}
