#pragma once

#include "Engine/Scene/Node.h"

/// One glint of light on the water.
class WaterLight : public engine::Node
{
public:
    static WaterLight* create();
    bool init() override;
    void checkToRefresh(int elapsedMilliseconds);
};

/// Ropes, buoys, fish, glints and clouds on the second farm's water.
class WaterMapEffect : public engine::Node
{
public:
    static WaterMapEffect* create();
    WaterMapEffect();
    ~WaterMapEffect() override;
    bool init() override;
    void refresh() override;

    void checkAndInitAnimations();
    /// Once, when the resort opens.
    void playColudsOpenAnimation();
};
