#pragma once

#include "Engine/Scene/Layer.h"

namespace engine
{
class Sprite;
}

/// A bobbing hand that points at a place on screen until the next touch, which it leaves to others.
class CHandPointToLayer : public engine::Layer
{
public:
    /// The point is in the world.
    static CHandPointToLayer* create(const engine::Point& point);
    explicit CHandPointToLayer(const engine::Point& point) : m_point(point) {}
    ~CHandPointToLayer() override;

    void setHandPos(const engine::Point& point);
    void setDirection(bool vertical);
    void setHandScale(float scale);

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

protected:
    void addHand(float = 0);

private:
    engine::Point m_point;
    engine::Ref<engine::Sprite> m_hand; ///< null until it shows
    bool m_isVertical = true;
    bool m_acceptsTouches = false;
};
