#pragma once

#include "Engine/Input/TouchDelegate.h"
#include "Engine/Render/Sprite.h"

#include <string>

namespace engine
{
class Layer;
}

/// A picture that swells under the finger and shows its name.
class CTouchableSprite : public engine::Sprite, public engine::TouchDelegate
{
public:
    /// Null when the file can't be read.
    static CTouchableSprite* create(const char* file, bool swallows);
    /// A missing frame gives a blank picture.
    static CTouchableSprite* createWithSpriteFrameNameEx(const char* frameName, bool swallows);

    /// The text is the item's name.
    void setDisplayStringByStoreId(int id);
    /// Where the text floats; without it, on the farm's HUD. Not retained.
    void setStringDisplayLayer(engine::Layer* layer);

    /// Also the scale to which it returns.
    void setScale(float scale) override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

protected:
    bool isTouchInSprite(engine::Touch* touch);
    void enlargeSprite();
    void recoverSprite();
    void showText();

private:
    static CTouchableSprite* setUp(CTouchableSprite* sprite, bool isLoaded, bool swallows);
    void onGrown();

    bool m_swallows = false;
    bool m_isPressed = false;
    float m_baseScale = 1;
    std::string m_text;
    engine::Weak<engine::Layer> m_textLayer;
};
