#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Scene/Layer.h"

namespace engine
{
class Event;
class Touch;
}

/// Mini-game in which the player taps a hooked fish until caught.
class CFishingCatchFishLayer : public engine::Layer, public engine::AnimationDelegate
{
public:
    /// Null without a cast.
    static CFishingCatchFishLayer* create();

    CFishingCatchFishLayer();
    ~CFishingCatchFishLayer() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    void draw() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void completedAnimationSequenceNamed(const char* name) override;

    // For the tutorial, which moves the fish itself. Places in the world.

    void updateFishJumpStatusForGuide(int step);
    engine::Point getSliderPos();
    engine::Point getFishPos();
    void guideGoNext();
};
