#pragma once

#include "Game/Guides/Tutorial/UI/MaskLayerEx.h"

class LightSpotEx;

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

private:
    LightSpotEx* getSpot();
    void show(float x, float y, float radius, unsigned char opacity, bool fadeIn);

    bool m_fadesIn = false;
    bool m_isReal = false; ///< what is moved is of the same kind
    Hole m_hole;           ///< of the last size
    Rect m_rect;
};
