/*
 * Defines the methods of a gift configuration and of the data that holds such configurations. The
 * bodies go through NOT_BUILT_YET, and the lookups then answer with null, false, 0 or an empty
 * reward.
 */
#include "Game/OnlineGiftPackage/COnlineGiftPackageData.h"

#include "Engine/Platform/NotBuiltYet.h"

void COnlineGiftPackageConfig::setReward(const OnlineReward&, int)
{
    NOT_BUILT_YET;
}

// The reward is returned by value, so the caller can change its copy freely.
OnlineReward COnlineGiftPackageConfig::getReward(int) const
{
    NOT_BUILT_YET;
    return {};
}

void COnlineGiftPackageData::clear()
{
    NOT_BUILT_YET;
}

void COnlineGiftPackageData::addOnlineGiftPackageConfig(const COnlineGiftPackageConfig&)
{
    NOT_BUILT_YET;
}

// Hands out a plain pointer that may be null, so test it before reading the configuration.
COnlineGiftPackageConfig* COnlineGiftPackageData::getOnlineGiftPackageConfigById(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void COnlineGiftPackageData::setHasGotReward(int, bool)
{
    NOT_BUILT_YET;
}

bool COnlineGiftPackageData::hasGotLastReward() const
{
    NOT_BUILT_YET;
    return false;
}

int COnlineGiftPackageData::getNextGiftPackageId() const
{
    NOT_BUILT_YET;
    return 0;
}

int COnlineGiftPackageData::getTimeElapsed() const
{
    NOT_BUILT_YET;
    return 0;
}

bool COnlineGiftPackageData::init(int, int)
{
    NOT_BUILT_YET;
    return false;
}

// This overload stands apart from init(int, int): neither calls the other.
bool COnlineGiftPackageData::init()
{
    NOT_BUILT_YET;
    return false;
}

void COnlineGiftPackageData::restart()
{
    NOT_BUILT_YET;
}
