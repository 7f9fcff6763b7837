#pragma once

#include "Engine/Base/Color.h"
#include "Engine/Base/Geometry.h"
#include "Engine/Base/Object.h"

#include <array>

namespace engine
{
class ShaderProgram;
class Sprite;
class Texture;
}

/// A picture that effects draw many times in a frame without making nodes. An empty one draws nothing.
class SpriteTexture
{
public:
    SpriteTexture();
    SpriteTexture(const SpriteTexture& other);
    SpriteTexture& operator=(const SpriteTexture& other);
    ~SpriteTexture();

    /// Takes the sprite's picture and look. False without a sprite.
    bool initFromSprite(engine::Sprite* sprite);
    /// A picture file, else a frame of that name, else the replacement picture.
    bool initFromFile(const char* name);

    int getWidth() const { return m_width; }
    int getHeight() const { return m_height; }
    void setVisible(bool visible) { m_isVisible = visible; }
    bool isVisible() const { return m_isVisible; }
    void setAnchorPoint(float x, float y);
    float getAnchorPointX() const { return m_anchor.x; }
    float getAnchorPointY() const { return m_anchor.y; }
    void setScale(float x, float y) { m_scale = {x, y}; }
    float getScaleX() const { return m_scale.x; }
    float getScaleY() const { return m_scale.y; }
    void setFlip(bool x, bool y);
    bool isFlipX() const { return m_flipX; }
    bool isFlipY() const { return m_flipY; }
    void setRotation(float degrees) { m_rotation = degrees; }
    float getRotation() const { return m_rotation; }

    void setColor(unsigned char r, unsigned char g, unsigned char b);
    void setOpacity(unsigned char opacity);
    unsigned char getRed() const { return m_color.r; }
    unsigned char getGreen() const { return m_color.g; }
    unsigned char getBlue() const { return m_color.b; }
    unsigned char getOpacity() const { return m_color.a; }

    void setBlendFactor(int source, int destination);
    int getSrcFactor() const { return static_cast<int>(m_blend.source); }
    int getDstFactor() const { return static_cast<int>(m_blend.destination); }
    /// The blending that suits the texture's alpha.
    void updateBlendFunc();
    engine::ShaderProgram* getShaderProgram() const { return m_program.get(); }

    // Draw at once, under the matrix of the moment.

    void drawAt(float x, float y);
    /// Covers the window; the picture lies at the point, and its border goes on beyond it.
    void drawAtFull(float x, float y);
    void drawIn(float x1, float y1, float x2, float y2);
    /// Eight numbers: bottom left, bottom right, top left, top right.
    void drawIn(const float* corners);

    // Outlines to check places with. The colour has three bytes.

    void debugAnchorPoint(float x, float y, const unsigned char* rgb);
    void debugBorder(const float* corners, const unsigned char* rgb);

private:
    using Corners = std::array<engine::Point, 4>;
    static constexpr engine::BlendFunc usualBlend{0x0302, 0x0303}; ///< source alpha, one minus source alpha

    void updateVertices();
    void updateColors();
    /// Some textures bring a program of their own, which stands in for the standard one:
    /// TextureExtension::programFor().
    void draw(const Corners& positions, const Corners& uvs);

    engine::Ref<engine::ShaderProgram> m_program;
    engine::Ref<engine::Texture> m_texture;
    std::array<engine::Color4B, 4> m_colors; ///< corners: bottom left, bottom right, top left, top right
    Corners m_uvs;
    Corners m_positions; ///< from the anchor
    engine::Color4B m_color;
    engine::BlendFunc m_blend = usualBlend;
    engine::Point m_anchor{0.5f, 0.5f};
    engine::Point m_scale{1, 1};
    float m_rotation = 0;
    int m_width = 0;
    int m_height = 0;
    bool m_isPremultiplied = false; ///< the opacity goes into the colours
    bool m_isVisible = true;
    bool m_flipX = false;
    bool m_flipY = false;
};
