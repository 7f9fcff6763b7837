/*
 * Declares a story node that listens to its own touches, layout and animations through its base
 * classes. Unlike the comic story it has no scrolling bases, as its pictures fade in place. It
 * declares no data members, so the picture to show is passed as an argument.
 */
#pragma once

#include "Engine/Input/TouchDelegate.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scene/Node.h"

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
    // Separate from create because a failure can be reported only through a return value here, not
    // by a constructor.
    bool init() override;

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    // Animations are told apart by name alone, so the names in the layout and in the code have to
    // agree.
    void completedAnimationSequenceNamed(const char* name) override;

protected:
    void onNextPage(engine::Object* sender);
    /// From 1.
    void showTutorText(int picture);
    // One method for each picture, taking no argument, so the picture is fixed by which of them is
    // called.
    void afterStory1();
    void afterStory2();
    void afterStory3();
    // There is no default argument, so a call from code has to pass a sender, if only nullptr.
    void willClose(engine::Object* sender);
    void close();
};
