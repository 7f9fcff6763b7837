#pragma once

#include "Engine/Scene/ColorLayer.h"

#include <vector>

/// Covers the window and takes its touches, except in its real holes. Tells the tutorial of every hit.
class MaskLayerEx : public engine::ColorLayer
{
public:
    /// A circle of the window.
    struct Hole
    {
        float x = 0;
        float y = 0;
        float radius = 0;
    };
    /// A rectangle of the window, by its centre.
    struct Rect
    {
        float x = 0;
        float y = 0;
        float width = 0;
        float height = 0;
    };

    // Real ones let touches through. Fake ones only tell of them

    void addHole(const Hole& hole, bool real);
    void addRect(const Rect& rect, bool real);
    std::vector<Hole> getHoles(bool real) const;
    std::vector<Rect> getRects(bool real) const;
    void removeHole(int index, bool real);
    void removeRect(int index, bool real);
    void clearHoles();
    void clearRects();
    using engine::ColorLayer::setColor;
    void setColor(const engine::Color4B& color);

    bool init() override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

private:
    std::vector<Hole> m_realHoles;
    std::vector<Rect> m_realRects;
    std::vector<Hole> m_fakeHoles;
    std::vector<Rect> m_fakeRects;
};
