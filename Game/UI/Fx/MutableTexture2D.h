#pragma once

#include "Engine/Render/Texture.h"

/// A texture that keeps its picture, to be blurred and restored.
class MutableTexture2D : public engine::Texture
{
public:
    /// Null for a picture without alpha.
    static MutableTexture2D* createWithImage(engine::Image* image);
    ~MutableTexture2D() override;

    /// Each time anew from the sharp picture.
    void blur(int radius);
    void restore();

private:
    engine::Ref<engine::Image> m_image;
};
