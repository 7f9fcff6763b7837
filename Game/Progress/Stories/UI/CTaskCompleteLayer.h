/*
 * Declares the panel for a finished story, which is called back by its layout, its animations and
 * its scroll view. create() gives an empty panel, and setTask() fills it and pays. A closing then
 * goes through onMenuItemClose(), willClose() and close(), in this order.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scroll/ScrollView.h"
#include "Game/Common/BackKey/CPanel.h"
#include "Game/UI/Panel/LayoutMembers.h"

class CPageScrollView;
class TaskData;

/// Congratulates the player on a finished story and pays its reward.
class CTaskCompleteLayer : public Zentik::CPanel,
                           public engine::has_slots,
                           public engine::AnimationDelegate,
                           public engine::SelectorResolver,
                           public engine::MemberAssigner,
                           public engine::ScrollViewDelegate
{
public:
    static CTaskCompleteLayer* create();
    CTaskCompleteLayer();
    ~CTaskCompleteLayer() override;
    bool init() override;

    /// Shows the story and pays. The text isn't used.
    void setTask(int storyId, const char* text);
    /// It does at first. Else it leaves its parent by itself.
    void setShowInQueue(bool inQueue) { m_showInQueue = inQueue; }

    void onEnter() override;
    void onExit() override;
    // The way to close it: it ignores repeated calls. The sender isn't used and may be null.
    void onMenuItemClose(engine::Object* sender) override;
    // Starts the flights and the "close" sequence at once, whatever the delay. It doesn't check
    // for repeats itself.
    void willClose(float delay = 0) override;
    // Takes the panel off the stage without an animation. Further calls do nothing.
    void close() override;
    bool respondToBackBtn() override;
    void completedAnimationSequenceNamed(const char* name) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    void scrollViewDidScroll(engine::ScrollView* view) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

protected:
    void onMenuPressed(engine::Object* sender);
    void initNpc(TaskData* story);
    void initRewardView(TaskData* story);
    void updateArrows();
    void playRewardAnimation();

private:
    void registerForTouches(float);
    void initButtons(const TaskData& story);
    std::string getClosingText(const TaskData& story) const;
    void showMissionReward();

    // The names the layout may fill. Most uses check for null, as a layout may lack a node.
    LayoutMembers m_nodes{"titleNode", "nameNode", "descNode", "rewardNode", "scrollNode",
                          "npcNode",   "menu",     "shareBtn", "leftBtn",    "rightBtn"};
    engine::Ref<engine::AnimationManager> m_animations;
    engine::Ref<engine::Array> m_cells; ///< CCompleteLayerRewardCell; null without any
    // Null until a story with rewards is set. The scroll area owns the view as its child.
    engine::Weak<CPageScrollView> m_pages;
    // It is 0 until setTask() has accepted a story.
    int m_storyId = 0;
    bool m_hasMissionReward = false; ///< also when the mission's time ends under the open panel
    bool m_showInQueue = true;
    bool m_canClose = false; ///< by a touch
    // Set by the first wish to close. Buttons do nothing from then on.
    bool m_isClosing = false;
    // Set when the panel is taken away, after the "close" sequence.
    bool m_isClosed = false;
};
