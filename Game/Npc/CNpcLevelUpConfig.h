#pragma once

#include "Game/MapObject/Upgrade/CLevelupConfig.h"

/// What each level of the guest centre asks for. Lists become texts with commas.
class CNpcLevelUpConfig : public CLevelupConfig
{
public:
    engine::Dictionary* createOneLevelConfigDict(Zentik::IDataObject* data) override;
};
