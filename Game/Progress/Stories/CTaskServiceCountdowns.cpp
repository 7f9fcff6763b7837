/*
 * Ends stories of limited time by a local countdown, and passes questions about them to the Lua
 * scripts. A start method asks the scripts once how much time is left and schedules its update
 * method; the ticks then count the member down without asking again. When it runs out on the
 * player's own farm, endStories takes the stories of that kind off the list and reloads the task
 * table.
 */
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Progress/Stories/UI/CTaskTableLayer.h"
#include "Game/Session/Application/GameApplication.h"

namespace
{
constexpr int noAnswer = -1;

engine::Scheduler* scheduler()
{
    return engine::Director::instance()->getScheduler();
}

/// What the scripts of the time machine say, or -1.
int askTimeMachine(const char* function, const CLuaHelper::Values& parameters = {})
{
    // Both the scripting and the feature must be on, else the script isn't called.
    if (!getApp()->getLuaService()->getEnabled() || !getApp()->getFeatureManager()->getFeature("time_machine"))
        return noAnswer;
    return CLuaHelper::askInt("time_machine/controller.lua", function, parameters, noAnswer);
}

/// Takes away the running stories of one kind, whose time is over.
void endStories(bool (TaskData::*isOfKind)() const)
{
    CTaskService* const service = CTaskService::instance();
    // The member function passed in decides the kind. Stories without a definition stay, as their
    // kind is unknown. Pointers to running stories may dangle after this.
    const size_t ended = std::erase_if(service->getCurrStories(),
                                       [&](const StoryData& story)
                                       {
                                           const TaskData* const task = service->getStoryData(story.id);
                                           return task && (task->*isOfKind)();
                                       });
    if (ended)
        CTaskTableLayer::reloadOnScreen();
}
}

void CTaskService::startTimeMachineCountting()
{
    m_timeMachineSeconds = getTimeMachineTimeLeft();
    scheduler()->schedule({this, &CTaskService::updateTimeMachine}, 1);
}

void CTaskService::stopTimeMachineCountting()
{
    // Must name the same object and method as the schedule call, as this pair identifies the
    // timer.
    scheduler()->unschedule({this, &CTaskService::updateTimeMachine});
}

void CTaskService::startStarrySkyCountting()
{
    m_starrySkySeconds = getStarrySkyTimeLeft();
    scheduler()->schedule({this, &CTaskService::updateStarrySky}, 1);
}

void CTaskService::stopStarrySkyCountting()
{
    scheduler()->unschedule({this, &CTaskService::updateStarrySky});
}

void CTaskService::updateTimeMachine(float)
{
    const bool isHome = GlobalData::instance()->isMyFarm();
    // Starting from 2, the ticks see 2, 1 and 0, so the third one ends the stories. A start from
    // -1 ends them at the first tick. On another farm the test stops before the decrement, and the
    // countdown ends without removing anything.
    if (isHome && m_timeMachineSeconds-- > 0)
        return;
    stopTimeMachineCountting();
    if (isHome)
        endStories(&TaskData::isTimeMachineStory);
}

void CTaskService::updateStarrySky(float)
{
    const bool isHome = GlobalData::instance()->isMyFarm();
    if (isHome && m_starrySkySeconds-- > 0)
        return;
    stopStarrySkyCountting();
    if (isHome)
        endStories(&TaskData::isStarrySkyStory);
}

int CTaskService::getTimeMachineTimeLeft()
{
    return askTimeMachine("time_machine_taskTimeLeft");
}

int CTaskService::getStarrySkyTimeLeft()
{
    // Unlike the time machine's questions, this one is asked without the two checks in
    // askTimeMachine.
    return CLuaHelper::askInt("more_activities/controller.lua", "starry_sky_timeLeft", {}, noAnswer);
}

int CTaskService::getNextTimeMachineStartId(int startId)
{
    return askTimeMachine("time_machine_next_startId", {startId});
}

int CTaskService::getTimeMachineStoryStartId()
{
    return askTimeMachine("time_machine_taskGetStartID");
}

int CTaskService::getTimeMachineDaysLeft()
{
    return askTimeMachine("time_machine_taskRemainDays");
}

int CTaskService::isLastTaskInStageOfTimemachine(int storyId)
{
    return askTimeMachine("time_machine_islastTaskInStage", {storyId});
}

int CTaskService::popGalleryLayerWithTimeMachineShowing()
{
    return askTimeMachine("openGalleryForTimeMachine");
}

int CTaskService::getTimeMachineProgressRate()
{
    return askTimeMachine("time_machine_getProgressRate");
}
