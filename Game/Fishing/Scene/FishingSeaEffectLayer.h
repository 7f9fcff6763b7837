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
};
