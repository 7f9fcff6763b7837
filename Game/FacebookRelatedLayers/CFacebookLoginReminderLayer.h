/*
 * Declares a panel that plays three parts for its own layout: it receives the named nodes,
 * resolves the menu selectors and hears when an animation sequence ends. One object can therefore
 * be handed over for all three roles.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/UI/Panel/CBaseLayer.h"

/// Asks the player to log in to the social network.
class CFacebookLoginReminderLayer : public CBaseLayer,
                                    public engine::MemberAssigner,
                                    public engine::SelectorResolver,
                                    public engine::AnimationDelegate
{
public:
    // The result can be null, so test it before use.
    static CFacebookLoginReminderLayer* create();
    CFacebookLoginReminderLayer();
    ~CFacebookLoginReminderLayer() override;
    bool init() override;

    void onEnter() override;
    void onExit() override;
    void onMenuItemClose(engine::Object* sender) override;
    void close() override;
    bool respondToBackBtn() override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    // Control events get an empty handler for each name. Menu items go through the resolver above
    // instead.
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    void completedAnimationSequenceNamed(const char* name) override;

protected:
    // Unlike onMenuItemClose(), the two handlers here override nothing and belong to this panel
    // alone.
    void onMenuItemConnect(engine::Object* sender);
    void onMenuItemTips(engine::Object* sender);
    void initTitle();
    void initDescription();
    void initMenu();
    void setMenuPriority(float);
};
