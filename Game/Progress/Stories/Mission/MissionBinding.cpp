#include "Engine/Script/ScriptClass.h"
#include "Game/Progress/Stories/Mission/CTLMissionController.h"
#include "Game/Progress/Stories/Mission/CTLMissionData.h"

using engine::ScriptClass;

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

static const auto contextBinding =
    ScriptClass<CTLMissionContext>("Game", "CTLMissionContext")
        .method("getTLMissionDataList", &CTLMissionContext::getTLMissionDataList)
        .method("getOldMissionList", &CTLMissionContext::getOldMissionList)
        .method("getLimiteStory", [](CTLMissionContext& context, int id) { return context.getLimiteStory(id); })
        .method("isLimitedStory", [](CTLMissionContext& context, int id) { return context.isLimitedStory(id); })
        .method("isCollectStory", [](CTLMissionContext& context, int id) { return context.isCollectStory(id); })
        .method("shouldShowEntry", &CTLMissionContext::shouldShowEntry);

static const auto controllerBinding =
    ScriptClass<CTLMissionController, engine::Object>("Game", "CTLMissionController")
        .method("getContext", &CTLMissionController::getContext)
        .method("getremainDays", [](CTLMissionController& missions, int id) { return missions.getremainDays(id); })
        .method("startCounting", &CTLMissionController::startCounting)
        .method("stopCounting", &CTLMissionController::stopCounting)
        .method("finishCollectStory", &CTLMissionController::finishCollectStory);
