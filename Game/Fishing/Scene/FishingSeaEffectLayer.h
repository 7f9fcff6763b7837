/*
 * Declares a sprite whose picture is drawn with moving ripples. The create() overloads set the
 * strength and the speeds, and runAnimation() can change the strength later while draw() keeps the
 * time.
 */
#pragma once

#include "Engine/Render/Sprite.h"

#include <string>

namespace engine
{
class SpriteFrame;
class Texture;
}

/// A picture that ripples like water.
class FishingSeaEffectLayer : public engine::Sprite
{
public:
    using engine::Sprite::create;
    static FishingSeaEffectLayer* create(const std::string& file, float strength, float speedX, float speedY);
    static FishingSeaEffectLayer* create(engine::SpriteFrame* frame, float strength, float speedX, float speedY);
    static FishingSeaEffectLayer* create(engine::Texture* texture, float strength, float speedX, float speedY);

    FishingSeaEffectLayer();
    ~FishingSeaEffectLayer() override;

    bool init() override;
    void draw() override;
    /// Lets the ripples grow or fall. Seconds.
    void runAnimation(float duration, float fromStrength, float toStrength);

private:
    // Common end of the create() overloads; hasPicture tells whether the sprite got its picture.
    static FishingSeaEffectLayer* finish(FishingSeaEffectLayer* sprite, bool hasPicture, float strength, float speedX,
                                         float speedY);
    void advanceStrength(int milliseconds);

    // Not in seconds: draw() scales the milliseconds before adding them.
    float m_time = 0;
    // The strength at this moment, which advanceStrength() overwrites while a change runs.
    float m_strength = 0.15f;
    float m_speedX = 0.05f;
    float m_speedY = -0.05f;
    float m_startStrength = 0;
    float m_endStrength = 0;
    // Above 0 only while the strength is changing.
    float m_duration = 0; ///< seconds, as the next one
    float m_elapsed = 0;
    int m_lastTick = 0; ///< milliseconds
    engine::Ref<engine::Texture> m_sines;
    engine::Ref<engine::Texture> m_slopes;
};
