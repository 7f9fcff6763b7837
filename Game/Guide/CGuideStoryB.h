/*
 * Declares a story node that is its own listener: touches, layout binding, animation ends and
 * scrolling all arrive through its base classes. Paging is meant for the first part of the
 * protected methods, the letter for the rest. The class declares no data members, so its only
 * state is what the bases hold.
 */
#pragma once

#include "Engine/Input/TouchDelegate.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scene/Node.h"
#include "Game/UI/Scroll/CPageScrollView.h"

/// An opening story as a comic of three pages, from which a letter flies to the farm.
class CGuideStoryB : public engine::Node,
                     public engine::TouchDelegate,
                     public engine::SelectorResolver,
                     public engine::MemberAssigner,
                     public engine::AnimationDelegate,
                     public CPageViewDelegate,
                     public engine::ScrollViewDelegate
{
public:
    // Static and without arguments; the result can be null, so test it before adding it to the
    // scene.
    static CGuideStoryB* create();
    ~CGuideStoryB() override;
    bool init() override;

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    // In the CocosBuilder scheme these names follow, the layout reader asks for a handler by the
    // name stored in the layout, so renaming one side breaks the link.
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    void completedAnimationSequenceNamed(const char* name) override;
    void scrollViewDidScroll(engine::ScrollView* view) override;
    void scrollViewDidEndMoving(engine::ScrollView* view) override;
    void scrollViewAnimatedScrollEnd(engine::ScrollView* view) override;

protected:
    // Takes an engine::Object* as menu callbacks do, so it can be bound to a button.
    void onNextPage(engine::Object* sender);
    void playStoryAnimation();

    void showLetter();
    void onMoveToFarm();
    void letterShake();
    void onOpenLetter();
    // The default argument lets code close the story with no sender, while the one-parameter form
    // still suits a button.
    void willClose(engine::Object* sender = nullptr);
    void close();
};
