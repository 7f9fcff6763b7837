/*
 * Leads the player through a visit to the pier and books what each cast costs and brings.
 * preFishing creates the CFishingState that the other steps share, startFishing draws a fish and
 * takes the payment, tryCatchFish counts taps, onFishCaught books the catch, and postFishing drops
 * the state again. Lasting numbers live in the context, and the beginning and the catch are each
 * reported in a request. The hooks' pools decide which fish can bite and shrink with the catches.
 * A timer gives chances back and runs only while some are lacking.
 */
#include "Game/Fishing/CFishingController.h"

#include "Engine/Base/Array.h"
#include "Engine/Platform/Log.h"
#include "Engine/Platform/Random.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Fishing/CFishingGuideLayer.h"
#include "Game/Fishing/FishingActions.h"
#include "Game/Fishing/Items/CFish.h"
#include "Game/Fishing/Items/CFishConfig.h"
#include "Game/Fishing/Items/CFishHistory.h"
#include "Game/Fishing/Items/CFishhook.h"
#include "Game/Fishing/Items/CFishingRod.h"
#include "Game/Fishing/Items/CFishingState.h"
#include "Game/Fishing/Items/FishingItemIds.h"
#include "Game/Fishing/RequestUpdateFishPool.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Progress/Awards/CAchievementContext.h"
#include "Game/Progress/Awards/CAchievementController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Game/Session/WebService/RequestToken.h"
#include "Library/Debugging/CCrashHandler.h"
#include "Library/Debugging/LogTypes.h"
#include "Library/Debugging/Logging.h"

#include <cstdlib>

namespace
{
/// What a player uses who hasn't chosen yet: the first item. 0 without any.
int firstOf(engine::Array* items, const char* function)
{
    if (const auto* const item = static_cast<StoreData*>(items->first()))
        return item->getId();
    engine::reportAssertion("CFishingController", function, __LINE__, "the catalogue has none");
    return 0;
}

/// False for gear that the catalogue has lost, or of a kind that only newer games know.
template <class T> bool isKnown(int id)
{
    return dynamic_cast<T*>(GlobalData::instance()->getStoreData(id));
}

// Null when the id is unknown or belongs to something other than a fish, so callers have to test
// the result.
CFish* makeFish(int id)
{
    auto* const species = dynamic_cast<CFishConfig*>(GlobalData::instance()->getStoreData(id));
    return species ? engine::autoreleased(new CFish(species)) : nullptr;
}

void reportWrongId(const char* format, int id)
{
    getApp()->getCrashHandler()->reportCrashDebugMessage(LogCategory::CrashDebug, format, id);
}
}

CFishingController::CFishingController()
{
    m_keyPrefix = "recentlySearchedFishBaitTradeLayerwords_";
}

CFishingController::~CFishingController()
{
    // The timer calls a method of this object, so it has to stop before the object goes.
    endFishingChanceSchedule();
}

// A visit to the pier

void CFishingController::preFishing()
{
    m_context.setIsInFishingScene(true);
    // Has to come before the gear is chosen below: the changeCurr methods write into this state
    // without testing for null.
    m_context.setFishingState(engine::autoreleased(new CFishingState));

    const std::vector<int>& owned = m_context.getOwnedRodIdList();
    int rod = m_context.getCurrFishingRodId();
    // The last choice holds only if the catalogue knows the rod and the player owns it. Otherwise
    // the first known rod among the owned ones is taken: with 5 and 9 owned and 5 unknown, that is
    // 9. The catalogue's first rod is the last resort.
    if (!isKnown<CFishingRod>(rod) || !m_context.isLineRodOwned(rod))
    {
        const auto usable = std::ranges::find_if(owned, isKnown<CFishingRod>);
        rod = usable == owned.end() ? firstOf(m_context.getFishingRodList(), __func__) : *usable;
    }
    changeCurrRod(rod);

    // Hooks have no list of owned ones, so here the catalogue alone decides.
    const int hook = m_context.getCurrFishhookId();
    changeCurrHook(isKnown<CFishhook>(hook) ? hook : firstOf(m_context.getFishhookList(), __func__));

    // 0 means that no net was chosen. Unlike rod and hook, nets and floats get no substitute and
    // may stay unset.
    if (m_context.getCurrFishNetId() != 0)
        changeCurrNet(m_context.getCurrFishNetId());
    if (m_context.getCurrFishFloatId() != 0)
        changeCurrFloat(m_context.getCurrFishFloatId());
}

void CFishingController::postFishing()
{
    // What is caught counts, also when a reload takes the player away before the weighing.
    if (const CFishingState* const cast = m_context.getFishingState();
        cast && cast->getFish() && cast->getIsSuccess() && !cast->isCounted())
    {
        // onFishCaught reads the stored factor and doesn't renew it, so it has to be brought up to
        // date first.
        m_context.updateCustActFishFactor();
        onFishCaught();
    }
    m_context.setFishingState(nullptr);
    m_context.setIsInFishingScene(false);
}

// The choice goes to three places that must agree: the stored key, the state and the context,
// whose id is reported in the requests. Needs the state that preFishing creates.
void CFishingController::changeCurrRod(int id)
{
    ServerStoredData::instance()->setIntegerForKey("current_fishingRod", id);
    auto* const rod = dynamic_cast<CFishingRod*>(GlobalData::instance()->getStoreData(id));
    if (!rod)
        engine::reportAssertion("CFishingController", __func__, __LINE__, "no fishing rod");
    m_context.getFishingState()->setFishingRod(rod);
    m_context.setCurrFishingRodId(id);
}

void CFishingController::changeCurrHook(int id)
{
    ServerStoredData::instance()->setIntegerForKey("current_fishingHook", id);
    auto* const hook = dynamic_cast<CFishhook*>(GlobalData::instance()->getStoreData(id));
    if (!hook)
        engine::reportAssertion("CFishingController", __func__, __LINE__, "no hook");
    // The cast draws its fish and reads its costs from this object, not from the id.
    m_context.getFishingState()->setFishhook(hook);
    m_context.setCurrFishhookId(id);
}

// A cast

void CFishingController::startFishing()
{
    CFishingState& cast = *m_context.getFishingState();
    // One state serves all casts of a visit, so the traces of the last one go first. The new
    // activity id is sent with both the beginning and the catch, which ties the two requests
    // together.
    cast.clearState();
    cast.generateActivityId();
    CFish* fish = nullptr;
    if (m_context.getIsFishBoosting())
    {
        // A boosted cast brings the fish that was chosen and doesn't look at the hook's pool.
        fish = makeFish(m_context.getBoostFishId());
        if (fish)
            fish->setWeight(randomFishWeight(fish));
        else
            reportWrongId("CFishingController::startFishing, invalid boostFishID: %d", m_context.getBoostFishId());
    }
    else
        fish = randomFishByHook(cast.getFishhook());
    cast.setFish(fish);
    // Where nothing can bite, nothing is taken.
    if (!fish)
        return;

    // The request names the same price that is taken below. Bait goes first and the hook's TC
    // price counts only when no bait is needed: a hook with 3 bait and 1 TC costs 3 bait.
    requestStartFishing();
    if (CFishingGuideLayer::isInFishGuide())
        CFishingGuideLayer::payHiddenBait(m_context.getCurrFishingBaitCost());
    else if (const int bait = m_context.getCurrFishingBaitCost(); bait > 0)
        m_context.updateCurrBaitCount(-bait);
    else if (const CFishhook* const hook = cast.getFishhook(); hook && hook->getCostTC() > 0)
        GlobalData::instance()->addTradeCurrency(-hook->getCostTC());
}

void CFishingController::tryCatchFish()
{
    // Needs a cast with a fish on it. Fewer taps make the better record, so each call can cost the
    // player one.
    CFish* const fish = m_context.getFishingState()->getFish();
    fish->setTappedCount(fish->getTappedCount() + 1);
}

void CFishingController::onFishCaught()
{
    CFishingState& cast = *m_context.getFishingState();
    // Marks the catch before anything is booked, so postFishing doesn't book it a second time.
    cast.setCounted();
    CFish& fish = *cast.getFish();
    CFishConfig& species = *fish.getConfig();
    const int factor = m_context.getCustActFishFactor();
    controllers()->getBarnController()->addProductToStore(species.getId(), factor);
    // The chance is used up by the catch; startFishing takes none.
    decreaseFishingChance();

    CFishHistory& history = *m_context.getOrAddFishHistory(&species);
    // 0 stands for no record yet, so the first catch always sets one. After that only fewer taps
    // count: with a record of 12, 9 taps replace it and 12 don't. The old value is kept here
    // because the comparison of levels needs it.
    const int fewestTaps = history.getMinTappedCount();
    if (fewestTaps == 0 || fish.getTappedCount() < fewestTaps)
    {
        cast.setIsTapLevelup(species.getBestCatchLevel(fish.getTappedCount()) > species.getBestCatchLevel(fewestTaps));
        history.setMinTappedCount(fish.getTappedCount());
        cast.setIsNewRecordOfTap(true);
    }
    if (const float heaviest = history.getMaxWeight(); fish.getWeight() > heaviest)
    {
        cast.setIsWeightLevelup(species.getWeightLevel(fish.getWeight()) > species.getWeightLevel(heaviest));
        history.setMaxWeight(fish.getWeight());
        cast.setIsNewRecordOfWeight(true);
    }
    // The factor counts in full, as in the barn: with 2, one catch adds two fish. The test for a
    // new level comes after it because it reads the new total.
    history.setTotalCaughtCount(history.getTotalCaughtCount() + factor);
    cast.setIsCaughtCountLevelup(species.isCaughtTimeLevelUp(history.getTotalCaughtCount()));

    if (!CFishingGuideLayer::isInFishGuide())
    {
        // Must be drawn only once for each catch, since every draw also changes the species' count
        // of failures. The result is kept in the state for the request.
        cast.setHasSpecialReward(randomFishingReward(&fish));
        // The server books it with the catch.
        if (const SpecialReward reward = getSpecialReward(species); cast.getHasSpecialReward() && reward.count > 0)
            getFishingReward(reward.type, reward.count, reward.itemId);
        // A boosted fish didn't come out of the pool, so the pool doesn't lose one.
        if (!m_context.getIsFishBoosting())
            decreaseFishChance(cast.getFishhook(), species.getId());
    }
    // Comes after the records and the reward because it reads the result of the reward from the
    // state.
    requestCaughtFish();
    controllers()->getAchievementController()->getAchievementContext()->updateGoogleAchievement(
        GoogleAchievementTypeFishing, 1, true);
}

CFish* CFishingController::randomFishByHook(CFishhook* hook)
{
    if (!hook)
    {
        getApp()->getCrashHandler()->reportCrashDebugMessage(LogCategory::CrashDebug,
                                                             "CFishingController::randomFishByHook, hook is NULL");
        return nullptr;
    }
    // In the guide the fish is fixed, whatever the hook's pool holds.
    const int id = CFishingGuideLayer::isInFishGuide() ? FishingItemIds::tutorialFish
                                                       : QMUtils::idFromRandomMap(hook->getFishAppearChanceMap());
    CFish* const fish = makeFish(id);
    if (fish)
        fish->setWeight(randomFishWeight(fish));
    else
        reportWrongId("CFishingController::randomFishByHook, invalid fishId: %d", id);
    return fish;
}

float CFishingController::randomFishWeight(CFish* fish)
{
    if (!fish)
        return 0;
    // requestCaughtFish writes the weight with three decimals too, so the server gets the number
    // that was drawn here.
    constexpr int decimals = 3;
    const CFishConfig& species = *fish->getConfig();
    int level = 1;
    // Only looks the history up and doesn't create one, as a drawn fish isn't caught yet. A
    // species without a history gets a weight of level 1.
    if (const CFishHistory* const history = m_context.getFishHistory(species.getId()))
    {
        const int openLevels = history->getFishLevel();
        if (openLevels == 0)
            return 0;
        std::vector<int> chances;
        for (int open = 1; open <= openLevels; ++open)
            chances.push_back(species.getWeightChanceByLevel(open));
        // The first draw picks one of the open levels, the second below a weight within its
        // bounds. Levels count from 1, so a smaller result means that the draw failed; it is
        // logged and level 1 is used.
        level = QMUtils::indexFromRandomVec(chances);
        if (level < 1)
        {
            getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogError, LogCategory::Fish,
                                                         "Error in randomFishWeight, fish id = %d random level is %d",
                                                         species.getId(), level);
            level = 1;
        }
    }
    return QMUtils::numberFromRandomTwoNum(species.getWeightMinByLevel(level), species.getWeightMaxByLevel(level),
                                           decimals);
}

bool CFishingController::randomFishingReward(CFish* fish)
{
    if (!fish)
        return false;
    constexpr int steps = 1000;
    CFishConfig& species = *fish->getConfig();
    // The chance is a fraction: 0.05 gives 50, so a draw of 40 hits and one of 60 misses. A hit
    // clears the species' count of failures, a miss raises it.
    const bool isHit = species.getSpecialRewardChance() * steps >= static_cast<float>(engine::Random::next() % steps);
    if (isHit)
        species.clearCatchFailureTime();
    else
        species.increaseCatchFailureTime();
    return isHit;
}

void CFishingController::decreaseFishChance(CFishhook* hook, int fishId)
{
    if (!hook)
        return;
    // A reference to the hook's own map, so the change lasts beyond this cast. A weight of 3
    // becomes 2; at 0 it stays, and a fish that isn't in the pool is passed over.
    std::map<int, int>& pool = hook->getFishAppearChanceMap();
    if (const auto fish = pool.find(fishId); fish != pool.end() && fish->second > 0)
        --fish->second;
}

void CFishingController::requestStartFishing()
{
    const CFishingState& cast = *m_context.getFishingState();
    FishingParameters parameters;
    parameters.add("fishingRod", m_context.getCurrFishingRodId());
    parameters.add("fishingHook", m_context.getCurrFishhookId());
    const CFishhook* const hook = cast.getFishhook();
    if (const int bait = m_context.getCurrFishingBaitCost(); bait > 0)
        parameters.add("bait_cost", bait);
    else if (hook && hook->getCostTC() > 0)
        parameters.add("tc_cost", hook->getCostTC());
    parameters.add("actId", cast.getFishActivityId());
    if (m_context.getIsFishBoosting())
        parameters.add("fish_type", "boost");
    parameters.save("beginFish", m_context.getCurrFishhookId());
}

void CFishingController::requestCaughtFish()
{
    const CFishingState& cast = *m_context.getFishingState();
    const CFish& fish = *cast.getFish();
    const int id = fish.getConfig()->getId();
    const int factor = m_context.getCustActFishFactor();
    const std::string taps = std::to_string(fish.getTappedCount());
    const std::string size = engine::String::createWithFormat("%.3f", static_cast<double>(fish.getWeight()))->text();
    const std::string time = std::to_string(getServerSeconds());

    FishingParameters parameters;
    parameters.add("fishid", id);
    parameters.add("taps", taps);
    parameters.add("size", size);
    parameters.add("timestamp", time);
    // The token is made from the very texts sent above, in this order: id 12, 5 taps, size 1.250
    // and time 1000 give 1251.2501000. Whoever changes a format or the order here has to keep the
    // server's side in step.
    parameters.add("token", requestToken(std::to_string(id) + taps + size + time));
    parameters.add("special_reward", cast.getHasSpecialReward() ? 1 : 0);
    parameters.add("star", fish.getConfig()->getWeightLevel(fish.getWeight()));
    parameters.add("actId", cast.getFishActivityId());
    if (m_context.getIsFishBoosting())
        parameters.add("fish_type", "boost");
    parameters.add("randhit", factor >= 2 ? 1 : 0);
    parameters.add("fishingHook", m_context.getCurrFishhookId());
    parameters.save("fish", id, factor);
}

// Chances come back while the schedule runs

void CFishingController::decreaseFishingChance()
{
    m_context.decreaseCurrFishingChance();
    startFishingChanceSchedule(); // a new VIP level may have made room without a cast
}

void CFishingController::startFishingChanceSchedule()
{
    // The flag keeps the timer from being set up twice when several catches follow each other, and
    // with full chances there is nothing to wait for.
    if (m_isChanceScheduleRunning || m_context.getCurrFishingChance() >= m_context.getMaxFishingChance())
        return;
    schedule(&CFishingController::updateFishingChanceCountDown, 1);
    m_isChanceScheduleRunning = true;
}

void CFishingController::endFishingChanceSchedule()
{
    if (!m_isChanceScheduleRunning)
        return;
    unschedule(&CFishingController::updateFishingChanceCountDown);
    m_isChanceScheduleRunning = false;
}

void CFishingController::updateFishingChanceCountDown(float)
{
    // With the last recovery at 1000 and an interval of 600, nothing is added before 1600. The
    // timer stops itself once the chances are full, while the label is renewed on every call.
    if (secondsUntil(m_context.getFishingChanceLastRecoverTime() + m_context.getFishingChanceIncreaseInterval()) <= 0)
    {
        m_context.updateFishChance();
        if (m_context.getCurrFishingChance() >= m_context.getMaxFishingChance())
            endFishingChanceSchedule();
    }
    if (m_uiDelegate)
        m_uiDelegate->updateFishingChanceCountDownLabel();
}

// What the hooks can catch

void CFishingController::parseFishPool(Zentik::IDataObject* pools)
{
    // Goes by the hooks and not by the pools, so the catalogue has to be read first, and a pool
    // without a hook is ignored.
    for (engine::Object* const member : *m_context.getFishhookList())
    {
        auto* const hook = static_cast<CFishhook*>(member);
        updateFishPool(hook, Zentik::getMember(pools, std::to_string(hook->getId()).c_str()));
    }
}

void CFishingController::updateFishPool(CFishhook* hook, Zentik::IDataObject* pool)
{
    std::map<int, int>& weights = hook->getFishAppearChanceMap();
    // The new pool replaces the old one completely: a fish that it doesn't name can no longer be
    // drawn with this hook.
    weights.clear();
    for (const auto [fish, weight] : Zentik::DataMembers(pool))
        weights[std::atoi(fish)] = weight->tryGetInt32();
}

bool CFishingController::checkIfNeedUpdateFishPool(CFishhook* hook)
{
    // Makes a trial draw from the pool: a result that isn't a positive id means that there is
    // nothing left to catch. Without a hook the answer is false.
    return hook && QMUtils::idFromRandomMap(hook->getFishAppearChanceMap()) <= 0;
}

void CFishingController::requestUpdateFishPool(int hookId)
{
    QMGameStateController::instance()->syncWebService(new RequestUpdateFishPool(hookId));
}
