#pragma once

#include "Engine/Scene/Layer.h"

/// Launches fireworks in random bursts as soon as it is on stage, and goes with the last one.
class Fireworks : public engine::Layer
{
public:
    static Fireworks* create(int count);
    Fireworks();
    ~Fireworks() override;
    using engine::Layer::init;
    bool init(int count);

    void onEnter() override;
    void onExit() override;

private:
    void fireworkBurst(float);
};
