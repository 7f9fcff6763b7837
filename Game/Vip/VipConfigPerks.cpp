/*
 * Answers per-level perk questions on a const VipConfig with fixed neutral values: 0 for numbers,
 * false for unlock checks, an empty string for text and null for the perks record. The level and
 * key arguments are unnamed and unread, so level 1 and level 10 get the same answer. No method
 * relies on another, so they can be called in any order.
 */
#include "Game/Vip/VipConfig.h"

#include "Engine/Platform/NotBuiltYet.h"

// Points to const, so a caller can read the perks but not change them through it. Null is a
// possible answer and must be tested for before any dereference.
const VipConfig::Perks* VipConfig::getConfigOnlevel(int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

// The text comes back by value, so it stays valid on its own. An empty string cannot tell an
// unknown key from an empty value.
std::string VipConfig::getValByKeyOnlevel(int, const std::string&) const
{
    NOT_BUILT_YET;
    return {};
}

// Takes the name as a C string, so a literal gets here without building the temporary std::string
// that getValByKeyOnlevel needs.
int VipConfig::getValuesByLevelAndName(int, const char*) const
{
    NOT_BUILT_YET;
    return 0;
}

int VipConfig::getNumOfPacksOnlevel(int) const
{
    NOT_BUILT_YET;
    return 0;
}

int VipConfig::getIncreasedPowerOnlevel(int) const
{
    NOT_BUILT_YET;
    return 0;
}

int VipConfig::getTotalIncreasedPowerBylevel(int) const
{
    NOT_BUILT_YET;
    return 0;
}

int VipConfig::getPowerIntervalReduceNum(int) const
{
    NOT_BUILT_YET;
    return 0;
}

int VipConfig::getIncreasedDishOnlevel(int) const
{
    NOT_BUILT_YET;
    return 0;
}

int VipConfig::getQuickTransferNums(int) const
{
    NOT_BUILT_YET;
    return 0;
}

int VipConfig::getFarmSignOnlevel(int) const
{
    NOT_BUILT_YET;
    return 0;
}

int VipConfig::getFishBaitIncrease(int) const
{
    NOT_BUILT_YET;
    return 0;
}

int VipConfig::getFishChanceIncrease(int) const
{
    NOT_BUILT_YET;
    return 0;
}

int VipConfig::getMysteryFreeRefreshTimesByLevel(int) const
{
    NOT_BUILT_YET;
    return 0;
}

int VipConfig::getEverQuestRefreshAdd(int) const
{
    NOT_BUILT_YET;
    return 0;
}

int VipConfig::getCleanTimesAdd(int) const
{
    NOT_BUILT_YET;
    return 0;
}

bool VipConfig::isVipRodUnlocked(int) const
{
    NOT_BUILT_YET;
    return false;
}

bool VipConfig::isAcceptAllUnlocked(int) const
{
    NOT_BUILT_YET;
    return false;
}

bool VipConfig::isSendAllUnlocked(int) const
{
    NOT_BUILT_YET;
    return false;
}

bool VipConfig::isAutoBargainUnlock(int) const
{
    NOT_BUILT_YET;
    return false;
}

std::string VipConfig::getPerksStr(int) const
{
    NOT_BUILT_YET;
    return {};
}

// Chosen when no level is given. It does not forward to the int overload, so a change to one
// leaves the other as it was.
std::string VipConfig::getPerksStr() const
{
    NOT_BUILT_YET;
    return {};
}

std::string VipConfig::getPerksTypes() const
{
    NOT_BUILT_YET;
    return {};
}
