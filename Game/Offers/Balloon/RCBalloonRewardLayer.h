/*
 * Declares a panel that is also the listener for its own layout and animations. While a layout is
 * bound, the resolver and assigner callbacks match names to handlers and nodes; later the touch,
 * animation and picture callbacks drive the opening. These callbacks arrive separately, so what
 * they must know of each other is kept in the flags and references at the end of the class.
 */
#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/UI/Panel/CBaseLayer.h"
#include "Game/UI/Panel/LayoutMembers.h"

#include <string>

namespace engine
{
class Event;
class Node;
class Sprite;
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
    static RCBalloonRewardLayer* create();
    bool init() override;

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    bool respondToBackBtn() override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    void completedAnimationSequenceNamed(const char* name) override;
    void internetImageReady(const char* path, const char* name, const char* kind) override;

    /// Goes away with the panel.
    void setMenuSprite(engine::Node* item) { m_menuSprite = item; }

protected:
    // The float gives it the shape of a timer callback, and the default lets it be called directly
    // without a value.
    void checkRewardSprite(float = 0);
    void addSunSprite();
    /// The player needn't wait any longer.
    void addXPImageIfNeed(float);
    void addRewardSprite();
    void setUpRewardImage(const char* path);
    void addReward(engine::Sprite* picture);
    void addDesc();
    void addText(const std::string& text, const engine::Point& place, const engine::Size& box);
    void RCorItemAction();
    void XPImageAction();
    void flyExplosion();
    void beforeClose();

private:
    void play(const char* sequence);
    /// Where the picture stands in the world; it must be on the screen.
    engine::Point getRewardPlace() const;

    // These strings are lookup names, so a node renamed in the layout has to be renamed here too.
    LayoutMembers m_nodes{"lightContainer", "itemContainer", "box1", "box2", "box3"};
    engine::Ref<engine::AnimationManager> m_animations;
    engine::Ref<engine::Sprite> m_reward; ///< or what stands for it
    // Held weakly, unlike the picture above: the panel refers to the item but must not keep it
    // alive.
    engine::Weak<engine::Node> m_menuSprite;
    // The three flags start false, so a new panel counts as not shown, not touchable and not
    // closing until a method says otherwise.
    bool m_isRewardShown = false;
    bool m_isTouchable = false;
    bool m_isClosing = false;
};
