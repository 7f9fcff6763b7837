/*
 * Declares a panel layer that acts as its own helper while its layout is loaded and played.
 * Through the three extra bases the same object hears when an animation sequence ends, turns
 * handler names into callbacks and takes the named nodes.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/UI/Panel/CBaseLayer.h"

/// Explains the building areas of the farm and shows what may stand there.
class BuildingAreaTipsLayer : public CBaseLayer,
                              public engine::AnimationDelegate,
                              public engine::SelectorResolver,
                              public engine::MemberAssigner
{
public:
    // The result can be null, so test it before use.
    static BuildingAreaTipsLayer* create();
    BuildingAreaTipsLayer();
    ~BuildingAreaTipsLayer() override;
    bool init() override;

    void onEnter() override;
    void onExit() override;
    void close() override;
    void completedAnimationSequenceNamed(const char* name) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    // Answers each name with an empty handler, so the layout can't attach control events to this
    // class; menu items go through the resolver above.
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

protected:
    // It has the one-sender shape of a menu handler. Being protected, it can be named by this
    // class's own resolver but not from outside.
    void menuCallBack(engine::Object* sender);
};
