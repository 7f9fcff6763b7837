#pragma once

#include "Engine/Base/Geometry.h"

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

struct FT_FaceRec_;

namespace engine
{

enum class HorizontalAlignment
{
    Left,
    Center,
    Right
};

enum class VerticalAlignment
{
    Top,
    Center,
    Bottom
};

/// What a text looks like, apart from its colours.
struct TextStyle
{
    std::string text;
    std::string font;
    float size = 0; ///< points
    Size box;       ///< points; a side of 0 is measured
    HorizontalAlignment horizontal = HorizontalAlignment::Center;
    VerticalAlignment vertical = VerticalAlignment::Top;
    float strokeWidth = -1; ///< points, below 0 without a stroke
};

/// A line's glyphs from left to right, joined and ordered as its script wants. Lengths are parts of the font size.
struct ShapedText
{
    struct Glyph
    {
        FT_FaceRec_* face;
        unsigned index;
        float x, y;
    };

    std::u32string text;
    std::vector<Glyph> glyphs;
    std::vector<float> advances; ///< of each character; one that is drawn with the character before it has 0
    float width = 0;
    bool rightToLeft = false;
};

/// The lines of a text and where they stand, in points from the top left of the label's box.
class TextLayout
{
public:
    explicit TextLayout(const TextStyle& style);

    /// Whole points.
    const Size& getSize() const { return m_size; }

    /// The room that the lines take, whatever the box. Whole points.
    const Size& getTextSize() const { return m_textSize; }

    /// Where something may be drawn: the lines with room for a stroke and for letters that reach out. Whole points.
    const Rect& getInk() const { return m_ink; }

    /// Two bytes a pixel, white times alpha and alpha, for the ink's rectangle at so many pixels a point. Below the
    /// letters follows a second picture of the same size with their stroke, when there is one.
    std::vector<uint8_t> paint(float pixelsPerPoint, int& width, int& height) const;

private:
    struct Line
    {
        std::shared_ptr<const ShapedText> paragraph;
        size_t begin = 0; ///< characters of the paragraph
        size_t end = 0;
        float width = 0; ///< points
    };

    void breakLines(const std::shared_ptr<const ShapedText>& paragraph);
    float left(const Line& line) const;

    TextStyle m_style;
    std::vector<Line> m_lines;
    Size m_size;
    Size m_textSize;
    Rect m_ink;
    float m_top = 0;        ///< of the first line
    float m_lineHeight = 0; ///< points
};

}
