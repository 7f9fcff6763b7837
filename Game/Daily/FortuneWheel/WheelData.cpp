/*
 * Keeps a stage's items in three tiers and answers lookups from C++ and from scripts. Tiers count
 * from 1 outside and from 0 in the array, so each access subtracts one.
 */
#include "Game/Daily/FortuneWheel/WheelData.h"

#include "Engine/Script/ScriptClass.h"
#include "Game/Goods/Shop/PayMethod.h"

#include <algorithm>

void WheelData::addWheelItem(int itemId, int tier)
{
    // An item for a tier outside 1 to 3 is dropped silently.
    if (tier >= 1 && tier <= topTier)
        m_tiers[tier - 1].push_back(itemId);
}

int WheelData::getWheelItem(int index, int tier) const
{
    constexpr int places = 12;
    if (tier < 1 || tier > topTier || index < 0 || index >= places)
        return 0;
    const std::vector<int>& items = m_tiers[tier - 1];
    return index < static_cast<int>(items.size()) ? items[index] : 0;
}

// Any tier but 2 and 3 gives the first one. The reference is to the member itself, so later
// additions show in it.
const std::vector<int>& WheelData::getVecItems(int tier) const
{
    return m_tiers[tier == 2 || tier == 3 ? tier - 1 : 0];
}

int WheelData::getLevelOfItemId(int itemId) const
{
    // An item in several tiers counts for the lowest.
    for (int tier = 1; tier <= topTier; ++tier)
        if (std::ranges::count(m_tiers[tier - 1], itemId))
            return tier;
    return 0;
}

int WheelData::getRCCost() const
{
    // The stored price is converted at each read; setRCCost takes it unconverted.
    return getGemsToPay(m_rcCost);
}

// Registered during static initialization. Scripts use these strings, so renaming one breaks them.
static const auto binding = engine::ScriptClass<WheelData>("Game", "WheelData")
                                .constructor()
                                .method("addWheelItem", &WheelData::addWheelItem)
                                .method("getWheelItem", &WheelData::getWheelItem)
                                .method("getVecItems", &WheelData::getVecItems)
                                .method("getLevelOfItemId", &WheelData::getLevelOfItemId)
                                .method("getRewardId", &WheelData::getRewardId)
                                .method("setRewardId", &WheelData::setRewardId)
                                .method("getRCCost", &WheelData::getRCCost)
                                .method("setRCCost", &WheelData::setRCCost);
