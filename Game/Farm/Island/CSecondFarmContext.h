#pragma once

#include "Game/Farm/Scene/FarmContext.h"

namespace Zentik
{
class IDataObject;
}

/// Settings, guide flags and unlock rule of the second farm.
class CSecondFarmContext : public FarmContext
{
public:
    /// The player has the level and has finished all stories that lead there.
    bool isUnlocked();

    /// The player has the level, but not yet all stories.
    bool needShowUnlockGuild();

    // The server keeps both flags.

    bool getUnlockGuideCompleted();
    void setUnlockGuideCompleted();
    bool getNeedEnterSFGuide();
    void setNeedEnterSFGuide(bool need);

    void parseConfig(Zentik::IDataObject* settings);

    bool getEnteredSecondFarm() const { return m_hasEntered; }
    void setEnteredSecondFarm(bool entered) { m_hasEntered = entered; }
};
