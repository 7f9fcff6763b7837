/*
 * Holds plain values behind getters and setters, which neither check ranges nor save or report a
 * change.
 */
#pragma once

/// Settings and flags that the second and the third farm have in common.
class FarmContext
{
public:
    int getUnlockLevel() const { return m_unlockLevel; }
    void setUnlockLevel(int level) { m_unlockLevel = level; }
    bool getCanSellInBarn() const { return m_canSellInBarn; }
    void setCanSellInBarn(bool can) { m_canSellInBarn = can; }
    bool getFirstLoad() const { return m_isFirstLoad; }
    void setFirstLoad(bool first) { m_isFirstLoad = first; }
    bool getIsShowingGuide() const { return m_isShowingGuide; }
    void setIsShowingGuide(bool showing) { m_isShowingGuide = showing; }

protected:
    // It has no accessor here: derived classes read and write it directly, unlike the private
    // fields.
    bool m_hasEntered = false;

private:
    int m_unlockLevel = 0;
    bool m_canSellInBarn = false;
    bool m_isFirstLoad = false;
    bool m_isShowingGuide = false;
};
