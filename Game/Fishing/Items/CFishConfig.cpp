#include "Game/Fishing/Items/CFishConfig.h"

#include "Engine/Platform/NotBuiltYet.h"

std::string CFishConfig::getFishType() const
{
    NOT_BUILT_YET;
    return {};
}

int CFishConfig::getFishhookId() const
{
    NOT_BUILT_YET;
    return 0;
}

int CFishConfig::getFishBookPos() const
{
    NOT_BUILT_YET;
    return 0;
}

int CFishConfig::getJumpIntervalMinMS() const
{
    NOT_BUILT_YET;
    return 0;
}

int CFishConfig::getJumpIntervalMaxMS() const
{
    NOT_BUILT_YET;
    return 0;
}

int CFishConfig::getJumpPower() const
{
    NOT_BUILT_YET;
    return 0;
}

int CFishConfig::getStamina() const
{
    NOT_BUILT_YET;
    return 0;
}

int CFishConfig::getStaminaIncrementPerSecond() const
{
    NOT_BUILT_YET;
    return 0;
}

int CFishConfig::getJumpDistanceIntervalMin() const
{
    NOT_BUILT_YET;
    return 0;
}

int CFishConfig::getJumpDistanceIntervalMax() const
{
    NOT_BUILT_YET;
    return 0;
}

float CFishConfig::getWeightMinByLevel(int) const
{
    NOT_BUILT_YET;
    return 0;
}

float CFishConfig::getWeightMaxByLevel(int) const
{
    NOT_BUILT_YET;
    return 0;
}

int CFishConfig::getWeightChanceByLevel(int) const
{
    NOT_BUILT_YET;
    return 0;
}

float CFishConfig::getSpecialRewardBasicChance() const
{
    NOT_BUILT_YET;
    return 0;
}

float CFishConfig::getSpecialRewardFailureIncreaseChance() const
{
    NOT_BUILT_YET;
    return 0;
}

std::string CFishConfig::getSpecialRewardType() const
{
    NOT_BUILT_YET;
    return {};
}

std::string CFishConfig::getSpecialRewardContent() const
{
    NOT_BUILT_YET;
    return {};
}

int CFishConfig::getBestCatchLevel(int) const
{
    NOT_BUILT_YET;
    return 0;
}

int CFishConfig::getCaughtLevel(int) const
{
    NOT_BUILT_YET;
    return 0;
}

int CFishConfig::getWeightLevel(float) const
{
    NOT_BUILT_YET;
    return 0;
}

int CFishConfig::getNextBestCatchLevelVal(int) const
{
    NOT_BUILT_YET;
    return 0;
}

int CFishConfig::getNextCaughtLevelVal(int) const
{
    NOT_BUILT_YET;
    return 0;
}

float CFishConfig::getNextWeightLevelVal(float) const
{
    NOT_BUILT_YET;
    return 0;
}

bool CFishConfig::isCaughtTimeLevelUp(int) const
{
    NOT_BUILT_YET;
    return false;
}

bool CFishConfig::hasFinishedAllLevel(CFishHistory*) const
{
    NOT_BUILT_YET;
    return false;
}

float CFishConfig::getSpecialRewardChance() const
{
    NOT_BUILT_YET;
    return 0;
}

int CFishConfig::getCatchFailureTime() const
{
    NOT_BUILT_YET;
    return 0;
}

std::string CFishConfig::getCatchFailureTimeKey() const
{
    NOT_BUILT_YET;
    return {};
}

void CFishConfig::increaseCatchFailureTime()
{
    NOT_BUILT_YET;
}

void CFishConfig::clearCatchFailureTime()
{
    NOT_BUILT_YET;
}
