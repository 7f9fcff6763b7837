#pragma once

#include "Engine/Menu/Control.h"

#include <array>
#include <string>

namespace engine
{
class Label;
class NineSliceSprite;

/// A button with a title on a stretched background. The normal ones stand in for what a state lacks.
class ControlButton : public Control
{
public:
    static ControlButton* create(Label* title = nullptr, NineSliceSprite* background = nullptr);

    bool init() override;
    bool initWithTitleAndBackground(Label* title, NineSliceSprite* background);

    /// Text of a state; its label is made like the normal one when it has none yet.
    void setTitle(const std::string& text, ControlState state = ControlState::Normal);
    std::string getTitle(ControlState state = ControlState::Normal) const;
    void setTitleLabel(Label* label, ControlState state = ControlState::Normal);
    Label* titleLabel(ControlState state = ControlState::Normal) const;

    /// Stretched to the size of the button.
    void setBackground(NineSliceSprite* background, ControlState state = ControlState::Normal);
    NineSliceSprite* getBackground(ControlState state = ControlState::Normal) const;

    /// A finger is on the button.
    bool isHighlighted() const { return m_isHighlighted; }
    ControlState getState() const;

    void needsLayout() override;
    void setContentSize(const Size& size) override;

    bool ccTouchBegan(Touch* touch, Event* event) override;
    void ccTouchMoved(Touch* touch, Event* event) override;
    void ccTouchEnded(Touch* touch, Event* event) override;
    void ccTouchCancelled(Touch* touch, Event* event) override;

protected:
    void forgetTouch() override;
    void forEachPart(const std::function<void(ColorProtocol&)>& call) override;

private:
    struct Look
    {
        Ref<Label> title;
        Ref<NineSliceSprite> background;
    };

    Look& look(ControlState state) { return m_looks[static_cast<size_t>(state)]; }
    const Look& look(ControlState state) const { return m_looks[static_cast<size_t>(state)]; }
    void setHighlighted(bool highlighted);
    void replacePart(Node* old, ColorNode* fresh, int z);
    void fitToParts();

    std::array<Look, 3> m_looks;
    bool m_isHighlighted = false;
    bool m_isPressed = false;
    bool m_hasOwnSize = false;
};
}
