#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <string>

namespace engine
{
class Sprite;
}

/// Gives the hint panel its two pictures and two sentences. As it is, it explains collectable decorations.
class CHintPanelDelegate : public engine::Object
{
public:
    virtual engine::Sprite* getFirstIcon();
    virtual engine::Sprite* getSecondIcon();
    virtual std::string getFirstTips();
    virtual std::string getSecondTips();
    /// The panel is gone.
    virtual void onCleanup();
};

/// A small hint with two pictures and a sentence beside each.
class CleanDecoHintPanel : public CBaseLayer, public engine::AnimationDelegate
{
public:
    /// Null explains collectable decorations.
    static void show(CHintPanelDelegate* delegate);

    explicit CleanDecoHintPanel(CHintPanelDelegate* delegate);
    ~CleanDecoHintPanel() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    void menuCallback(engine::Object* sender);
    void onMenuItemClose(engine::Object* sender) override;
    bool respondToBackBtn() override;
    void completedAnimationSequenceNamed(const char* name) override;

private:
    engine::Ref<CHintPanelDelegate> m_delegate;
    engine::Ref<engine::AnimationManager> m_animations;
    bool m_isClosing = false;
};
