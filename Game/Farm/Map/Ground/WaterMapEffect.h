#pragma once

#include "Engine/Scene/Node.h"
#include "Game/Fishing/Scene/FishAnimation.h"

#include <array>
#include <vector>

class FishingSeaEffectLayer;

/// One glint of light on the water.
class WaterLight : public engine::Node
{
public:
    static WaterLight* create();
    bool init() override;
    void checkToRefresh(int elapsedMilliseconds);

private:
    engine::Ref<FishingSeaEffectLayer> m_light;
    int m_elapsed = 0; ///< milliseconds since it last began
    float m_cycle = 0; ///< seconds to rise and fall
};

/// Ropes, buoys, fish, glints and clouds on the second farm's water.
class WaterMapEffect : public engine::Node
{
public:
    static WaterMapEffect* create();
    bool init() override;
    void refresh() override;

    void checkAndInitAnimations();
    /// Once, when the resort opens.
    void playColudsOpenAnimation();

private:
    void addRopes();
    void addBuoys();
    void addClouds();

    static constexpr int fishCount = 200;

    std::array<FishAnimation, fishCount> m_fish;
    std::vector<engine::Ref<WaterLight>> m_lights;
    struct Cloud
    {
        engine::Ref<engine::Node> node;
        engine::Point start;
    };
    std::vector<Cloud> m_clouds; ///< while the resort is closed
    int m_lastRefresh = 0;       ///< milliseconds
    float m_fishTime = 0;
};
