/*
 * Looks up single perks by key in VipConfig, for the player's own level or for levels the caller
 * names. Perks of the current level mostly go through getOwnPerk, which gives 0 without VIP data,
 * and comparisons between levels go through getPerkIncrease. The searches for an unlock level walk
 * upwards from level 1 and stop at the first match, so they return the lowest level that has the
 * item.
 */
#include "Game/Offers/Vip/VipConfig.h"
#include "Game/Offers/Vip/VipData.h"
#include "Game/Offers/Vip/VipManager.h"

#include <algorithm>

int VipManager::getOwnPerk(const char* key) const
{
    const VipData* const data = getData();
    return data ? VipConfig::inst()->getValuesByLevelAndName(data->getVipLevel(), key) : 0;
}

// Both levels are first brought into the range from 0 to the configured maximum, so -1 counts as
// level 0. If level 4 grants 30 and level 2 grants 10, the result is 20; with the levels swapped
// it is -20.
int VipManager::getPerkIncrease(const char* key, int level, int baseLevel) const
{
    const VipConfig& config = *VipConfig::inst();
    const auto perkAt = [&](int wanted)
    { return config.getValuesByLevelAndName(std::clamp(wanted, 0, config.getMaxLevel()), key); };
    return perkAt(level) - perkAt(baseLevel);
}

// What the current level grants

int VipManager::getFishBaitIncrease()
{
    return getOwnPerk("fishing_bait_increase");
}

int VipManager::getFishChanceIncrease()
{
    return getOwnPerk("fish_chance_increase");
}

bool VipManager::isAcceptAllUnlock()
{
    // Without VIP data this asks VipConfig about level -1, unlike the perks read through
    // getOwnPerk.
    return VipConfig::inst()->isAcceptAllUnlocked(getCurrLevel());
}

bool VipManager::isAutoBargainUnlock()
{
    return VipConfig::inst()->isAutoBargainUnlock(getCurrLevel());
}

bool VipManager::isVipTransferUnlocked()
{
    return getOwnPerk("quick_complete_transfer_chance") > 0;
}

int VipManager::getFarmSign()
{
    // Level 0 gets no sign, whatever the configuration holds for it.
    return getCurrLevel() > 0 ? getOwnPerk("farm_sign") : 0;
}

int VipManager::getEverQuestRefreshAdd()
{
    return getCurrLevel() > 0 ? getOwnPerk("everquest_refresh_chance") : 0;
}

int VipManager::getCleanTimesAdd()
{
    return getCurrLevel() > 0 ? getOwnPerk("auto_clean_increase") : 0;
}

int VipManager::getPowerIntervalReduceNum()
{
    return getCurrLevel() > 0 ? getOwnPerk("reduce_power_time") : 0;
}

// What other levels grant

int VipManager::getIncPowerLimit(int level, int baseLevel)
{
    return getPerkIncrease("power_increase", level, baseLevel);
}

int VipManager::getIncMysteryFreeRefresh(int level, int baseLevel)
{
    return getPerkIncrease("mystery_store_refresh_increase", level, baseLevel);
}

int VipManager::getMaxVipLimit(const char* key)
{
    // Reads the fixed top level of getMaxVipLevel, not the maximum that VipConfig reports.
    return VipConfig::inst()->getValuesByLevelAndName(getMaxVipLevel(), key);
}

int VipManager::getMaxMysteryFreeRefreshTimes()
{
    return getMaxVipLimit("mystery_store_refresh_increase");
}

bool VipManager::isReachTheMaxVipValue(const char* key, int level)
{
    const int asked = level == -1 ? getCurrLevel() : level;
    // Compares values, not levels: if a perk is 5 from level 10 up to the top, level 10 already
    // counts as the maximum.
    return VipConfig::inst()->getValuesByLevelAndName(asked, key) >= getMaxVipLimit(key);
}

int VipManager::getVipAvatarFrameItemUnlockedLevel(int itemId)
{
    for (int level = 1; level <= getMaxVipLevel(); ++level)
        if (VipConfig::inst()->getValuesByLevelAndName(level, "vip_avatar_frame") == itemId)
            return level;
    return 0;
}

// Farm signs

int VipManager::getFarmSignUnlockLevel(int signId)
{
    // Returned for a sign that no configured level grants. It is far above the real levels, so a
    // test of the player's level against it fails.
    constexpr int never = 65535;
    const VipConfig& config = *VipConfig::inst();
    for (int level = 1; level <= config.getMaxLevel(); ++level)
        if (config.getFarmSignOnlevel(level) == signId)
            return level;
    return signId ? never : 0;
}

std::string VipManager::getSignImagePath(int signId)
{
    switch (signId)
    {
    case 1:
        return "farm_sign_1_big.png";
    case 2:
        return "farm_sign_2_big.png";
    case 3:
        return "farm_sign_3_big.png";
    case 4:
        return "farm_sign_4_big.png";
    // From here on the number in the picture's name is one above the id.
    case 5:
        return "farm_sign_6_big.png";
    case 6:
        return "farm_sign_7_big.png";
    default:
        return "panelui_woodpanel.png";
    }
}
