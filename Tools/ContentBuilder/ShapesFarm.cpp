#include "Tools/ContentBuilder/ShapePen.h"
#include "Tools/ContentBuilder/ShapeWords.h"
#include "Tools/ContentBuilder/Shapes.h"

#include <algorithm>
#include <cmath>

using engine::Point;

namespace
{
constexpr float slope = 14 / 30.f; ///< of the map's tiles

/// The ground that an object covers: a diamond as wide as the picture, at its bottom.
class Footprint
{
public:
    explicit Footprint(const ShapePen& pen) : m_width(pen.width), m_top(pen.height - pen.width * slope) {}

    /// From 0 to 1 along both edges: (0, 0) is the top corner, (1, 0) the right one, (0, 1) the left one.
    Point at(float right, float left) const
    {
        return {m_width * (1 + right - left) / 2, m_top + m_width * slope * (right + left) / 2};
    }
    std::vector<Point> corners(float rim = 0) const
    {
        return {at(rim, rim), at(1 - rim, rim), at(1 - rim, 1 - rim), at(rim, 1 - rim)};
    }

private:
    float m_width;
    float m_top;
};

void shadow(ShapePen& pen, const Point& centre, float radius)
{
    pen.ellipse(centre, radius, radius * 0.3f, black.faded(0.2f));
}

/// An emoji that stands at a point, with its shadow.
void stand(ShapePen& pen, const std::string& emoji, const Point& foot, float size)
{
    shadow(pen, foot, size * 0.36f);
    pen.emoji(emoji, foot - Point(0, size * 0.44f), size);
}

/// An animal, a decoration or a tree, with its shadow on the ground: `thing 🐄`
void thing(ShapePen& pen, ShapeWords& words)
{
    const float size = std::min(pen.width, pen.height * 0.94f);
    stand(pen, words.oneEmoji(), {pen.width / 2, pen.height - size * 0.11f}, size);
}

/// A tile or a whole area of ground: `ground [grass]`
void ground(ShapePen& pen, ShapeWords& words)
{
    pen.polygon(Footprint(pen).corners(), words.color("grass"));
}

/// Checkered grass that continues on all sides of a picture whose size is a multiple of 120x56: a cell's middle lies at
/// the point that the numbers give, from the lower left. Trees may stand on it: `meadow 60 28 [grass] [🌲]`
void meadow(ShapePen& pen, ShapeWords& words)
{
    constexpr float cellWidth = 120;
    constexpr float cellHeight = cellWidth * slope;
    const float x = std::fmod(words.number(0), cellWidth);
    const float y = std::fmod(pen.height - words.number(0), cellHeight);
    const Color fill = words.color("grass");
    pen.box({0, 0, pen.width, pen.height}, 0, fill);
    for (float top = y - cellHeight; top < pen.height + cellHeight; top += cellHeight)
        for (float left = x - cellWidth; left < pen.width + cellWidth; left += cellWidth)
            pen.polygon({{left, top - cellHeight / 2},
                         {left + cellWidth / 2, top},
                         {left, top + cellHeight / 2},
                         {left - cellWidth / 2, top}},
                        fill.brighter(0.965f));

    const std::string tree = words.emoji();
    if (tree.empty())
        return;
    // Far trees first, and none over the edge, where it would be cut.
    constexpr int rows = 6;
    constexpr int columns = 7;
    for (int row = 0; row < rows; ++row)
        for (int column = 0; column < columns; ++column)
        {
            const float shift = static_cast<float>((row * 37 + column * 61) % 17) / 17;
            const float size = 84 + 30 * shift;
            stand(pen, tree,
                  {70 + (pen.width - 140) * (static_cast<float>(column) + (row % 2 ? 0.2f : 0.7f) * shift) / columns,
                   120 + (pen.height - 130) * (static_cast<float>(row) + 0.6f * shift) / rows},
                  size);
        }
}

/// A plot with its furrows: `plot [soil]`
void plot(ShapePen& pen, ShapeWords& words)
{
    const Color fill = words.color("soil");
    const Footprint place(pen);
    pen.polygon(place.corners(0.01f), {fill, fill.outline(), 1.5f});
    constexpr int furrows = 5;
    for (int i = 0; i < furrows; ++i)
    {
        const float at = (i + 0.5f) / furrows;
        pen.line({place.at(0.07f, at), place.at(0.93f, at)}, fill.brighter(0.78f), pen.width / 40);
        pen.line({place.at(0.07f, at - 0.05f), place.at(0.93f, at - 0.05f)}, fill.brighter(1.14f), pen.width / 60);
    }
}

/// What grows on a plot, from its stage 0 (just sown) to 4 (ripe) and 5 (pollinated): `crop 🌽 STAGE`
void crop(ShapePen& pen, ShapeWords& words)
{
    const std::string fruit = words.oneEmoji();
    const int stage = static_cast<int>(words.number(4));
    const Footprint place(pen);
    constexpr float rows[] = {0.2f, 0.5f, 0.8f};
    constexpr float sizes[] = {0.13f, 0.2f, 0.28f, 0.3f, 0.32f, 0.32f}; // of the plot's width
    const float size = pen.width * sizes[std::clamp(stage, 0, 5)];
    for (const float right : rows)
    {
        for (const float left : rows)
        {
            const Point foot = place.at(right, left);
            shadow(pen, foot, size * 0.3f);
            pen.emoji(stage < 3 ? "🌱" : stage == 3 ? "🌿" : fruit, foot - Point(0, size * 0.42f), size);
            if (stage == 3)
                pen.emoji(fruit, foot - Point(0, size * 0.4f), size * 0.55f);
        }
    }
    if (stage == 5)
    {
        for (const Point& at : {place.at(0.35f, 0.1f), place.at(0.1f, 0.7f), place.at(0.75f, 0.45f)})
            pen.emoji("✨", at - Point(0, size), size * 0.8f);
    }
}

/// A fruit tree from its stage 1 (sapling) to 5 (ripe) and 6 (pollinated): `tree 🍎 [STAGE]`
void tree(ShapePen& pen, ShapeWords& words)
{
    const std::string fruit = words.oneEmoji();
    const int stage = std::clamp(static_cast<int>(words.number(5)), 1, 6);
    constexpr float sizes[] = {0.4f, 0.55f, 0.75f, 1, 1, 1};
    const float full = std::min(pen.width, pen.height * 0.94f);
    const float size = full * sizes[stage - 1];
    const Point foot(pen.width / 2, pen.height - full * 0.11f);
    stand(pen, stage == 1 ? "🌱" : "🌳", foot, size);
    if (stage < 5)
        return;
    constexpr Point places[] = {{-0.24f, -0.62f}, {0.02f, -0.76f}, {0.25f, -0.6f}, {-0.08f, -0.5f}, {0.14f, -0.44f}};
    for (const Point& at : places)
        pen.emoji(fruit, foot + at * size, size * 0.2f);
    if (stage == 6)
    {
        for (const Point& at : {Point(-0.34f, -0.8f), Point(0.32f, -0.82f), Point(0.36f, -0.4f)})
            pen.emoji("✨", foot + at * size, size * 0.22f);
    }
}

/// A house with a sign on its gable: `house [ROOF] [WALL] [🍞]`
void house(ShapePen& pen, ShapeWords& words)
{
    const Color roof = words.color("orange");
    const Color wall = words.color("paper");
    const Color line = words.color("ink");
    const float unit = pen.width / 100;
    const float overhang = 5 * unit;
    const float width = pen.width - 2 * overhang;
    const float length = width * 0.54f; // of the long side, which goes up to the left
    const float depth = width - length;

    const Point front(overhang + length, pen.height - 2 * unit);
    const Point alongSide(-length, -length * slope);
    const Point alongGable(depth, -depth * slope);
    const float room = pen.height - 4 * unit - std::max(length, depth * 0.5f + length) * slope;
    const Point up(0, -room * 0.52f);
    const Point ridge = front + alongGable * 0.5f + Point(0, -room);
    const float lineWidth = 1.4f * unit;

    // On a wall: how far along it, and how high.
    const auto onSide = [&](float along, float high) { return front + alongSide * along + up * high; };
    const auto onGable = [&](float along, float high) { return front + alongGable * along + up * high; };

    const Point shade(4 * unit, 3 * unit);
    pen.polygon({front + alongSide, front + shade * 0.4f, front + alongGable + shade, front + alongGable + alongSide},
                black.faded(0.2f));
    pen.polygon({onSide(0, 0), onSide(1, 0), onSide(1, 1), onSide(0, 1)}, {wall.brighter(0.8f), line, lineWidth});
    pen.polygon({onGable(0, 0), onGable(1, 0), onGable(1, 1), ridge, onGable(0, 1)}, {wall, line, lineWidth});

    for (const float at : {0.2f, 0.62f})
        pen.polygon({onSide(at, 0.35f), onSide(at + 0.2f, 0.35f), onSide(at + 0.2f, 0.78f), onSide(at, 0.78f)},
                    {Color{200, 232, 246}, white, 1.6f * unit});
    pen.polygon({onGable(0.3f, 0), onGable(0.7f, 0), onGable(0.7f, 0.72f), onGable(0.3f, 0.72f)},
                {Color{124, 74, 33}, white.mixed(wall, 0.4f), 1.6f * unit});
    const std::string icon = words.emoji();
    if (!icon.empty())
        pen.emoji(icon, ridge + Point(0, room * 0.34f), depth * 0.42f);

    // The roof hangs over; only its far slope's edge can be seen.
    const Point slopeDown = (onGable(0, 1) - ridge) * 1.16f;
    const Point farSlope = (onGable(1, 1) - ridge) * 1.16f;
    const Point out = alongSide * -0.05f;
    const Point peak = ridge + out;
    pen.polygon({peak, peak + farSlope, peak + farSlope + Point(0, -3 * unit), peak + Point(0, -3 * unit)},
                {roof.brighter(0.8f), line, lineWidth});
    pen.polygon({peak + Point(0, -3 * unit), peak + slopeDown, peak + slopeDown + alongSide * 1.1f,
                 peak + Point(0, -3 * unit) + alongSide * 1.1f},
                {roof, line, lineWidth});
    for (const float at : {0.33f, 0.66f})
        pen.line({peak + slopeDown * at + alongSide * 0.02f, peak + slopeDown * at + alongSide * 1.08f},
                 roof.brighter(0.88f), lineWidth);
}

/// A pond with its sandy shore: `pond [water] [sand]`
void pond(ShapePen& pen, ShapeWords& words)
{
    const Color fill = words.color("water");
    const Point centre(pen.width / 2, pen.height / 2);
    const float rim = std::min(pen.width, pen.height) * 0.08f;
    pen.ellipse(centre, pen.width / 2, pen.height / 2, words.color("sand"));
    pen.ellipse(centre, pen.width / 2 - rim, pen.height / 2 - rim, fill);
    pen.ellipse(centre - Point(pen.width * 0.16f, pen.height * 0.17f), pen.width * 0.12f, pen.height * 0.03f,
                white.faded(0.5f));
    pen.ellipse(centre + Point(pen.width * 0.14f, pen.height * 0.13f), pen.width * 0.16f, pen.height * 0.03f,
                white.faded(0.35f));
}

constexpr Shape shapes[] = {
    {"thing", thing}, {"ground", ground}, {"meadow", meadow}, {"plot", plot},
    {"crop", crop},   {"tree", tree},     {"house", house},   {"pond", pond},
};
}

const Shape* findFarmShape(std::string_view name)
{
    const auto found =
        std::find_if(std::begin(shapes), std::end(shapes), [&](const Shape& s) { return s.name == name; });
    return found == std::end(shapes) ? nullptr : found;
}
