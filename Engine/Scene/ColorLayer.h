#pragma once

#include "Engine/Scene/ColorNode.h"
#include "Engine/Scene/Layer.h"

namespace engine
{
/// A rectangle in one colour.
class ColorLayer : public Layer, public ColorProtocol
{
public:
    /// As large as the window when no size is given.
    static ColorLayer* create(const Color4B& color);
    static ColorLayer* create(const Color4B& color, float width, float height);

    ColorLayer();
    bool init() override;
    /// May be called again on a living layer.
    virtual bool initWithColor(const Color4B& color, const Size& size);
    bool initWithColor(const Color4B& color);

    const BlendFunc& getBlendFunc() const { return m_blend; }
    void setBlendFunc(const BlendFunc& blend) { m_blend = blend; }

    void draw() override;

protected:
    struct Corners
    {
        Color4F bottomLeft, bottomRight, topLeft, topRight;
    };
    virtual Corners cornerColors() const;

private:
    BlendFunc m_blend;
};

/// Runs from the layer's colour to an end colour, along a vector.
class GradientLayer : public ColorLayer
{
public:
    /// Downwards when no vector is given.
    static GradientLayer* create(const Color4B& start, const Color4B& end);
    static GradientLayer* create(const Color4B& start, const Color4B& end, const Point& along);

    bool initWithColors(const Color4B& start, const Color4B& end, const Point& along);

    Color3B getStartColor() const { return getColor(); }
    void setStartColor(const Color3B& color) { setColor(color); }
    const Color3B& getEndColor() const { return m_endColor; }
    void setEndColor(const Color3B& color) { m_endColor = color; }
    uint8_t getStartOpacity() const { return m_startOpacity; }
    void setStartOpacity(uint8_t opacity) { m_startOpacity = opacity; }
    uint8_t getEndOpacity() const { return m_endOpacity; }
    void setEndOpacity(uint8_t opacity) { m_endOpacity = opacity; }
    const Point& getVector() const { return m_along; }
    void setVector(const Point& along) { m_along = along; }

protected:
    Corners cornerColors() const override;

private:
    Color3B m_endColor;
    uint8_t m_startOpacity = 255;
    uint8_t m_endOpacity = 255;
    Point m_along = {0, -1};
};
}
