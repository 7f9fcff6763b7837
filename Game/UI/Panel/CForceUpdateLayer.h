#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/UI/Panel/CBaseLayer.h"
#include "Library/Util/Lasting.h"

#include <string>

class GameLoadStepCheckVersion;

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

    /// Whether there is something to show.
    static bool shouldShow();
    /// The step that waits for the panel to close.
    void setOwnerLoadStep(GameLoadStepCheckVersion* step) { m_ownerLoadStep = step; }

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

    GameLoadStepCheckVersion* m_ownerLoadStep = nullptr;
};
