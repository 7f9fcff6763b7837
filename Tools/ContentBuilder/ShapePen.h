#pragma once

#include "Engine/Base/Geometry.h"

#include <string>
#include <utility>
#include <vector>

/// A colour with the shades that the farm's look asks for.
struct Color
{
    float red = 0; ///< 0 to 255, like the others
    float green = 0;
    float blue = 0;
    float opacity = 1; ///< 0 to 1

    Color brighter(float factor) const;
    Color mixed(const Color& other, float share) const;
    Color faded(float newOpacity) const { return {red, green, blue, newOpacity}; }
    /// What outlines something of this colour.
    Color outline() const { return brighter(2 / 3.f); }
};

/// How far the edges of the map's tiles go down for each point across.
inline constexpr float tileSlope = 14 / 30.f;

inline constexpr Color noColor{0, 0, 0, 0};
inline constexpr Color white{255, 255, 255};
inline constexpr Color black{0, 0, 0};
/// What outlines the things of the farm.
inline constexpr Color ink{90, 54, 22};

/// How an area is painted: filled, and outlined where the line has a width.
struct Paint
{
    Paint(const Color& fill_) : fill(fill_) {}
    Paint(const Color& fill_, const Color& line_, float lineWidth_) : fill(fill_), line(line_), lineWidth(lineWidth_) {}

    Color fill;
    Color line = noColor;
    float lineWidth = 0;
};

/// Draws a picture as SVG: pixels from its top left corner, with lines in the middle of the edge that they follow.
class ShapePen
{
public:
    ShapePen(float width_, float height_) : width(width_), height(height_) {}

    void box(const engine::Rect& place, float radius, const Paint& paint);
    void ellipse(const engine::Point& centre, float radiusX, float radiusY, const Paint& paint);
    void circle(const engine::Point& centre, float radius, const Paint& paint)
    {
        ellipse(centre, radius, radius, paint);
    }
    /// Light that fades towards the edge of an ellipse.
    void light(const engine::Point& centre, float radiusX, float radiusY, const Color& color);
    void polygon(const std::vector<engine::Point>& corners, const Paint& paint);
    void line(const std::vector<engine::Point>& points, const Color& color, float lineWidth);
    /// An outline in the language of SVG's paths.
    void path(const std::string& data, const Paint& paint);
    /// An emoji that fills a square of the size.
    void emoji(const std::string& emoji, const engine::Point& centre, float size, float opacity = 1);
    /// One that stands at a point, with its shadow.
    void stand(const std::string& emoji, const engine::Point& foot, float size);
    /// On the ground.
    void shadow(const engine::Point& centre, float radius)
    {
        ellipse(centre, radius, radius * 0.3f, black.faded(0.2f));
    }
    /// Bold words around a point, with an outline when the paint has one.
    void text(const std::string& words, const engine::Point& centre, float size, const Paint& paint);
    void svg(const std::string& elements) { m_elements += elements; }
    /// Fits an SVG file into the picture. The colour is its "currentColor".
    void file(const std::string& svg, const Color& color);

    const std::string& elements() const { return m_elements; }
    /// For a shape that is made of drawn ones: gives what there is, and begins anew.
    std::string takeElements() { return std::exchange(m_elements, {}); }

    engine::Point middle() const { return {width / 2, height / 2}; }

    const float width;
    const float height;

private:
    std::string m_elements;
};
