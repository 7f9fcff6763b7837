#pragma once

#include "Game/Farm/Scene/FarmContext.h"

/// Settings and flags of the third farm.
class CThirdFarmContext : public FarmContext
{
public:
    /// Always: only the level holds the player back.
    bool isUnlocked() const { return true; }

    bool getEnteredThirdFarm() const { return m_hasEntered; }
    void setEnteredThirdFarm(bool entered) { m_hasEntered = entered; }
};
