#pragma once

#include "Game/Guides/FirstUse/CGuideUnlockSecondFarm.h"

/// Sends the player on the first trip to the second farm.
class CGuideEnterSecondFarm : public CGuideUnlockSecondFarm
{
public:
    static CGuideEnterSecondFarm* create();
    bool init() override;

    void guideButtonPressed() override;
};
