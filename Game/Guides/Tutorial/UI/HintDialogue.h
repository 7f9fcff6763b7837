#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <string>

namespace engine
{
class ControlButton;
class Label;
}

/// The speech panel of a tutorial. It tells the tutorial what happens to it, and leaves the rest to it.
class HintDialogue : public CBaseLayer,
                     public engine::MemberAssigner,
                     public engine::SelectorResolver,
                     public engine::AnimationDelegate
{
public:
    /// Null when the layout is missing.
    static HintDialogue* create(const std::string& layoutFile, const std::string& message,
                                const std::string& buttonText);
    HintDialogue(const std::string& layoutFile, const std::string& message, const std::string& buttonText);
    ~HintDialogue() override;
    bool init() override;

    void setMessage(const std::string& message);
    void setBtnText(const std::string& text);
    void closeDialogue();

    void onEnter() override;
    void onExit() override;
    void willShow() override;
    bool respondToBackBtn() override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;
    void completedAnimationSequenceNamed(const char* name) override;

private:
    void onButtonClick(engine::Object* sender, unsigned event);

    std::string m_layoutFile;
    std::string m_message;
    std::string m_buttonText;
    engine::Ref<engine::AnimationManager> m_animations;
    engine::Ref<engine::Label> m_label; ///< the layout may lack it, and the button
    engine::Ref<engine::ControlButton> m_button;
};
