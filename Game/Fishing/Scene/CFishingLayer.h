#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Scene/Node.h"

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
};
