#pragma once

#include <functional>
#include <map>
#include <string>
#include <vector>

namespace Zentik
{
class CLocalizationManager;

/// One table of texts by key, read from a file.
class CStringTable
{
public:
    /// The manager knows what parameters replace.
    explicit CStringTable(const CLocalizationManager* manager) : m_manager(manager) {}

    /// Reads a property list, or lines of "key" = "text". False, and the table stays, when there is no such file.
    bool load(const char* path);
    /// Adds the texts of a property list.
    void loadFromPList(const char* path);
    /// Adds the texts of a file, if there is one, for keys that have none yet.
    void addMissing(const char* path);

    /// The key itself when there is no text for it; the fallback for a null key.
    const char* getString(const char* key, const char* fallback) const;

    // These fill parameters into a text. They return it, or null for a null key.

    const char* getFormatString(const char* key, const char* parameter, std::string& out) const;
    const char* getFormatStringWithInt(const char* key, long number, std::string& out) const;
    const char* getFormatStringWithFloat(const char* key, float number, std::string& out) const;
    const char* getFormatStringWithList(const char* key, const std::vector<std::string>& values,
                                        std::string& out) const;

    void dump() const {}

private:
    void readKeyValue(std::string line);

    const CLocalizationManager* m_manager;
    std::map<std::string, std::string, std::less<>> m_texts;
};
}
