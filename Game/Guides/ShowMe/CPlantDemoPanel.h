/*
 * Declares a lesson panel that is its own resolver, member assigner and animation delegate, so the
 * layout loader and the animations call back into the panel itself.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/Common/BackKey/CPanel.h"

class MaskLayer;

/// Plays an animated lesson on planting. Scripts open it; the guide of the task ends with it.
class CPlantDemoPanel : public Zentik::CPanel,
                        public engine::SelectorResolver,
                        public engine::MemberAssigner,
                        public engine::AnimationDelegate
{
public:
    /// Null when the layout is missing.
    static CPlantDemoPanel* create();
    CPlantDemoPanel();
    ~CPlantDemoPanel() override;
    bool init() override;

    void onOKButtonPress(engine::Object* sender);
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    void completedAnimationSequenceNamed(const char* name) override;

protected:
    void initLabelStrings();

private:
    void showOkButton();

    // Held strongly because the panel starts sequences long after init has returned.
    engine::Ref<engine::AnimationManager> m_pAnimationManager;
    // The mask and the root are children of the panel, which owns them in that way; weak
    // references become null when they are destroyed.
    engine::Weak<MaskLayer> m_pMaskLayer;
    engine::Weak<engine::Node> m_pRootNode;
};
