#pragma once

#include "Engine/Render/Vertex.h"
#include "Engine/Scene/ColorNode.h"

#include <string>

namespace engine
{

struct DrawStyle;
class ShaderProgram;
class SpriteFrame;
class Texture;

/// A picture on stage: a texture, or a part of one. Without a texture it draws nothing.
class Sprite : public ColorNode
{
public:
    static Sprite* create();
    static Sprite* create(const std::string& file);
    static Sprite* create(SpriteFrame* frame);
    static Sprite* create(Texture* texture);
    static Sprite* create(Texture* texture, const Rect& rect, bool rotated = false);
    static Sprite* createWithFrameName(const std::string& name);

    Sprite();
    ~Sprite() override;

    bool init() override;
    // None of these calls the virtual init(): subclasses run theirs afterwards.
    virtual bool initWithFile(const std::string& file);
    virtual bool initWithFrame(SpriteFrame* frame);
    virtual bool initWithFrameName(const std::string& name);
    virtual bool initWithTexture(Texture* texture);
    virtual bool initWithTexture(Texture* texture, const Rect& rect, bool rotated = false);

    /// Changes the texture alone. The rectangle stays, except on a sprite that had none yet.
    virtual void setTexture(Texture* texture);
    /// Virtual because a label makes its texture only when somebody asks for it.
    virtual Texture* getTexture() const { return m_texture.get(); }

    /// The part of the texture that is shown, in points; the untrimmed size becomes the content size.
    virtual void setTextureRect(const Rect& rect, bool rotated, const Size& untrimmed);
    void setTextureRect(const Rect& rect);
    Rect getTextureRect() const { return m_rect; }
    bool isTextureRotated() const { return m_rotated; }

    virtual void setDisplayFrame(SpriteFrame* frame);
    /// A frame made of what is shown now.
    SpriteFrame* getDisplayFrame() const;

    virtual void setFlipX(bool flip);
    bool isFlipX() const { return m_flipX; }
    virtual void setFlipY(bool flip);
    bool isFlipY() const { return m_flipY; }

    /// From the centre of the untrimmed picture to the centre of the trimmed one, before flips.
    void setUnflippedOffset(const Point& offset);
    Point getUnflippedOffset() const { return m_offset; }

    /// Follows the alpha of the texture until one is set by hand.
    void setBlendFunc(const BlendFunc& blend);
    BlendFunc getBlendFunc() const;

    void setBlink(bool blink) { m_blink = blink; }
    bool isBlink() const { return m_blink; }
    void setBlinkColor(const Color3B& color) { m_blinkColor = color; }
    Color3B getBlinkColor() const { return m_blinkColor; }
    virtual void setMaskMode(bool mask) { m_maskMode = mask; }
    bool isMaskMode() const { return m_maskMode; }

    bool isOpacityModifiesColor() const override;

    /// The program that draws this sprite: one set by hand, else the one of its mode, else the standard one.
    ShaderProgram* getShaderProgram() const override;

    /// Draws only this part: fractions of the untrimmed size, from the bottom left. Size and anchor stay.
    void setDisplayRect(const Rect& fractions);

    /// How neighbours must look to be drawn together with this one.
    DrawStyle getDrawStyle() const;
    /// A corner at any place in the picture, for those who draw other shapes of it.
    Vertex vertexAt(const Point& inNode);

    /// The corners in node space with their present colours. A subclass may recolour and draw them itself.
    Quad& getQuad();

    /// The corners under the node's own matrix, in the order top left, top right, bottom right, bottom left.
    void updateLocalVertex();
    const LocalVertex& getLocalVertex();

    void draw() override;

private:
    void updateCorners();
    void updateColors();

    Ref<Texture> m_texture;
    Rect m_rect; ///< of the upright picture, points
    Size m_untrimmed;
    Point m_offset;
    Rect m_displayRect = {0, 0, 1, 1}; ///< fractions
    BlendFunc m_blend;
    Quad m_quad;
    LocalVertex m_localVertex;
    Color4B m_quadColor;    ///< what the corners carry
    Size m_quadTextureSize; ///< what the texture coordinates were made for
    Color3B m_blinkColor;
    bool m_blendByHand = false;
    bool m_rotated = false;
    bool m_flipX = false;
    bool m_flipY = false;
    bool m_blink = false;
    bool m_maskMode = false;
    bool m_quadDirty = true;
};

}
