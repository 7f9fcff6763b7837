#include "Game/Objects/Upgrade/CLevelupConfig.h"

#include "Engine/Base/Values.h"
#include "Framework/Serialize/IDataObject.h"

#include <algorithm>
#include <string>

using engine::Dictionary;
using engine::String;

CLevelupConfig::CLevelupConfig() : m_levels(Dictionary::create()) {}

CLevelupConfig::~CLevelupConfig() = default;

void CLevelupConfig::parse(Zentik::IDataObject* data)
{
    if (!data || !data->isDictionary())
        return;
    clear();
    for (data->dictBegin(); data->dictEnd(); data->dictNext())
    {
        Zentik::IDataDictMember* const member = data->currDictMember();
        if (member && member->key() && member->value() && member->value()->isDictionary())
            addConfig(member->key()->tryGetInt32(), createOneLevelConfigDict(member->value()));
    }
}

Dictionary* CLevelupConfig::createOneLevelConfigDict(Zentik::IDataObject* data)
{
    Dictionary* const requirements = Dictionary::create();
    if (!data->isDictionary())
        return requirements;
    for (data->dictBegin(); data->dictEnd(); data->dictNext())
    {
        Zentik::IDataDictMember* const member = data->currDictMember();
        if (member && member->key() && member->value())
            requirements->setObject(String::create(std::to_string(member->value()->tryGetInt32())),
                                    member->key()->tryGetInt32());
    }
    return requirements;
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
    return m_levels->count();
}
