#pragma once

#include "Game/Progress/Stories/Story/StoryData.h"

#include <memory>
#include <string>
#include <vector>

namespace engine
{
class Array;
class Dictionary;
}

namespace Zentik
{
class IDataObject;
}

class CMaterialTapTipsLayer;
class CTaskListener;
class ISubTaskProgressHandler;
class SubTaskData;
enum SceneType : int;

// Where the button of a subtask leads.

inline constexpr int kTagGotoBarn = 0;
inline constexpr int kTagGotoShop = 1;
inline constexpr int kTagGoGiftBox = 2;
inline constexpr int kTagSkipWithRp = 3;
inline constexpr int kTagAskGift = 4;
inline constexpr int kTagUseGift = 5;
inline constexpr int kTagCraft = 6;
inline constexpr int kTagProcess = 7;
inline constexpr int kTagBeautyProduce = 10;
inline constexpr int kTagRecycle = 12;
inline constexpr int kTagGotoFarm = 13;
inline constexpr int kTagGotoShopForProducer = 14;
inline constexpr int kTagPlow = 21;
inline constexpr int kTagGotoLabBarn = 22;
inline constexpr int kTagFireStove = 23;
inline constexpr int kTagFinishOrder = 25;
inline constexpr int kTagShowMe = 1000; ///< and the number of the guide, from 1
inline constexpr int kTagLastGuide = 20000;

/// Tells whether a running story has this id.
struct CStoryPredicate
{
    explicit CStoryPredicate(int id) : storyId(id) {}
    bool operator()(const StoryData& story) const;

    int storyId;
};

/// Owns the player's running stories, the definitions of all stories, and what follows when one is finished.
class CTaskService : public engine::Object
{
public:
    static CTaskService* instance();
    CTaskService();
    ~CTaskService() override;

    /// While set, the next list of running stories is taken.
    virtual bool getIsReloading() const { return m_isReloading; }
    virtual void setIsReloading(bool reloading) { m_isReloading = reloading; }

    // Definitions

    /// Null for an unknown story.
    TaskData* getStoryData(int storyId) const;
    TaskData* getStoryData(const std::string& storyId) const;
    /// TaskData by story id.
    engine::Dictionary* getStoryDict() const;
    engine::Dictionary* getStoryLangDict();
    void clearStoryLangDict();
    bool isStoryActivated(int storyId) const;
    bool isStoryActivated(const std::string& storyId) const;

    // Running stories, the highest order first

    std::vector<StoryData>& getCurrStories() { return m_currStories; }
    int getCurrStoryCount() const { return static_cast<int>(m_currStories.size()); }
    /// Null past either end.
    StoryData* getCurrStory(int index);
    /// Looks through the expansion and unlock stories too.
    StoryData* getStory(int storyId);
    StoryData* getStory(const std::string& storyId);
    /// True for a story that doesn't run.
    bool isTaskFinished(int storyId) const;
    /// Appends those that the farm shows: the present one, or another.
    std::vector<StoryData>& getCurrStoriesByScene(std::vector<StoryData>& stories) const;
    std::vector<StoryData>& getCurrStoriesByScene(std::vector<StoryData>& stories, SceneType scene) const;
    /// Their ids.
    void getCurrStoriesByScene(engine::Array* ids, SceneType scene) const;
    int getFinishedSubTaskNum(int storyId, int& subTaskCount);

    /// The signal tells the HUD of the new story.
    void insertToCurrentStories(int storyId, bool signal);
    void pushStoryBack(const StoryData& story);
    void removeCurrentStories(int storyId);
    void clear();
    /// Lets the HUD mark all running stories as new.
    void arrowCurrentTasks();

    ExpandStoryData& getCurrExpandStory() { return m_currExpandStory; }
    ExpandStoryData& getCurrExpandBlockStory() { return m_currExpandBlockStory; }
    std::vector<UnlockStoryData>& getSFUnlockStory() { return m_sfUnlockStories; }
    /// Null past the end.
    UnlockStoryData* getSFUnlockStory(int index);

    // From the server

    void onGotTaskData(const std::vector<StoryData>& stories);
    void onGotSFUnlockStoryData(const std::vector<UnlockStoryData>& stories);
    /// Which story begins when a machine is built.
    void parseMachineStory(Zentik::IDataObject* data);
    void onMachineFinishBuilding(const std::string& machineId);

    // Introductions that were shown, by story id

    bool hasTaskIntroductionShown(const std::string& key) const;
    void setTaskIntroductionShown(const std::string& key, bool shown = true);
    std::map<std::string, bool>& getTaskIntroductionHasShowed() { return m_introductionsShown; }
    std::map<std::string, bool>& taskIntroductionHasShowed() { return m_introductionsShown; }

    // Finishing

    void requestFinishTask(int storyId);
    /// Fills a subtask: with gifts when there are any, else for premium currency, whose price comes back in `cost`.
    /// False when the player has too little.
    bool requestSkipTaskWithRP(ISubTaskProgressHandler* handler, SubTaskData* subTask, const std::string& storyId,
                               int& cost, bool& storyFinished, bool fullPrice = false, int gifts = 0,
                               bool noFinishCheck = false);
    void addTaskRewards(int storyId);
    /// Appends the rewarded items of this type and kind. True when the list isn't empty.
    bool getRewardId(int storyId, std::vector<int>& ids, const std::string& type, const std::string& kind);
    /// Tells tasks, achievements and activities of something that the player did.
    void signalTaskEvent(const char* action, const char* item, int count, const char* properties);
    CTaskListener* getListener() const { return m_listener.get(); }

    // Stories that end with time. The scripts know when; -1 when they don't answer.

    void startTimeMachineCountting();
    void stopTimeMachineCountting();
    void startStarrySkyCountting();
    void stopStarrySkyCountting();
    int getTimeMachineTimeLeft();
    int getStarrySkyTimeLeft();
    int getNextTimeMachineStartId(int startId);
    int getTimeMachineStoryStartId();
    int getTimeMachineDaysLeft();
    int isLastTaskInStageOfTimemachine(int storyId);
    int popGalleryLayerWithTimeMachineShowing();
    int getTimeMachineProgressRate();

    // The buttons of subtasks

    /// The button's text. Null is no button, and leaves the tag alone.
    const char* getSubTaskGotoString(SubTaskData* subTask, int& tag);
    /// False when the panel must show the subtask again.
    bool subTaskGoto(SubTaskData* subTask, int tag);
    /// What the subtask is about, or -1.
    int getItemId(SubTaskData* subTask);
    std::string getSubTaskProgressString(SubTaskData* subTask, int collected);
    /// Explains what a subtask needs; its position begins at 0. May be null.
    CMaterialTapTipsLayer* getMaterialTapTipsLayer(int storyId, int position);

private:
    void updateTimeMachine(float);
    void updateStarrySky(float);

    std::map<std::string, std::string> m_machineStories; ///< story by machine
    std::map<std::string, bool> m_introductionsShown;
    std::vector<StoryData> m_currStories;
    ExpandStoryData m_currExpandStory;
    ExpandStoryData m_currExpandBlockStory;
    std::vector<UnlockStoryData> m_sfUnlockStories;
    engine::Ref<engine::Dictionary> m_storyDict;
    engine::Ref<engine::Dictionary> m_storyLangDict;
    bool m_isReloading = true;
    int m_timeMachineSeconds = 0; ///< left when the countdown last ran
    int m_starrySkySeconds = 0;
    std::unique_ptr<CTaskListener> m_listener;
};
