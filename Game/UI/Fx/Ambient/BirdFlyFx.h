#pragma once

#include "Engine/Render/Sprite.h"

/// A bird that crosses the map now and then.
class BirdFlyFx : public engine::Sprite
{
public:
    static BirdFlyFx* create();
    bool init() override;

    /// The kind is 1 for upwards, 2 for level, 3 for downwards; below 0 it flies to the right.
    void startMove(const engine::Point& start, int kind);
    /// Of a random kind, from the place that suits it.
    void autoFly();

private:
    /// The kind of pictures: 0 for upwards, 1 for level, 2 for downwards.
    void flap(int kind);
    void onFinishOnPath();
    void onReFly(float) { autoFly(); }
};
