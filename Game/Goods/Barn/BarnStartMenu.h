/*
 * Declares the pop-up layer that lets the player choose the order of the goods in the barn window.
 * It loads its box from a layout, follows a touch from ccTouchBegan to ccTouchEnded, and hands the
 * choice on to the window given by setDelegate.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scene/Layer.h"

class StoreLayer;

/// Pop-up list in which the player picks how the barn sorts.
class BarnStartMenu : public engine::Layer,
                      public engine::SelectorResolver,
                      public engine::MemberAssigner,
                      public engine::AnimationDelegate
{
public:
    static BarnStartMenu* create();

    bool init() override;
    void onEnter() override;
    void onExit() override;
    // Optional: without a window the choice still reaches the barn controller.
    void setDelegate(StoreLayer* window);
    void close();

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

    // The layout's own buttons get no handlers, as the options are found by the place of the
    // touch.
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object*, const char*) override { return {}; }
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    bool onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*) override { return false; }
    void completedAnimationSequenceNamed(const char*) override {}

private:
    // The result has the value of a BarnViewSort, and the option's tag is one higher.
    int optionAt(engine::Touch* touch) const;

    engine::Weak<StoreLayer> m_delegate;
    engine::Weak<engine::Node> m_box; ///< holds the options
    bool m_hasMoved = false;          ///< in the present touch
};
