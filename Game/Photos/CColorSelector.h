#pragma once

#include "Engine/Base/Color.h"
#include "Engine/Menu/ControlSlider.h"

#include <vector>

/// A slider whose track stands for a list of colours. Its value is a place on the track.
class CColorSelector : public engine::ControlSlider
{
public:
    /// Takes the sprites out of their parent. The selector belongs there instead, and stands where they stood.
    static CColorSelector* createWithSprites(engine::Sprite* thumb, engine::Sprite* background);
    bool initWithSprites(engine::Sprite* thumb, engine::Sprite* background);

    void setColors(const std::vector<engine::Color3B>& colors) { m_colors = colors; }
    /// There must be colours.
    engine::Color3B getSelectedColor() const;
    /// The first one for an unknown colour.
    void setSelectedColor(const engine::Color3B& color);
    using engine::ControlSlider::update;
    /// Sends the present value again.
    void update() { setValue(getValue()); }

private:
    std::vector<engine::Color3B> m_colors;
};
