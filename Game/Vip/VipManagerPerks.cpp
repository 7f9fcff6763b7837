/*
 * Answers VipManager's perk queries with fixed values: numbers are 0, unlock checks are false and
 * the image path is empty. The bodies do not ask VipConfig or VipData, though several method names
 * match, so a change to a lookup there does not show up here. No method reads the result of
 * another.
 */
#include "Game/Vip/VipManager.h"

#include "Engine/Platform/NotBuiltYet.h"

int VipManager::getFishBaitIncrease()
{
    NOT_BUILT_YET;
    return 0;
}

int VipManager::getFishChanceIncrease()
{
    NOT_BUILT_YET;
    return 0;
}

bool VipManager::isAcceptAllUnlock()
{
    NOT_BUILT_YET;
    return false;
}

bool VipManager::isAutoBargainUnlock()
{
    NOT_BUILT_YET;
    return false;
}

bool VipManager::isVipTransferUnlocked()
{
    NOT_BUILT_YET;
    return false;
}

int VipManager::getFarmSign()
{
    NOT_BUILT_YET;
    return 0;
}

int VipManager::getEverQuestRefreshAdd()
{
    NOT_BUILT_YET;
    return 0;
}

int VipManager::getCleanTimesAdd()
{
    NOT_BUILT_YET;
    return 0;
}

int VipManager::getPowerIntervalReduceNum()
{
    NOT_BUILT_YET;
    return 0;
}

// Both ints are unread: (1, 5) and (5, 1) alike give 0.
int VipManager::getIncPowerLimit(int, int)
{
    NOT_BUILT_YET;
    return 0;
}

int VipManager::getIncMysteryFreeRefresh(int, int)
{
    NOT_BUILT_YET;
    return 0;
}

// isReachTheMaxVipValue does not compare against this result: a value of 1 is above the 0 returned
// here, and the answer there is still false.
int VipManager::getMaxVipLimit(const char*)
{
    NOT_BUILT_YET;
    return 0;
}

int VipManager::getMaxMysteryFreeRefreshTimes()
{
    NOT_BUILT_YET;
    return 0;
}

bool VipManager::isReachTheMaxVipValue(const char*, int)
{
    NOT_BUILT_YET;
    return false;
}

int VipManager::getVipAvatarFrameItemUnlockedLevel(int)
{
    NOT_BUILT_YET;
    return 0;
}

int VipManager::getSelFarmSignId()
{
    NOT_BUILT_YET;
    return 0;
}

void VipManager::ChangeSelFarmSign(int)
{
    NOT_BUILT_YET;
}

int VipManager::getFarmSignUnlockLevel(int)
{
    NOT_BUILT_YET;
    return 0;
}

// The path is returned by value and is empty, so test it before loading an image from it.
std::string VipManager::getSignImagePath(int)
{
    NOT_BUILT_YET;
    return {};
}
