#pragma once

#include "Engine/Scene/Layer.h"

class LightSpot;

namespace engine
{
class Sprite;
}

/// What the guides share that light a spot of the farm and wait for a tap on it. Nothing below them gets touches.
class FarmSpotGuide : public engine::Layer
{
public:
    bool lightSpotContaintTouch(engine::Touch* touch);

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch*, engine::Event*) override {}

protected:
    FarmSpotGuide();
    /// Dark until lightSpot().
    void addSpot();
    /// The lengths are designed ones: the radius, and how far above its place the arrow points.
    void lightSpot(const engine::Point& place, float radius, const engine::Point& arrowPlace, float arrowGap);
    void putSpotOut();

    engine::Weak<engine::Sprite> m_pArrow;
    engine::Weak<LightSpot> m_pLightSpot;
};
