/*
 * Declares the panel that opens a balloon's present, built from a layout file. While the layout is
 * read, the resolver callbacks supply button handlers and the assigner callback receives named
 * nodes; the animation callback then reports finished sequences. The only field is a weak link to
 * a menu item that belongs elsewhere.
 */
#pragma once

#include "Engine/Base/Callback.h"
#include "Engine/Base/Object.h"
#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/UI/Panel/CBaseLayer.h"

namespace engine
{
// Forward declarations suffice for the touch callbacks, which take these types by pointer only.
class Event;
class Node;
class Touch;
}

/// Opens the balloon's present.
class RCBalloonRewardLayer : public CBaseLayer,
                             public engine::has_slots,
                             public engine::SelectorResolver,
                             public engine::MemberAssigner,
                             public engine::AnimationDelegate
{
public:
    RCBalloonRewardLayer();
    ~RCBalloonRewardLayer() override;
    // Use this and not the constructor alone: the constructor cannot report a failure, while this
    // can return null.
    static RCBalloonRewardLayer* create();
    bool init() override;

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    bool respondToBackBtn() override;
    // The layout reader asks by name, so renaming a selector in the layout file needs the same
    // change in the code that matches it.
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    void completedAnimationSequenceNamed(const char* name) override;
    void internetImageReady(const char* path, const char* name, const char* kind) override;

    /// Goes away with the panel.
    void setMenuSprite(engine::Node* item) { m_menuSprite = item; }

protected:
    void checkRewardSprite(float);
    void addSunSprite();
    void addXPImageIfNeed(float);
    void addRewardSprite();
    void parseRewardType();
    void setUpRewardImage(const char* path);
    void addReward();
    void addDesc();
    void descLabelAction(engine::Node* label);
    void RCorItemAction();
    void XPImageAction();
    void flyExplosion();
    void beforeClose();

private:
    // Held through engine::Weak and not as a raw pointer, because the panel is not the owner and
    // the item may go first.
    engine::Weak<engine::Node> m_menuSprite;
};
