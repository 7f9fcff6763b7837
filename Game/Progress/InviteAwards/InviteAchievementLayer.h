/*
 * Declares the invite panel, which is at once a layer, the loader's target for nodes and menu
 * selectors, the delegate of its animations and a receiver of signals. The layout fills m_nodes by
 * name, and the init methods then build on those nodes. Search results come back through the two
 * public got methods, which the layer connects to signals while it is on stage.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/UI/Panel/CBaseLayer.h"
#include "Game/UI/Panel/LayoutMembers.h"
#include "Game/UI/Text/CFontManager.h"

class CPageScrollView;
class PlayerData;

namespace engine
{
class EditBox;
}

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
    // The layout's control events are not handled here: all buttons go through menuCallback.
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }

    /// Null when nobody was found.
    void gotInviteeSearchResult(PlayerData* player);
    // True plays the coin animation and removes the inviter panel; false shows the tip for a wrong
    // id.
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

private:
    // Returns null when the layout has no such holder; otherwise the holder owns the new field.
    engine::EditBox* addIdBox(const char* holder, float fontSize, const char* hint,
                              const CFontManager::fontConfig& hintFont);
    void addInvitedPlayer(CPageScrollView& pages, PlayerData& player, int index);
    void showTip(const char* key);
    void leave();

    // The .cpp looks nodes up by these same strings, so a renamed node has to be changed in the
    // layout, here and at each lookup.
    LayoutMembers m_nodes{"titleNode",
                          "invitedTitleNode",
                          "rewardTitleNode",
                          "addPanel",
                          "addInputNode",
                          "addBtn",
                          "inviterPanel",
                          "inviterInputNode",
                          "getBtn",
                          "invitedScrollNode",
                          "invitedCellNode",
                          "noInvitedNode",
                          "btnLeft",
                          "btnRight",
                          "scrollNode",
                          "achieveCell",
                          "spriteCoins",
                          "btnTip",
                          "btnNeighborDock",
                          "copyBtn",
                          "dockNode",
                          "tipNode",
                          "sharePanel",
                          "sharePanelBack",
                          "menu",
                          "menu1",
                          "menu2",
                          "menu3"};
    engine::Ref<engine::AnimationManager> m_animations;
    engine::Weak<engine::EditBox> m_neighborBox;
    // Stays null for a player whose inviter was known when the panel was built.
    engine::Weak<engine::EditBox> m_inviterBox;
    // Set by leave and not reset: a panel that began to close takes no more presses.
    bool m_isClosing = false;
};
