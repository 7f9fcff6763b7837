/*
 * Declares the HUD's bottle icon and the panel of random players. The two do not know each other:
 * both ask the neighbour controller, and the panel reaches the icon through the HUD. The panel
 * receives its nodes, its menu handler and the ends of its animations through the interfaces that
 * it inherits, and the fetched players through a signal.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scene/Layer.h"
#include "Game/Common/BackKey/CPanel.h"
#include "Game/UI/Panel/LayoutMembers.h"

#include <cstdint>
#include <deque>

namespace engine
{
class Label;
}

class PlayerData;

/// The drift bottle on the HUD, with a countdown until the next players come.
class DriftBottleIconLayer : public engine::Layer
{
public:
    static DriftBottleIconLayer* create(const engine::Point& point);
    using engine::Layer::init;
    // This overload would hide the base class's init() without arguments, which the using
    // declaration keeps reachable.
    virtual bool init(const engine::Point& point);
    virtual void setCountingDown(const char* text);
    // Takes the layer out of its parent, which may destroy it. Do not use it afterwards unless you
    // hold a reference.
    virtual void close();

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

    void updateStatus(bool active);
    /// Whether players are there.
    void setPrepared(bool prepared);
    engine::Node* getPanel() const { return m_panel.get(); }

private:
    // Runs once a second while counting and lowers m_remaining by one, without asking the clock
    // again.
    void tick(float);

    // The node tree owns the nodes. These weak links keep nothing alive, so check them where a
    // node may have gone.
    engine::Weak<engine::Node> m_panel;
    engine::Weak<engine::Node> m_icon;
    engine::Ref<engine::AnimationManager> m_animations;
    engine::Weak<engine::Label> m_countdown;
    engine::Weak<engine::Label> m_countdownShadow;
    // The scale from the layout, to which the icon returns after a touch.
    engine::Point m_iconScale = {1, 1};
    int64_t m_remaining = 0; ///< seconds until the next players come
    bool m_isPrepared = false;
};

/// A few random players, each in a bottle. A tapped one is asked to become a neighbour.
class NeighborDriftBottleLayer : public Zentik::CPanel,
                                 public engine::AnimationDelegate,
                                 public engine::MemberAssigner,
                                 public engine::SelectorResolver,
                                 public engine::has_slots
{
public:
    NeighborDriftBottleLayer();
    ~NeighborDriftBottleLayer() override;
    bool init() override;

    void onEnter() override;
    void onExit() override;
    void completedAnimationSequenceNamed(const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    // The layout's handlers all belong to menu items, so no control gets one.
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }

    void fetchedRandomPlayers();

protected:
    void initTitle();
    // Its result becomes that of init(), so returning false would make the whole panel fail.
    bool initBottles() { return true; }
    void menuCallback(engine::Object* sender);
    void addNeighbour(int index);
    void playThrowAnim(int index);
    void playCCBAnim(const char* name);
    void populatePlayers();
    void populateOnePlayer(engine::Node* bottle, PlayerData* player);

private:
    /// The HUD's icon may have to go, or to come.
    void updateIcon();

    // These names must equal those in the layout and those asked for in the code.
    LayoutMembers m_nodes{"titleNode", "subTitleNode", "menu"};
    engine::Ref<engine::AnimationManager> m_animations;
    std::deque<int> m_thrown; ///< bottles that fly away just now
    // A bottle was thrown while this panel was open.
    bool m_hasAdded = false;
};
