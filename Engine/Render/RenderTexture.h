#pragma once

#include "Engine/Scene/Node.h"

#include <cstdint>
#include <string>
#include <vector>

namespace engine
{
class Image;
class Sprite;
class Texture;

/// A texture to draw into. It starts transparent and keeps what was drawn. As a node it shows its picture upright;
/// a new sprite on its texture needs a y scale of -1, because its rows lie bottom up.
class RenderTexture : public Node
{
public:
    /// Points.
    static RenderTexture* create(int width, int height);
    static RenderTexture* create(int width, int height, Texture* texture, const void* pixels);

    RenderTexture();
    ~RenderTexture() override;
    virtual bool initWithWidthAndHeight(int width, int height);
    /// Draws over a given texture, which is filled with these pixels first. It has no stencil.
    bool initWithWidthAndHeightAndTextureData(int width, int height, Texture* texture, const void* pixels);

    /// What is drawn until end() goes into the texture; (0, 0) is its bottom left. Pairs may be nested.
    void begin();
    void end();
    void clear(float r, float g, float b, float a);

    Sprite* getSprite() const;
    /// The caller owns the image. Flipped it has the top row first. Null without a GL context.
    Image* newImage(bool flip = true);
    /// A PNG file.
    bool saveToFile(const std::string& path);

    /// Enlarges what is drawn about the middle.
    void setViewportScale(float sx, float sy);
    /// On, as at first: the picture is saved when the game goes to the background, and restored afterwards.
    void setCacheTextureEnabled(bool on);

private:
    bool build();
    void dropFramebuffer();
    void savePixels(Object* sender);
    void restorePixels(Object* sender);

    Ref<Texture> m_texture;
    Ref<Sprite> m_sprite;
    std::vector<uint8_t> m_saved; ///< the picture while in the background
    float m_scaleX = 1;
    float m_scaleY = 1;
    unsigned m_framebuffer = 0;
    unsigned m_stencil = 0;
    unsigned m_context = 0; ///< the GL context that both belong to
    bool m_withStencil = true;
    bool m_cached = false;
};
}
