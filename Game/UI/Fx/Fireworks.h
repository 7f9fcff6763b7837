#pragma once

#include "Engine/Scene/Layer.h"

#include <vector>

class CFireworkNode;

/// Launches fireworks in random bursts as soon as it is on stage, and goes with the last one.
class Fireworks : public engine::Layer
{
public:
    static Fireworks* create(int count);
    ~Fireworks() override;
    using engine::Layer::init;
    bool init(int count);

    void onEnter() override;

private:
    void fireworkBurst(float);
    void moveLaunchPoint();

    std::vector<engine::Ref<CFireworkNode>> m_waiting;
    engine::Point m_launchPoint;
};
