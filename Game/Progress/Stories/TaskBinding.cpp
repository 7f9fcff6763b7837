/*
 * Registers the story classes with the script engine under "Game", so that scripts can read
 * stories, count progress and call CTaskService. Methods whose signature suits scripts are bound
 * directly; lambdas adapt the others, turning pointers to stories into copies and output
 * parameters into tuples. Progress goes through ScriptProgress: a script builds one from a
 * StoryData, passes it to the listener or to a paid skip, and reads the result back from it.
 */
#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Farm/Scene/SceneType.h"
#include "Game/Progress/Stories/CStoryDataSubTaskProgressHandler.h"
#include "Game/Progress/Stories/CTaskListener.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/RemainTime.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/UI/Tip/CMaterialTapTipsLayer.h"

#include <string>
#include <tuple>
#include <vector>

using engine::ScriptClass;

namespace
{
/// Stories come and go, so scripts get their own record. An empty one stands for a story that doesn't run.
template <class Story> Story copyOf(const Story* story)
{
    // The result is a value, so it stays usable after the service drops the story. It has the type
    // that the pointer is declared with: through a StoryData pointer, the extra members of a
    // derived story aren't copied. The null case needs a default constructor.
    return story ? *story : Story();
}

/// The ids of the stories whose introduction was shown.
std::vector<std::string> getShownIntroductions(CTaskService& tasks)
{
    // Entries marked false are left out: from "12" = true and "15" = false a script gets only
    // "12". The list is built anew on each call, and CTaskService binds it under two method names.
    std::vector<std::string> shown;
    for (const auto& [id, isShown] : tasks.getTaskIntroductionHasShowed())
        if (isShown)
            shown.push_back(id);
    return shown;
}

/// The progress in a script's own record.
class ScriptProgress : public CStoryDataSubTaskProgressHandler
{
public:
    // A base is built before the members, so the handler receives the address of m_story while
    // that isn't constructed yet. The handler's constructor may keep the pointer but must not read
    // through it; the story is copied in right after.
    explicit ScriptProgress(const StoryData& story) : CStoryDataSubTaskProgressHandler(&m_story), m_story(story) {}

private:
    // The handler's pointer leads here, so this copy has to live as long as the handler does;
    // being a member ensures that.
    StoryData m_story;
};
}

// The -1 is the capacity when a script gives none, the same default that TaskData declares.
// getProperties and isUseAllRp are bound without a setter.
static const auto subTaskBinding = ScriptClass<SubTaskData, DataBase>("Game", "SubTaskData")
                                       .constructor<int>(-1)
                                       .method("getStoryId", &SubTaskData::getStoryId)
                                       .method("setStoryId", &SubTaskData::setStoryId)
                                       .method("getId", &SubTaskData::getId)
                                       .method("setId", &SubTaskData::setId)
                                       .method("getAction", &SubTaskData::getAction)
                                       .method("setAction", &SubTaskData::setAction)
                                       .method("getCategory", &SubTaskData::getCategory)
                                       .method("setCategory", &SubTaskData::setCategory)
                                       .method("getType", &SubTaskData::getType)
                                       .method("setType", &SubTaskData::setType)
                                       .method("getTotal", &SubTaskData::getTotal)
                                       .method("setTotal", &SubTaskData::setTotal)
                                       .method("getFilter", &SubTaskData::getFilter)
                                       .method("setFilter", &SubTaskData::setFilter)
                                       .method("getProperties", &SubTaskData::getProperties)
                                       .method("getSpendRp", &SubTaskData::getSpendRp)
                                       .method("setSpendRp", &SubTaskData::setSpendRp)
                                       .method("isUseAllRp", &SubTaskData::isUseAllRp)
                                       .method("getIconUrl", &SubTaskData::getIconUrl)
                                       .method("setIconUrl", &SubTaskData::setIconUrl)
                                       .method("getText", &SubTaskData::getText)
                                       .method("setText", &SubTaskData::setText)
                                       .method("getShopping", &SubTaskData::getShopping)
                                       .method("setShopping", &SubTaskData::setShopping)
                                       .method("getGoGiftBox", &SubTaskData::getGoGiftBox)
                                       .method("setGoGiftBox", &SubTaskData::setGoGiftBox)
                                       .method("getShowMe", &SubTaskData::getShowMe)
                                       .method("setShowMe", &SubTaskData::setShowMe);

static const auto nextTaskBinding = ScriptClass<NextTaskData, DataBase>("Game", "NextTaskData")
                                        .constructor<int>(-1)
                                        .method("getId", &NextTaskData::getId)
                                        .method("setId", &NextTaskData::setId);

static const auto storyBinding = ScriptClass<StoryData>("Game", "StoryData")
                                     .constructor<>()
                                     .method("getId", &StoryData::getId)
                                     .method("getCollected", &StoryData::getCollected)
                                     .method("copyStoryData", &StoryData::copyStoryData);

// Statics in one source file are initialised from top to bottom, so StoryData is registered by the
// time this names it as its base. Moving this above storyBinding would reverse that order.
static const auto expandStoryBinding = ScriptClass<ExpandStoryData, StoryData>("Game", "ExpandStoryData")
                                           .constructor<>()
                                           .method("toNext", &ExpandStoryData::toNext);

static const auto unlockStoryBinding = ScriptClass<UnlockStoryData, ExpandStoryData>("Game", "UnlockStoryData")
                                           .constructor<>()
                                           .method("isStorySkip", &UnlockStoryData::isStorySkip)
                                           .method("setHistory", &UnlockStoryData::setHistory);

static const auto timeBinding = ScriptClass<RemainTime>("Game", "RemainTime")
                                    .constructor<>()
                                    .field("days", &RemainTime::days)
                                    .field("hours", &RemainTime::hours)
                                    .field("minutes", &RemainTime::minutes)
                                    .field("seconds", &RemainTime::seconds);

// Scripts read the definition of a story here, not its progress. getSubTaskData takes positions
// from 0 to getSubTaskDataCount() - 1 and gives null beyond: with 3 parts, 2 is the last valid
// one. It and getExpandData return pointers to objects that the story holds, not copies.
// getExpandData is null whenever isExpandStory is false, so scripts have to test it before use.
static const auto taskBinding = ScriptClass<TaskData, DataBase>("Game", "TaskData")
                                    .constructor<int>(-1)
                                    .method("getId", &TaskData::getId)
                                    .method("setId", &TaskData::setId)
                                    .method("getTitle", &TaskData::getTitle)
                                    .method("setTitle", &TaskData::setTitle)
                                    .method("getDescription", &TaskData::getDescription)
                                    .method("setDescription", &TaskData::setDescription)
                                    .method("getHint", &TaskData::getHint)
                                    .method("setHint", &TaskData::setHint)
                                    .method("getFeedUrl", &TaskData::getFeedUrl)
                                    .method("setFeedUrl", &TaskData::setFeedUrl)
                                    .method("getStoryType", &TaskData::getStoryType)
                                    .method("setStoryType", &TaskData::setStoryType)
                                    .method("getOpengraphDesc", &TaskData::getOpengraphDesc)
                                    .method("getNPC", &TaskData::getNPC)
                                    .method("setNPC", &TaskData::setNPC)
                                    .method("getSceneMask", &TaskData::getSceneMask)
                                    .method("getSubTaskData", &TaskData::getSubTaskData)
                                    .method("getSubTaskDataCount", &TaskData::getSubTaskDataCount)
                                    .method("getExpandData", &TaskData::getExpandData)
                                    .method("isExpandStory", &TaskData::isExpandStory);

// Scripts see this under the name of the C++ base class, but what they build is a ScriptProgress
// with its own record. getData returns a copy, so editing that copy doesn't change the counts;
// setCollected and addCollected are the way to do so.
static const auto progressBinding =
    ScriptClass<ScriptProgress>("Game", "CStoryDataSubTaskProgressHandler")
        .constructor<const StoryData&>()
        .method("setCollected", &ScriptProgress::setCollected)
        .method("addCollected", &ScriptProgress::addCollected)
        .method("getCollected", &ScriptProgress::getCollected)
        .method("getData", [](const ScriptProgress& progress) { return copyOf(progress.getData()); });

// No constructor is bound, so scripts can't create a listener through this class.
// updateSubTaskProgress passes the address of the script's own handler on, so what is counted
// through it lands in the script's record. A null subTask gives false without reaching the
// listener.
static const auto listenerBinding =
    ScriptClass<CTaskListener>("Game", "CTaskListener")
        .method("updateExpandTaskProgress", &CTaskListener::updateExpandTaskProgress)
        .method("updateSubTaskProgress",
                [](CTaskListener& listener, ScriptProgress& progress, SubTaskData* subTask, const QMEvent& event)
                { return subTask && listener.updateSubTaskProgress(&progress, subTask, event); });

// Exports the C++ constants themselves, so scripts that use the names follow when a value changes.
// A new tag needs a line here before scripts can name it.
static const auto tagBinding = engine::ScriptGlobals("Game")
                                   .constant("kTagGotoBarn", kTagGotoBarn)
                                   .constant("kTagGotoShop", kTagGotoShop)
                                   .constant("kTagGoGiftBox", kTagGoGiftBox)
                                   .constant("kTagSkipWithRp", kTagSkipWithRp)
                                   .constant("kTagAskGift", kTagAskGift)
                                   .constant("kTagUseGift", kTagUseGift)
                                   .constant("kTagCraft", kTagCraft)
                                   .constant("kTagProcess", kTagProcess)
                                   .constant("kTagBeautyProduce", kTagBeautyProduce)
                                   .constant("kTagRecycle", kTagRecycle)
                                   .constant("kTagGotoFarm", kTagGotoFarm)
                                   .constant("kTagGotoShopForProducer", kTagGotoShopForProducer);

// Here std::vector(...) builds a new list, so a script can loop over it while the service adds or
// removes stories. getSFUnlockStory is bound twice: with an index it gives one story as a copy,
// without one the whole list. signalTaskEvent passes c_str() pointers that are valid only as long
// as the strings of the call. Values that follow a bound function, such as the true of
// setTaskIntroductionShown, are defaults for its last arguments.
static const auto serviceBinding =
    ScriptClass<CTaskService, engine::Object>("Game", "CTaskService")
        .function("instance", &CTaskService::instance)
        .method("getStoryData", [](CTaskService& tasks, const std::string& id) { return tasks.getStoryData(id); })
        .method("getStory", [](CTaskService& tasks, const std::string& id) { return copyOf(tasks.getStory(id)); })
        .method("getStoryDict", &CTaskService::getStoryDict)
        .method("getCurrStories", [](CTaskService& tasks) { return std::vector(tasks.getCurrStories()); })
        .method("getCurrStory", [](CTaskService& tasks, int index) { return copyOf(tasks.getCurrStory(index)); })
        .method("getCurrExpandStory", &CTaskService::getCurrExpandStory)
        .method("getSFUnlockStory",
                [](CTaskService& tasks, int index) { return copyOf(tasks.getSFUnlockStory(index)); })
        .method("getSFUnlockStory", [](CTaskService& tasks) { return std::vector(tasks.getSFUnlockStory()); })
        .method("onGotTaskData", &CTaskService::onGotTaskData)
        .method("onGotSFUnlockStoryData", &CTaskService::onGotSFUnlockStoryData)
        .method("getListener", &CTaskService::getListener)
        .method("getFinishedSubTaskNum",
                [](CTaskService& tasks, int storyId)
                {
                    // The service returns one number and writes the other through this variable.
                    // It starts at 0 so that a script gets a defined number even if the call
                    // leaves it alone; with 2 of 3 parts finished the script receives (2, 3).
                    int total = 0;
                    const int finished = tasks.getFinishedSubTaskNum(storyId, total);
                    return std::tuple(finished, total);
                })
        .method("getCurrStoryCount", &CTaskService::getCurrStoryCount)
        .method("getCurrStoriesByScene", [](CTaskService& tasks, engine::Array* ids, int scene)
                { tasks.getCurrStoriesByScene(ids, static_cast<SceneType>(scene)); })
        .method("isStoryActivated",
                [](CTaskService& tasks, const std::string& id) { return tasks.isStoryActivated(id); })
        .method("hasTaskIntroductionShown", &CTaskService::hasTaskIntroductionShown)
        .method("setTaskIntroductionShown", &CTaskService::setTaskIntroductionShown, true)
        .method("getTaskIntroductionHasShowed", getShownIntroductions)
        .method("taskIntroductionHasShowed", getShownIntroductions)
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
                    // This is what a script sees when the service sets no tag.
                    int tag = -1;
                    // A std::string must not be built from a null pointer, so null becomes an
                    // empty text: with neither text nor tag the script gets ("", -1).
                    const char* const text = tasks.getSubTaskGotoString(subTask, tag);
                    return std::tuple(std::string(text ? text : ""), tag);
                })
        .method("requestFinishTask", &CTaskService::requestFinishTask)
        .method(
            "requestSkipTaskWithRP",
            [](CTaskService& tasks, ScriptProgress& progress, SubTaskData* subTask, const std::string& storyId,
               bool fullPrice, int gifts, bool noFinishCheck)
            {
                // The request fills this and storyFinished. Both keep their first values when
                // subTask is null, so the script then receives (false, 0, false), the same answer
                // as for a story that has ended.
                int cost = 0;
                bool storyFinished = false;
                // What is paid for counts in the story that runs, not only in the script's record of it.
                StoryData* const running = tasks.getStory(storyId);
                if (!running && !noFinishCheck)
                    return std::tuple(false, 0, false); // It has ended: nothing is left to pay for.
                // Picks the record in which the payment counts: the running story if there is one,
                // otherwise the script's own, a case that only noFinishCheck lets through. The
                // handler is a local that serves this one request.
                CStoryDataSubTaskProgressHandler handler(running ? running : progress.getData());
                // The null check comes first, so the request never sees a null subTask.
                const bool isDone =
                    subTask && tasks.requestSkipTaskWithRP(&handler, subTask, storyId, cost, storyFinished, fullPrice,
                                                           gifts, noFinishCheck);
                // Looks the story up again instead of using running, since the request may have
                // ended it and left that pointer dangling. If it still runs, its new state is
                // copied into the script's record, which would otherwise show the old counts. If
                // it is gone, the record stays as it is.
                if (const StoryData* const story = tasks.getStory(storyId))
                    progress.getData()->copyStoryData(*story);
                return std::tuple(isDone, cost, storyFinished);
            },
            false, 0, false)
        .method("addTaskRewards", &CTaskService::addTaskRewards)
        .method("signalTaskEvent", [](CTaskService& tasks, const std::string& action, const std::string& item,
                                      int count, const std::string& properties)
                { tasks.signalTaskEvent(action.c_str(), item.c_str(), count, properties.c_str()); });

// Each amount, such as coins or gas, has a getter and a setter here, while getItemsId,
// getDescription and getWillShare come without a setter.
static const auto rewardsBinding = ScriptClass<RewardsData, DataBase>("Game", "RewardsData")
                                       .constructor<int>(-1)
                                       .method("getCoins", &RewardsData::getCoins)
                                       .method("setCoins", &RewardsData::setCoins)
                                       .method("getExperience", &RewardsData::getExperience)
                                       .method("setExperience", &RewardsData::setExperience)
                                       .method("getOP", &RewardsData::getOP)
                                       .method("setOP", &RewardsData::setOP)
                                       .method("getRewardPoints", &RewardsData::getRewardPoints)
                                       .method("setRewardPoints", &RewardsData::setRewardPoints)
                                       .method("getOrderPoints", &RewardsData::getOrderPoints)
                                       .method("setOrderPoints", &RewardsData::setOrderPoints)
                                       .method("getGas", &RewardsData::getGas)
                                       .method("setGas", &RewardsData::setGas)
                                       .method("getItemsId",
                                               [](const RewardsData& rewards)
                                               {
                                                   // getItemsId returns its results through these two
                                                   // references. Starting at 0, they reach the script
                                                   // as (0, 0) if it leaves them alone.
                                                   int id = 0;
                                                   int count = 0;
                                                   rewards.getItemsId(id, count);
                                                   return std::tuple(id, count);
                                               })
                                       .method("getDescription", &RewardsData::getDescription)
                                       .method("getWillShare", &RewardsData::getWillShare)
                                       .method("addRewards", &RewardsData::addRewards);

static const auto resultsBinding = ScriptClass<ResultsData, DataBase>("Game", "ResultsData")
                                       .constructor<int>(-1)
                                       .method("getTitle", &ResultsData::getTitle)
                                       .method("setTitle", &ResultsData::setTitle)
                                       .method("getDescription", &ResultsData::getDescription)
                                       .method("setDescription", &ResultsData::setDescription);

// The order of calls matters to scripts too: getItemCount gives 0 until getItemId has parsed the
// items text. For "101:3", getItemId returns 101 and getItemCount gives 3 from then on. getSize is
// not the raw property either, as a stored 0 reads as 1.
static const auto expandBinding = ScriptClass<ExpandData, DataBase>("Game", "ExpandData")
                                      .constructor<int>(-1)
                                      .method("getIdExpandTo", &ExpandData::getIdExpandTo)
                                      .method("getCoins", &ExpandData::getCoins)
                                      .method("getItemId", &ExpandData::getItemId)
                                      .method("getItemCount", &ExpandData::getItemCount)
                                      .method("getSize", &ExpandData::getSize);
