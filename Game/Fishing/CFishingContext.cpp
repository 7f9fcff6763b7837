#include "Game/Fishing/CFishingContext.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Fishing/Items/CFishingState.h"

int CFishingContext::getMaxFishingChance() const
{
    NOT_BUILT_YET;
    return 0;
}

void CFishingContext::setCurrFishingChance(int)
{
    NOT_BUILT_YET;
}

bool CFishingContext::isNetFishing() const
{
    NOT_BUILT_YET;
    return false;
}

CFishingContext::CFishingContext()
    : m_netList(engine::Ref<engine::Array>::adopt(new engine::Array)),
      m_floatList(engine::Ref<engine::Array>::adopt(new engine::Array)),
      m_rodList(engine::Ref<engine::Array>::adopt(new engine::Array)),
      m_hookList(engine::Ref<engine::Array>::adopt(new engine::Array)),
      m_fishConfigs(engine::Ref<engine::Dictionary>::adopt(new engine::Dictionary)),
      m_fishHistories(engine::Ref<engine::Dictionary>::adopt(new engine::Dictionary))
{
}

CFishingContext::~CFishingContext() = default;

void CFishingContext::setIsFishBoosting(bool)
{
    NOT_BUILT_YET;
}

CFishingState* CFishingContext::getFishingState() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CFishingContext::setFishingState(CFishingState*)
{
    NOT_BUILT_YET;
}

void CFishingContext::clear()
{
    NOT_BUILT_YET;
}

void CFishingContext::addFishConfig(CFishConfig*)
{
    NOT_BUILT_YET;
}

void CFishingContext::addFishHook(CFishhook*)
{
    NOT_BUILT_YET;
}

void CFishingContext::addFishRod(CFishingRod*)
{
    NOT_BUILT_YET;
}

void CFishingContext::addFishNet(CFishNet*)
{
    NOT_BUILT_YET;
}

void CFishingContext::addFishFloat(CFishFloat*)
{
    NOT_BUILT_YET;
}

void CFishingContext::clearConfigData()
{
    NOT_BUILT_YET;
}

engine::Array* CFishingContext::getFishingNetList() const
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Array* CFishingContext::getFishingFloatList() const
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Array* CFishingContext::getFishingRodList() const
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Array* CFishingContext::getFishhookList() const
{
    NOT_BUILT_YET;
    return nullptr;
}

CFishhook* CFishingContext::getFishHookById(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Array* CFishingContext::getFishArrayByType(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Array* CFishingContext::getFishArrayByHook(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CFishingContext::reorderFishingHookList()
{
    NOT_BUILT_YET;
}

void CFishingContext::reorderFishingRodList()
{
    NOT_BUILT_YET;
}

engine::Dictionary* CFishingContext::getFishConfig() const
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Dictionary* CFishingContext::getFishHistoryDict() const
{
    NOT_BUILT_YET;
    return nullptr;
}

CFishHistory* CFishingContext::getFishHistory(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CFishingContext::isRodOwned(int)
{
    NOT_BUILT_YET;
    return false;
}

bool CFishingContext::isNetOwned(int)
{
    NOT_BUILT_YET;
    return false;
}

bool CFishingContext::isUsingRod(int)
{
    NOT_BUILT_YET;
    return false;
}

bool CFishingContext::isUsingHook(int)
{
    NOT_BUILT_YET;
    return false;
}

CFishingRod* CFishingContext::getPromoteRod()
{
    NOT_BUILT_YET;
    return nullptr;
}

int CFishingContext::getRelatFishNet(int)
{
    NOT_BUILT_YET;
    return 0;
}

int CFishingContext::getRelatFishRod(int)
{
    NOT_BUILT_YET;
    return 0;
}

void CFishingContext::updateFishChance()
{
    NOT_BUILT_YET;
}

void CFishingContext::decreaseCurrFishingChance()
{
    NOT_BUILT_YET;
}

int CFishingContext::getMaxBaitCount()
{
    NOT_BUILT_YET;
    return 0;
}

void CFishingContext::updateCurrBaitCount(int)
{
    NOT_BUILT_YET;
}

int CFishingContext::getCurrFishingBaitCost()
{
    NOT_BUILT_YET;
    return 0;
}

int CFishingContext::getBaitTradeFor(int)
{
    NOT_BUILT_YET;
    return 0;
}

void CFishingContext::setBaitTradeFor(int, int)
{
    NOT_BUILT_YET;
}

void CFishingContext::resetBoostingByCounter()
{
    NOT_BUILT_YET;
}

void CFishingContext::clearHookBoostInfo()
{
    NOT_BUILT_YET;
}

void CFishingContext::updateCustActFishFactor()
{
    NOT_BUILT_YET;
}

void CFishingContext::setNetFishStartTime(int, int)
{
    NOT_BUILT_YET;
}

int CFishingContext::getNetFishTime(int)
{
    NOT_BUILT_YET;
    return 0;
}

int CFishingContext::getNetFishingLeftTime()
{
    NOT_BUILT_YET;
    return 0;
}

int CFishingContext::getNetFishingTimeCost()
{
    NOT_BUILT_YET;
    return 0;
}

bool CFishingContext::checkIfNetFishingFinished()
{
    NOT_BUILT_YET;
    return false;
}

bool CFishingContext::isCurrentNetFishToday()
{
    NOT_BUILT_YET;
    return false;
}

void CFishingContext::checkNetFishDayIncrease()
{
    NOT_BUILT_YET;
}

int CFishingContext::getNetFishingPeriod()
{
    NOT_BUILT_YET;
    return 0;
}

bool CFishingContext::isNetFengyuPeriod()
{
    NOT_BUILT_YET;
    return false;
}

int CFishingContext::getNetFishingAbundantTimes()
{
    NOT_BUILT_YET;
    return 0;
}

int CFishingContext::getNetFishingProportion()
{
    NOT_BUILT_YET;
    return 0;
}

int CFishingContext::getNetCurrentMaxFishGetNum()
{
    NOT_BUILT_YET;
    return 0;
}

int CFishingContext::getNetFishingCanGetNumber()
{
    NOT_BUILT_YET;
    return 0;
}

int CFishingContext::getNetFishingBaitNeed()
{
    NOT_BUILT_YET;
    return 0;
}

int CFishingContext::getNetFishOPTime()
{
    NOT_BUILT_YET;
    return 0;
}

bool CFishingContext::isNetBoostSkillEnabled()
{
    NOT_BUILT_YET;
    return false;
}

bool CFishingContext::isNetSkillReachMax(const char*)
{
    NOT_BUILT_YET;
    return false;
}

void CFishingContext::increaseNetFishCount(int)
{
    NOT_BUILT_YET;
}

void CFishingContext::increaseNetFishTimes()
{
    NOT_BUILT_YET;
}

void CFishingContext::addNetFishReward(int, int)
{
    NOT_BUILT_YET;
}

void CFishingContext::clearNetFishReward()
{
    NOT_BUILT_YET;
}

void CFishingContext::finishNetFishing()
{
    NOT_BUILT_YET;
}

bool CFishingContext::isNeedShowWharfGuide()
{
    NOT_BUILT_YET;
    return false;
}

void CFishingContext::showNetFishResultLayer()
{
    NOT_BUILT_YET;
}

void CFishingContext::addNetResultToStore()
{
    NOT_BUILT_YET;
}
