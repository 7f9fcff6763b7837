#pragma once

#include "Engine/Render/Texture.h"

#include <cstdint>
#include <vector>

/// A texture that keeps its pixels, to be blurred and restored.
class MutableTexture2D : public engine::Texture
{
public:
    /// Null unless the picture gives an RGBA8888 texture.
    static MutableTexture2D* createWithImage(engine::Image* image);
    MutableTexture2D();
    ~MutableTexture2D() override;

    void blur(int radius);
    void restore();
    /// Shows the changed pixels.
    void apply();

private:
    std::vector<uint8_t> m_pixels;
    engine::Ref<engine::Image> m_image;
};
