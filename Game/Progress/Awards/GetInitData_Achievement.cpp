/*
 * Applies the player's progress to the achievements in the achievement context and derives the
 * totals from it: how many rewards wait, whether nothing was achieved yet and whether a reward was
 * ever taken. parse resets the totals, lets each entry adjust them, then notifies context and
 * controller. The achievements must be loaded beforehand, because an entry whose id is not found
 * is skipped.
 */
#include "Game/Progress/Awards/GetInitData_Achievement.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/OnPlayerChange.h"
#include "Game/Progress/Awards/CAchievementController.h"
#include "Game/Progress/Awards/CAchievementData.h"
#include "Library/Util/NearestInt.h"

#include <string_view>

using Zentik::DataElements;
using Zentik::getMember;

namespace
{
CAchievementContext& achievements()
{
    return *controllers()->getAchievementController()->getAchievementContext();
}

void forgetRewards()
{
    // Entries only add to the count and flip the two flags one way, so reading a second time
    // without this reset would count rewards twice.
    achievements().setRewardsToGet(0);
    achievements().setNeverAchieved(true);
    achievements().setAchievementRewardedOnce(false);
}

const OnPlayerChange forgetAchievements(forgetRewards);
}

void GetInitData_Achievement::parse(Zentik::IDataObject* section)
{
    if (!section || !section->isArray())
        return;
    forgetRewards();
    for (Zentik::IDataObject* const element : DataElements(section))
        if (element->isDictionary())
            parseOneUserAchievement(element);
    // Both calls come after the loop, when every entry has been applied.
    achievements().onProgressLoaded();
    controllers()->getAchievementController()->setAchievementHouseStatueFlag();
}

void GetInitData_Achievement::parseOneUserAchievement(Zentik::IDataObject* values)
{
    Zentik::IDataObject* const id = getMember(values, "id");
    CAchievementData* const achievement = id ? achievements().getAchievementById(id->tryGetInt32()) : nullptr;
    if (!achievement)
        return;
    const int rewarded = values->tryGetInt32("reward", 0);
    const int reached = values->tryGetInt32("phase", 0);
    if (reached > 0)
        achievements().setNeverAchieved(false);
    if (rewarded > 0)
        achievements().setAchievementRewardedOnce(true);
    // With phase 3 reached and 1 rewarded, 2 rewards are added. A locked achievement adds none,
    // yet its progress is still stored below.
    if (rewarded < reached && achievement->isUnlocked())
        achievements().addRewardToGet(reached - rewarded);

    CAchievementState& state = *achievement->getAchievementState();
    state.setRewardsPhase(rewarded);
    state.setCurrPhase(reached);
    const std::string_view countedBy = values->getString("by", "");
    if (countedBy == "id")
        state.setCollected(nearestInt(values->tryGetInt64("qty")));
    else if (countedBy == "type")
        for (Zentik::IDataObject* const item : DataElements(getMember(values, "type_array")))
            state.addCollectedItem(item->tryGetInt32());
}
