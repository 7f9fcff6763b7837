/*
 * Declares the gift box on the HUD, a layer that is driven from three sides: the controller sends
 * it the countdown and the ready state, the animation manager reports finished sequences, and
 * touches grow the box and open the claim panel. It registers with the first two in onEnter and
 * leaves them in onExit.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scene/Layer.h"
#include "Game/Daily/OnlineGifts/COnlineGiftPackageController.h"

namespace engine
{
class Label;
class Sprite;
}

/// Gift box on the HUD that counts down to the next gift.
class COnlineGiftPackageLayer : public engine::Layer,
                                public COnlineGiftPackageUIDelegate,
                                public engine::AnimationDelegate,
                                public engine::MemberAssigner
{
public:
    /// Null without its layout.
    static COnlineGiftPackageLayer* create(const engine::Point& position);

    using engine::Layer::init;
    // Declaring this overload would hide the init of Layer, hence the using line above it.
    virtual bool init(const engine::Point& position);
    void onEnter() override;
    void onExit() override;
    void setCountingDown(const char* text) override;
    void setGetRewardStatus() override;
    void close() override;
    void completedAnimationSequenceNamed(const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

    engine::Node* getPanel() const { return m_panel.get(); }
    /// Plays one of the box's sequences: "stay", "open" or "wait".
    void setBoxStatus(const char* sequence);
    void showGettingOnlineGiftpackageLayer();

protected:
    // Has to succeed before the layer enters the stage: it sets m_animations, which onEnter uses
    // without a test.
    bool loadCCB(const engine::Point& position);

private:
    bool isOnBox(engine::Touch* touch) const;
    /// While it is pressed.
    void setGrown(bool isGrown);

    // The node tree owns the panel, as a child of this layer, so this can become null.
    engine::Weak<engine::Node> m_panel;
    engine::Ref<engine::AnimationManager> m_animations;
    engine::Ref<engine::Sprite> m_box;
    engine::Weak<engine::Label> m_countDown;
    // Set by loadCCB only if the layout has a box.
    engine::Point m_boxScale;
    bool m_isOpening = false; ///< the claim panel comes next
};
