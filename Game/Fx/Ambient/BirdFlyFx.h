#pragma once

#include "Engine/Base/Array.h"
#include "Engine/Render/Sprite.h"

/// A bird that crosses the map now and then.
class BirdFlyFx : public engine::Sprite
{
public:
    static BirdFlyFx* create();
    BirdFlyFx();
    ~BirdFlyFx() override;
    bool init() override;

    /// The kind is 1 for upwards, 2 for level, 3 for downwards; below 0 it flies to the right.
    void startMove(const engine::Point& start, int kind);
    void autoFly();
    /// Flaps.
    void play();
    void stop();
    void onExit() override;

private:
    void onPlayOnFrame(float);
    void onFinishOnPath();
    void onReFly(float);
    void genSpriteFrames(int kind);

    engine::Ref<engine::Array> m_frames;
};
