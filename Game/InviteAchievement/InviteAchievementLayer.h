/*
 * Declares the invite page as a layer that is also its own animation delegate, member assigner and
 * selector resolver. A layout can therefore hand its named nodes and buttons straight to the page.
 * Search results come in through two public methods, while panel setup and the sending of farm ids
 * stay protected.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/UI/Panel/CBaseLayer.h"

// A forward declaration is enough, as the page handles the player by pointer alone.
class PlayerData;

/// The player's page for friends: the farm id, adding neighbours, who was invited, and the invite achievements.
class InviteAchievementLayer : public CBaseLayer,
                               public engine::AnimationDelegate,
                               public engine::MemberAssigner,
                               public engine::SelectorResolver,
                               public engine::has_slots
{
public:
    static InviteAchievementLayer* create();
    InviteAchievementLayer();
    ~InviteAchievementLayer() override;
    bool init() override;

    void onEnter() override;
    void onExit() override;
    void close() override;
    void completedAnimationSequenceNamed(const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    // Each control name gets an empty handler; menu items have their own resolver above.
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }

    /// Null when nobody was found.
    void gotInviteeSearchResult(PlayerData* player);
    void gotInviterSearchResult(bool found);

protected:
    void menuCallback(engine::Object* sender);
    void initTitles();
    void initAddNeighborPanel();
    void initInviterPanel();
    void initInvitedScrollView();
    void initAchievementScrollView();
    void sendInviteeFarmId();
    void sendInviterFarmId();
    void removeInviterPanelAndInitSharePanel();
};
