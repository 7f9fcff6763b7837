#pragma once

#include "Game/MapObject/Upgrade/CLevelupConfig.h"

/// What each level of a skill asks for.
class SkillLevelUpConfig : public CLevelupConfig
{
public:
    engine::Dictionary* createOneLevelConfigDict(Zentik::IDataObject* data) override;
};
