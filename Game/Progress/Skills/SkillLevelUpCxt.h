#pragma once

#include "Game/Objects/Upgrade/CLevelupContext.h"

/// One skill's level, its requirements and what was delivered.
class SkillLevelUpCxt : public CLevelupContext
{
public:
    SkillLevelUpCxt();

    /// The table of the levels.
    void parse(Zentik::IDataObject* data);
    void parseLevelupData(Zentik::IDataObject* data) override;
    int itemConsumedInLevelUp(int itemId) override;

    int mSkillId = 0; ///< scripts set it

protected:
    UpgradeCond makeCondition(const std::string& key, const engine::Object* value) const override;
};
