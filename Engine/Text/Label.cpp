/*
 * Shows a text as a sprite whose picture is painted by TextLayout. A setter that affects the shape
 * changes m_style and calls layOut, which measures at once and drops the picture; getTexture
 * fetches or paints a new one when it is next asked for. Pictures hold coverage without colour and
 * are shared by all labels with an equal style. Colours, stroke colour and shade are therefore
 * applied to the corners in draw, and changing them needs no new layout.
 */
#include "Engine/Text/Label.h"

#include "Engine/Render/SpriteBatcher.h"
#include "Engine/Render/Texture.h"
#include "Engine/Scene/Director.h"

#include <algorithm>
#include <unordered_map>

namespace engine
{
namespace
{
void paint(const TextStyle& style, Texture& texture)
{
    int width = 0, height = 0;
    const float scale = Director::instance()->getContentScaleFactor();
    const std::vector<uint8_t> pixels = TextLayout(style).paint(scale, width, height);
    // With a stroke, TextLayout::paint returns two pictures of the same size, the letters above
    // and the outline below, while the height it reports is that of one.
    if (style.strokeWidth >= 0)
        height *= 2;
    texture.initWithPixels(pixels.data(), PixelFormat::AI88, width, height,
                           {static_cast<float>(width), static_cast<float>(height)});
    texture.setPremultipliedAlpha(true);
    // The function holds its own copy of the style, because the texture may be shared and outlive
    // the label that first asked for it.
    texture.setRestore([style](Texture& lost) { paint(style, lost); });
}

// Everything that changes the pixels must be in this key, or labels would get each other's
// pictures. The numbers go in as raw bytes, and the zero byte keeps font "ab" with text "c" apart
// from "a" with "bc".
std::string keyOf(const TextStyle& style)
{
    const float numbers[] = {style.size,
                             style.box.width,
                             style.box.height,
                             static_cast<float>(style.horizontal),
                             style.strokeWidth,
                             static_cast<float>(style.vertical),
                             Director::instance()->getContentScaleFactor()};
    std::string key(reinterpret_cast<const char*>(numbers), sizeof numbers);
    return key.append(style.font).append(1, '\0').append(style.text);
}

/// Labels that look alike share their picture, and so their draw call.
Ref<Texture> pictureOf(const TextStyle& style)
{
    // Weak entries don't keep a picture alive; it goes with its last user, and its dead entry
    // stays until the next tidying.
    static auto& pictures = *new std::unordered_map<std::string, Weak<Texture>>;
    constexpr size_t fewestToTidy = 256;
    static size_t tidyAt = fewestToTidy;
    if (pictures.size() >= tidyAt)
    {
        std::erase_if(pictures, [](const auto& entry) { return !entry.second.get(); });
        // Waiting for twice the survivors keeps tidying rare: with 300 left, the next sweep comes
        // at 600 entries.
        tidyAt = std::max(fewestToTidy, pictures.size() * 2);
    }

    Weak<Texture>& known = pictures[keyOf(style)];
    if (Texture* texture = known.get())
        return texture;
    Ref<Texture> texture = Ref<Texture>::adopt(new Texture);
    paint(style, *texture);
    known = texture.get();
    return texture;
}

// The pictures are premultiplied, so the colour must be scaled as well: a part of 200 at opacity
// 128 becomes 100.
Color4B withOpacity(const Color3B& color, uint8_t opacity)
{
    const auto times = [&](uint8_t part) { return static_cast<uint8_t>(part * opacity / 255); };
    return {times(color.r), times(color.g), times(color.b), opacity};
}
}

Label* Label::create(const std::string& text, const std::string& font, float size, const Size& box,
                     HorizontalAlignment horizontal, VerticalAlignment vertical)
{
    Label* label = new Label;
    return autoreleased(label, label->initWithString(text, font, size, box, horizontal, vertical));
}

Size Label::measure(const std::string& text, const std::string& font, float size, float width)
{
    // Left alignment fills each line as far as it goes. A centred label of the same width has its
    // lines evened out and may turn out narrower.
    return TextLayout({text, font, size, {width, 0}, HorizontalAlignment::Left}).getTextSize();
}

Label::Label()
{
    setOpacityModifiesColor(true);
}

Label::~Label() = default;

bool Label::initWithString(const std::string& text, const std::string& font, float size, const Size& box,
                           HorizontalAlignment horizontal, VerticalAlignment vertical)
{
    m_style.font = font;
    m_style.size = size;
    m_style.box = box;
    m_style.horizontal = horizontal;
    m_style.vertical = vertical;
    m_style.text = text;
    layOut();
    return true;
}

void Label::setString(const std::string& text)
{
    show(text);
}

// Changes the picture without going through the virtual setString, so a subclass can show one text
// and report another.
void Label::show(const std::string& text)
{
    if (text == m_style.text)
        return;
    m_style.text = text;
    layOut();
}

void Label::setFontName(const std::string& name)
{
    if (name == m_style.font)
        return;
    m_style.font = name;
    layOut();
}

void Label::setFontSize(float size)
{
    if (size == m_style.size)
        return;
    m_style.size = size;
    layOut();
}

void Label::setDimensions(const Size& box)
{
    m_style.box = box;
    layOut();
}

void Label::setHorizontalAlignment(HorizontalAlignment alignment)
{
    m_style.horizontal = alignment;
    layOut();
}

void Label::setVerticalAlignment(VerticalAlignment alignment)
{
    m_style.vertical = alignment;
    layOut();
}

void Label::enableStroke(const Color3B& color, float width)
{
    m_strokeColor = color;
    m_strokeWidth = width;
    // Below 0 means no stroke in the style, so a negative width is raised to 0 here. The width as
    // asked stays in m_strokeWidth.
    m_style.strokeWidth = std::max(0.0f, width);
    layOut();
}

void Label::disableStroke()
{
    m_style.strokeWidth = -1;
    layOut();
}

void Label::enableShadeColor(const Color3B& top, const Color3B& bottom)
{
    m_shadeTop = top;
    m_shadeBottom = bottom;
    m_hasShade = true;
}

void Label::disableShadeColor()
{
    m_hasShade = false;
}

void Label::layOut()
{
    const TextLayout layout(m_style);
    const Size size = layout.getSize();
    const Rect ink = layout.getInk();
    setTexture(nullptr);
    // Moves the picture from the middle of the content box to where the ink lies; y changes sign
    // because layouts count downwards. A text 50 wide at the left of a 200 wide box, with ink from
    // -5 and 60 wide, gets -5 + (60 - 200) / 2 = -75.
    setUnflippedOffset(
        {ink.origin.x + (ink.size.width - size.width) / 2, (size.height - ink.size.height) / 2 - ink.origin.y});
    setTextureRect({0, 0, ink.size.width, ink.size.height}, false, size);
}

Texture* Label::getTexture() const
{
    // Sprite's version is named outright, as the own one would call itself without end. An empty
    // text has no picture, and the result is then null.
    if (!Sprite::getTexture() && !m_style.text.empty())
        const_cast<Label*>(this)->setTexture(pictureOf(m_style).get());
    return Sprite::getTexture();
}

void Label::draw()
{
    // getTexture comes first because it may paint the picture that the quad below needs.
    if (!getTexture() || (!isStrokeEnabled() && !m_hasShade))
        return Sprite::draw();

    const DrawStyle style = getDrawStyle();
    Quad letters = getQuad();
    const uint8_t opacity = getDisplayedOpacity();
    if (isStrokeEnabled())
    {
        // The stroke's picture lies below that of the letters.
        Quad stroke = letters;
        for (Vertex* corner : {&stroke.bl, &stroke.br, &stroke.tl, &stroke.tr})
        {
            // Half the texture's height leads from the letters to the same spot in the outline.
            // This holds because both halves are equally high.
            corner->uv.y += 0.5f;
            corner->color = withOpacity(m_strokeColor, opacity);
        }
        // The stroke goes first so that the letters lie on top of it.
        SpriteBatcher::instance()->draw(style, &stroke);
    }
    if (m_hasShade)
    {
        // Replaces the corner colours, so the label's own colour has no part in a shaded text.
        letters.tl.color = letters.tr.color = withOpacity(m_shadeTop, opacity);
        letters.bl.color = letters.br.color = withOpacity(m_shadeBottom, opacity);
    }
    SpriteBatcher::instance()->draw(style, &letters);
}

}
