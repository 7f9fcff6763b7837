#pragma once

#include "Game/Objects/Upgrade/CLevelupContext.h"

#include <map>
#include <string>
#include <vector>

/// The cruiser's level, what the next one requires, and what the levels bring.
class CruiserLevelupContext : public CLevelupContext
{
public:
    CruiserLevelupContext();

    /// The scripts' level, asked for once.
    int getLevel();
    void setLevel(int level) { m_level = level; }

    /// How many orders the player can take at a level.
    int getOrderNumByLevel(int level) const;
    /// The kinds of component that exactly this level brings. Null for none.
    const std::vector<int>* unlockComponentsOnLevel(int level) const;
    /// Adds the kinds of component that the levels below bring, lowest level first.
    void getChangableComponentsByLevel(int level, std::vector<int>& components) const;
    /// What the next level brings. Empty for nothing.
    std::string getLevelupRewardDesc() const;
    /// False for anything but a dictionary.
    bool parseLevelRewardData(Zentik::IDataObject* upgrade);

private:
    std::map<int, int> m_orderNumbers;                  ///< by level
    std::map<int, std::vector<int>> m_rewardComponents; ///< by level
    int m_level = -1;                                   ///< -1 until the scripts were asked
};
