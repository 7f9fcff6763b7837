#pragma once

#include "Engine/Scene/Layer.h"
#include "Game/UI/Text/CFontManager.h"

#include <string>

namespace engine
{
class Label;
class NineSliceSprite;
class Sprite;
}

/// A small bubble that points at the tapped spot: a line of text, perhaps with an icon. Only one at a time.
class TapTips : public engine::Layer
{
public:
    /// Removes the tip before it. The caller places the new one: the arrow points at its position.
    static TapTips* create(engine::Node* icon, const char* text);
    TapTips(engine::Node* icon, const char* text);
    ~TapTips() override;
    bool init() override;

    void removeTapTipsLayer(float = 0);
    /// The size stays.
    void setMessageFont(const CFontManager::fontConfig& font);

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

protected:
    virtual engine::Size calculateTipsSize();
    /// Whether the touch is inside the bubble, whatever the name says.
    virtual bool isTouchInEmptyArea(engine::Touch* touch);
    virtual bool addMaskLayer();
    virtual bool addTipsMessage();
    bool addTipsBackground();
    void appearWithAnimation();
    void doRemoveInstance();

private:
    std::string m_text;
    engine::Ref<engine::Node> m_icon; ///< left of the text; may be null
    engine::Weak<engine::Sprite> m_arrow;
    engine::Weak<engine::NineSliceSprite> m_body;
    engine::Weak<engine::Label> m_label;
    bool m_isTouchMoved = false;
};
