#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/Progress/Stories/RemainTime.h"
#include "Game/Progress/Stories/UI/CountdownDigits.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <map>
#include <string>
#include <vector>

namespace engine
{
class Label;
class MenuItemSprite;
class Sprite;
}

class CCollectStoryGuide;
class SubTaskData;

/// The panel of the collect mission: its subtasks, its countdown and its reward.
class CTLMissionTableLayer : public CBaseLayer,
                             public engine::SelectorResolver,
                             public engine::AnimationDelegate,
                             public engine::has_slots,
                             public QMAlertWindowDelegate
{
public:
    /// Null when no collect mission runs.
    static CTLMissionTableLayer* create();
    CTLMissionTableLayer();
    ~CTLMissionTableLayer() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void onMenuItemClose(engine::Object* sender) override;
    void internetImageReady(const char* path, const char* key, const char* kind) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    void completedAnimationSequenceNamed(const char* name) override;

    void updateRemainTimeUI(RemainTime time);
    static void releaseTLMissionPlist();
    static engine::Sprite* createTLMissionNPC();
    static engine::Sprite* createTLMissionDecorate();

    int getRewardsCount() const;
    void addTips() {}
    void sendOpenGraphs() {}
    void sendRewardOpenGraph(int) {}

protected:
    void onSubTaskMenuPressed(engine::Object* sender);
    void onPreSkipSubTask(engine::Object* sender);
    void onSkipSubTask();
    void onRewardMenuPressed(engine::Object* sender);

    void updateSubTask(int index);
    /// Machines work on under the panel, and what they do counts.
    void updateProgress(float = 0);
    void setCollectComplate(int index);
    void setupRewards();
    void showRewardMenu();
    void popTips(engine::Touch* touch);

private:
    struct Reward
    {
        int itemId;
        std::string picture; ///< the item's icon when it is empty
        engine::Ref<engine::Node> icon;
    };

    bool findStory();
    void readRewards();
    void addTexts();
    SubTaskData* getSubTask(int index) const;
    /// What the layout has for a subtask.
    engine::Node* getPart(int index, int part) const;
    int getCollected(int index) const;
    bool isComplete() const;
    void setupSubTask(int index);
    /// A spinner stands in for what is still on its way.
    static engine::Node* showPicture(engine::Node* holder, const char* path, float factor);
    void showGuide(int index, engine::Touch* touch);
    void addGuideIcons();
    void goToProducer();
    engine::MenuItemSprite* getRewardButton() const;
    void swapDescription();
    void showResults();

    engine::Ref<engine::AnimationManager> m_animations;
    engine::Weak<engine::Node> m_container;
    engine::Weak<engine::Label> m_description;
    engine::Ref<CCollectStoryGuide> m_guide;
    CountdownDigits m_countdown;
    std::string m_storyId;
    std::vector<Reward> m_rewards;
    std::map<int, int> m_shownCounts; ///< what the panel tells, by subtask
    int m_skipIndex = -1;             ///< the subtask that the player wants to skip
    engine::Point m_skipPoint;        ///< of its button, in the world
    int m_guideIndex = -1;
    bool m_isTouchMoved = false;
};
