/*
 * Hands out one shared context for bonus and newbie reward data. Apart from that accessor, the
 * methods run the NOT_BUILT_YET marker, and those with a result then return a neutral value:
 * false, zero, an empty string, a default BonusData or an empty list.
 */
#include "Game/DailyBonus/DailyBonusContext.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

DailyBonusContext* DailyBonusContext::sharedDailyBonusContext()
{
    // A local static is built on the first call, and later calls return the same object. Callers
    // share it and must not delete it.
    static Zentik::Lasting<DailyBonusContext> one;
    return one.get();
}

void DailyBonusContext::clearBonusData()
{
    NOT_BUILT_YET;
}

void DailyBonusContext::addBonusData(const BonusData&, bool)
{
    NOT_BUILT_YET;
}

void DailyBonusContext::addBigBonus(const BonusData&, bool)
{
    NOT_BUILT_YET;
}

void DailyBonusContext::addSpecialBonus(const BonusData&)
{
    NOT_BUILT_YET;
}

void DailyBonusContext::addContinueCost(const BonusData&)
{
    NOT_BUILT_YET;
}

const std::vector<BonusData>& DailyBonusContext::getBonusData(bool) const
{
    NOT_BUILT_YET;
    // The method returns a reference, so the list has to be static to outlive the call. Both
    // values of the flag give this same list.
    static std::vector<BonusData> none;
    return none;
}

bool DailyBonusContext::getSpecialBonus(int, BonusData&) const
{
    NOT_BUILT_YET;
    // The caller's BonusData is left as it was passed in, so it holds no result when false comes
    // back.
    return false;
}

bool DailyBonusContext::getContinueCost(int, BonusData&) const
{
    NOT_BUILT_YET;
    return false;
}

int DailyBonusContext::getMaxGapDays() const
{
    NOT_BUILT_YET;
    return 0;
}

BonusData DailyBonusContext::getBigBonusByIndex(int) const
{
    NOT_BUILT_YET;
    return {};
}

BonusData DailyBonusContext::getTodayBonus() const
{
    NOT_BUILT_YET;
    return {};
}

void DailyBonusContext::addNewbieReward(int, int)
{
    NOT_BUILT_YET;
}

bool DailyBonusContext::getNewbieReward(int, NewbieReward&) const
{
    NOT_BUILT_YET;
    return false;
}

void DailyBonusContext::addNewbieSignDays(const std::string&)
{
    NOT_BUILT_YET;
}

bool DailyBonusContext::isNewbieSignedDay(const std::string&) const
{
    NOT_BUILT_YET;
    return false;
}

std::string DailyBonusContext::getToday() const
{
    NOT_BUILT_YET;
    return {};
}

int DailyBonusContext::claimNewbieReward()
{
    NOT_BUILT_YET;
    return 0;
}

bool DailyBonusContext::canShowNewbie() const
{
    NOT_BUILT_YET;
    return false;
}

bool DailyBonusContext::isNewbieRewardGotToday() const
{
    NOT_BUILT_YET;
    return false;
}
