/*
 * Answers what the guide lets the player do at the moment: which objects react to touch or can be
 * moved, which stories are lessons or first tasks, and which features are open or still need
 * explaining. The answers are worked out afresh from the guide's step, the player's level, the
 * state of the stories and the map. The marks for explained features are the one thing written
 * here, under a key that reading and writing share.
 */
#include "Game/Guides/CGuideService.h"

#include "Engine/Files/UserDefaults.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Player.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/MapPosition.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreController.h"
#include "Game/Guides/GuideTag.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"
#include "Game/Progress/Stories/CTaskService.h"

#include <algorithm>
#include <iterator>
#include <string>
#include <string_view>

namespace
{
constexpr int cow = 5;
constexpr int bakery = 10;
/// Must not be touched in any lesson.
constexpr int lockedInLessons[] = {3, 6, 48, 50, 92, 100, 1004, 100026, 590015};

constexpr int lastPureGuideStory = 99002;
constexpr int firstPureGuideStory = 99000;
constexpr int firstNoviceTask = 90001;
constexpr int lastNoviceTask = 90005;
/// A story in which objects are moved.
constexpr int movingStory = 90004;

// Any story that is not reported as finished counts, so one that has not begun does too.
bool isStoryRunning(int storyId)
{
    return !CTaskService::instance()->isTaskFinished(storyId);
}

std::string firstUseKey(const char* feature)
{
    return std::string(feature) + "_FTUE";
}
}

// Objects on the map

bool CGuideService::isEnableTouchAreaID(int itemId)
{
    constexpr int freeFromLevel = 5;
    if (isInGuideMode())
    {
        // Step 23 gives lesson 2. The guard is needed because -1 / 10 is 0 in C++, which would
        // pass off no step as the first lesson.
        const int lesson = m_nGuideStep < 0 ? -1 : m_nGuideStep / subStepsOfLesson;
        if (itemId == cow)
            return lesson == 1;
        if (itemId == bakery)
            return lesson == 2;
        return std::find(std::begin(lockedInLessons), std::end(lockedInLessons), itemId) == std::end(lockedInLessons);
    }
    // Outside the lessons, touch is narrowed only while all of this holds: the level is below 5,
    // story 90004 is unfinished, and a scene exists with a task guide on it. hasInstance stands
    // first so that the scene is asked only when there is one.
    const bool isLedByTask = playerLevel() < freeFromLevel && isStoryRunning(movingStory) && GameScene::hasInstance() &&
                             GameScene::sharedInstance()->childByTag(GuideTag::taskGuide);
    return !isLedByTask || itemId == m_nTaskGuideEnableObj;
}

bool CGuideService::canMoveObject(int itemId)
{
    constexpr int bench = 1001;
    return itemId != bench || !isStoryRunning(movingStory);
}

bool CGuideService::isNeedShowSoilHand()
{
    const auto& stories = CTaskService::instance()->getCurrStories();
    // atoi yields 0 for an id that is not a number, which lies outside 90001 to 90005.
    return std::any_of(stories.begin(), stories.end(),
                       [](const StoryData& story) { return isNoviceTask(std::atoi(story.getId().c_str())); });
}

MapPosition CGuideService::getFloatingAddPos(int itemId)
{
    switch (itemId)
    {
    case cow:
        return {14, 1};
    case bakery:
        return {32, 20};
    case 48:
        return {4, 21};
    default:
        return {1, 1};
    }
}

bool CGuideService::checkIfHaveObjectOnMap(int itemId, int count)
{
    GameMap* const map = mapOnScreen();
    // The index counts from 0, so for three objects the one at index 2 must exist. A count of zero
    // or less is met even without a map.
    return count <= 0 || (map && map->getSpecifiedIndexObjects(count - 1, itemId));
}

// Stories

bool CGuideService::isPureGuideTaskID(int storyId)
{
    return storyId >= firstPureGuideStory && storyId <= lastPureGuideStory;
}

bool CGuideService::isNoviceTask(int storyId)
{
    return storyId >= firstNoviceTask && storyId <= lastNoviceTask;
}

bool CGuideService::isTaskNeedDownloadIcon(int storyId)
{
    return !isPureGuideTaskID(storyId);
}

// Features

bool CGuideService::isFeatureUnlocked(const char* name)
{
    // A string_view must not be built from null. A name that matches none of the cases below
    // counts as unlocked.
    const std::string_view feature = name ? name : "";
    const ConfigData* const config = GlobalData::instance()->getConfigData();
    if (feature == "sell_map_item")
        return playerLevel() >= config->getSellUnlockLevels();
    if (feature == "automation")
        return playerLevel() >= config->getAutomationUnlockLevel();
    if (feature == "warehouse_save_item")
        return playerLevel() >= config->getWarehouseUnlockLevel();
    if (feature == "move_rotate")
        return playerLevel() >= config->getMoveRotateUnlockLevel();
    if (feature == "batch_producing")
        return playerLevel() >= controllers()->getBatchProducingController()->getContext()->getUnlockLevel();
    if (feature == "mystery_store")
        return !controllers()->getMysteryStoreController()->isMysteryLocked();
    return true;
}

bool CGuideService::isFeatureNeedFTUE(const char* name)
{
    if (!name || !*name)
        return false;
    const std::string key = firstUseKey(name);
    // A mark in either store is enough to count the feature as explained. One that is missing
    // reads as false.
    return !engine::UserDefaults::instance()->getBool(key.c_str(), false) &&
           !ServerStoredData::instance()->getBoolForKey(key.c_str(), false);
}

void CGuideService::setFeatureFTUEDone(const char* name)
{
    if (name && *name)
        ServerStoredData::instance()->setBoolForKey(firstUseKey(name).c_str(), true);
}
