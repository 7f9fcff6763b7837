#pragma once

#include "Game/Objects/Upgrade/CLevelupConfig.h"

/// What each level of the guest centre asks for: by item id, or by the name of an achievement, a dictionary with "qty",
/// "rp_price" and more. Lists become texts with commas.
class CNpcLevelUpConfig : public CLevelupConfig
{
public:
    engine::Dictionary* createOneLevelConfigDict(Zentik::IDataObject* data) override;
};
