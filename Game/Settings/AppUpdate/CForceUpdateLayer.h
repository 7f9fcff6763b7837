#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/UI/Panel/CBaseLayer.h"
#include "Library/Util/Lasting.h"

#include <memory>
#include <string>

namespace engine
{
class MenuItemSprite;
}

class GameLoadStepCheckVersion;
class GetVersionCheck;

/// Asks the player to install a newer version. A forced update leaves no way out.
class CForceUpdateLayer : public CBaseLayer,
                          public engine::MemberAssigner,
                          public engine::SelectorResolver,
                          public engine::AnimationDelegate
{
public:
    static CForceUpdateLayer* create();
    CForceUpdateLayer();
    ~CForceUpdateLayer() override;
    bool init() override;

    /// Puts the panel on the scene when the update is forced, or may be offered once more today. False when there is
    /// none. A load step may wait for it to close.
    static bool showFor(const GetVersionCheck& check, bool isForced, GameLoadStepCheckVersion* step = nullptr);
    /// Whether there are update notes.
    static bool shouldShow() { return !m_strUpdateNotesUrl->empty(); }
    /// The step that waits for the panel to close.
    void setOwnerLoadStep(GameLoadStepCheckVersion* step);

    // What the next panel shows. The end of a panel clears it.

    static inline constinit bool m_bForceUpdate = false;
    static inline constinit bool m_bShowContactUs = false;
    static inline constinit Zentik::Lasting<std::string> m_strStoreUrl;
    static inline constinit Zentik::Lasting<std::string> m_strTitle;
    static inline constinit Zentik::Lasting<std::string> m_strUpdateNotesUrl;
    static inline constinit Zentik::Lasting<std::string> m_strPackageUrl;

    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    bool respondToBackBtn() override { return false; }
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    void completedAnimationSequenceNamed(const char*) override {}

protected:
    void onMenuPressed(engine::Object* sender);

private:
    void showNotes();
    void showButtons();
    void showTexts();

    GameLoadStepCheckVersion* m_ownerLoadStep = nullptr;
    std::weak_ptr<const void> m_ownerLife;
    engine::Ref<engine::AnimationManager> m_animations;

    // Of the layout; null where it has none

    engine::Weak<engine::Node> m_notesNode;
    engine::Weak<engine::Node> m_contactNode;
    engine::Weak<engine::Node> m_titleNode;
    engine::Weak<engine::Node> m_npcNode;
    engine::Weak<engine::MenuItemSprite> m_updateButton;
    engine::Weak<engine::MenuItemSprite> m_contactButton;
    engine::Weak<engine::MenuItemSprite> m_downloadButton;
    engine::Weak<engine::MenuItemSprite> m_closeButton;
};
