#pragma once

#include <map>
#include <string>
#include <vector>

namespace Zentik
{
class IDataObject;
}

/// The VIP levels, what they grant and how points are earned.
class VipConfig
{
public:
    using Perks = std::map<std::string, std::string>;

    static VipConfig* inst();

    /// Reads the initial data.
    void parse(Zentik::IDataObject* document);
    /// The player's own part.
    void parseVipData(Zentik::IDataObject* data);
    void clearVipDataLua();

    int calVipLevel(int points) const;
    int getLevelPoints(int level) const;
    int getMaxLevel() const { return static_cast<int>(m_levelPointsVec.size()); }

    int getLoginPoint() const { return m_loginPoint; }
    int getPayPoint() const { return m_payPoint; }
    int getCostRcPoint() const { return m_costRcPoint; }
    int getLoginPackageId() const { return m_loginPackageId; }
    int getOpCostFactor() const { return m_opCostFactor; }

    // What a level grants. Missing perks count as 0, false and an empty text.

    /// Null for none.
    const Perks* getConfigOnlevel(int level) const;
    std::string getValByKeyOnlevel(int level, const std::string& key) const;
    int getValuesByLevelAndName(int level, const char* key) const;

    int getNumOfPacksOnlevel(int level) const;
    int getIncreasedPowerOnlevel(int level) const;
    /// Of all levels up to this one.
    int getTotalIncreasedPowerBylevel(int level) const;
    /// Seconds.
    int getPowerIntervalReduceNum(int level) const;
    int getIncreasedDishOnlevel(int level) const;
    int getQuickTransferNums(int level) const;
    int getFarmSignOnlevel(int level) const;
    int getFishBaitIncrease(int level) const;
    int getFishChanceIncrease(int level) const;
    int getMysteryFreeRefreshTimesByLevel(int level) const;
    int getEverQuestRefreshAdd(int level) const;
    int getCleanTimesAdd(int level) const;
    bool isVipRodUnlocked(int level) const;
    bool isAcceptAllUnlocked(int level) const;
    bool isSendAllUnlocked(int level) const;
    bool isAutoBargainUnlock(int level) const;

    // The same as script texts

    std::string getPerksStr(int level) const;
    std::string getPerksStr() const;
    std::string getPerksTypes() const;

private:
    bool isUnlocked(int level, const char* key) const;

    std::vector<int> m_levelPointsVec; ///< needed for level 1, 2, ...
    int m_loginPoint = 0;
    int m_payPoint = 0; ///< for each US cent
    int m_costRcPoint = 0;
    int m_loginPackageId = 0;
    int m_opCostFactor = 0;
    std::map<int, Perks> m_perks; ///< by level
};
