#pragma once

#include "Engine/Base/Signal.h"

#include <map>
#include <string>

/// Values that the skill script keeps for single map objects.
class SkillDataForAreaBase : public engine::has_slots
{
public:
    static SkillDataForAreaBase* getInstace();

    void setSkillData(int objectId, int skill, const std::string& key, int value);
    void removeData(int objectId, int skill);
    /// A farm that comes from the server brings what still holds.
    void clear() { m_values.clear(); }
    bool hasData(int objectId, int skill);
    std::map<std::string, int> getSkillData(int objectId, int skill);
    /// The same as a text, in the form that the scripts read.
    std::string getSKillDataForLuaStr(int objectId, int skill);
    /// Tells the object on the map.
    void setAreaBaseSkillLevel(int objectId, int skill, int level);

private:
    std::map<int, std::map<int, std::map<std::string, int>>> m_values; ///< by skill, object and key
};
