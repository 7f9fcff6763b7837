/*
 * Holds one player's VIP state: the level, the points behind it, what has been used or claimed,
 * and the chosen farm sign. Points drive the level, while setVipLevel changes the level alone. The
 * setters of the two counters raise negative values to 0, but the adders take them as they are, so
 * addPackClaimedNum can also give packs back.
 */
#pragma once

#include <cstdint>

/// A player's VIP level, points and claims of the day.
class VipData
{
public:
    int getVipLevel() const { return m_vipLevel; }
    // Leaves the points alone; the next setVipPoints or addVipPoints works the level out from them
    // again.
    void setVipLevel(int level) { m_vipLevel = level < 0 ? 0 : level; }
    int getVipPoints() const { return m_vipPoints; }
    /// The level follows.
    void setVipPoints(int points);
    void addVipPoints(int points);
    void addVPByCharge(float dollars);
    void addVPByConsumption(int rc);
    int caculateVipPointForCharging(float dollars) const;

    void setQuickUsedNum(int count) { m_quickUsedNum = count < 0 ? 0 : count; }
    void addQuickUsedNum(int count) { m_quickUsedNum += count; }
    void setPackClaimedNum(int count) { m_packClaimedNum = count < 0 ? 0 : count; }
    void addPackClaimedNum(int count) { m_packClaimedNum += count; }
    bool isLoginPointsClaimed() const { return m_loginPointsClaimed; }
    void setClaimLoginPoints(bool claimed) { m_loginPointsClaimed = claimed; }
    /// 0 for none.
    int getSelFarmSignId() const { return m_selFarmSignId; }
    void setSelFarmSignId(int id) { m_selFarmSignId = id; }
    int64_t getBuddyGiftLastTS() const { return m_buddyGiftLastTS; }
    void setBuddyGiftLastTS(int64_t time) { m_buddyGiftLastTS = time; }

    // What the level grants. The first two count down as they are used.

    int getNumOfPacks() const;
    // The level's allowance less what was used, so 3 allowed and 1 used leaves 2.
    int getNumOfQuickTransfer() const;
    int getIncreasedPowerLimit() const;
    int getNumOfDishes() const;
    int getFarmSign() const;
    bool isVipRodUnlocked() const;
    bool isAcceptAllUnlocked() const;
    bool isSendAllUnlocked() const;

private:
    int m_vipLevel = 0;
    int m_vipPoints = 0;
    int m_quickUsedNum = 0;
    int m_packClaimedNum = 0;
    bool m_loginPointsClaimed = false;
    int m_selFarmSignId = 0;
    int64_t m_buddyGiftLastTS = 0;
};
