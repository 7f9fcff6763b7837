/*
 * Declares the layer that draws the reward path and reacts to touches, menu clicks and layout
 * events. The reached count and the host come in through create() or the constructor, while init()
 * takes no arguments. The layout binds its nodes and handlers by name, so renaming one there calls
 * for the same change in the code that matches it. No data members are declared in the class
 * itself.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/UI/Panel/CBaseLayer.h"

// The cell is used here only as a returned pointer, so its header isn't needed. Files that call
// into a cell must include it.
class OrderRewardsMapCell;

/// Shows the order-point rewards as a winding path, and how far the player has come.
class OrderRewardsMapLayer : public CBaseLayer,
                             public engine::SelectorResolver,
                             public engine::MemberAssigner,
                             public engine::AnimationDelegate,
                             public engine::has_slots
{
public:
    /// Opens over the farm scene without a host. Null when the layout is missing.
    static OrderRewardsMapLayer* create(int reachedCount, engine::Layer* host);
    // The count and the host have to be given here, since init() has no parameters through which
    // they could arrive later.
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
    // The result lets a caller see that the map could not be filled. addTipLabels() has no such
    // result.
    bool fillUpRewardMap();
    void addTipLabels();
    void menuCallback(engine::Object* sender);
    // With the default argument, setMenuPriority() means the same as setMenuPriority(0).
    void setMenuPriority(float = 0);
    // Protected in this class, so it can't be called through an OrderRewardsMapLayer pointer from
    // outside. A call through a base that declares it public still arrives here.
    void internetImageReady(const char* path, const char* id, const char* kind) override;
    OrderRewardsMapCell* getTouchedCell(engine::Touch* touch);
};
