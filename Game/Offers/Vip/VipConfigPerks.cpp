/*
 * Answers what a VIP level grants, from the perks that parse() stored as texts. The getters name a
 * perk and go through getValuesByLevelAndName() for numbers or isUnlocked() for switches; both end
 * in getValByKeyOnlevel(), where a missing level or key gives an empty text. The script methods
 * write the perks as Lua source. Nothing here changes the configuration.
 */
#include "Game/Common/Scripting/ScriptText.h"
#include "Game/Offers/Vip/VipConfig.h"

#include <algorithm>
#include <cctype>
#include <cstdlib>

namespace
{
/// All that scripts may ask for.
constexpr const char* perkTypes[] = {"pack_num",
                                     "power_increase",
                                     "unlock_vip_exclusive_rod",
                                     "unlock_accept_all",
                                     "dish_table_increase",
                                     "quick_complete_transfer_chance",
                                     "farm_sign",
                                     "login_point",
                                     "payment_point",
                                     "cost_rc_point",
                                     "login_luckypackage_id",
                                     "transfer_used_chance",
                                     "pack_used_count",
                                     "point",
                                     "get_login_point",
                                     "sel_sign_id",
                                     "mystery_store_refresh_increase",
                                     "transfer_op_cost",
                                     "vip_refresh_order",
                                     "fishing_bait_increase",
                                     "vip_avatar",
                                     "vip_avatar_frame",
                                     "extra_refresh_times",
                                     "unlock_auto_bargain",
                                     "everquest_refresh_chance",
                                     "reduce_power_time",
                                     "auto_clean_increase",
                                     "ts_last_send_buddy_gift",
                                     "fish_chance_increase"};

// Tells whether a key has the form of a bare Lua name: "farm_sign" has, an empty text or "2x"
// hasn't.
bool isIdentifier(const std::string& text)
{
    // The letter comes as unsigned char because std::isalnum() isn't defined for most negative
    // values, which a plain char may have.
    const auto fits = [](unsigned char letter) { return letter == '_' || std::isalnum(letter); };
    return !text.empty() && !std::isdigit(static_cast<unsigned char>(text.front())) &&
           std::all_of(text.begin(), text.end(), fits);
}

// Writes an entry such as {"pack_num", "2"}, with the value quoted even when it is a number, as
// perks are texts. Lua allows the comma after the last entry.
std::string getEntry(const std::string& key, const std::string& value)
{
    return "{" + quoteForScript(key) + ", " + quoteForScript(value) + "}, ";
}
}

// Points into m_perks, so a later parse() can change what the caller sees.
const VipConfig::Perks* VipConfig::getConfigOnlevel(int level) const
{
    const auto found = m_perks.find(level);
    return found == m_perks.end() ? nullptr : &found->second;
}

std::string VipConfig::getValByKeyOnlevel(int level, const std::string& key) const
{
    const Perks* const perks = getConfigOnlevel(level);
    if (!perks)
        return {};
    const auto found = perks->find(key);
    return found == perks->end() ? std::string() : found->second;
}

// atoi() gives 0 for an empty text or a word: "5" is 5, "true" is 0. The test for null comes
// first, as a std::string can't be made from null.
int VipConfig::getValuesByLevelAndName(int level, const char* key) const
{
    return key ? std::atoi(getValByKeyOnlevel(level, key).c_str()) : 0;
}

// Only the exact text "true" unlocks; "1" or "True" doesn't. Lower levels aren't looked at, so
// each level has to list its own unlocks.
bool VipConfig::isUnlocked(int level, const char* key) const
{
    return getValByKeyOnlevel(level, key) == "true";
}

int VipConfig::getNumOfPacksOnlevel(int level) const
{
    return getValuesByLevelAndName(level, "pack_num");
}

// Just this level's own share; getTotalIncreasedPowerBylevel() adds them up.
int VipConfig::getIncreasedPowerOnlevel(int level) const
{
    return getValuesByLevelAndName(level, "power_increase");
}

int VipConfig::getTotalIncreasedPowerBylevel(int level) const
{
    int sum = 0;
    // Walks the levels present, so gaps do no harm, and starts at 1 to leave out level 0. If
    // levels 1, 2 and 4 grant 5, 5 and 10, level 3 gives 10 and level 4 gives 20. A level below 1
    // ends the loop at once with 0.
    for (auto perks = m_perks.lower_bound(1); perks != m_perks.end() && perks->first <= level; ++perks)
        sum += getIncreasedPowerOnlevel(perks->first);
    return sum;
}

int VipConfig::getPowerIntervalReduceNum(int level) const
{
    return getValuesByLevelAndName(level, "reduce_power_time");
}

int VipConfig::getIncreasedDishOnlevel(int level) const
{
    return getValuesByLevelAndName(level, "dish_table_increase");
}

int VipConfig::getQuickTransferNums(int level) const
{
    return getValuesByLevelAndName(level, "quick_complete_transfer_chance");
}

int VipConfig::getFarmSignOnlevel(int level) const
{
    return getValuesByLevelAndName(level, "farm_sign");
}

int VipConfig::getFishBaitIncrease(int level) const
{
    return getValuesByLevelAndName(level, "fishing_bait_increase");
}

int VipConfig::getFishChanceIncrease(int level) const
{
    return getValuesByLevelAndName(level, "fish_chance_increase");
}

int VipConfig::getMysteryFreeRefreshTimesByLevel(int level) const
{
    return getValuesByLevelAndName(level, "mystery_store_refresh_increase");
}

int VipConfig::getEverQuestRefreshAdd(int level) const
{
    return getValuesByLevelAndName(level, "everquest_refresh_chance");
}

int VipConfig::getCleanTimesAdd(int level) const
{
    return getValuesByLevelAndName(level, "auto_clean_increase");
}

bool VipConfig::isVipRodUnlocked(int level) const
{
    return isUnlocked(level, "unlock_vip_exclusive_rod");
}

bool VipConfig::isAcceptAllUnlocked(int level) const
{
    return isUnlocked(level, "unlock_accept_all");
}

bool VipConfig::isSendAllUnlocked(int level) const
{
    return isUnlocked(level, "unlock_send_all");
}

bool VipConfig::isAutoBargainUnlock(int level) const
{
    return isUnlocked(level, "unlock_auto_bargain");
}

std::string VipConfig::getPerksStr(int level) const
{
    std::string text = "local perks = nil \n";
    const Perks* const perks = getConfigOnlevel(level);
    if (!perks)
        return text;
    // Gives a list of pairs in key order, such as perks = { {"farm_sign", "1"}, {"pack_num", "2"},
    // }.
    text += "perks = { ";
    for (const auto& [key, value] : *perks)
        text += getEntry(key, value);
    return text + "} \nreturn perks\n";
}

std::string VipConfig::getPerksStr() const
{
    std::string text = "local perks = {} \n";
    for (const auto& [level, perks] : m_perks)
    {
        // Unlike the list for one level, each pair here also gets its key as the index: level 3
        // becomes perks[3] = { pack_num = {"pack_num", "2"}, }. Keys of another form go in
        // brackets as quoted texts.
        text += "perks[" + std::to_string(level) + "] = { ";
        for (const auto& [key, value] : perks)
            text += (isIdentifier(key) ? key : "[" + quoteForScript(key) + "]") + " = " + getEntry(key, value);
        text += "} \n";
    }
    return text + "return perks\n";
}

std::string VipConfig::getPerksTypes() const
{
    // The names go in without quoteForScript(), which works because they are fixed and hold
    // nothing that needs escaping.
    std::string text = "local perktypes = {";
    for (const char* const type : perkTypes)
        text += '"' + std::string(type) + "\",";
    return text + "} \nreturn perktypes\n";
}
