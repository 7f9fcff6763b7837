/*
 * Writes pictures as SVG text. The drawing methods append elements to one string, `m_elements`,
 * and SVG paints in document order, so what is drawn later covers what came before. `element`
 * joins text and numbers, and `paintText` gives fill and stroke to the shapes that have a paint.
 * The root element around it all is left to the caller, and an emoji is only named by its href.
 */
#include "Tools/ContentBuilder/ShapePen.h"

#include <algorithm>
#include <cmath>
#include <sstream>
#include <stdexcept>
#include <string_view>

namespace
{
/// An SVG element: its name, then its attributes with their values.
template <class... Parts> std::string element(const Parts&... parts)
{
    std::ostringstream out;
    // Five significant digits, not decimals: 123.456 becomes 123.46.
    out.precision(5);
    (out << ... << parts);
    return out.str();
}

std::string colorText(const Color& color)
{
    // Shades may leave the range, as `mixed` doesn't clamp, so it is done here before rounding.
    const auto part = [](float value) { return std::lround(std::clamp(value, 0.f, 255.f)); };
    return element("rgb(", part(color.red), ',', part(color.green), ',', part(color.blue), ')');
}

// Begins with a space, so callers close the quote of their last attribute and put this right
// behind it. The 'none' must be written, since SVG fills with black where no fill is given.
std::string paintText(const Paint& paint)
{
    std::string text = paint.fill.opacity > 0
                           ? element(" fill='", colorText(paint.fill), "' fill-opacity='", paint.fill.opacity, '\'')
                           : " fill='none'";
    if (paint.lineWidth > 0)
        text += element(" stroke='", colorText(paint.line), "' stroke-opacity='", paint.line.opacity,
                        "' stroke-width='", paint.lineWidth, "' stroke-linejoin='round' stroke-linecap='round'");
    return text;
}

std::string pointsText(const std::vector<engine::Point>& points)
{
    std::string text;
    for (const engine::Point& point : points)
        text += element(point.x, ',', point.y, ' ');
    return text;
}

// Without this, a "&" or "<" in the words would be read as markup. Quotes may stay, as the words
// stand between tags and not in an attribute.
std::string escaped(const std::string& words)
{
    std::string text;
    for (const char letter : words)
        text += letter == '&' ? "&amp;" : letter == '<' ? "&lt;" : std::string(1, letter);
    return text;
}
}

// Only the upper end needs a limit, as long as the factor isn't negative. Below 1 it darkens:
// `outline` makes 100 of a red of 150.
Color Color::brighter(float factor) const
{
    return {std::min(red * factor, 255.f), std::min(green * factor, 255.f), std::min(blue * factor, 255.f), opacity};
}

// A share of 0 keeps this colour, 1 gives the other. The opacity is mixed too.
Color Color::mixed(const Color& other, float share) const
{
    const auto mix = [share](float mine, float others) { return mine + (others - mine) * share; };
    return {mix(red, other.red), mix(green, other.green), mix(blue, other.blue), mix(opacity, other.opacity)};
}

void ShapePen::box(const engine::Rect& place, float radius, const Paint& paint)
{
    m_elements += element("<rect x='", place.minX(), "' y='", place.minY(), "' width='", place.size.width, "' height='",
                          place.size.height, "' rx='", radius, '\'', paintText(paint), "/>");
}

void ShapePen::ellipse(const engine::Point& centre, float radiusX, float radiusY, const Paint& paint)
{
    m_elements += element("<ellipse cx='", centre.x, "' cy='", centre.y, "' rx='", radiusX, "' ry='", radiusY, '\'',
                          paintText(paint), "/>");
}

void ShapePen::light(const engine::Point& centre, float radiusX, float radiusY, const Color& color)
{
    constexpr float stops[][2] = {{0, 0.95f}, {0.25f, 0.83f}, {0.5f, 0.57f}, {0.75f, 0.24f}, {1, 0}};
    // The id comes from the colour alone, so lights of one colour repeat the same gradient under
    // the same id, which does no harm. The opacity therefore has to stay out of the gradient; it
    // is given to the ellipse.
    const std::string id =
        element("light", std::lround(color.red), '-', std::lround(color.green), '-', std::lround(color.blue));
    m_elements += element("<radialGradient id='", id, "'>");
    for (const auto& [place, opacity] : stops)
        m_elements +=
            element("<stop offset='", place, "' stop-color='", colorText(color), "' stop-opacity='", opacity, "'/>");
    m_elements += element("</radialGradient><ellipse cx='", centre.x, "' cy='", centre.y, "' rx='", radiusX, "' ry='",
                          radiusY, "' fill='url(#", id, ")' fill-opacity='", color.opacity, "'/>");
}

void ShapePen::polygon(const std::vector<engine::Point>& corners, const Paint& paint)
{
    m_elements += element("<polygon points='", pointsText(corners), '\'', paintText(paint), "/>");
}

void ShapePen::line(const std::vector<engine::Point>& points, const Color& color, float lineWidth)
{
    // The fill is switched off because SVG would also fill the area that an open line encloses.
    m_elements += element("<polyline points='", pointsText(points), '\'', paintText({noColor, color, lineWidth}), "/>");
}

void ShapePen::path(const std::string& data, const Paint& paint)
{
    m_elements += element("<path d='", data, '\'', paintText(paint), "/>");
}

// SVG places an image by its top left corner: a size of 40 around (50, 50) begins at (30, 30).
void ShapePen::emoji(const std::string& emoji, const engine::Point& centre, float size, float opacity)
{
    m_elements += element("<image href='emoji:", emoji, "' x='", centre.x - size / 2, "' y='", centre.y - size / 2,
                          "' width='", size, "' height='", size, "' opacity='", opacity, "'/>");
}

void ShapePen::stand(const std::string& emoji, const engine::Point& foot, float size)
{
    // The shadow comes first, to lie under the emoji. With a size of 100 and the foot at y = 100,
    // the picture goes from 6 to 106, a little below the foot.
    shadow(foot, size * 0.36f);
    this->emoji(emoji, foot - engine::Point(0, size * 0.44f), size);
}

// Keeps the file from its root element on, without an XML declaration before it, and puts the
// picture's size into that element. The file must bring no width, height or color there, since XML
// forbids an attribute twice.
void ShapePen::file(const std::string& svg, const Color& color)
{
    constexpr std::string_view start = "<svg";
    const size_t root = svg.find(start);
    if (root == std::string::npos)
        throw std::runtime_error("a shape's file is no SVG");
    m_elements += element(start, " width='", width, "' height='", height, "' color='", colorText(color), '\'',
                          svg.substr(root + start.size()));
}

void ShapePen::text(const std::string& words, const engine::Point& centre, float size, const Paint& paint)
{
    constexpr float middleOfCapitals = 0.357f; // above the line that the letters stand on
    const auto write = [&](const Paint& look)
    {
        m_elements += element("<text x='", centre.x, "' y='", centre.y + size * middleOfCapitals, "' font-size='", size,
                              "' text-anchor='middle' font-family='Noto Sans' font-weight='bold'", paintText(look), '>',
                              escaped(words), "</text>");
    };
    // The wide outline is written first and the letters over it, so the line doesn't eat into
    // them: a width of 2 is drawn as 4, of which 2 stay visible outside.
    if (paint.lineWidth > 0)
        write({paint.line, paint.line, paint.lineWidth * 2}); // half of it lies under the letters
    write(paint.fill);
}
