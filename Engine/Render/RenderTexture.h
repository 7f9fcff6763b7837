#pragma once

#include "Engine/Scene/Node.h"

#include <string>

namespace engine
{
class Image;
class Sprite;
class Texture;

/// A texture to draw into. It starts transparent and keeps what was drawn. As a node it shows its picture upright,
/// centred on its position; a new sprite on its texture needs a y scale of -1, because its rows lie bottom up.
class RenderTexture : public Node
{
public:
    /// Points.
    static RenderTexture* create(int width, int height);
    static RenderTexture* create(int width, int height, Texture* texture, const void* pixels);

    RenderTexture();
    ~RenderTexture() override;
    virtual bool initWithWidthAndHeight(int width, int height);
    /// Draws over a given texture, which is filled with these pixels first; its size is in pixels. It has no stencil.
    bool initWithWidthAndHeightAndTextureData(int width, int height, Texture* texture, const void* pixels);

    /// What is drawn until end() goes into the texture; (0, 0) is its bottom left. Pairs may be nested.
    void begin();
    void end();
    /// Fills the whole picture.
    void clear(float r, float g, float b, float a);

    Sprite* getSprite() const;
    /// The caller owns the image. Flipped it has the top row first. Null without a GL context.
    Image* newImage(bool flip = true);
    /// A PNG file.
    bool saveToFile(const std::string& path);

    /// Enlarges what is drawn; the lower left corner stays.
    void setViewportScale(float sx, float sy);
    /// On, as at first: the picture is saved when the game goes to the background, and survives a lost GL context.
    void setCacheTextureEnabled(bool on);

private:
    class Keeper;

    bool initWithTexture(Texture* texture);
    bool prepare();
    void dropFramebuffer();

    Ref<Texture> m_texture;
    Ref<Keeper> m_keeper;
    Ref<Sprite> m_sprite;
    float m_zoomX = 1;
    float m_zoomY = 1;
    unsigned m_framebuffer = 0;
    unsigned m_stencil = 0;
    unsigned m_context = 0;  ///< the GL context that both belong to
    unsigned m_attached = 0; ///< GL's name of the texture drawn into
    bool m_withStencil = true;
    bool m_drawing = false;
};
}
