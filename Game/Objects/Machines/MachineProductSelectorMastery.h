/*
 * Declares a pop-up layer that is its own layout owner, animation listener and touch handler. Its
 * nodes are assigned and filled once, during init(), so later changes in mastery don't show in an
 * open panel.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scene/Layer.h"

namespace engine
{
class NineSliceSprite;
}
class IMachineProductSelectorController;
class MachineProductSelector;

/// Explains how well the player knows a machine: stars, points, and a line of text.
class MachineProductSelectorMastery : public engine::Layer,
                                      public engine::MemberAssigner,
                                      public engine::AnimationDelegate
{
public:
    /// A child of the selector, which lives longer. Null without its layout.
    static MachineProductSelectorMastery* create(IMachineProductSelectorController* controller,
                                                 MachineProductSelector* selector);
    MachineProductSelectorMastery();
    ~MachineProductSelectorMastery() override;
    using engine::Layer::init;
    // False when the layer or its layout can't be set up. Null arguments are accepted and only
    // leave out the parts that need them.
    bool init(IMachineProductSelectorController* controller, MachineProductSelector* selector);

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    void completedAnimationSequenceNamed(const char* name) override;

private:
    void addStars(IMachineProductSelectorController& controller, MachineProductSelector& selector);
    void addPoints(IMachineProductSelectorController& controller);
    // Removal waits for the closing timeline if there is one.
    void close();

    // Reports to this panel only between onEnter() and onExit().
    engine::Ref<engine::AnimationManager> m_animations;
    engine::Ref<engine::NineSliceSprite> m_panelBackground;
    // Left, middle and right, in the order of the values from the controller.
    engine::Ref<engine::Node> m_stars[3];
    // May stay null, and then the points are left out.
    engine::Ref<engine::Node> m_masteryString;
    engine::Ref<engine::Node> m_tipMessage;
    bool m_hasMoved = false; ///< the present touch
};
