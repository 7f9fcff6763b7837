#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/FarmScene/SceneType.h"
#include "Game/Task/CTaskService.h"
#include "Game/Task/Story/TaskData.h"
#include "Game/Task/UI/CTaskDetailLayer.h"

using engine::ScriptClass;

static const auto subTaskBinding = ScriptClass<SubTaskData, DataBase>("Game", "SubTaskData")
                                       .method("getStoryId", &SubTaskData::getStoryId)
                                       .method("getId", &SubTaskData::getId)
                                       .method("getAction", &SubTaskData::getAction)
                                       .method("getCategory", &SubTaskData::getCategory)
                                       .method("getType", &SubTaskData::getType)
                                       .method("getTotal", &SubTaskData::getTotal)
                                       .method("getFilter", &SubTaskData::getFilter)
                                       .method("getProperties", &SubTaskData::getProperties)
                                       .method("getSpendRp", &SubTaskData::getSpendRp)
                                       .method("getIconUrl", &SubTaskData::getIconUrl)
                                       .method("getText", &SubTaskData::getText)
                                       .method("getShowMe", &SubTaskData::getShowMe);

static const auto taskBinding = ScriptClass<TaskData, DataBase>("Game", "TaskData")
                                    .method("getId", &TaskData::getId)
                                    .method("getTitle", &TaskData::getTitle)
                                    .method("getDescription", &TaskData::getDescription)
                                    .method("getHint", &TaskData::getHint)
                                    .method("getStoryType", &TaskData::getStoryType)
                                    .method("getNPC", &TaskData::getNPC)
                                    .method("getSceneMask", &TaskData::getSceneMask)
                                    .method("getSubTaskData", &TaskData::getSubTaskData)
                                    .method("getSubTaskDataCount", &TaskData::getSubTaskDataCount);

static const auto serviceBinding =
    ScriptClass<CTaskService, engine::Object>("Game", "CTaskService")
        .function("instance", &CTaskService::instance)
        .method("getStoryData", [](CTaskService& tasks, const std::string& id) { return tasks.getStoryData(id); })
        .method("getStoryDict", &CTaskService::getStoryDict)
        .method("getCurrStoryCount", &CTaskService::getCurrStoryCount)
        .method("getCurrStoriesByScene", [](CTaskService& tasks, engine::Array* ids, int scene)
                { tasks.getCurrStoriesByScene(ids, static_cast<SceneType>(scene)); })
        .method("isStoryActivated",
                [](CTaskService& tasks, const std::string& id) { return tasks.isStoryActivated(id); })
        .method("hasTaskIntroductionShown", &CTaskService::hasTaskIntroductionShown)
        .method("setTaskIntroductionShown", &CTaskService::setTaskIntroductionShown, true)
        .method("arrowCurrentTasks", &CTaskService::arrowCurrentTasks)
        .method("insertToCurrentStories", &CTaskService::insertToCurrentStories)
        .method("removeCurrentStories", &CTaskService::removeCurrentStories)
        .method("requestFinishTask", &CTaskService::requestFinishTask)
        .method("addTaskRewards", &CTaskService::addTaskRewards)
        .method("signalTaskEvent", [](CTaskService& tasks, const std::string& action, const std::string& item,
                                      int count, const std::string& properties)
                { tasks.signalTaskEvent(action.c_str(), item.c_str(), count, properties.c_str()); });

static const auto detailsBinding =
    ScriptClass<CTaskDetailLayer, engine::Layer>("Game", "CTaskDetailLayer")
        .function("create", &CTaskDetailLayer::create)
        .method("setupTask", [](CTaskDetailLayer& panel, const std::string& id) { panel.setupTask(id); })
        .method("setShowInQueue", &CTaskDetailLayer::setShowInQueue)
        .method("setIsComeBack", &CTaskDetailLayer::setIsComeBack)
        .method("getCurrTask", &CTaskDetailLayer::getCurrTask);
