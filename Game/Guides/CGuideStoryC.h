#pragma once

#include "Engine/Input/TouchDelegate.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scene/Node.h"

namespace engine
{
class Label;
class Menu;
class MenuItemSprite;
}

/// An opening story told in three fading pictures.
class CGuideStoryC : public engine::Node,
                     public engine::TouchDelegate,
                     public engine::SelectorResolver,
                     public engine::MemberAssigner,
                     public engine::AnimationDelegate
{
public:
    /// Null when the layout is missing.
    static CGuideStoryC* create();
    ~CGuideStoryC() override;
    bool init() override;

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch*, engine::Event*) override { return true; }
    void ccTouchMoved(engine::Touch*, engine::Event*) override {}
    void ccTouchEnded(engine::Touch*, engine::Event*) override {}
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object*, const char*) override { return {}; }
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    bool onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*) override { return false; }
    void completedAnimationSequenceNamed(const char* name) override;

protected:
    void onNextPage(engine::Object* sender);
    /// From 1.
    void showTutorText(int picture);
    void afterStory1();
    void afterStory2();
    void afterStory3();
    void willClose(engine::Object* sender);
    void close();

private:
    static constexpr int pictureCount = 3;

    void addNextButton();
    engine::Node* getPicture() const;
    void play(const char* sequence);
    void fadeText();
    /// Seconds of 0 change the pictures at once. Behind the last one the story ends.
    void showNextPicture(float seconds, float secondsToText);

    engine::Weak<engine::Menu> m_pMenu;
    engine::Weak<engine::MenuItemSprite> m_pNextButton;
    engine::Ref<engine::AnimationManager> m_pAnimationManager;
    int m_nStoryStep = 0; ///< the picture on screen, from 1; one more while the story closes
    engine::Weak<engine::Node> m_pRootNode;
    engine::Weak<engine::Label> m_pTutorText;
};
