#pragma once

#include "Game/Tutorial/UI/MaskLayerEx.h"

/// Darkens the farm around the one spot that the player should touch.
class LightMaskLayer : public MaskLayerEx
{
public:
    static LightMaskLayer* create();
    bool init() override;

    /// Real: touches in it go through.
    void setup(float x, float y, float radius, bool real, unsigned char opacity, bool fadeIn);
    void setup(float x, float y, float width, float height, bool real, unsigned char opacity, bool fadeIn);
    // Negative sizes stay as they were
    void moveHole(float x, float y, float radius, float duration);
    void moveRect(float x, float y, float width, float height, float duration);

    void onEnter() override;
    void onExit() override;
};
