/*
 * Hands out one shared controller for daily bonus requests. Its other methods run the
 * NOT_BUILT_YET marker, ignore their arguments and return false where a result is due.
 */
#include "Game/DailyBonus/DailyBonusControllor.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

DailyBonusControllor* DailyBonusControllor::sharedDailyBonusControllor()
{
    // Built on the first call and shared by all callers, so state such as the listeners of
    // requestFinished is common to them.
    static Zentik::Lasting<DailyBonusControllor> one;
    return one.get();
}

void DailyBonusControllor::onWebRequestSuccessed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}

void DailyBonusControllor::onWebRequestFailed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}

bool DailyBonusControllor::claimDailyBonus(int)
{
    NOT_BUILT_YET;
    return false;
}

void DailyBonusControllor::addRewardByType(const std::string&, int, int)
{
    NOT_BUILT_YET;
}

void DailyBonusControllor::requestDailyBonus(int)
{
    NOT_BUILT_YET;
}

void DailyBonusControllor::requestDailyBonusPack()
{
    NOT_BUILT_YET;
}

bool DailyBonusControllor::isNumber(const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

void DailyBonusControllor::renewContinueDays(bool)
{
    NOT_BUILT_YET;
}

void DailyBonusControllor::onRequestFinished(GetDailyBonusPackData*)
{
    NOT_BUILT_YET;
}
