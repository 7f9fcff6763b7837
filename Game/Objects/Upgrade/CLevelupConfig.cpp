/*
 * Turns a data tree of levels into nested dictionaries of texts, and finds the table of a level
 * again. parse() passes the requirements of each level through createOneLevelConfigDict() and
 * files the result with addConfig(). put() decides whether a key is stored as a number or as text,
 * so the setting behind isConfigInt() has to be made before parsing and kept for later lookups.
 */
#include "Game/Objects/Upgrade/CLevelupConfig.h"

#include "Engine/Base/Values.h"
#include "Framework/Serialize/DataRange.h"

#include <algorithm>
#include <cstdlib>
#include <string>

using engine::Dictionary;
using engine::String;
using Zentik::DataMembers;
using Zentik::IDataObject;

namespace
{
/// A number as text, or those of a list with commas between them.
String* readNumbers(IDataObject* value)
{
    // A 7 becomes "7", and a list of 3 and 5 becomes "3,5".
    if (!value->isArray())
        return String::create(std::to_string(value->tryGetInt32()));
    std::string list;
    for (IDataObject* const element : Zentik::DataElements(value))
        list += (list.empty() ? "" : ",") + std::to_string(element->tryGetInt32());
    return String::create(list);
}
}

CLevelupConfig::CLevelupConfig() : m_levels(Dictionary::create()) {}

CLevelupConfig::~CLevelupConfig() = default;

void CLevelupConfig::parse(IDataObject* data)
{
    if (!data || !data->isDictionary())
        return;
    // Cleared only after the check, so data that is no dictionary leaves the old levels in place.
    // A level whose name is no number becomes 0 through atoi(), and addConfig() drops it.
    clear();
    for (const auto [level, requirements] : DataMembers(data))
        if (requirements->isDictionary())
            addConfig(std::atoi(level), createOneLevelConfigDict(requirements));
}

Dictionary* CLevelupConfig::createOneLevelConfigDict(IDataObject* data)
{
    Dictionary* const requirements = Dictionary::create();
    for (const auto [name, value] : DataMembers(data))
    {
        if (!value->isDictionary())
        {
            put(requirements, name, readNumbers(value));
            continue;
        }
        Dictionary* const details = Dictionary::create();
        put(requirements, name, details);
        for (const auto [key, detail] : DataMembers(value))
            details->setObject(readNumbers(detail), key);
    }
    return requirements;
}

void CLevelupConfig::put(Dictionary* table, const std::string& key, engine::Object* value) const
{
    // With number keys on, "30001" is stored under 30001, while "coins" converts to 0 and stays
    // text.
    const int item = String(key).toInt();
    if (m_isConfigInt && item > 0)
        table->setObject(value, item);
    else
        table->setObject(value, key);
}

void CLevelupConfig::addConfig(int level, Dictionary* requirements)
{
    if (level <= 0 || !requirements)
        return;
    m_levels->setObject(requirements, level);
    m_maxLevel = std::max(m_maxLevel, level);
}

Dictionary* CLevelupConfig::getConfig(int level) const
{
    return level > 0 ? static_cast<Dictionary*>(m_levels->objectForKey(level)) : nullptr;
}

void CLevelupConfig::clear()
{
    m_levels->removeAll();
}

int CLevelupConfig::getLevelupCount() const
{
    // Counts tables, not the highest level. CLevelupContext adds this to its first level, so the
    // levels should follow one another without gaps.
    return m_levels->count();
}
