#pragma once

#include "Engine/Base/Color.h"
#include "Engine/Base/Geometry.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/TextLayout.h"

#include <string>

namespace engine
{

/// A text in one font, size and colour. Its content size is right at once after every change; its picture is drawn when
/// it is first needed.
class Label : public Sprite
{
public:
    /// A side of the box above 0 is taken as it is, and one of 0 is measured. Lines wrap at the box's width, and what
    /// doesn't fit its height is left out.
    static Label* create(const std::string& text, const std::string& font, float size, const Size& box = {},
                         HorizontalAlignment horizontal = HorizontalAlignment::Center,
                         VerticalAlignment vertical = VerticalAlignment::Top);

    /// The room that a text takes, in whole points. Lines wrap at the width when it is above 0.
    static Size measure(const std::string& text, const std::string& font, float size, float width = 0);

    Label();
    ~Label() override;

    virtual bool initWithString(const std::string& text, const std::string& font, float size, const Size& box = {},
                                HorizontalAlignment horizontal = HorizontalAlignment::Center,
                                VerticalAlignment vertical = VerticalAlignment::Top);

    virtual const std::string& getString() const { return m_style.text; }
    virtual void setString(const std::string& text);

    /// A file name, with or without ".ttf", a full path, or "". Unknown names give the standard font.
    const std::string& getFontName() const { return m_style.font; }
    void setFontName(const std::string& name);
    float getFontSize() const { return m_style.size; }
    void setFontSize(float size);

    const Size& getDimensions() const { return m_style.box; }
    void setDimensions(const Size& box);
    HorizontalAlignment getHorizontalAlignment() const { return m_style.horizontal; }
    void setHorizontalAlignment(HorizontalAlignment alignment);
    VerticalAlignment getVerticalAlignment() const { return m_style.vertical; }
    void setVerticalAlignment(VerticalAlignment alignment);

    /// An outline around the letters. A width of 0 draws the thinnest one. The label's size stays as it is.
    void enableStroke(const Color3B& color, float width);
    void disableStroke();
    bool isStrokeEnabled() const { return m_style.strokeWidth >= 0; }
    const Color3B& getStrokeColor() const { return m_strokeColor; }
    float getStrokeWidth() const { return m_strokeWidth; }

    /// Colours the letters from top to bottom, in place of the label's colour.
    void enableShadeColor(const Color3B& top, const Color3B& bottom);
    void disableShadeColor();
    bool isShadeColorEnabled() const { return m_hasShade; }

    Texture* getTexture() const override;
    void draw() override;

protected:
    /// The text that shows, which may be another than getString() tells.
    void show(const std::string& text);

private:
    void layOut();

    TextStyle m_style;
    Color3B m_strokeColor;
    float m_strokeWidth = 0; ///< points, as last asked for
    Color3B m_shadeTop;
    Color3B m_shadeBottom;
    bool m_hasShade = false;
};

}
