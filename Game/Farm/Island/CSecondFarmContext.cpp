/*
 * Decides whether the second farm is open and keeps the flags of its two guides. The unlock rule
 * joins the player's level with the stories from CTaskService. The flags are read and written
 * through ServerStoredData, and parseConfig() takes over the barn setting.
 */
#include "Game/Farm/Island/CSecondFarmContext.h"

#include "Engine/Files/UserDefaults.h"
#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Progress/Stories/CTaskService.h"

#include <algorithm>

namespace
{
constexpr const char* unlockGuideKey = "unlockSF_guide_completed";
constexpr const char* enterGuideKey = "enterSF_guide_completed"; ///< true while that guide is due

// Both flags are written through here, so that each change is followed by a flush of the local
// defaults.
void remember(const char* key, bool value)
{
    ServerStoredData::instance()->setBoolForKey(key, value);
    engine::UserDefaults::instance()->flush();
}

bool hasLevel(int level)
{
    return GlobalData::instance()->getPlayerData()->getLevel() >= level;
}
}

bool CSecondFarmContext::isUnlocked()
{
    // The level must be reached and each story finished. With an empty story list all_of is true,
    // so the level alone decides.
    return hasLevel(getUnlockLevel()) &&
           std::ranges::all_of(CTaskService::instance()->getSFUnlockStory(),
                               [](const UnlockStoryData& story) { return story.finished; });
}

bool CSecondFarmContext::needShowUnlockGuild()
{
    // A player at the level with one of three stories still open gets the guide. It stays away on
    // a neighbour's farm, after it was completed, or once the last story is done.
    return !getUnlockGuideCompleted() && !GlobalData::instance()->isNeighbor() && hasLevel(getUnlockLevel()) &&
           !isUnlocked();
}

bool CSecondFarmContext::getUnlockGuideCompleted()
{
    return ServerStoredData::instance()->getBoolAndCheckLocal(unlockGuideKey);
}

void CSecondFarmContext::setUnlockGuideCompleted()
{
    remember(unlockGuideKey, true);
}

bool CSecondFarmContext::getNeedEnterSFGuide()
{
    return ServerStoredData::instance()->getBoolAndCheckLocal(enterGuideKey);
}

void CSecondFarmContext::setNeedEnterSFGuide(bool need)
{
    remember(enterGuideKey, need);
}

void CSecondFarmContext::parseConfig(Zentik::IDataObject* settings)
{
    // Null or anything but a dictionary leaves the barn setting as it was.
    if (settings && settings->isDictionary())
        setCanSellInBarn(settings->tryGetBool("canSellItemInBarn"));
}
