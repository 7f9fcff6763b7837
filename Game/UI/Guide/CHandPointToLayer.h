#pragma once

#include "Engine/Scene/Layer.h"

/// A bobbing hand that points at a place on screen until the next touch, which it leaves to others.
class CHandPointToLayer : public engine::Layer
{
public:
    /// The point is in the world.
    static CHandPointToLayer* create(const engine::Point& point);

    void setHandPos(const engine::Point& point);
    void setDirection(bool vertical);
    void setHandScale(float scale);

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

protected:
    void addHand(float = 0);
};
