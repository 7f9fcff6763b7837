#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Game/UI/Panel/CBaseLayer.h"

namespace engine
{
class Label;
class Sprite;
}

/// The speech bubble of a guide, with its character beside it.
class CGuideTipLayer : public CBaseLayer, public engine::AnimationDelegate
{
public:
    static CGuideTipLayer* create();
    ~CGuideTipLayer() override;
    bool init() override;

    /// Flipped, the character stands on the left.
    void setTip(const char* text, bool flipX);
    /// The same for scripts, outside the lessons.
    void setTipWhenNoGuide(const char* text, bool flipX);
    void setFlipX(bool flipX);
    void setAutoClose(float seconds);
    /// Closes after the character has left.
    void prepareToClose();

    void adjustPosition();
    void adjustPositionToBottom();
    void setTipPositionY(float y);
    engine::Sprite* getPanel() const { return m_pPanel.get(); }

    void onEnter() override;
    void close() override;
    void completedAnimationSequenceNamed(const char* name) override;

protected:
    /// The bubble and its empty text.
    void addPanel();
    /// The character.
    void addFigure(engine::Node* figure);

    engine::Weak<engine::Node> m_pNPCNode;
    engine::Weak<engine::Label> m_pTipLabel;
    engine::Weak<engine::Sprite> m_pPanel;
    engine::Ref<engine::AnimationManager> m_pAnimationManager; ///< null without an animated character

private:
    void onTimeOver(float);
    void replaceText(const char* text, bool isCentred);
    void showText(const char* text, bool flipX, bool isCentred);
};
