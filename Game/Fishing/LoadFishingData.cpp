/*
 * Requests the fishing data and spreads the reply over fishingContext(), the hooks and the species
 * of the store. process() turns a reply away unless it has a "data" dictionary; parse() then
 * clears the context, stops the chance schedule, reads the sections one by one and starts the
 * schedule again. A missing section makes its method return false, which parse() ignores, so the
 * other sections still load. Net fishing has an entry of its own, parseGoldFishingData(), which
 * parse() does not call.
 */
#include "Game/Fishing/LoadFishingData.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Fishing/Fishing.h"
#include "Game/Fishing/Items/CFishConfig.h"
#include "Game/Fishing/Items/CFishHistory.h"
#include "Game/Fishing/Items/CFishhook.h"
#include "Game/Session/Application/ErrorCode.h"
#include "Library/Debugging/LogTypes.h"

#include <cstdlib>
#include <string_view>

using Zentik::DataElements;
using Zentik::DataMembers;
using Zentik::getMember;
using Zentik::IDataObject;
using Zentik::isDictionary;

namespace
{
constexpr const char* rodKey = "current_fishingRod";
constexpr const char* hookKey = "current_fishingHook";

CFishConfig* getSpecies(int id)
{
    // Gives null when the id belongs to goods of another class, and the callers skip it.
    return dynamic_cast<CFishConfig*>(GlobalData::instance()->getStoreData(id));
}
}

LoadFishingData::LoadFishingData()
{
    initWithMobileGateway("MobileDataHandler.handle", "fish_loading", "retrieve");
    setRequestType("fish_loading");
}

void LoadFishingData::process(IDataObject* root)
{
    if (isDictionary(getMember(root, "data")))
        parse(root);
    else
        setError(LogCategory::UserData, ErrorCode::ReplyUnusable, "No fishing data");
}

void LoadFishingData::parse(IDataObject* root)
{
    fishingContext().clear();
    // Stopped while interval and chances change, and started again below once they are read.
    fishing().endFishingChanceSchedule();
    // Another player on the same phone may have had the sea.
    fishingContext().setIsUnlocked(isDictionary(root) && root->tryGetBool("fish_unlock"));
    // By now the context is cleared, the schedule stopped and the sea locked, and without a usable
    // root they stay so.
    if (!isDictionary(root))
        return;
    parseFishingConfig(root->getObject("setting"));
    parseFishingData(root->getObject("data"));
    parseFishingHistory(root->getObject("history"));
    parseFishingBook(root->getObject("book"));
    fishing().startFishingChanceSchedule();
}

void LoadFishingData::takeChosenGear()
{
    // Must run after the reply's own gear is set, because a stored choice overrides it. With rod 5
    // in the reply and 7 stored, 7 is used; a stored 0 means no choice, and 5 stands.
    const ServerStoredData& choices = *ServerStoredData::instance();
    if (const int rod = choices.getIntegerForKey(rodKey, 0))
        fishingContext().setCurrFishingRodId(rod);
    if (const int hook = choices.getIntegerForKey(hookKey, 0))
        fishingContext().setCurrFishhookId(hook);
}

bool LoadFishingData::parseFishingConfig(IDataObject* setting)
{
    if (!isDictionary(setting))
        return false;
    CFishingContext& context = fishingContext();
    context.setFishingChanceIncreaseInterval(setting->tryGetInt32("fchance_interval", 0));
    context.setFishingChanceIncrement(setting->tryGetInt32("fchance_increment", 0));
    context.setMaxBaitCount(setting->tryGetInt32("max_baits", 0));
    context.setMaxFishingChance(setting->tryGetInt32("max_fishing_chance", 0));
    // Without the key the current tolerance time stays, where the other numbers fall back to 0.
    if (setting->hasKey("fish_max_time"))
        context.setFishCatchToleranceTime(setting->tryGetInt32("fish_max_time", 0));
    context.setFishStaminaGrowthInRage(setting->tryGetInt32("fish_stamina_rage", 0));
    // Maps a number of chances to its price, as in {"10": 3} for 10 chances at 3 TC. The context
    // takes one such offer, so the loop ends after the first pair.
    for (const auto [count, price] : DataMembers(setting->getObject("chance_tc")))
    {
        context.setFishingChanceBuyCount(std::atoi(count));
        context.setFishingChanceBuyTC(price->tryGetInt32());
        break;
    }
    IDataObject* const defaultRod = getMember(setting->getObject("default"), "FishingRod");
    // The default rod goes into an empty list only; parseFishingData() clears the list before it
    // adds the rods of the reply.
    if (defaultRod && context.getOwnedRodIdList().empty())
        context.getOwnedRodIdList().push_back(defaultRod->tryGetInt32());
    for (const auto [product, bait] : DataMembers(setting->getObject("bait_exchange")))
        context.setBaitTradeFor(std::atoi(product), bait->tryGetInt32());
    parseFishingBoost(setting->getObject("fish_boost"));
    return true;
}

bool LoadFishingData::parseFishingBoost(IDataObject* boosts)
{
    if (!isDictionary(boosts))
        return false;
    // Keys are hook ids, and hooks the context does not find are passed over. A missing cost
    // becomes 0, and canBoost() needs one of the two above 0.
    for (const auto [id, costs] : DataMembers(boosts))
        if (CFishhook* const hook = fishingContext().getFishHookById(std::atoi(id)))
        {
            hook->setBoostBaitCost(costs->tryGetInt32("bait", 0));
            hook->setBoostChanceCost(costs->tryGetInt32("chance", 0));
        }
    return true;
}

bool LoadFishingData::parseFishingData(IDataObject* data)
{
    if (!isDictionary(data))
        return false;
    CFishingContext& context = fishingContext();
    context.setCurrBaitCount(data->tryGetInt32("bait", 0));
    context.setCurrFishingChance(data->tryGetInt32("chance", 0));
    context.setCurrFishingRodId(data->tryGetInt32(rodKey, 0));
    context.setCurrFishhookId(data->tryGetInt32(hookKey, 0));
    takeChosenGear();
    context.setFishingChanceLastRecoverTime(data->tryGetInt64("last_recover_time"));
    // Emptied first, or the default rod could stand in the list twice.
    context.getOwnedRodIdList().clear();
    for (IDataObject* const rod : DataElements(data->getObject("fishingRod")))
        context.getOwnedRodIdList().push_back(rod->tryGetInt32());
    fishing().parseFishPool(data->getObject("fish_pool"));
    return true;
}

bool LoadFishingData::parseFishingHistory(IDataObject* history)
{
    if (!history || !history->isArray())
        return false;
    for (IDataObject* const record : DataElements(history))
    {
        CFishConfig* const species = getSpecies(record->tryGetInt32("fishid", 0));
        if (!species)
            continue;
        auto* const caught = engine::autoreleased(new CFishHistory(species));
        // Each setter may tell the scripts of a full set. From an empty record, and with minimum
        // weights above 0, the set can only be complete at setMaxWeight(), so a record tells them
        // at most once per load.
        caught->setTotalCaughtCount(record->tryGetInt32("caught", 0));
        caught->setMinTappedCount(record->tryGetInt32("best_catch", 0));
        caught->setMaxWeight(record->tryGetFloat("biggest_catch"));
        caught->setHasGotReward(record->tryGetBool("getReward"));
        fishingContext().getFishHistoryDict()->setObject(caught, species->getId());
    }
    return true;
}

bool LoadFishingData::parseFishingBook(IDataObject* book)
{
    constexpr int stars = 3;
    if (!isDictionary(book))
        return false;
    for (const auto [id, entry] : DataMembers(book))
    {
        CFishConfig* const species = getSpecies(std::atoi(id));
        if (!species)
            continue;
        // Stars are read one at a time, so a threshold missing from the reply keeps its earlier
        // value.
        for (int star = 0; star < stars; ++star)
        {
            if (IDataObject* const taps = entry->getArrayObject("best_catch", star))
                species->setBestCatchThreshold(star, taps->tryGetInt32());
            if (IDataObject* const count = entry->getArrayObject("caught", star))
                species->setCaughtThreshold(star, count->tryGetInt32());
        }
        if (IDataObject* const money = entry->getObject("reward_RC"))
            species->setAchievementRewardRC(money->tryGetInt32());
        if (IDataObject* const coins = entry->getObject("reward_coins"))
            species->setAchievementRewardCoins(coins->tryGetInt32());
    }
    return true;
}

bool LoadFishingData::parseGoldFishingData(IDataObject* farm)
{
    CFishingContext& context = fishingContext();
    // Reset before farm is checked, so that a reply without it still leaves net fishing locked and
    // no net out.
    context.clearNetFishing();
    fishing().setNetFishState(false); // the sea asks for this player's own choice
    fishing().setNetFishingUnlocked(isDictionary(farm) && farm->tryGetBool("is_unlock"));
    if (!isDictionary(farm))
        return false;
    // The outer "fishnet" holds the gear in use, the inner one the list of owned nets.
    if (IDataObject* const gear = farm->getObject("fishnet"); isDictionary(gear))
    {
        context.setCurrFishFloatId(gear->tryGetInt32("current_pendant", 0));
        context.setCurrFishNetId(gear->tryGetInt32("current_fishnet", 0));
        for (IDataObject* const net : DataElements(gear->getObject("fishnet")))
            context.getOwnedNetIdList().push_back(net->tryGetInt32());
    }
    IDataObject* const run = farm->getObject("fishing");
    // A start time of 0, or none, means no net is out, and the cleared state stands.
    if (const int start = isDictionary(run) ? run->tryGetInt32("start_time", 0) : 0; start != 0)
    {
        // Every type but "normal" is a boost, and only a boost has a fish to set.
        const bool isBoosted = std::string_view(run->getString("type", "")) != "normal";
        context.setIsFishBoosting(isBoosted);
        if (isBoosted)
            context.setBoostFishId(run->tryGetInt32("boost_fish_id", 0));
        fishing().setNetFishState(true);
        context.setNetFishing(true);
        // Empties the rewards before the reply's pairs of fish id and count are added.
        context.clearNetFishReward();
        context.setNetFishStartTime(run->tryGetInt32("net", 0), start);
        for (const auto [fish, count] : DataMembers(run->getObject("reward")))
            context.addNetFishReward(std::atoi(fish), count->tryGetInt32());
    }
    if (IDataObject* const period = farm->getObject("period"); isDictionary(period))
    {
        context.checkNetFishDayIncrease(); // what follows is of today
        context.setNetPeriodRefreshTime(period->tryGetInt32("refresh_time", 0));
        context.setNetPlayTimes(period->tryGetInt32("play_times", 0));
        context.setNetTodayAlreadyGetFishCount(period->tryGetInt32("fish_got", 0));
    }
    // The count over all days has its own section and is read even when the period is missing.
    if (IDataObject* const history = getMember(farm, "history"); isDictionary(history))
        context.setAllNetFishTimes(history->tryGetInt32("net_fish", 0));
    return true;
}
