#pragma once

#include <rapidjson/fwd.h>

#include <cstdint>
#include <iosfwd>
#include <map>
#include <set>
#include <string>
#include <vector>

namespace Zentik
{
/// Values and lists of values by name, in the byte order of the names. Writes itself as URL parameters or into JSON.
class CNameValueCollection
{
public:
    virtual ~CNameValueCollection() = default;

    /// Each replaces an earlier value. Null changes nothing.
    void addEntry(const char* name, const char* value);
    void addInt32(const char* name, int value);
    void addInt64(const char* name, int64_t value);
    void addUInt64(const char* name, uint64_t value);
    void addFloat(const char* name, float value);
    /// "true" or "false".
    void addBoolean(const char* name, bool value);
    /// "1" or "0".
    void addBooleanInt(const char* name, bool value);

    /// Appends to the list of that name.
    void addArrayEntry(const char* name, const char* value);

    /// A single value, null when there is none.
    const char* getValue(const char* name) const;
    /// Lists don't count.
    size_t count() const { return m_values.size(); }
    void clear();
    const std::map<std::string, std::string>& getMap() const { return m_values; }

    /// Appends "a=1&b=2". False when there was nothing to write.
    bool writeToUrlParam(std::string& out, bool encode) const;
    bool writeToUrlParam(std::stringstream& out, bool encode) const;

    /// Adds members to a JSON object, without the names that are left out. False when there was nothing to write.
    bool writeToJson(rapidjson::Document& document, rapidjson::Value& object, const std::set<std::string>& leftOut,
                     bool encode) const;

private:
    std::map<std::string, std::string> m_values;
    std::map<std::string, std::vector<std::string>> m_lists;
};
}
