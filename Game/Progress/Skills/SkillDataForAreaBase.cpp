/*
 * Keeps named numbers for each object and skill, filed by skill, then object, then key, and hands
 * them to scripts as text. One shared instance holds them all.
 */
#include "Game/Progress/Skills/SkillDataForAreaBase.h"

#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Library/Util/Lasting.h"

SkillDataForAreaBase* SkillDataForAreaBase::getInstace()
{
    static Zentik::Lasting<SkillDataForAreaBase> one;
    return one.get();
}

void SkillDataForAreaBase::setSkillData(int objectId, int skill, const std::string& key, int value)
{
    m_values[skill][objectId][key] = value;
}

void SkillDataForAreaBase::removeData(int objectId, int skill)
{
    m_values[skill].erase(objectId);
}

bool SkillDataForAreaBase::hasData(int objectId, int skill)
{
    return m_values[skill].contains(objectId);
}

std::map<std::string, int> SkillDataForAreaBase::getSkillData(int objectId, int skill)
{
    // Asks first, because indexing a missing object would add an empty entry and make hasData true
    // from then on.
    return hasData(objectId, skill) ? m_values[skill][objectId] : std::map<std::string, int>();
}

std::string SkillDataForAreaBase::getSKillDataForLuaStr(int objectId, int skill)
{
    // The values a = 1 and b = 2 give {"a:1,"b:2} in key order; an object without data gives {}.
    std::string text = "{";
    for (const auto& [key, value] : getSkillData(objectId, skill))
    {
        if (text.size() > 1)
            text += ',';
        // The scripts expect no closing quote.
        text += '"' + key + ':' + std::to_string(value);
    }
    return text + '}';
}

void SkillDataForAreaBase::setAreaBaseSkillLevel(int objectId, int skill, int level)
{
    // Only this one skill keeps a level on the object; for other skills, or an object that is not
    // found, nothing happens.
    AreaBase* const object = skill == SkillIdOutOfNowhere ? CGameMapHelper::getAreaByObjId(objectId) : nullptr;
    if (object)
        object->setOutOfNowhereLevel(level);
}
