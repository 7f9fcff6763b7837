/*
 * Holds a table of texts by key and fills parameters into them. load takes a whole file and tells
 * by its first bytes whether it goes to loadFromPList or, line by line, to readKeyValue; both
 * write into m_texts, where a later entry replaces an earlier one with the same key. The format
 * methods copy a text into the caller's string, replace the manager's tokens there and return a
 * pointer into that string, so it holds only until the string changes. The manager must outlive
 * the table.
 */
#include "Framework/Localization/CStringTable.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Files/Files.h"
#include "Engine/Files/PropertyList.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Library/Debugging/Logging.h"
#include "Library/Files/IFileManager.h"
#include "Library/Global/CLibraryGlobal.h"
#include "Library/Util/CEncoding.h"
#include "Library/Util/CStringBuffer.h"
#include "Library/Util/CStringReader.h"
#include "Library/Util/Text.h"

namespace Zentik
{
namespace
{
void logError(const char* format, const char* path)
{
    getLibraryGlobal()->getDefaultLogger()->writeLog(LogError, LogCategory::Localization,
                                                     CStringBuffer<1024>(format, path));
}
}

bool CStringTable::load(const char* path)
{
    if (!getLibraryGlobal()->getFileManager()->fileExistsAtPath(path))
    {
        logError("Failed on try to load localizations from : %s", path);
        return false;
    }
    // From here on the old texts are gone, also when the read below fails or the file is empty.
    m_texts.clear();
    std::string bytes;
    if (!engine::Files::read(path, bytes) || bytes.empty())
    {
        logError("Failed on read localizations from : %s", path);
        return false;
    }

    if (bytes.starts_with("bplist"))
    {
        // The bytes served only to tell the format; the property list is read again by its path.
        loadFromPList(path);
        return true;
    }
    CStringReader reader(bytes.data(), bytes.size());
    for (std::string line; reader.getLine(line);)
        readKeyValue(line);
    return true;
}

void CStringTable::loadFromPList(const char* path)
{
    const engine::Dictionary* const texts = engine::readPropertyList(path);
    if (!texts)
        return;
    // Values of another type, such as nested dictionaries, are passed over.
    for (const auto& [key, value] : *texts)
        if (const auto* const text = dynamic_cast<engine::String*>(value.get()))
            m_texts[key] = text->text();
}

void CStringTable::addMissing(const char* path)
{
    // merge moves only entries whose key is absent here: a table with a=1 that meets a file with
    // a=2 and b=3 ends as a=1, b=3. Asking for the file first keeps load from logging an error
    // when there is none.
    CStringTable others(m_manager);
    if (getLibraryGlobal()->getFileManager()->fileExistsAtPath(path) && others.load(path))
        m_texts.merge(others.m_texts);
}

void CStringTable::readKeyValue(std::string line)
{
    constexpr int longestText = 1023; ///< characters, not bytes
    // Both replacements change the length of the line, so they have to come before the quotes are
    // located.
    parseUnicode(line);
    replaceAll(line, "\\n", "\n");
    std::vector<size_t> quotes;
    for (size_t at = line.find('"'); at != line.npos; at = line.find('"', at + 1))
        quotes.push_back(at);
    // In "a" = "b" the quotes are at 0, 2, 6 and 8, which gives the key at 1 and the text at 7. A
    // line with any other number of quotes is dropped.
    if (quotes.size() != 4)
        return;
    const auto between = [&](size_t left, size_t right)
    {
        std::string text = line.substr(left + 1, right - left - 1);
        int first = 0;
        int last = 0;
        if (utf8Cut(text.c_str(), 0, longestText, first, last))
            text.resize(static_cast<size_t>(last) + 1);
        return text;
    };
    m_texts[between(quotes[0], quotes[1])] = between(quotes[2], quotes[3]);
}

const char* CStringTable::getString(const char* key, const char* fallback) const
{
    if (!key)
        return fallback;
    const auto found = m_texts.find(key);
    // The pointer leads into the table or is the caller's own key, so it lasts no longer than
    // these.
    return found == m_texts.end() ? key : found->second.c_str();
}

const char* CStringTable::getFormatString(const char* key, const char* parameter, std::string& out) const
{
    if (!key)
        return nullptr;
    out = getString(key, nullptr);
    replaceFirst(out, m_manager->getSingleParamToken().c_str(), parameter);
    return out.c_str();
}

const char* CStringTable::getFormatStringWithInt(const char* key, long number, std::string& out) const
{
    return getFormatString(key, CStringBuffer<32>("%ld", number), out);
}

const char* CStringTable::getFormatStringWithFloat(const char* key, float number, std::string& out) const
{
    return getFormatString(key, CStringBuffer<64>("%2f", static_cast<double>(number)), out);
}

const char* CStringTable::getFormatStringWithList(const char* key, const std::vector<std::string>& values,
                                                  std::string& out) const
{
    if (!key)
        return nullptr;
    out = getString(key, nullptr);
    // An empty token would be found at every place, so then nothing is replaced.
    const std::string token = m_manager->getMultipleParamToken();
    // Values are passed over: a player may be called like a parameter.
    for (size_t at = token.empty() ? out.npos : out.find(token); at != out.npos; at = out.find(token, at))
    {
        const size_t digits = at + token.size();
        size_t index = values.size(); // from the last one, so that 10 isn't taken for 1
        // index is one above the number it stands for, so 0 is left for no match. With the token #
        // and the values Ann and Bo, "#1 and #0" becomes "Bo and Ann", while "#2" stays as it is.
        while (index > 0 && out.compare(digits, std::to_string(index - 1).size(), std::to_string(index - 1)) != 0)
            --index;
        if (index == 0)
        {
            at = digits;
            continue;
        }
        const std::string& value = values[index - 1];
        out.replace(at, token.size() + std::to_string(index - 1).size(), value);
        at += value.size();
    }
    return out.c_str();
}
}
