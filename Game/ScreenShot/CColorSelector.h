#pragma once

#include "Engine/Base/Color.h"
#include "Engine/Menu/ControlSlider.h"

#include <vector>

/// A slider whose track stands for a list of colours.
class CColorSelector : public engine::ControlSlider
{
public:
    static CColorSelector* createWithSprites(engine::Sprite* thumb, engine::Sprite* background);
    bool initWithSprites(engine::Sprite* thumb, engine::Sprite* background);

    void setColors(const std::vector<engine::Color3B>& colors) { m_colors = colors; }
    /// There must be colours.
    engine::Color3B getSelectedColor() const;
    /// The first one for an unknown colour.
    void setSelectedColor(const engine::Color3B& color);
    using engine::ControlSlider::update;
    /// Sends the present value again.
    void update();

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    bool isTouchInside(engine::Touch* touch) override;
    engine::Point getLocationFromTouch(engine::Touch* touch) override;
    void needsLayout() override;

private:
    std::vector<engine::Color3B> m_colors;
};
