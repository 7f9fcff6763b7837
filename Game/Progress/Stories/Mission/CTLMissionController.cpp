/*
 * Runs two one-second timers over the context's mission list, one for collect missions and one for
 * the others. A tick works out the seconds that a mission has left, passes them to the open panel,
 * and on expiry closes that panel, takes the running story away, drops the mission and reloads the
 * task column. Whole days are cached by story type; initRemianDays fills the cache and the timer
 * of the other missions keeps it current. Claiming a collect reward goes through
 * finishCollectStory, which sends the requests before it touches the running stories.
 */
#include "Game/Progress/Stories/Mission/CTLMissionController.h"

#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Mission/CTLMissionData.h"
#include "Game/Progress/Stories/Mission/CTLMissionTableLayer.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Progress/Stories/UI/CTaskDetailLayer.h"
#include "Game/Progress/Stories/UI/CTaskTableLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/ServerSeconds.h"

#include <algorithm>

namespace
{
constexpr int minute = 60;
constexpr int hour = 60 * minute;
constexpr int day = 24 * hour;
constexpr int detailsOnHud = 200; ///< tags of an open story panel
constexpr int detailsOnFarm = 9590;

engine::Scheduler& scheduler()
{
    return *engine::Director::instance()->getScheduler();
}

int getSecondsLeft(const CTLMissionData& mission)
{
    return secondsUntil(mission.getEndTime());
}

// A mission whose type isn't set gives empty text, so callers can compare it or use it as a map
// key without a null check.
std::string typeOf(const CTLMissionData& mission)
{
    const engine::String* const type = mission.getStoryType();
    return type ? type->text() : "";
}

/// The open panel, when it shows a story of the mission.
CTaskDetailLayer* findOpenStory(HUDLayer& hud, const CTLMissionData& mission)
{
    engine::Node* const onHud = hud.childByTag(detailsOnHud);
    // The farm scene is asked when the HUD has no child with its tag. The cast gives null for a
    // missing node as well as for one of another class.
    auto* const panel =
        dynamic_cast<CTaskDetailLayer*>(onHud ? onHud : GameScene::sharedInstance()->childByTag(detailsOnFarm));
    const TaskData* const story = panel ? panel->getCurrTask() : nullptr;
    // Compares types, not ids, so a panel that shows a later story of the chain is found too.
    return story && typeOf(mission) == story->getStoryType() ? panel : nullptr;
}
}

CTLMissionController::CTLMissionController() = default;

CTLMissionController::~CTLMissionController()
{
    // Both timers are registered with this object as their target, so neither may outlive it.
    stopCounting();
    stopCountCollectStory();
}

// Days

void CTLMissionController::initRemianDays()
{
    m_remainDays.clear();
    for (engine::Object* const object : *m_context.getTLMissionDataList())
    {
        const auto* const mission = static_cast<CTLMissionData*>(object);
        // Integer division drops the part day: 90000 seconds give 1, and 86399 give 0. A stored 0
        // therefore means the last day, while getremainDays answers -1 for a type that isn't
        // known.
        m_remainDays[typeOf(*mission)] = getSecondsLeft(*mission) / day;
    }
}

int CTLMissionController::getremainDays(const char* storyType) const
{
    // Uses find rather than operator[], so that asking for an unknown type doesn't add it.
    const auto found = m_remainDays.find(storyType ? storyType : "");
    return found == m_remainDays.end() ? -1 : found->second;
}

int CTLMissionController::getremainDays(engine::String* storyType) const
{
    return storyType ? getremainDays(storyType->c_str()) : -1;
}

int CTLMissionController::getremainDays(const std::string& storyId) const
{
    // The map knows types alone, so a story is first turned into the type of its mission.
    const TaskData* const story = CTaskService::instance()->getStoryData(storyId);
    return story ? getremainDays(story->getStoryType()) : -1;
}

int CTLMissionController::getremainDays(int storyId) const
{
    return getremainDays(std::to_string(storyId));
}

RemainTime CTLMissionController::transformRemainTime(int seconds)
{
    if (seconds <= 0)
        return {};
    // 93784 seconds become 1 day, 2 hours, 3 minutes and 4 seconds: 93784 / 3600 is 26, and 26 %
    // 24 leaves 2.
    return {seconds / day, seconds / hour % 24, seconds / minute % 60, seconds % 60};
}

// Countdowns

void CTLMissionController::startCounting()
{
    scheduler().schedule({this, &CTLMissionController::updateLimiteStory}, 1);
}

void CTLMissionController::stopCounting()
{
    scheduler().unschedule({this, &CTLMissionController::updateLimiteStory});
}

void CTLMissionController::startCountCollectStory()
{
    scheduler().schedule({this, &CTLMissionController::updateCollectStories}, 1);
}

void CTLMissionController::stopCountCollectStory()
{
    scheduler().unschedule({this, &CTLMissionController::updateCollectStories});
}

void CTLMissionController::updateLimiteStory(float)
{
    // On another farm the timer ends itself instead of skipping the tick, so startCounting has to
    // be called again to resume it.
    if (!GlobalData::instance()->isMyFarm())
        return stopCounting();
    HUDLayer* const hud = hudOnScreen();
    // Without the HUD or its task column the tick is skipped, but the timer goes on; a mission
    // that runs out meanwhile is ended on a later tick.
    if (!hud || !hud->getTaskTableLayer())
        return;
    for (engine::Object* const object : *m_context.getTLMissionDataList())
    {
        auto* const mission = static_cast<CTLMissionData*>(object);
        if (m_context.isCollectStory(mission->getStoryType()))
            continue;
        const int left = getSecondsLeft(*mission);
        CTaskDetailLayer* const panel = findOpenStory(*hud, *mission);
        if (left < 1)
        {
            // A panel that is closing already must not be told to close again.
            if (panel && !panel->willBeClosed())
                panel->willClose(0);
            removeLimitedStory(mission->getStoryType());
            m_context.getTLMissionDataList()->removeObject(mission);
            // The list has just been changed under the loop, so the walk must not go on. A second
            // mission that ended in the same second has its turn on the next tick.
            return CTaskTableLayer::reloadOnScreen();
        }
        const std::string type = typeOf(*mission);
        const int days = left / day;
        // The reference writes straight into the cache. When the time goes from 86400 to 86399
        // seconds, days fall from 1 to 0 and the column is reloaded once, not every second.
        if (int& known = m_remainDays[type]; known != days)
        {
            known = days;
            CTaskTableLayer::reloadOnScreen();
        }
        if (panel)
            panel->updateRemainTime(transformRemainTime(left));
    }
}

void CTLMissionController::updateCollectStories(float)
{
    if (!GlobalData::instance()->isMyFarm())
        return stopCountCollectStory();
    HUDLayer* const hud = hudOnScreen();
    if (!hud)
        return;
    for (engine::Object* const object : *m_context.getTLMissionDataList())
    {
        auto* const mission = static_cast<CTLMissionData*>(object);
        if (!m_context.isCollectStory(mission->getStoryType()))
            continue;
        const int left = getSecondsLeft(*mission);
        if (left < 1)
        {
            // No check for a closing panel is needed here, as onMenuItemClose returns at once on a
            // second call.
            if (CTLMissionTableLayer* const panel = hud->getTLMissionTableLayer())
                panel->onMenuItemClose(nullptr);
            // False when the reward was claimed before the end: finishCollectStory has erased the
            // story by then, and the panel has removed the button itself.
            if (removeLimitedStory(mission->getStoryType()))
                hud->removeCollectStoryMenu();
            m_context.getTLMissionDataList()->removeObject(mission);
            return CTaskTableLayer::reloadOnScreen();
        }
        if (CTLMissionTableLayer* const panel = hud->getTLMissionTableLayer())
            panel->updateRemainTimeUI(transformRemainTime(left));
        // The button may go before the time is up. The mission stays in the list until it ends, so
        // the loop can go on.
        if (mission->getUseNewPanel() && mission->getAllTaskFinished() && !m_context.shouldShowEntry())
            hud->removeCollectStoryMenu();
    }
}

// The end of a mission

bool CTLMissionController::removeLimitedStory(engine::String* storyType)
{
    CTaskService* const tasks = CTaskService::instance();
    std::vector<StoryData>& stories = tasks->getCurrStories();
    // Looks for the running story by type, since the callers know the mission but not which story
    // of its chain is running. A null type matches nothing, and stories without data are passed
    // over. The first match alone is erased, and no request is made.
    const auto found = std::find_if(stories.begin(), stories.end(),
                                    [&](const StoryData& story)
                                    {
                                        const TaskData* const task = tasks->getStoryData(story.id);
                                        return storyType && task && m_context.isLimitedStory(story.id) &&
                                               storyType->text() == task->getStoryType();
                                    });
    if (found == stories.end())
        return false;
    stories.erase(found);
    return true;
}

void CTLMissionController::finishCollectStory(int storyId)
{
    CTaskService* const tasks = CTaskService::instance();
    requestGetRewards(storyId);
    tasks->requestFinishTask(storyId);
    std::vector<StoryData>& stories = tasks->getCurrStories();
    // The search comes after the requests, so that nothing they do to the list can spoil the
    // iterator.
    const auto found = std::find_if(stories.begin(), stories.end(), CStoryPredicate(storyId));
    if (found != stories.end())
    {
        const CTLMissionData* const mission = m_context.getLimiteStory(storyId);
        const bool isQuiet = mission && mission->getUseNewPanel();
        stories.erase(found);
        // Missions with the new panel end without the signal; a story that has no mission still
        // sends it.
        if (!isQuiet)
            getApp()->getEventCenter()->sigTaskChanged({storyId}, {});
    }
    // The context is told even if the story was no longer among the running ones.
    m_context.onFinishCollectStory(storyId);
}

void CTLMissionController::requestGetRewards(int storyId)
{
    // Saves the claim but gives the player nothing here; CTLMissionTableLayer adds the gifts
    // itself when its reward button is pressed.
    saveFarmAction("jumpstory", {{"story_id", std::to_string(storyId)}});
}
