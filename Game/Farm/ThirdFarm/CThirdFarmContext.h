#pragma once

/// Settings and flags of the third farm.
class CThirdFarmContext
{
public:
    virtual ~CThirdFarmContext() = default;

    /// Always: only the level holds the player back.
    bool isUnlocked() const { return true; }

    virtual int getUnlockLevel() const { return m_unlockLevel; }
    virtual void setUnlockLevel(int level) { m_unlockLevel = level; }
    virtual bool getCanSellInBarn() const { return m_canSellInBarn; }
    virtual void setCanSellInBarn(bool can) { m_canSellInBarn = can; }
    virtual bool getFirstLoad() const { return m_isFirstLoad; }
    virtual void setFirstLoad(bool first) { m_isFirstLoad = first; }
    virtual bool getEnteredThirdFarm() const { return m_hasEntered; }
    virtual void setEnteredThirdFarm(bool entered) { m_hasEntered = entered; }
    virtual bool getIsShowingGuide() const { return m_isShowingGuide; }
    virtual void setIsShowingGuide(bool showing) { m_isShowingGuide = showing; }

private:
    int m_unlockLevel = 0;
    bool m_canSellInBarn = false;
    bool m_isFirstLoad = false;
    bool m_hasEntered = false;
    bool m_isShowingGuide = false;
};
