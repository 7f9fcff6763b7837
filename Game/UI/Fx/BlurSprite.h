#pragma once

#include "Engine/Render/Sprite.h"

class MutableTexture2D;

/// Shows another sprite's picture, sharp or blurred. For scripts.
class BlurSprite : public engine::Sprite
{
public:
    /// Takes its looks, but not its place.
    static BlurSprite* createWithSprite(engine::Sprite* sprite);
    ~BlurSprite() override;

    /// Each time anew from the sharp picture. The radius goes up to 248.
    void performBlur(int radius);
    /// Shows the sharp picture, and goes on doing so: later blurs only change the blurred texture.
    void restore();
    /// Null before the first blur.
    MutableTexture2D* getBlurredTexture() const { return m_blurred.get(); }

private:
    engine::Ref<engine::Texture> m_sharp; ///< from the first blur on
    engine::Ref<MutableTexture2D> m_blurred;
};
