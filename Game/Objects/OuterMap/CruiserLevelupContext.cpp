/*
 * Holds the cruiser's cached level and two tables, keyed by level, of what upgrades bring.
 * parseLevelRewardData fills the tables, the lookups read them, and getLevelupRewardDesc compares
 * the current level with the next to word the reward. The cached level is separate from the
 * context's current level, which the description uses.
 */
#include "Game/Objects/OuterMap/CruiserLevelupContext.h"

#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Objects/OuterMap/CruisersUtil.h"
#include "Game/Objects/Upgrade/CLevelupConfig.h"

#include <cstdlib>
#include <iterator>

namespace
{
const char* getComponentNameKey(int kind)
{
    switch (kind)
    {
    case 2:
        return "cruise_stern";
    case 3:
        return "cruise_head";
    case 4:
        return "cruise_cabin";
    case 5:
        return "cruise_sail";
    // Kind 1 and any unlisted kind share this name.
    default:
        return "cruise_body";
    }
}
}

CruiserLevelupContext::CruiserLevelupContext()
{
    m_config->setConfigInt(false);
}

int CruiserLevelupContext::getLevel()
{
    // Any negative value means unknown, so the scripts are asked once and a non-negative answer is
    // kept until setLevel replaces it.
    if (m_level < 0)
        m_level = CruisersUtil::getMyCruiserLevel();
    return m_level;
}

int CruiserLevelupContext::getOrderNumByLevel(int level) const
{
    // Levels without an entry inherit the nearest lower one. With entries 1 to 2 and 5 to 3, level
    // 4 finds 5 as the next entry, steps back and gives 2. Level 0 has nothing before it and gives
    // 0.
    const auto next = m_orderNumbers.upper_bound(level);
    return next == m_orderNumbers.begin() ? 0 : std::prev(next)->second;
}

const std::vector<int>* CruiserLevelupContext::unlockComponentsOnLevel(int level) const
{
    const auto found = m_rewardComponents.find(level);
    // The pointer leads into the table and is invalid after the next parseLevelRewardData.
    return found == m_rewardComponents.end() ? nullptr : &found->second;
}

void CruiserLevelupContext::getChangableComponentsByLevel(int level, std::vector<int>& components) const
{
    // The given level itself is excluded: with entries at 2 and 4, level 4 adds only those of 2.
    // What the caller's vector already holds stays, and repeated kinds are not merged.
    const auto end = m_rewardComponents.lower_bound(level);
    for (auto each = m_rewardComponents.begin(); each != end; ++each)
        components.insert(components.end(), each->second.begin(), each->second.end());
}

std::string CruiserLevelupContext::getLevelupRewardDesc() const
{
    const int level = getCurrentLevel();
    // More orders take precedence over components. Going from 2 orders to 3 reports 1.
    if (const int more = getOrderNumByLevel(level + 1) - getOrderNumByLevel(level); more > 0)
        return Zentik::getFilledText("cruise_upgrade_result_1", {std::to_string(more)});
    const std::vector<int>* const components = unlockComponentsOnLevel(level + 1);
    if (!components || components->empty())
        return "";
    // Only the first component is named, even if the level brings several.
    return Zentik::getFilledText("cruise_upgrade_result_2",
                                 {Zentik::localized(getComponentNameKey(components->front()))});
}

bool CruiserLevelupContext::parseLevelRewardData(Zentik::IDataObject* upgrade)
{
    // Clearing comes before the check, so rejected input leaves empty tables instead of earlier
    // rewards.
    m_orderNumbers.clear();
    m_rewardComponents.clear();
    if (!upgrade || !upgrade->isDictionary())
        return false;
    for (const auto [level, number] : Zentik::DataMembers(upgrade->getObject("order_num")))
        m_orderNumbers.emplace(std::atoi(level), number->tryGetInt32());
    for (const auto [level, kinds] : Zentik::DataMembers(upgrade->getObject("reward_component")))
    {
        std::vector<int> components;
        // A single number and a list are both accepted: 3 and [3] give the same vector.
        if (!kinds->isArray())
            components.push_back(kinds->tryGetInt32());
        else
            for (int i = 0; i < kinds->arraySize(); ++i)
                components.push_back(kinds->getArrayObject(i)->tryGetInt32());
        m_rewardComponents.emplace(std::atoi(level), components);
    }
    return true;
}
