/*
 * Declares a layer that answers its own layout: it resolves the menu and control handlers that the
 * layout names, takes over its named nodes, and hears when an animation sequence ends. The reached
 * count comes with the constructor because init() takes no arguments. Touch handling is spread
 * over three calls, which share the start point, the touched cell and the dragged flag.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/UI/Panel/CBaseLayer.h"
#include "Game/UI/Panel/LayoutMembers.h"

#include <vector>

namespace engine
{
class ScrollView;
}
class OrderRewardsMapCell;

/// Shows the order-point rewards as a winding path, and how far the player has come.
class OrderRewardsMapLayer : public CBaseLayer,
                             public engine::SelectorResolver,
                             public engine::MemberAssigner,
                             public engine::AnimationDelegate,
                             public engine::has_slots
{
public:
    /// The caller adds it to the scene. Null when the layout is missing.
    static OrderRewardsMapLayer* create(int reachedCount, engine::Layer* host);
    OrderRewardsMapLayer(int reachedCount, engine::Layer* host);
    ~OrderRewardsMapLayer() override;
    bool init() override;

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void onMenuItemClose(engine::Object* sender) override;
    bool respondToBackBtn() override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    void completedAnimationSequenceNamed(const char* name) override;

protected:
    bool fillUpRewardMap();
    void addTipLabels();
    void menuCallback(engine::Object* sender);
    // The unnamed float gives it the shape of a scheduled callback, like SkillBatch::letRun, and
    // the default allows a direct call as well.
    void takeTouches(float = 0);
    void internetImageReady(const char* path, const char* id, const char* kind) override;
    OrderRewardsMapCell* getTouchedCell(engine::Touch* touch);

private:
    void addLine(const engine::Point& place, const engine::Size& cell, int index);

    int m_reachedCount;
    engine::Ref<engine::AnimationManager> m_animations;
    LayoutMembers m_nodes{"layerMenu", "rewardMapLayerTitle", "rewardMapViewNode", "rewardMapDescNode"};
    engine::Weak<engine::ScrollView> m_map;
    // Plain pointers that own nothing. They are good only while the map keeps the cells, so
    // whoever removes a cell from the map must take it out of here too.
    std::vector<OrderRewardsMapCell*> m_cells; ///< children of the map
    engine::Rect m_mapRect;
    engine::Point m_touchStart;
    engine::Weak<OrderRewardsMapCell> m_touchedCell;
    bool m_isDragged = false;
    bool m_isClosing = false;
};
