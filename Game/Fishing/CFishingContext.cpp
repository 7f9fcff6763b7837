/*
 * Keeps the player's fishing data beside the catalogue of fishing items, and works out the limits,
 * costs and times that follow from them. clear and clearNetFishing drop what belongs to the
 * player, clearConfigData what came from the catalogue, so either side can be loaded anew without
 * the other. VIP extras are added on each call and not stored, so a limit can change without a
 * setter being called. Chances are brought up to date from the time of the last recovery. The
 * rewards of a net are gathered first and booked together by finishNetFishing, which also ends the
 * run.
 */
#include "Game/Fishing/CFishingContext.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Daily/Activities/ActivityUtil.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Fishing/Fishing.h"
#include "Game/Fishing/Items/CFishConfig.h"
#include "Game/Fishing/Items/CFishFloat.h"
#include "Game/Fishing/Items/CFishHistory.h"
#include "Game/Fishing/Items/CFishNet.h"
#include "Game/Fishing/Items/CFishhook.h"
#include "Game/Fishing/Items/CFishingRod.h"
#include "Game/Fishing/Items/CFishingState.h"
#include "Game/Fishing/NetFishingScript.h"
#include "Game/Fishing/Panels/FishingNetResult.h"
#include "Game/Fishing/Scene/CFishingScene.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/Offers/Vip/VipManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ServerSeconds.h"

#include <algorithm>

using engine::Array;
using engine::Dictionary;

namespace
{
template <class T> engine::Ref<T> makeEmpty()
{
    return engine::Ref<T>::adopt(new T);
}

bool contains(const std::vector<int>& ids, int id)
{
    return std::find(ids.begin(), ids.end(), id) != ids.end();
}

// Searches from the front and gives the first match, or null. The cast isn't checked, so the list
// must hold nothing but StoreData.
StoreData* findItem(Array* items, int id)
{
    for (engine::Object* const member : *items)
        if (auto* const item = static_cast<StoreData*>(member); item->getId() == id)
            return item;
    return nullptr;
}

/// The catalogue may be read again: then the newer record counts.
void replace(Array* items, StoreData* item)
{
    if (!item)
        return;
    // The newer record goes to the end of the list, not into the place of the old one, so the
    // order by worth has to be restored with the reorder methods afterwards.
    items->removeObject(findItem(items, item->getId()));
    items->addObject(item);
}

/// The cheaper ones first. Equal ones keep their order.
template <class T> void sortByWorth(Array* items)
{
    // Each pass carries the best remaining item to the end: worths 30, 10, 20 become 10, 20, 30
    // after the first. An empty list starts with end at -1 and is left alone.
    for (int end = items->count() - 1; end > 0; --end)
        for (int i = 0; i < end; ++i)
        {
            auto* const left = static_cast<T*>(items->objectAtIndex(i));
            if (left->isBetter(static_cast<T*>(items->objectAtIndex(i + 1))))
                items->exchange(i, i + 1);
        }
}

/// CFishConfig in the order of the fishing book.
template <class F> Array* selectFish(const Dictionary* species, F isWanted)
{
    Array* const chosen = Array::create();
    for (const auto& [id, object] : *species)
    {
        auto* const fish = static_cast<CFishConfig*>(object.get());
        if (!isWanted(*fish))
            continue;
        // The dictionary has its own order, so each fish is inserted behind those with a lower or
        // equal book position. Positions arriving as 3, 1, 2 give 3, then 1 3, then 1 2 3.
        int place = 0;
        while (place < chosen->count() &&
               static_cast<CFishConfig*>(chosen->objectAtIndex(place))->getFishBookPos() <= fish->getFishBookPos())
            ++place;
        chosen->insertObject(fish, place);
    }
    return chosen;
}
}

// The lists and dictionaries are made once here and later only emptied, never replaced, so their
// getters don't return null and a pointer to one stays good as long as the context lives.
CFishingContext::CFishingContext()
    : m_netList(makeEmpty<Array>()), m_floatList(makeEmpty<Array>()), m_rodList(makeEmpty<Array>()),
      m_hookList(makeEmpty<Array>()), m_fishConfigs(makeEmpty<Dictionary>()), m_fishHistories(makeEmpty<Dictionary>())
{
}

CFishingContext::~CFishingContext() = default;

void CFishingContext::clear()
{
    m_fishingState = nullptr;
    m_currBaitCount = m_maxBaitCount = 0;
    m_currentChance = m_maxFishingChance = 0;
    m_fishingChanceIncrement = m_fishingChanceIncreaseInterval = 0;
    m_fishingChanceLastRecoverTime = 0;
    m_currFishingRodId = m_currFishhookId = 0;
    m_fishingChanceBuyCount = m_fishingChanceBuyTC = 0;
    m_fishCatchToleranceTime = m_fishStaminaGrowthInRage = 0;
    m_baitTradeRates.clear();
    m_ownedRods.clear();
    m_fishHistories->removeAll();
    // Boost costs and fish schools sit in the catalogue's hooks, which outlast this call, so they
    // have to be reset there one by one.
    clearHookBoostInfo();
}

void CFishingContext::clearNetFishing()
{
    m_currFishNetId = m_currFishFloatId = 0;
    m_ownedNets.clear();
    m_isNetFishing = false;
    m_netFishStartTime = m_netFishEndTime = 0;
    // With the day number back at 0, the next checkNetFishDayIncrease takes today for a new day
    // and writes its number.
    m_netPeriodRefreshTime = m_netPlayTimes = m_netTodayAlreadyGetFishCount = m_netDataDayNumber = 0;
    m_allNetFishTimes = 0;
    clearNetFishReward();
}

CFishingState* CFishingContext::getFishingState() const
{
    return m_fishingState;
}

void CFishingContext::setFishingState(CFishingState* value)
{
    m_fishingState = value;
}

// The catalogue's fishing items

void CFishingContext::addFishConfig(CFishConfig* config)
{
    if (config)
        m_fishConfigs->setObject(config, config->getId());
}

void CFishingContext::addFishHook(CFishhook* hook)
{
    replace(m_hookList, hook);
}

void CFishingContext::addFishRod(CFishingRod* rod)
{
    replace(m_rodList, rod);
}

void CFishingContext::addFishNet(CFishNet* net)
{
    m_netList->addObject(net);
}

void CFishingContext::addFishFloat(CFishFloat* fishFloat)
{
    m_floatList->addObject(fishFloat);
}

// Histories and owned ids are left alone, as they belong to the player and not to the catalogue.
void CFishingContext::clearConfigData()
{
    m_fishConfigs->removeAll();
    for (Array* const items : {m_netList.get(), m_floatList.get(), m_rodList.get(), m_hookList.get()})
        items->removeAll();
}

Array* CFishingContext::getFishingNetList() const
{
    return m_netList;
}

Array* CFishingContext::getFishingFloatList() const
{
    return m_floatList;
}

Array* CFishingContext::getFishingRodList() const
{
    return m_rodList;
}

Array* CFishingContext::getFishhookList() const
{
    return m_hookList;
}

CFishhook* CFishingContext::getFishHookById(int id)
{
    return static_cast<CFishhook*>(findItem(m_hookList, id));
}

Array* CFishingContext::getFishArrayByType(const char* type)
{
    // A null type matches no fish and gives an empty array; the test has to stand before the
    // comparison.
    return selectFish(m_fishConfigs, [type](const CFishConfig& fish) { return type && fish.getFishType() == type; });
}

Array* CFishingContext::getFishArrayByHook(int hookId)
{
    return selectFish(m_fishConfigs, [hookId](const CFishConfig& fish) { return fish.getFishhookId() == hookId; });
}

void CFishingContext::reorderFishingHookList()
{
    sortByWorth<CFishhook>(m_hookList);
}

void CFishingContext::reorderFishingRodList()
{
    sortByWorth<CFishingRod>(m_rodList);
}

Dictionary* CFishingContext::getFishConfig() const
{
    return m_fishConfigs;
}

Dictionary* CFishingContext::getFishHistoryDict() const
{
    return m_fishHistories;
}

CFishHistory* CFishingContext::getFishHistory(int fishId)
{
    return static_cast<CFishHistory*>(m_fishHistories->objectForKey(fishId));
}

CFishHistory* CFishingContext::getOrAddFishHistory(CFishConfig* fish)
{
    // The new history is entered at once, so a second call for the same species finds it and the
    // counts add up in one place. The fish must not be null.
    if (CFishHistory* const known = getFishHistory(fish->getId()))
        return known;
    auto* const history = engine::autoreleased(new CFishHistory(fish));
    m_fishHistories->setObject(history, fish->getId());
    return history;
}

// What the player owns and uses

bool CFishingContext::isRodOwned(int id)
{
    // The same id is looked up among nets or among rods, depending on what the scene shows. Code
    // that means one kind for certain has to call isNetOwned or isLineRodOwned.
    return fishing().isNetFishState() ? isNetOwned(id) : isLineRodOwned(id);
}

bool CFishingContext::isLineRodOwned(int id)
{
    // The player's own list is tried first, so the script is asked for the partner only when the
    // rod itself isn't listed.
    return contains(m_ownedRods, id) || contains(m_ownedNets, getRelatFishNet(id));
}

bool CFishingContext::isNetOwned(int id)
{
    return contains(m_ownedNets, id) || contains(m_ownedRods, getRelatFishRod(id));
}

bool CFishingContext::isUsingRod(int id)
{
    return id == (fishing().isNetFishState() ? getCurrFishNetId() : getCurrFishingRodId());
}

bool CFishingContext::isUsingHook(int id)
{
    return id == (fishing().isNetFishState() ? getCurrFishFloatId() : getCurrFishhookId());
}

CFishingRod* CFishingContext::getPromoteRod()
{
    // The best owned rod is known only after the whole list was seen, so the rods not owned are
    // set aside for a second pass.
    CFishingRod* bestOwned = nullptr;
    std::vector<CFishingRod*> others;
    for (engine::Object* const member : *m_rodList)
    {
        auto* const rod = static_cast<CFishingRod*>(member);
        if (!isRodOwned(rod->getId()))
            others.push_back(rod);
        else if (rod->isBetter(bestOwned))
            bestOwned = rod;
    }
    if (!bestOwned)
        return nullptr;

    CFishingRod* promoted = nullptr;
    // Takes the least of the better rods. With 30 as the best owned and 20, 50, 40 not owned, 20
    // is passed over, 50 is taken, and 40 then replaces it because 50 is better than 40.
    for (CFishingRod* const rod : others)
        if (rod->isBetter(bestOwned) && (!promoted || promoted->isBetter(rod)))
            promoted = rod;
    return promoted;
}

int CFishingContext::getRelatFishNet(int rodId)
{
    return netFishing::askForNumber("getRelatFishNet", {rodId});
}

int CFishingContext::getRelatFishRod(int netId)
{
    return netFishing::askForNumber("getRelatFishRod", {netId});
}

// Chances

int CFishingContext::getFishingChanceBuyTC() const
{
    // The setter stores the plain price, while this gives what getTicketsToPay makes of it, so the
    // two needn't be equal.
    return getTicketsToPay(m_fishingChanceBuyTC);
}

int CFishingContext::getMaxFishingChance() const
{
    return m_maxFishingChance + VipManager::instance()->getFishChanceIncrease();
}

void CFishingContext::setCurrFishingChance(int chance)
{
    // The limit has to be set before the chances. With a maximum of 5 and 2 more from VIP, 9
    // becomes 7; with the maximum still at 0, only 2 would be left. There is no lower bound here.
    m_currentChance = std::min(chance, getMaxFishingChance());
    getApp()->getEventCenter()->sigFishingChanceChanged(m_currentChance);
}

void CFishingContext::updateFishChance()
{
    if (m_currentChance >= getMaxFishingChance() || m_fishingChanceIncreaseInterval <= 0)
        return;
    // Only whole intervals count. With an interval of 600, a last recovery at 1000 and the time at
    // 2500, this gives 2 turns.
    const int64_t turns = (getServerSeconds() - m_fishingChanceLastRecoverTime) / m_fishingChanceIncreaseInterval;
    if (turns < 1)
        return;
    // After a long absence the product would not fit into an int.
    const int64_t gained = std::min<int64_t>(turns * m_fishingChanceIncrement, getMaxFishingChance() - m_currentChance);
    setCurrFishingChance(m_currentChance + static_cast<int>(gained));
    // Moves on by the turns used and not to the present time, so the started interval isn't lost:
    // from 1000 to 2200 in the example above, with 300 seconds already waited.
    m_fishingChanceLastRecoverTime += turns * m_fishingChanceIncreaseInterval;
}

void CFishingContext::decreaseCurrFishingChance()
{
    updateFishChance();
    // While the chances are full, updateFishChance returns early and the recovery time grows old.
    // Without this new start, the chance taken below would come back at once for time that passed
    // before the cast.
    if (m_currentChance == getMaxFishingChance())
        m_fishingChanceLastRecoverTime = getServerSeconds();
    const CFishhook* const hook = m_fishingState ? m_fishingState->getFishhook() : nullptr;
    if (hook)
        setCurrFishingChance(m_currentChance - (m_isFishBoosting ? hook->getBoostChanceCost() : 1));
}

// Bait

int CFishingContext::getMaxBaitCount()
{
    const int capacity = m_maxBaitCount + VipManager::instance()->getFishBaitIncrease();
    if (!fishing().isNetFishingUnlocked())
        return capacity;
    const CLuaHelper::Values factor = netFishing::ask("getNetBaitContainerModify");
    // The script's factor applies to the sum of the player's own capacity and the VIP extra, and
    // the fraction is cut off: 1.5 times 25 gives 37. Without an answer the capacity stays as it
    // is.
    return factor.empty()
               ? capacity
               : static_cast<int>(CLuaHelper::getFloatValue(factor.front(), 1) * static_cast<float>(capacity));
}

void CFishingContext::updateCurrBaitCount(int delta)
{
    const int count = m_currBaitCount + delta;
    // The upper limit holds only for additions. When the barrel has shrunk to 50 and 60 are in it,
    // bait can still be taken out, but none added.
    if (count < 0 || (delta > 0 && count > getMaxBaitCount()))
        return;
    m_currBaitCount = count;
    if (CFishingScene* const scene = CFishingScene::getInstance())
        scene->updateBaitCountBar();
}

int CFishingContext::getCurrFishingBaitCost()
{
    if (!m_fishingState)
        return 0;
    if (fishing().isNetFishState())
    {
        const CFishFloat* const fishFloat = m_fishingState->getFishFloat();
        return fishFloat ? fishFloat->getCostBait() : 0;
    }
    const CFishhook* const hook = m_fishingState->getFishhook();
    if (!hook)
        return 0;
    return m_isFishBoosting ? hook->getBoostBaitCost() : hook->getCostBait();
}

int CFishingContext::getBaitTradeFor(int productId)
{
    // A product without a rate gives 0. The lookup also enters that 0 into the map, which is why
    // the method isn't const.
    return m_baitTradeRates[productId];
}

void CFishingContext::setBaitTradeFor(int productId, int bait)
{
    m_baitTradeRates[productId] = bait;
}

// Boosts and events

void CFishingContext::setIsFishBoosting(bool boosting)
{
    m_isFishBoosting = boosting;
    // The counter covers the throw that follows the choice: resetBoostingByCounter takes it from 1
    // to 0 and leaves the boost on, and at the next throw it finds 0 and switches the boost off.
    m_boostCounter = boosting ? 1 : 0;
}

void CFishingContext::resetBoostingByCounter()
{
    if (m_boostCounter > 0)
        --m_boostCounter;
    else
        setIsFishBoosting(false);
}

void CFishingContext::clearHookBoostInfo()
{
    setIsFishBoosting(false);
    m_boostFishId = 0;
    for (engine::Object* const member : *m_hookList)
    {
        auto* const hook = static_cast<CFishhook*>(member);
        hook->setBoostBaitCost(0);
        hook->setBoostChanceCost(0);
        hook->clearFishSchool();
    }
}

void CFishingContext::updateCustActFishFactor()
{
    // The factor is kept until the next call, so the barn, the history and the request of one
    // catch all work with the same number.
    m_activityFishFactor = ActivityUtil::getFishingResultFactor();
}

// Net fishing

bool CFishingContext::isNetFishing() const
{
    return m_isNetFishing && fishing().isNetFishingUnlocked();
}

void CFishingContext::setNetFishStartTime(int netId, int64_t start)
{
    m_netFishStartTime = start;
    // The end is fixed at the start: 1000 plus a net time of 3600 gives 4600. If the script later
    // answers with another duration, this run keeps its end.
    m_netFishEndTime = start + getNetFishTime(netId);
}

void CFishingContext::endNetFishingNow()
{
    // The smaller value is taken so that a net that was finished earlier keeps its real end.
    m_netFishEndTime = std::min(m_netFishEndTime, getServerSeconds());
}

int CFishingContext::getNetFishTime(int netId)
{
    return netFishing::askForNumber("getNetFishTime", {netId});
}

int CFishingContext::getNetFishingLeftTime()
{
    return std::max(0, secondsUntil(m_netFishEndTime));
}

int CFishingContext::getNetFishingTimeCost()
{
    const CFishNet* const net = m_fishingState ? m_fishingState->getFishNet() : nullptr;
    return net ? getNetFishTime(net->getId()) : 0;
}

bool CFishingContext::checkIfNetFishingFinished()
{
    // Without a net the end is 0 and this is true as well, so isNetFishing has to be asked too.
    return getServerSeconds() >= m_netFishEndTime;
}

bool CFishingContext::isCurrentNetFishToday()
{
    // Compares whole days since the start of the clock, not a span of 24 hours: 172799 falls on
    // day 1 and 172800 on day 2, though only a second lies between them.
    return m_netFishStartTime / secondsInDay == getServerSeconds() / secondsInDay;
}

void CFishingContext::checkNetFishDayIncrease()
{
    const auto today = static_cast<int>(getServerSeconds() / secondsInDay);
    // Any other day number starts the counts afresh, and a second call on the same day changes
    // nothing. getNetFishingPeriod reads these counts without looking at the day, so this has to
    // run before it. The total of all throws stays.
    if (today == m_netDataDayNumber)
        return;
    m_netTodayAlreadyGetFishCount = 0;
    m_netPlayTimes = 0;
    m_netDataDayNumber = today;
}

int CFishingContext::getNetFishingPeriod()
{
    // The throws are tested before the fish. With 3 abundant throws and a limit of 50 fish, 2
    // throws and 60 fish are still abundant, while 3 throws are normal with 49 fish and closed
    // with 50.
    if (isNetFengyuPeriod())
        return PeriodAbundant;
    return m_netTodayAlreadyGetFishCount < getNetCurrentMaxFishGetNum() ? PeriodNormal : PeriodClosed;
}

bool CFishingContext::isNetFengyuPeriod()
{
    return m_netPlayTimes < getNetFishingAbundantTimes();
}

int CFishingContext::getNetFishingAbundantTimes()
{
    return netFishing::askForNumber("getNetFishAbundantTimes");
}

int CFishingContext::getNetFishingProportion()
{
    const CLuaHelper::Values proportion = netFishing::ask("getNetFishProportion");
    // The script gives a fraction, this a percentage: 0.25 becomes 25. No answer counts as 0.
    return proportion.empty() ? 0 : static_cast<int>(CLuaHelper::getFloatValue(proportion.front()) * 100);
}

int CFishingContext::getNetCurrentMaxFishGetNum()
{
    return netFishing::askForNumber("getNetFishForbid");
}

int CFishingContext::getNetFishingCanGetNumber()
{
    const CFishNet* const net = m_fishingState ? m_fishingState->getFishNet() : nullptr;
    return net ? netFishing::askForNumber("getNetFishGetCount", {net->getId()}) : 0;
}

int CFishingContext::getNetFishingBaitNeed()
{
    CFishFloat* const fishFloat = m_fishingState ? m_fishingState->getFishFloat() : nullptr;
    if (!fishFloat)
        return 0;
    // The cost of the float is paid for each fish the net can bring: 20 fish at 2 bait need 40.
    // Without a net the number is 0, and so is the need.
    return getNetFishingCanGetNumber() * (m_isFishBoosting ? fishFloat->getBoostBaitCost() : fishFloat->getCostBait());
}

int CFishingContext::getNetFishOPTime()
{
    return netFishing::askForNumber("getNetFishOPTime");
}

bool CFishingContext::isNetBoostSkillEnabled()
{
    return netFishing::isTrue("getNetBoostSkillEnabled");
}

bool CFishingContext::isNetSkillReachMax(const char* name)
{
    return name && netFishing::isTrue("IsSkillReachMaxLevel", {name});
}

void CFishingContext::increaseNetFishCount(int count)
{
    m_netTodayAlreadyGetFishCount += count;
    // Listeners get the new total of the day, not the increase.
    getApp()->getEventCenter()->sigNetFishCountChanged(m_netTodayAlreadyGetFishCount);
}

void CFishingContext::increaseNetFishTimes()
{
    ++m_netPlayTimes;
    ++m_allNetFishTimes;
}

void CFishingContext::addNetFishReward(int fishId, int count)
{
    // The map sorts by id, so the order in which the fish came is kept apart for the result panel.
    m_netFishRewardOrder.push_back(fishId);
    m_netFishRewards[fishId] = count;
}

void CFishingContext::clearNetFishReward()
{
    m_netFishRewardOrder.clear();
    m_netFishRewards.clear();
}

void CFishingContext::finishNetFishing()
{
    // The order matters. The panel and the barn both read the rewards, so these are cleared after
    // them, and the boost ends last because addNetResultToStore picks the name of its event by it.
    showNetFishResultLayer();
    addNetResultToStore();
    setNetFishing(false);
    if (CFishingScene* const scene = CFishingScene::getInstance())
        scene->finishNetFishingUI();
    clearNetFishReward();
    setIsFishBoosting(false);
}

void CFishingContext::showNetFishResultLayer()
{
    std::vector<int> counts;
    for (const int fishId : m_netFishRewardOrder)
    {
        counts.push_back(m_netFishRewards[fishId]);
        // An id that isn't a fish gets no history, but its count was already added, so the counts
        // still match the ids by position. Histories grow even when there is no farm scene to show
        // the panel.
        if (auto* const fish = dynamic_cast<CFishConfig*>(GlobalData::instance()->getStoreData(fishId)))
        {
            CFishHistory* const history = getOrAddFishHistory(fish);
            history->setTotalCaughtCount(history->getTotalCaughtCount() + counts.back());
        }
    }
    GameScene* const farm = GameScene::sharedInstance();
    FishingNetResult* const panel = farm ? FishingNetResult::create(m_netFishRewardOrder, counts) : nullptr;
    if (panel)
        farm->addChild(panel, BIGGER_ZORDER);
}

void CFishingContext::addNetResultToStore()
{
    for (const int fishId : m_netFishRewardOrder)
    {
        const int count = m_netFishRewards[fishId];
        controllers()->getBarnController()->addProductToStore(fishId, count);
        getApp()->getEventCenter()->sigGameEvent(
            QMEvent("netFish", std::to_string(fishId), count, m_isFishBoosting ? "fishBoostNum" : "fishnums"));
    }
}

bool CFishingContext::isNeedShowWharfGuide()
{
    // The guide is for the player's own farm only, while the feature is on but still locked, and
    // once the level is reached.
    return !GlobalData::instance()->isNeighbor() && m_isFeatureEnabled && !m_isUnlocked &&
           GlobalData::instance()->getPlayerData()->getLevel() >= m_unlockLevel;
}
