/*
 * Tells which running stories belong to time-limited missions, which of those the player's level
 * allows, and in what order the stories are shown. A story is tied to a mission by its type, which
 * getLimiteStory looks up, and the mission's position separates the stories of the task column
 * from the collect stories behind a button. The list methods append to the caller's vector, and
 * the counts are the sizes of such lists. Two flags on the missions carry state between calls:
 * whether one is already showing and whether all its tasks are finished.
 */
#include "Game/Progress/Stories/Mission/CTLMissionContext.h"

#include "Engine/Base/Values.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Player.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Mission/CTLMissionData.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Progress/Stories/UI/CTaskTableLayer.h"

#include <algorithm>
#include <cstdlib>
#include <string_view>

namespace
{
// The level must be above this, so 16 is the first that passes userLevelAvailable.
constexpr int levelBeforeMissions = 15;
constexpr int positionInColumn = 0;
constexpr int positionBehindButton = 1;
constexpr int storiesAfterTheFirst = 15; ///< a mission in the task column has sixteen

TaskData* getTask(const std::string& storyId)
{
    return CTaskService::instance()->getStoryData(storyId);
}

bool isVisible(const TaskData& task)
{
    return task.getBoolValue("visible");
}

/// The first one that the predicate wants, or null.
template <class F> CTLMissionData* findMission(const engine::Array* missions, F isWanted)
{
    for (engine::Object* const object : *missions)
    {
        // The cast relies on the list holding nothing but CTLMissionData.
        auto* const mission = static_cast<CTLMissionData*>(object);
        if (isWanted(*mission))
            return mission;
    }
    return nullptr;
}

bool hasType(const CTLMissionData& mission, std::string_view storyType)
{
    // A mission without a type matches no story.
    return mission.getStoryType() && mission.getStoryType()->text() == storyType;
}

/// Appends the running stories of the present farm that are wanted.
template <class F> void addStories(std::vector<StoryData>& stories, F isWanted)
{
    std::vector<StoryData> running;
    // Matches go behind what the vector already holds, which lets reorderStorys run several
    // fillers over one vector.
    for (const StoryData& story : CTaskService::instance()->getCurrStoriesByScene(running))
        if (isWanted(story))
            stories.push_back(story);
}

template <class F> int countStories(F isWanted)
{
    std::vector<StoryData> wanted;
    addStories(wanted, isWanted);
    return static_cast<int>(wanted.size());
}

/// Appends the first visible story of a kind.
void addFirst(std::vector<StoryData>& stories, bool (TaskData::*isOfKind)() const)
{
    bool isFound = false;
    addStories(stories,
               [&](const StoryData& story)
               {
                   const TaskData* const task = getTask(story.id);
                   // addStories doesn't stop at a match, so isFound, shared by all calls of this
                   // lambda, turns down the later stories. It is read here before the next line
                   // updates it.
                   const bool isFirst = !isFound && task && isVisible(*task) && (task->*isOfKind)();
                   isFound = isFound || isFirst;
                   return isFirst;
               });
}
}

CTLMissionContext::CTLMissionContext()
    : m_missions(engine::Ref<engine::Array>::adopt(new engine::Array)),
      m_oldMissions(engine::Ref<engine::Array>::adopt(new engine::Array))
{
}

CTLMissionContext::~CTLMissionContext() = default;

CTLMissionData* CTLMissionContext::getLimiteStory(int storyId) const
{
    const TaskData* const task = CTaskService::instance()->getStoryData(storyId);
    if (!task)
        return nullptr;
    // The id leads to the story, the story to its type, and the type to the mission. If two
    // missions share a type, the first in the list is taken.
    return findMission(m_missions.get(),
                       [&](const CTLMissionData& mission) { return hasType(mission, task->getStoryType()); });
}

CTLMissionData* CTLMissionContext::getLimiteStory(const std::string& storyId) const
{
    // Text that doesn't start with a number becomes 0 and is looked up as that id.
    return getLimiteStory(std::atoi(storyId.c_str()));
}

int CTLMissionContext::getLimitedStoryStartId(int storyId) const
{
    const CTLMissionData* const mission = getLimiteStory(storyId);
    // -1 stands for a story that belongs to no mission.
    return mission ? mission->getStartId() : -1;
}

int CTLMissionContext::getLimitedStoryStartId(const std::string& storyId) const
{
    return getLimitedStoryStartId(std::atoi(storyId.c_str()));
}

bool CTLMissionContext::isLimitedStory(int storyId) const
{
    return getLimiteStory(storyId);
}

bool CTLMissionContext::isLimitedStory(const std::string& storyId) const
{
    return getLimiteStory(storyId);
}

bool CTLMissionContext::isCollectStory(int storyId) const
{
    const TaskData* const task = CTaskService::instance()->getStoryData(storyId);
    // The wrapper picks the overload that takes a type. Passed as plain text, the type would go to
    // the overload for ids and be read as a number.
    return task && isCollectStory(engine::String::create(task->getStoryType()));
}

bool CTLMissionContext::isCollectStory(const std::string& storyId) const
{
    return isCollectStory(std::atoi(storyId.c_str()));
}

bool CTLMissionContext::isCollectStory(engine::String* storyType) const
{
    return storyType && findMission(m_missions.get(),
                                    [&](const CTLMissionData& mission) {
                                        // The position is part of the search, so a mission in the
                                        // task column with the same type doesn't make this a
                                        // collect story.
                                        return mission.getStoryPosition() == positionBehindButton &&
                                               hasType(mission, storyType->text());
                                    });
}

bool CTLMissionContext::isAvailableLimiteStory(const std::string& storyId) const
{
    const CTLMissionData* const mission = getLimiteStory(storyId);
    // The level is asked for this very story, whereas checkLimiteStoryState uses the mission's
    // level without an id.
    return mission && !isCollectStory(storyId) && playerLevel() >= mission->getAcceptLevel(std::atoi(storyId.c_str()));
}

bool CTLMissionContext::isAvailableCollectStory(const std::string& storyId) const
{
    const CTLMissionData* const mission = getLimiteStory(storyId);
    return mission && isCollectStory(storyId) && playerLevel() >= mission->getAcceptLevel(std::atoi(storyId.c_str()));
}

bool CTLMissionContext::canDoTaskProgress(const std::string& storyId) const
{
    // Ordinary stories may always progress. A limited one needs the level, and since the two
    // checks differ only in isCollectStory, together they cover both kinds.
    return !isLimitedStory(storyId) || isAvailableCollectStory(storyId) || isAvailableLimiteStory(storyId);
}

void CTLMissionContext::onTaskFinished(int storyId)
{
    for (engine::Object* const object : *m_missions)
    {
        auto* const mission = static_cast<CTLMissionData*>(object);
        // Ids in a column mission are taken as consecutive: with a start of 500, finishing story
        // 515 completes the mission, and any other id changes nothing.
        if (mission->getStoryPosition() == positionInColumn && mission->getStartId() + storiesAfterTheFirst == storyId)
            mission->setAllTaskFinished(true);
    }
}

void CTLMissionContext::onFinishCollectStory(int storyId)
{
    for (engine::Object* const object : *m_missions)
    {
        auto* const mission = static_cast<CTLMissionData*>(object);
        // A collect mission is complete with its start story, so no offset is added here.
        if (mission->getStoryPosition() == positionBehindButton && mission->getStartId() == storyId)
            mission->setAllTaskFinished(true);
    }
}

bool CTLMissionContext::userLevelAvailable() const
{
    return playerLevel() > levelBeforeMissions;
}

bool CTLMissionContext::shouldShowEntry() const
{
    // One unfinished mission that uses the new panel is enough; the pointer found becomes true.
    return findMission(m_missions.get(), [](const CTLMissionData& mission)
                       { return !mission.getAllTaskFinished() && mission.getUseNewPanel(); });
}

LimiteStoryState CTLMissionContext::checkLimiteStoryState()
{
    LimiteStoryState state;
    for (engine::Object* const object : *m_missions)
    {
        auto* const mission = static_cast<CTLMissionData*>(object);
        // The flag makes each mission count as new just once. limitedStorysShowing and
        // limiteCollectStorysShowing set it too, so a mission they have already listed isn't
        // reported here.
        if (mission->getIsShowingNow() || playerLevel() < mission->getAcceptLevel())
            continue;
        mission->setIsShowingNow(true);
        (mission->getStoryPosition() == positionBehindButton ? state.hasNewCollectStory : state.hasNewStory) = true;
    }
    return state;
}

void CTLMissionContext::showNewLimiteStory()
{
    // Must come before checkLimiteStoryState, which marks missions as showing. Asked on another
    // farm or while fishing, it would use up the news without anything being refreshed.
    if (!GlobalData::instance()->isMyFarm() ||
        controllers()->getFishingController()->getContext()->getIsInFishingScene())
        return;
    // Asked once for both uses below, because a second call would find the flags set and report
    // nothing new.
    const LimiteStoryState state = checkLimiteStoryState();
    if (state.hasNewStory)
        CTaskTableLayer::reloadOnScreen();
    HUDLayer* const hud = hudOnScreen();
    if (hud && state.hasNewCollectStory)
        hud->setCollectStoryMenu();
}

void CTLMissionContext::timeMachineStory(std::vector<StoryData>& stories) const
{
    addFirst(stories, &TaskData::isTimeMachineStory);
}

void CTLMissionContext::starrySkyStory(std::vector<StoryData>& stories) const
{
    addFirst(stories, &TaskData::isStarrySkyStory);
}

void CTLMissionContext::normalStorys(std::vector<StoryData>& stories) const
{
    // Leaves out the limited, time machine and starry sky stories, which reorderStorys adds by
    // other calls, so that none is listed twice. Activity stories are left out as well.
    addStories(stories,
               [&](const StoryData& story)
               {
                   const TaskData* const task = getTask(story.id);
                   return task && isVisible(*task) && !isLimitedStory(story.id) && !task->isTimeMachineStory() &&
                          !task->isActivityStory() && !task->isStarrySkyStory();
               });
}

void CTLMissionContext::limitedStorys(std::vector<StoryData>& stories) const
{
    // Checks neither level nor visibility, unlike the methods for showing.
    addStories(stories, [&](const StoryData& story) { return isLimitedStory(story.id); });
}

void CTLMissionContext::limitStorysWithoutCollectStorys(std::vector<StoryData>& stories) const
{
    // At level 15 or below nothing is appended, and the vector stays as it was.
    if (userLevelAvailable())
        addStories(stories,
                   [&](const StoryData& story) { return isLimitedStory(story.id) && !isCollectStory(story.id); });
}

void CTLMissionContext::limitedStorysShowing(std::vector<StoryData>& stories)
{
    addStories(stories,
               [&](const StoryData& story)
               {
                   const bool isShown = isAvailableLimiteStory(story.id);
                   // An available story has a mission, since isAvailableLimiteStory has just found
                   // it, so the pointer needs no check.
                   if (isShown)
                       getLimiteStory(story.id)->setIsShowingNow(true);
                   return isShown;
               });
}

void CTLMissionContext::limiteCollectStorysShowing(std::vector<StoryData>& stories)
{
    addStories(stories,
               [&](const StoryData& story)
               {
                   const bool isShown = isAvailableCollectStory(story.id);
                   // The same holds here: isAvailableCollectStory is true only when the mission
                   // was found.
                   if (isShown)
                       getLimiteStory(story.id)->setIsShowingNow(true);
                   return isShown;
               });
}

int CTLMissionContext::countLimitedStory() const
{
    return userLevelAvailable() ? countStories([&](const StoryData& story) { return isLimitedStory(story.id); }) : 0;
}

int CTLMissionContext::countLimitedStoryWitoutCollectStory() const
{
    std::vector<StoryData> stories;
    limitStorysWithoutCollectStorys(stories);
    return static_cast<int>(stories.size());
}

int CTLMissionContext::countAvailableLimitedStory() const
{
    // The order matters: the first check is true only for a story the task service knows, so
    // getTask can't be null in the second.
    return countStories([&](const StoryData& story)
                        { return isAvailableLimiteStory(story.id) && getTask(story.id)->isActivated(); });
}

int CTLMissionContext::countCurStorys() const
{
    // Hidden stories count too, as visibility isn't asked, so the number can be larger than the
    // list from reorderStorys.
    return countLimitedStoryWitoutCollectStory() +
           countStories([&](const StoryData& story) { return !isLimitedStory(story.id) && getTask(story.id); });
}

std::vector<int> CTLMissionContext::reorderStorys() const
{
    std::vector<StoryData> shown;
    limitStorysWithoutCollectStorys(shown);
    // The filler above doesn't ask for visibility, while the three below do, so hidden stories are
    // removed here. getTask can't be null, because a story is limited only if the service knows
    // it.
    std::erase_if(shown, [](const StoryData& story) { return !isVisible(*getTask(story.id)); });
    // The calls set the order on screen: limited stories first, then at most one time machine
    // story, at most one starry sky story, and the normal ones last.
    timeMachineStory(shown);
    starrySkyStory(shown);
    normalStorys(shown);

    const std::vector<StoryData>& running = CTaskService::instance()->getCurrStories();
    std::vector<int> order;
    // The result holds positions in the service's list, not ids: with 7, 9 and 12 running and 12
    // and 7 shown, it is 2 and 0. A story absent from that list would get its size, one past the
    // last valid position, so the stories of the present farm must all be in it.
    for (const StoryData& story : shown)
        order.push_back(static_cast<int>(
            std::find_if(running.begin(), running.end(), [&](const StoryData& other) { return other.id == story.id; }) -
            running.begin()));
    return order;
}
