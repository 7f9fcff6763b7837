#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/Progress/Stories/RemainTime.h"
#include "Game/Progress/Stories/UI/CountdownDigits.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Panel/CBaseLayer.h"
#include "Game/UI/Panel/LayoutMembers.h"

#include <map>
#include <string>
#include <vector>

namespace engine
{
class MenuItem;
}

class CMaterialTapTipsLayer;
class StoryData;
class SubTaskData;
class TaskData;

/// The panel of one running story: its subtasks, what helps with them, and its reward.
class CTaskDetailLayer : public CBaseLayer,
                         public QMAlertWindowDelegate,
                         public engine::has_slots,
                         public engine::AnimationDelegate,
                         public engine::MemberAssigner,
                         public engine::SelectorResolver
{
public:
    static CTaskDetailLayer* create();
    /// Shows a story's panel when its turn comes.
    static void showInQueue(const std::string& storyId);
    CTaskDetailLayer();
    ~CTaskDetailLayer() override;
    bool init() override;

    /// Which story it shows. Null changes nothing.
    void setupTask(StoryData* story);
    void setupTask(const std::string& storyId);
    /// Builds all of it anew.
    void updateTask();
    /// Null for an unknown story.
    TaskData* getCurrTask() const;
    /// Whether the queue of panels shows it.
    void setShowInQueue(bool inQueue) { m_showInQueue = inQueue; }
    /// A story that the player may still refuse.
    void setIsComeBack(bool comeBack) { m_isComeBack = comeBack; }

    void onEnter() override;
    void onExit() override;
    void close() override;
    bool respondToBackBtn() override;
    void internetImageReady(const char* path, const char* name, const char* type) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    void completedAnimationSequenceNamed(const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

    void onTaskChanged(const std::vector<int>& finished, const std::vector<int>& added);
    void onMenuPressed(engine::Object* sender);

    /// Shows the time that the story has left.
    void updateRemainTime(RemainTime time);

    void onSubTaskMenuPressed(engine::Object* sender);

protected:
    void initTitle();
    void initRewardView();
    /// Builds one row; not when the whole story was skipped.
    void setupSubTask(int index, engine::Node* row, bool skip);
    /// Machines work on under the panel, and what they do counts.
    void updateProgress(float);
    void addIcon(const char* path, int index);
    static bool isSpecialFilter(const char* filter);
    void addNpcNode();
    void addHint();
    void addGuideHand();
    void adjustAsComeBack();
    void onMenuItemOk();
    void dropCBTask();
    void onDropCBTask();
    void insertCBTask();
    /// What it costs to skip a subtask now.
    int RCSkipSubTask(int index);
    void skipSubtask();
    engine::Point getAnimationPos(int index) const;

    // What the buttons of the rows do

    void closeAndGoto(engine::Node* button);
    /// What a subtask is about, or null.
    const char* getMaterialId(int index) const;
    CMaterialTapTipsLayer* getMaterialTapTipsLayer(int index);
    CMaterialTapTipsLayer* popTips(int index);
    void adjustTapTipsPosition(CMaterialTapTipsLayer* tips, engine::Touch* touch);

    // Missions

    /// A phase of a mission, which ends with a special reward.
    struct TLSpecialRewardInfo
    {
        engine::Node* node = nullptr;
        int remaining = 0;    ///< stories still to do, the present one included
        int length = 0;       ///< stories
        int storyId = 0;      ///< the last one
        int rewardItemId = 0; ///< 0 for none
        bool done = false;
    };
    void setupForTLMission(TaskData* story);
    void parseTLTask();
    void updateTLTaskView();
    void updateRewardIcon(int index);
    int getSpecialRewardIconID(int storyId);
    void initTimeNode(engine::Node* node);
    void createTimeMachineTimeLabel(TaskData* story);
    void startCounting();
    void stopCounting();
    void updateTimeMachineTimeLabel(float);
    void caculateRemainTime();

private:
    // Children of a row
    static constexpr int rowIconTag = 10001;
    static constexpr int rowHasTipsTag = 10002; ///< shows nothing: with it, a touch on the icon tells what it is

    SubTaskData* getSubTask(int index) const;
    /// What the running story has of a subtask; 0 when it doesn't run.
    int getCollected(int index) const;
    int countFromElsewhere(const SubTaskData& subTask, int collected);
    void addRowButtons(int index, SubTaskData& subTask, int collected, std::string& progressText);
    /// Plays the end, which closes the panel.
    void runClose();
    bool isMissionStory() const;
    void answerComeBackStory(const char* function, const char* method);

    void gotoObject(int producer);
    /// Shows how a subtask is done. A bubble beside the button tells why that can't be now.
    void startGuide(engine::Node& button, const SubTaskData& subTask, int producer);
    void gotoByService(SubTaskData& subTask, int tag);
    void gotoGoods(engine::MenuItem* button, SubTaskData& subTask);
    static bool isSoldElsewhere(int itemId);
    static std::string getWrongFarmText(int itemId);
    void showTips(CMaterialTapTipsLayer* tips, engine::Node* button);
    /// True when the touch was on an icon that has tips.
    bool showTipsOfRow(engine::Touch* touch);

    void touchMission(engine::Touch* touch);

    LayoutMembers m_nodes{"titleNode", "bgPanel",   "bannerNode",  "npcBack",     "npcNode",       "subTask1",
                          "subTask2",  "subTask3",  "rewardTitle", "rewardLabel", "rewardView",    "tlMissionNode",
                          "okBtn",     "dropBtn",   "startBtn",    "reward1",     "reward2",       "reward3",
                          "reward4",   "highPoint", "basePoint",   "progressBar", "limitTaskEntry"};
    engine::Ref<engine::AnimationManager> m_animations;
    int m_id = 0;
    std::string m_storyId;                        ///< the same as a text; empty before there is a story
    std::vector<engine::Node*> m_rows;            ///< of the layout, by subtask
    std::map<int, int> m_shownCounts;             ///< what the rows tell, by subtask
    engine::Point m_lastTouch;                    ///< in the world
    std::map<int, engine::Point> m_pressedPoints; ///< in the world, by subtask
    int m_pressedSubTask = 0;
    engine::Weak<engine::Node> m_guideTarget; ///< what the hand will point at
    bool m_isTouchMoved = false;
    bool m_isClosed = false;
    bool m_showInQueue = false;
    bool m_isComeBack = false;
    std::vector<TLSpecialRewardInfo> m_specialRewards;
    CountdownDigits m_digits;
    int m_secondsLeft = 0;
    bool m_isMoved = false; ///< aside, to leave room for the phases
};
