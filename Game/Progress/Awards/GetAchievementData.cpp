/*
 * Asks the server for the achievements configuration and sorts the reply into three stores:
 * platform achievements grouped by type in GlobalData, the game's own in the achievement context,
 * and those for inviting friends in the invite context. process hands each section to its own
 * parser. A parser checks the section's shape before it clears its store, so a missing or
 * malformed section leaves the earlier contents in place. Phases are read into an achievement
 * before it is added, because the two contexts take only achievements that have at least one.
 */
#include "Game/Progress/Awards/GetAchievementData.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Progress/Awards/AchievementData.h"
#include "Game/Progress/Awards/CAchievementController.h"
#include "Game/Progress/Awards/CAchievementData.h"
#include "Game/Progress/InviteAwards/InviteAchieveController.h"
#include "Game/Progress/InviteAwards/InviteAchieveData.h"
#include "Game/Progress/Stories/Reward/RewardsData.h"
#include "Game/Session/WebService/InitData/ParseHelper.h"

using engine::Ref;
using Zentik::DataElements;
using Zentik::DataMembers;
using Zentik::getMember;

namespace
{
CAchievementContext* achievements()
{
    return controllers()->getAchievementController()->getAchievementContext();
}

InviteAchieveContext* inviteAchievements()
{
    return controllers()->getInviteAchieveController()->getContext();
}

/// Null for what is no reward.
Ref<RewardsData> readReward(Zentik::IDataObject* reward)
{
    // A missing reward and one of another kind both give null, while an empty dictionary gives an
    // empty reward. The callers treat null differently: a game achievement loses the phase, an
    // invite achievement keeps it.
    if (!reward || !reward->isDictionary())
        return nullptr;
    const auto rewards = Ref<RewardsData>::adopt(new RewardsData);
    for (const auto [key, value] : DataMembers(reward))
        ParseHelper::parseProperties(rewards, key, value);
    return rewards;
}
}

GetAchievementData::GetAchievementData()
{
    initWithMobileGateway("MobileDataHandler.getConfig", "get_config", "get");
    setRequestType("getAchievementsData");
    addDataParam("config_name", "achievements");
}

void GetAchievementData::process(Zentik::IDataObject* root)
{
    Zentik::IDataObject* const data = getMember(root, "data");
    // Without a data dictionary none of the parsers runs, and all three stores stay as they were.
    if (!data || !data->isDictionary())
        return;
    parseGameCenterAchievement(data->getObject("data_config"));
    parseGameAchievement(data->getObject("achievement_config"));
    parseInviteAchievementConfig(data->getObject("invitations_config"));
}

// Those of the platform

void GetAchievementData::parseGameCenterAchievement(Zentik::IDataObject* list)
{
    // This section has to be an array, while the other two are dictionaries.
    if (!list || !list->isArray())
        return;
    engine::Dictionary* const byType = GlobalData::instance()->gameCenterAchievements;
    // Cleared only now that the list is known to be usable. An empty array still gets here and
    // leaves the store empty.
    byType->removeAll();
    for (Zentik::IDataObject* const item : DataElements(list))
    {
        if (!item->isDictionary())
            continue;
        const auto achievement = Ref<AchievementData>::adopt(new AchievementData);
        achievement->setId(item->getString("id", ""));
        achievement->setQuantity(item->tryGetInt32("quantity", 0));
        achievement->setTarget(item->getString("target", ""));
        achievement->setType(item->getString("type", ""));

        const std::string type = item->getString("type", "");
        auto* sameType = static_cast<engine::Array*>(byType->objectForKey(type));
        // The first item of a type creates its array and later ones join it. Types a, b, a give
        // two arrays, and the one for a holds two achievements.
        if (!sameType)
        {
            sameType = engine::Array::create();
            byType->setObject(sameType, type);
        }
        sameType->addObject(achievement);
    }
}

// The game's own

void GetAchievementData::parseGameAchievement(Zentik::IDataObject* items)
{
    if (!items || !items->isDictionary())
        return;
    // The player's progress sits on the achievement objects themselves, and the ones built below
    // are new. Nothing here copies progress across, so GetInitData_Achievement has to run after
    // this.
    achievements()->clearAchievementData();
    for (const auto [id, item] : DataMembers(items))
        if (item->isDictionary())
            parseOneAchievement(item);
}

void GetAchievementData::parseOneAchievement(Zentik::IDataObject* item)
{
    // The id inside the item counts, not the key it is stored under. Progress is later matched by
    // this id, so an item without one is dropped.
    if (!item->hasKey("id"))
        return;
    const auto achievement = Ref<CAchievementData>::adopt(new CAchievementData(item->tryGetInt32("id", 0)));
    achievement->setTitle(item->getString("title", ""));
    achievement->setType(item->getString("type", ""));
    achievement->setFilter(item->getString("filter", ""));
    achievement->setDescription(item->getString("desc", ""));
    achievement->setDisplayLevel(item->tryGetInt32("display_level", 0));
    achievement->setAction(item->getString("action", ""));
    achievement->setTips(item->getString("tips", ""));
    achievement->setCategory(item->tryGetInt32("category", 0));
    // Without the key the setter is not called at all, and the activity stays as the constructor
    // left it.
    if (item->hasKey("activity"))
        achievement->setActivity(item->getString("activity", ""));

    for (Zentik::IDataObject* const phase : DataElements(item->getObject("phase")))
        parseAchievementPhase(achievement, phase);
    // Phases without a usable reward were not added. With one such phase out of three the
    // achievement is kept with two; with none left it is dropped.
    if (achievement->getPhaseCount())
        achievements()->addAchievementData(achievement);
}

void GetAchievementData::parseAchievementPhase(CAchievementData* achievement, Zentik::IDataObject* phase)
{
    // Read first because the reward decides whether the phase counts at all.
    const Ref<RewardsData> rewards = readReward(getMember(phase, "reward"));
    if (!rewards)
        return;
    const auto step = Ref<CAchievementPhase>::adopt(new CAchievementPhase);
    step->setTotal(phase->tryGetInt32("total", 0));
    step->setRewardsData(rewards);
    achievement->addAchievePhase(step);
}

// Those for bringing friends

void GetAchievementData::parseInviteAchievementConfig(Zentik::IDataObject* items)
{
    if (!items || !items->isDictionary())
        return;
    inviteAchievements()->clear();
    // Items that are no dictionaries are turned away inside parseInviteAchievement, so the loop
    // does not check.
    for (const auto [id, item] : DataMembers(items))
        parseInviteAchievement(item);
}

void GetAchievementData::parseInviteAchievement(Zentik::IDataObject* item)
{
    if (!item->isDictionary())
        return;
    const auto achievement = Ref<InviteAchieveData>::adopt(new InviteAchieveData);
    achievement->setId(item->tryGetInt32("id", 0));
    achievement->setDescription(item->getString("desc", ""));
    achievement->setTitle(item->getString("title", ""));
    // Has to be set before the phases are read, since parseInviteAchievementPhase looks at the
    // type.
    achievement->setType(item->getString("type", ""));
    achievement->setTypeValue(item->tryGetInt32("type_value", 0));
    for (Zentik::IDataObject* const phase : DataElements(item->getObject("phase")))
        parseInviteAchievementPhase(achievement, phase);
    if (achievement->getPhaseCount())
        inviteAchievements()->addInviteAchieveData(achievement);
}

void GetAchievementData::parseInviteAchievementPhase(InviteAchieveData* achievement, Zentik::IDataObject* phase)
{
    if (!phase->isDictionary())
        return;
    const auto step = Ref<InviteAchievePhase>::adopt(new InviteAchievePhase);
    step->setTotal(phase->tryGetInt32("total", 0));
    const Ref<RewardsData> rewards = readReward(phase->getObject("reward"));
    // May be null here; the phase is added all the same and counts towards getPhaseCount.
    step->setRewardsData(rewards);
    // One value serves the whole context, so each phase of this type overwrites it. Phases with 50
    // and then 100 coins leave 100, and a phase without a reward sets 0.
    if (achievement->getType() == "user")
        inviteAchievements()->setRewardCoins(rewards ? rewards->getIntValue("coins") : 0);
    achievement->addAchievePhase(step);
}
