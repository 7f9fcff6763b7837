/*
 * Registers the task data classes and the task service with the script layer, all under the name
 * "Game". Each chain initialises a static constant, so the calls run during static initialisation,
 * from top to bottom, and nobody has to call a setup function. The constants themselves are not
 * read; they are there to make the chains run. Script starts at CTaskService, through its instance
 * function, and the data classes beside it give script the getters for the objects it is handed.
 * Methods are bound by address where the C++ signature suits script, and through a lambda where
 * arguments or results need converting.
 */
#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/FarmScene/SceneType.h"
#include "Game/Task/CTaskService.h"
#include "Game/Task/Story/TaskData.h"
#include "Game/UI/Tip/CMaterialTapTipsLayer.h"

#include <tuple>

using engine::ScriptClass;

// Script gets getters here and no constructor, so this binding lets it read a subtask but not
// build or change one.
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

// The one class here that script may construct itself. It is also passed by value: getStory in the
// service binding below hands out whole StoryData objects, so the type has to stay copyable and
// default constructible.
static const auto storyBinding = ScriptClass<StoryData>("Game", "StoryData")
                                     .constructor<>()
                                     .method("getId", &StoryData::getId)
                                     .method("getCollected", &StoryData::getCollected);

// A bare member address works only while the method has a single overload, since the template has
// nothing to choose by. Whoever adds an overload to one of these getters has to bind it through a
// cast or a lambda.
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

// The instance accessor is static and goes in with function, while the rest take the service as
// their object. Lambdas that repeat a call with plain arguments let C++ pick the overload. The one
// for getCurrStoriesByScene casts an int to SceneType without a range check, so script must pass a
// number that the enum knows.
static const auto serviceBinding =
    ScriptClass<CTaskService, engine::Object>("Game", "CTaskService")
        .function("instance", &CTaskService::instance)
        .method("getStoryData", [](CTaskService& tasks, const std::string& id) { return tasks.getStoryData(id); })
        .method("getStory", // a copy, since stories come and go
                [](CTaskService& tasks, const std::string& id)
                {
                    // One lookup serves both the test and the copy, and the pointer isn't used
                    // after the lambda returns.
                    const StoryData* const story = tasks.getStory(id);
                    // An id without a story gives a default-built StoryData, so script gets an
                    // object in either case and can't tell a missing story by testing for nil.
                    return story ? *story : StoryData();
                })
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
        .method("getMaterialTapTipsLayer", &CTaskService::getMaterialTapTipsLayer)
        .method("getSubTaskProgressString", &CTaskService::getSubTaskProgressString)
        .method("subTaskGoto", &CTaskService::subTaskGoto)
        .method("getItemId", &CTaskService::getItemId)
        .method("getSubTaskGotoString",
                [](CTaskService& tasks, SubTaskData* subTask)
                {
                    // Script has no reference parameters, so the tag is collected in a local and
                    // returned. The start value of -1 gives script a defined number even if the
                    // call leaves the tag alone.
                    int tag = -1;
                    // The call stands on its own line because the order in which arguments are
                    // evaluated isn't fixed: inside the tuple expression the tag could be copied
                    // before the call had set it.
                    const char* const text = tasks.getSubTaskGotoString(subTask, tag);
                    // Building a std::string from null is undefined, hence the test. The tuple
                    // holds its own string and int, not references to the locals. A null text with
                    // an untouched tag comes out as an empty string and -1.
                    return std::tuple(std::string(text ? text : ""), tag);
                })
        .method("requestFinishTask", &CTaskService::requestFinishTask)
        .method("addTaskRewards", &CTaskService::addTaskRewards)
        .method("signalTaskEvent", [](CTaskService& tasks, const std::string& action, const std::string& item,
                                      int count, const std::string& properties)
                { tasks.signalTaskEvent(action.c_str(), item.c_str(), count, properties.c_str()); });

// Besides getters, this class gives script addRewards, so a rewards object isn't purely something
// to read.
static const auto rewardsBinding = ScriptClass<RewardsData, DataBase>("Game", "RewardsData")
                                       .method("getCoins", &RewardsData::getCoins)
                                       .method("getExperience", &RewardsData::getExperience)
                                       .method("getOP", &RewardsData::getOP)
                                       .method("getRewardPoints", &RewardsData::getRewardPoints)
                                       .method("getGas", &RewardsData::getGas)
                                       .method("getDescription", &RewardsData::getDescription)
                                       .method("getWillShare", &RewardsData::getWillShare)
                                       .method("addRewards", &RewardsData::addRewards);

// Both getters share their names with those of TaskData, which does no harm, as each chain
// registers methods for its own class.
static const auto resultsBinding = ScriptClass<ResultsData, DataBase>("Game", "ResultsData")
                                       .method("getTitle", &ResultsData::getTitle)
                                       .method("getDescription", &ResultsData::getDescription);

// Getters only, like ResultsData above.
static const auto expandBinding = ScriptClass<ExpandData, DataBase>("Game", "ExpandData")
                                      .method("getIdExpandTo", &ExpandData::getIdExpandTo)
                                      .method("getCoins", &ExpandData::getCoins)
                                      .method("getSize", &ExpandData::getSize);
