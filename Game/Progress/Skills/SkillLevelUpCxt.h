#pragma once

#include "Game/Objects/Upgrade/CLevelupContext.h"

/// One skill's level, its requirements and what was delivered.
class SkillLevelUpCxt : public CLevelupContext
{
public:
    SkillLevelUpCxt();

    /// The table of the levels.
    void parse(Zentik::IDataObject* data);

    int mSkillId = 0; ///< scripts set it
};
