/*
 * Declares a popup that binds its own layout and is the delegate of its own animations. A touch
 * passes through the handlers with three shared members: the icon found at its start and two flags
 * for its state.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/UI/Panel/CBaseLayer.h"
#include "Game/UI/Panel/LayoutMembers.h"

#include <vector>

class IconNode;

/// Explains the building areas of the farm and shows what may stand there.
class BuildingAreaTipsLayer : public CBaseLayer,
                              public engine::AnimationDelegate,
                              public engine::SelectorResolver,
                              public engine::MemberAssigner
{
public:
    static BuildingAreaTipsLayer* create();
    BuildingAreaTipsLayer();
    ~BuildingAreaTipsLayer() override;
    bool init() override;

    void onEnter() override;
    void onExit() override;
    void close() override;
    void completedAnimationSequenceNamed(const char* name) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

protected:
    void menuCallBack(engine::Object* sender);

private:
    void addContents();

    LayoutMembers m_nodes{"titleNode", "scrollNode", "closeBtn", "leftBtn", "rightBtn"};
    engine::Ref<engine::AnimationManager> m_animations;
    // In the order of the items. The hit test walks these, while the scroll view has them as
    // children.
    std::vector<engine::Ref<IconNode>> m_icons;
    // The icon under the finger when the touch began, null when there was none. It is weak, so it
    // doesn't keep an icon alive.
    engine::Weak<IconNode> m_touchedIcon;
    // True from an accepted touch until it ends or is cancelled.
    bool m_isTouched = false;
    bool m_isTouchMoved = false;
};
