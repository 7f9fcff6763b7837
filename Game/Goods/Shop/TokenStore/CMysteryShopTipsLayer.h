/*
 * Declares the panel as its own animation delegate, so that it hears when its closing animation
 * has ended.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Game/Common/BackKey/CPanel.h"

/// Panel that explains the green and yellow tokens.
class CMysteryShopTipsLayer : public Zentik::CPanel, public engine::AnimationDelegate
{
public:
    CMysteryShopTipsLayer();
    ~CMysteryShopTipsLayer() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    void menuCallback(engine::Object* sender);
    void completedAnimationSequenceNamed(const char* name) override;

protected:
    bool initMask();
    bool initPanel();
    void initMenu(float = 0);
    bool initTokenIconAndDesc();
    bool addTokenIcon(int tokenId, int nodeTag);
    bool addTokenDesc(const char* textKey, int nodeTag);

    // Weak, since the node belongs to the layout's tree.
    engine::Weak<engine::Node> m_content;
    engine::Ref<engine::AnimationManager> m_animationManager;
    // Set by the first tap on the close button and not reset, so a panel closes once.
    bool m_isClosing = false;
};
