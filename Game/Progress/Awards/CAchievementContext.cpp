/*
 * Keeps the achievements by category and derives from them the lists by state that are shown, with
 * the counts of completed ones and of rewards to claim. The category lists are the source;
 * getDisplayedAchievement empties and refills the state lists from them. The list of running
 * achievements is built on demand and dropped when its sources change, so code that alters a
 * category list must reset m_running too.
 */
#include "Game/Progress/Awards/CAchievementContext.h"

#include "Engine/Platform/Log.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Player.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Progress/Awards/CAchievementController.h"
#include "Game/Progress/Awards/CAchievementData.h"

#include <algorithm>
#include <vector>

using engine::Array;
using engine::Ref;

namespace
{
bool isAbout(const CAchievementData& achievement, const char* collected)
{
    return achievement.getType() == "collect" && achievement.getFilter() == collected;
}

bool isAtOwnHome()
{
    return GlobalData::instance()->isMyFarm() && currentScene() == SceneTypeDefault;
}

bool isActivityRunning(const std::string& activity)
{
    // An achievement without an activity name counts as not running, and the script is not asked.
    return !activity.empty() &&
           CLuaHelper::askBool("more_activities/controller.lua", "more_activities_isActivityActived", {activity});
}
}

CAchievementContext::CAchievementContext()
{
    // Later code uses these lists without a null check, so a state or category needs its list from
    // here. The loops rely on the enum values being consecutive.
    for (int state = AchievementStateUnlocked; state <= AchievementStateAchieved; ++state)
        m_states[static_cast<AchievementState>(state)] = Ref<Array>::adopt(new Array);
    for (int category = AchievementCategory1; category <= AchievementCategoryActivity; ++category)
        m_categories[static_cast<AchievementCategory>(category)] = Ref<Array>::adopt(new Array);
}

CAchievementContext::~CAchievementContext() = default;

// All achievements

void CAchievementContext::addAchievementData(CAchievementData* data)
{
    // Null data and a category without a list are both dropped silently; the lookup does not
    // create a new list.
    Array* const category = data ? getAchievementData(static_cast<AchievementCategory>(data->getCategory())) : nullptr;
    if (!category)
        return;
    category->addObject(data);
    m_running = nullptr;
    if (isAbout(*data, "neighbor"))
        m_neighborAchievement = data;
}

void CAchievementContext::clearAchievementData()
{
    // The arrays are emptied, not replaced, so a pointer from getAchievementData stays usable and
    // sees the empty list.
    for (const auto& [state, list] : m_states)
        list->removeAll();
    for (const auto& [category, list] : m_categories)
        list->removeAll();
    m_running = nullptr;
}

Array* CAchievementContext::getAchievementData(AchievementCategory category) const
{
    const auto found = m_categories.find(category);
    return found != m_categories.end() ? found->second.get() : nullptr;
}

// Searches the category lists one by one. An activity's achievement that refreshAchievementData
// has sorted out is no longer among them.
CAchievementData* CAchievementContext::getAchievementById(int id) const
{
    for (const auto& [category, list] : m_categories)
        for (engine::Object* const object : *list)
            if (auto* const achievement = static_cast<CAchievementData*>(object); achievement->getId() == id)
                return achievement;
    return nullptr;
}

Array* CAchievementContext::getRunningAchievements()
{
    // The level is part of the cache's key: a list built at level 12 is built anew at level 13, as
    // more achievements may be unlocked by then.
    if (m_running && m_runningLevel == playerLevel())
        return m_running;
    m_running = Ref<Array>::adopt(new Array);
    m_runningLevel = playerLevel();
    for (const auto& [category, list] : m_categories)
        for (engine::Object* const object : *list)
            if (const auto* const achievement = static_cast<CAchievementData*>(object);
                achievement->isUnlocked() && !achievement->isCompleted())
                m_running->addObject(object);
    return m_running;
}

void CAchievementContext::refreshAchievementData()
{
    // Collects the survivors in a new array, so the old one is not changed while it is walked.
    // Those left out return only through addAchievementData.
    const auto running = Ref<Array>::adopt(new Array);
    for (engine::Object* const object : *m_categories[AchievementCategoryActivity])
        if (isActivityRunning(static_cast<CAchievementData*>(object)->getActivity()))
            running->addObject(object);
    m_categories[AchievementCategoryActivity] = running;
    m_running = nullptr;
    // Called for its effect, not its result: it rebuilds the state lists and counts without the
    // activities just dropped.
    getDisplayedAchievement(AchievementStateAchieved);
    controllers()->getAchievementController()->setAchievementHouseStatueFlag();
}

void CAchievementContext::updateNeigbAchievement(int neighbors)
{
    if (m_neighborAchievement)
        m_neighborAchievement->setCollected(neighbors);
}

// The lists that are shown

AchievementState CAchievementContext::getAchievementState(CAchievementData* data) const
{
    if (!data)
    {
        engine::reportAssertion("Game/Progress/Awards/AchievementController", __func__, 72);
        return AchievementStateLocked;
    }
    // Completion is asked first, so a completed achievement counts as achieved whatever isUnlocked
    // says.
    if (data->isCompleted())
        return AchievementStateAchieved;
    return data->isUnlocked() ? AchievementStateUnlocked : AchievementStateLocked;
}

// The argument only picks the list to return; all states are rebuilt on each call. The returned
// array is the context's own, and the next call empties and refills it.
Array* CAchievementContext::getDisplayedAchievement(AchievementState state)
{
    for (const auto& [each, list] : m_states)
        list->removeAll();
    int rewards = 0;
    std::vector<CAchievementData*> inProgress;
    for (const auto& [category, list] : m_categories)
        for (engine::Object* const object : *list)
        {
            auto* const achievement = static_cast<CAchievementData*>(object);
            // The size is read from the current map, which stands for the player's own land only
            // while they are at home.
            if (isAbout(*achievement, "expansion") && isAtOwnHome())
                achievement->setCollected(static_cast<int>(GlobalData::instance()->getCurrentMapSize().width));
            // What fails this check appears in no list and is missing from the total count.
            if (!achievement->checkAchievementData())
                continue;
            const AchievementState itsState = getAchievementState(achievement);
            // Achievements with a reward waiting skip this branch and are added at once, which
            // puts them ahead of those still in progress.
            if (itsState == AchievementStateUnlocked && !achievement->isRewarding())
            {
                inProgress.push_back(achievement);
                continue;
            }
            m_states[itsState]->addObject(achievement);
            const CAchievementState& progress = *achievement->getAchievementState();
            // Phases reached but not yet claimed: with current phase 3 and rewards phase 1, two
            // rewards are waiting.
            if (itsState == AchievementStateUnlocked)
                rewards += progress.getCurrPhase() - progress.getRewardsPhase();
        }
    // The most advanced first; of equals the one that was met last.
    std::reverse(inProgress.begin(), inProgress.end());
    // The sort must be stable to keep the reversed order among equals. Met as A 0.5, B 0.8, C 0.5,
    // they are reversed to C, B, A and end as B, C, A.
    std::stable_sort(inProgress.begin(), inProgress.end(),
                     [](const CAchievementData* a, const CAchievementData* b)
                     { return a->getProgress() > b->getProgress(); });
    for (CAchievementData* const achievement : inProgress)
        m_states[AchievementStateUnlocked]->addObject(achievement);

    // Phases that were caught up with on the way have added themselves already.
    m_rewardsToGet = rewards;
    m_completedNum = m_states[AchievementStateAchieved]->count();
    const auto found = m_states.find(state);
    return found != m_states.end() ? found->second.get() : nullptr;
}

void CAchievementContext::checkAchievementCompletedAndAdd(CAchievementData* data)
{
    if (!data || !data->isCompleted())
        return;
    // Holds the achievement while it changes lists, so that leaving the first cannot release it
    // before the second takes it.
    const Ref<CAchievementData> kept(data);
    // Counts up without looking whether the achievement is already listed, so call this once per
    // completion. The next getDisplayedAchievement counts afresh.
    ++m_completedNum;
    m_states[AchievementStateUnlocked]->removeObject(data);
    m_states[AchievementStateAchieved]->addObject(data);
    m_running = nullptr;
    m_stateChanged = true;
}

// Sums the state lists, not the categories, so it reflects the last getDisplayedAchievement and is
// 0 before anything has filled them.
int CAchievementContext::getAchievementTotalCount() const
{
    int count = 0;
    for (const auto& [state, list] : m_states)
        count += list->count();
    return count;
}
