#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Scene/Node.h"
#include "Game/Fishing/Scene/FishAnimation.h"

#include <array>

namespace engine
{
class Sprite;
}
class FishingSeaEffectLayer;

/// The sea seen from the wharf, with water and swimming fish.
class CFishingLayer : public engine::Node
{
public:
    static CFishingLayer* create();

    CFishingLayer();
    ~CFishingLayer() override;

    bool init() override;
    void draw() override;

    /// Where rod and net are drawn.
    engine::Point getRodPos();
    /// Splashes, then opens the catch mini-game.
    void startCatchingFish();
    void scaleToEnterCatch();
    void scaleToExitCatch();
    void stopFishingAnimation();

private:
    void addWater();
    void addStones();
    void addWharf();
    void addFrame();
    FishingSeaEffectLayer* addRipples(const char* file, float strength, float speed, const engine::Point& place, int z);
    void letFishSwim();
    void onSplashed();
    void setFrontVisible(bool visible);

    std::array<FishAnimation, 5> m_fish;
    engine::Weak<FishingSeaEffectLayer> m_wharfWater;
    engine::Weak<engine::Sprite> m_wharf;
    int m_lastTick = 0; ///< milliseconds
    bool m_isAnimating = true;
};
