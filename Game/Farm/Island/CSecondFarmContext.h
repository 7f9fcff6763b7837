#pragma once

namespace Zentik
{
class IDataObject;
}

/// Settings, guide flags and unlock rule of the second farm.
class CSecondFarmContext
{
public:
    virtual ~CSecondFarmContext() = default;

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

    virtual int getUnlockLevel() const { return m_unlockLevel; }
    virtual void setUnlockLevel(int level) { m_unlockLevel = level; }
    virtual bool getCanSellInBarn() const { return m_canSellInBarn; }
    virtual void setCanSellInBarn(bool can) { m_canSellInBarn = can; }
    virtual bool getFirstLoad() const { return m_isFirstLoad; }
    virtual void setFirstLoad(bool first) { m_isFirstLoad = first; }
    virtual bool getEnteredSecondFarm() const { return m_hasEntered; }
    virtual void setEnteredSecondFarm(bool entered) { m_hasEntered = entered; }
    virtual bool getIsShowingGuide() const { return m_isShowingGuide; }
    virtual void setIsShowingGuide(bool showing) { m_isShowingGuide = showing; }

private:
    int m_unlockLevel = 0;
    bool m_canSellInBarn = false;
    bool m_isFirstLoad = false;
    bool m_hasEntered = false;
    bool m_isShowingGuide = false;
};
