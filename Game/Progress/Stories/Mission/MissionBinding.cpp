/*
 * Makes the limited missions usable from scripts: the mission itself, the state of new stories,
 * the context that answers questions about stories, and the controller that counts time and
 * fetches rewards. The bindings are static objects, so they are set up during static
 * initialization and nothing here has to be called. A script starts from a controller, takes its
 * context and reaches the missions through that. Where a C++ method has several overloads,
 * overload picks one by its parameter type; where its shape doesn't suit a script, a lambda or
 * getStories wraps it.
 */
#include "Engine/Script/ScriptClass.h"
#include "Game/Progress/Stories/Mission/CTLMissionController.h"
#include "Game/Progress/Stories/Mission/CTLMissionData.h"
#include "Game/Progress/Stories/Story/StoryData.h"

#include <string>
#include <vector>

using engine::overload;
using engine::ScriptClass;

// The names in quotes are what scripts call, so renaming one breaks scripts even though the C++
// code still compiles. Scripts can change just two things through this binding, the finished flag
// and the showing flag; the id, the times, the level and the other values are for reading.
static const auto missionBinding =
    ScriptClass<CTLMissionData, engine::Object>("Game", "CTLMissionData")
        .method("getId", &CTLMissionData::getId)
        .method("getStartId", &CTLMissionData::getStartId)
        .method("getStartTime", &CTLMissionData::getStartTime)
        .method("getEndTime", &CTLMissionData::getEndTime)
        .method("getAcceptLevel", [](CTLMissionData& mission) { return mission.getAcceptLevel(); })
        .method("getStoryPosition", &CTLMissionData::getStoryPosition)
        .method("getGallerySet", &CTLMissionData::getGallerySet)
        .method("getUseNewPanel", &CTLMissionData::getUseNewPanel)
        .method("getAllTaskFinished", &CTLMissionData::getAllTaskFinished)
        .method("setAllTaskFinished", &CTLMissionData::setAllTaskFinished)
        .method("getStoryType", &CTLMissionData::getStoryType)
        .method("getIsShowingNow", &CTLMissionData::getIsShowingNow)
        .method("setIsShowingNow", &CTLMissionData::setIsShowingNow);

// Both flags are bound as fields, so a script uses them without a call, unlike the values of a
// mission.
static const auto stateBinding = ScriptClass<LimiteStoryState>("Game", "LimiteStoryState")
                                     .field("hasNewStory", &LimiteStoryState::hasNewStory)
                                     .field("hasNewCollectStory", &LimiteStoryState::hasNewCollectStory);

namespace
{
/// Scripts get the running stories as a list.
template <auto addStories> std::vector<StoryData> getStories(CTLMissionContext& context)
{
    // The context's methods put their stories into a vector that the caller passes in, which a
    // script can't easily do. This wrapper owns the vector and returns it instead. The method is a
    // template argument, so each use below yields a plain function of its own that needs no
    // captured state. A method bound this way must take nothing but the vector.
    std::vector<StoryData> stories;
    (context.*addStories)(stories);
    return stories;
}
}

// A story's id may be a number or a text everywhere.

static const auto contextBinding =
    ScriptClass<CTLMissionContext>("Game", "CTLMissionContext")
        .method("getTLMissionDataList", &CTLMissionContext::getTLMissionDataList)
        .method("getOldMissionList", &CTLMissionContext::getOldMissionList)
        .method("getLimiteStory", overload<int>(&CTLMissionContext::getLimiteStory))
        .method("getLimitedStoryStartId", overload<int>(&CTLMissionContext::getLimitedStoryStartId))
        .method("isLimitedStory", overload<int>(&CTLMissionContext::isLimitedStory))
        .method("isCollectStory", overload<int>(&CTLMissionContext::isCollectStory))
        .method("isCollectStory", overload<engine::String*>(&CTLMissionContext::isCollectStory))
        .method("isAvailableLimiteStory", &CTLMissionContext::isAvailableLimiteStory)
        .method("isAvailableCollectStory", &CTLMissionContext::isAvailableCollectStory)
        .method("canDoTaskProgress", &CTLMissionContext::canDoTaskProgress)
        .method("userLevelAvailable", &CTLMissionContext::userLevelAvailable)
        .method("shouldShowEntry", &CTLMissionContext::shouldShowEntry)
        .method("onTaskFinished", &CTLMissionContext::onTaskFinished)
        .method("onFinishCollectStory", &CTLMissionContext::onFinishCollectStory)
        .method("checkLimiteStoryState", &CTLMissionContext::checkLimiteStoryState)
        .method("showNewLimiteStory", &CTLMissionContext::showNewLimiteStory)
        .method("timeMachineStory", getStories<&CTLMissionContext::timeMachineStory>)
        .method("starrySkyStory", getStories<&CTLMissionContext::starrySkyStory>)
        .method("normalStorys", getStories<&CTLMissionContext::normalStorys>)
        .method("limitedStorys", getStories<&CTLMissionContext::limitedStorys>)
        .method("limitStorysWithoutCollectStorys", getStories<&CTLMissionContext::limitStorysWithoutCollectStorys>)
        .method("limitedStorysShowing", getStories<&CTLMissionContext::limitedStorysShowing>)
        .method("limiteCollectStorysShowing", getStories<&CTLMissionContext::limiteCollectStorysShowing>)
        .method("countLimitedStory", &CTLMissionContext::countLimitedStory)
        .method("countLimitedStoryWitoutCollectStory", &CTLMissionContext::countLimitedStoryWitoutCollectStory)
        .method("countAvailableLimitedStory", &CTLMissionContext::countAvailableLimitedStory)
        .method("countCurStorys", &CTLMissionContext::countCurStorys)
        .method("reorderStorys", &CTLMissionContext::reorderStorys);

// getremainDays is bound for a number, a C++ text and an engine::String, so a script may pass
// whichever it holds. transformRemainTime is static in C++; the lambda accepts a controller and
// ignores it, which lets scripts call it like the other methods.
static const auto controllerBinding =
    ScriptClass<CTLMissionController, engine::Object>("Game", "CTLMissionController")
        .method("getContext", &CTLMissionController::getContext)
        .method("initRemianDays", &CTLMissionController::initRemianDays)
        .method("getremainDays", overload<int>(&CTLMissionController::getremainDays))
        .method("getremainDays",
                [](CTLMissionController& missions, const std::string& storyIdOrType)
                {
                    // The text may be a story's id or its type, and the two C++ overloads tell
                    // them apart: std::string is tried first, const char* second. Only -1 leads on
                    // to the second call, so 0 days from the first is a valid answer and is
                    // returned as it is. When the first gives -1, the script gets whatever the
                    // second returns, so c_str() must stay: without it the same overload would run
                    // twice.
                    const int days = missions.getremainDays(storyIdOrType);
                    return days == -1 ? missions.getremainDays(storyIdOrType.c_str()) : days;
                })
        .method("getremainDays", overload<engine::String*>(&CTLMissionController::getremainDays))
        .method("transformRemainTime",
                [](CTLMissionController&, int seconds) { return CTLMissionController::transformRemainTime(seconds); })
        .method("startCounting", &CTLMissionController::startCounting)
        .method("stopCounting", &CTLMissionController::stopCounting)
        .method("startCountCollectStory", &CTLMissionController::startCountCollectStory)
        .method("stopCountCollectStory", &CTLMissionController::stopCountCollectStory)
        .method("removeLimitedStory", &CTLMissionController::removeLimitedStory)
        .method("finishCollectStory", &CTLMissionController::finishCollectStory)
        .method("requestGetRewards", &CTLMissionController::requestGetRewards);
