#pragma once

#include "Game/Fishing/Panels/FishingGearLayer.h"

namespace engine
{
struct Point;
}

/// Panel in which hooks or floats are chosen and boosted. A tap on a picture shows what the hook catches.
class CFishingHookSelectLayer : public FishingGearLayer
{
public:
    static CFishingHookSelectLayer* create();

    CFishingHookSelectLayer();
    bool init() override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

    void setHookChanged() { m_isHookChanged = true; }
    void setWillBoost(bool will) { m_willBoost = will; }
    bool willBoost() const { return m_willBoost; }
    void menuCallback(engine::Object* sender);

protected:
    /// What the hook or float can catch, in a bubble at a point of the world.
    void showFishBubble(int itemId, const engine::Point& point);

private:
    /// The list waits while the bubble shows.
    void hideBubble();

    bool m_hasTouchMoved = false;
    bool m_isHookChanged = false;
    bool m_willBoost = false;
};
