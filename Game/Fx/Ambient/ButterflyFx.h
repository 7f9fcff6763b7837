#pragma once

#include "Engine/Scene/Layer.h"

#include <memory>

class ButterflyBase;

/// Draws a butterfly of any kind.
class ButterflyRenderer
{
public:
    void setOption(const char*) {}
    void render(ButterflyBase* butterfly);
};

/// A butterfly that flutters around a loop over the farm. There is one: Zentik::CSingleton<ButterflyFx>::instance().
class ButterflyFx : public engine::Layer
{
public:
    ButterflyFx();
    ~ButterflyFx() override;
    bool init() override;

    /// Back to the start of the loop.
    void reset();
    void update(float dt) override;
    void draw() override;

private:
    /// How it turns on the way from one point to the other. Both angles stay when the points are one.
    void calcRotaion(float x1, float y1, float x2, float y2, float& rotX, float& rotZ);
    /// Goes over into the turn of the next piece of the loop, from 0 to 1.
    void interpolateRotation(float t);

    std::unique_ptr<ButterflyBase> m_butterfly;
};
