#include "Tools/ContentBuilder/ShapePen.h"
#include "Tools/ContentBuilder/ShapeWords.h"
#include "Tools/ContentBuilder/Shapes.h"

#include <algorithm>
#include <cmath>

using engine::Point;

namespace
{
/// The ground that an object covers: a diamond as wide as the picture, at its bottom.
class Footprint
{
public:
    explicit Footprint(const ShapePen& pen) : m_width(pen.width), m_top(pen.height - pen.width * tileSlope) {}

    /// From 0 to 1 along both edges: (0, 0) is the top corner, (1, 0) the right one, (0, 1) the left one.
    Point at(float right, float left) const
    {
        return {m_width * (1 + right - left) / 2, m_top + m_width * tileSlope * (right + left) / 2};
    }
    std::vector<Point> corners(float rim = 0) const
    {
        return {at(rim, rim), at(1 - rim, rim), at(1 - rim, 1 - rim), at(rim, 1 - rim)};
    }

private:
    float m_width;
    float m_top;
};

/// Where something so tall has its foot: in the middle, or before it when the picture is too low for that.
Point middleOfGround(const ShapePen& pen, float size)
{
    const Point middle = Footprint(pen).at(0.5f, 0.5f);
    return {middle.x, std::clamp(size * 0.94f, middle.y, pen.height - size * 0.06f)};
}

/// An animal, a decoration or a tree, with its shadow on the ground. It fills the picture, or has a size in points and
/// stands in the middle of its ground: `thing 🐄 [SIZE]`
void thing(ShapePen& pen, ShapeWords& words)
{
    const std::string emoji = words.oneEmoji();
    const float size = words.number(0);
    if (size > 0)
        pen.stand(emoji, middleOfGround(pen, size), size);
    else
    {
        const float full = std::min(pen.width, pen.height * 0.94f) * 0.86f;
        pen.stand(emoji, {pen.width / 2, pen.height - full * 0.11f}, full);
    }
}

/// The same on a block of stone: `plinth 🗿 SIZE [COLOR]`
void plinth(ShapePen& pen, ShapeWords& words)
{
    const std::string emoji = words.oneEmoji();
    const float size = words.number(40);
    const Color stone = words.color("#bfb9ad");
    const float half = size * 0.42f;
    const Point up(0, -size * 0.24f);
    const Point middle = middleOfGround(pen, size * 1.2f);
    const Point left = middle - Point(half, 0);
    const Point right = middle + Point(half, 0);
    const Point front = middle + Point(0, half * tileSlope);
    const Point back = middle - Point(0, half * tileSlope);
    const float line = 1.8f;
    pen.shadow(middle + Point(4, 2), half * 1.35f);
    pen.polygon({left, front, front + up, left + up}, {stone.brighter(0.8f), ink, line});
    pen.polygon({front, right, right + up, front + up}, {stone, ink, line});
    pen.polygon({left + up, front + up, right + up, back + up}, {stone.brighter(1.18f), ink, line});
    pen.stand(emoji, middle + up + Point(0, 1), size);
}

/// What hangs from the arm of a post: `hung 🏮 SIZE`
void hung(ShapePen& pen, ShapeWords& words)
{
    const std::string emoji = words.oneEmoji();
    const float size = words.number(26);
    const float reach = size * 0.5f + 5;
    const Point foot = middleOfGround(pen, size + 24) - Point(reach * 0.5f, 0);
    const Point top = foot - Point(0, size + 21);
    const Point end = top + Point(reach, reach * tileSlope);
    const Color wood{185, 121, 60};
    pen.shadow(foot + Point(reach * 0.4f, 1), reach);
    for (const auto& [color, width] : {std::pair(ink, 6.4f), std::pair(wood, 3.2f)})
    {
        pen.line({foot, top}, color, width);
        pen.line({top + Point(0, 1), end}, color, width * 0.85f);
    }
    pen.line({end, end + Point(0, 5)}, ink, 1.6f);
    pen.emoji(emoji, end + Point(0, 3 + size / 2), size);
}

/// The edge of a tile, around what is marked: `edge [white]`
void edge(ShapePen& pen, ShapeWords& words)
{
    const Color fill = words.color("white");
    const Footprint place(pen);
    const std::vector<Point> corners = place.corners(words.number(0.06f));
    for (size_t i = 0; i < corners.size(); ++i)
        pen.line({corners[i], corners[(i + 1) % corners.size()]}, fill, pen.width / 30);
}

/// A tile or a whole area of ground, with a part of it left free all around: `ground [grass] [0]`
void ground(ShapePen& pen, ShapeWords& words)
{
    const Color fill = words.color("grass");
    pen.polygon(Footprint(pen).corners(words.number(0)), fill);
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
            pen.shadow(foot, size * 0.3f);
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
    pen.stand(stage == 1 ? "🌱" : "🌳", foot, size);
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

/// A fence around the place of an animal, which stands in it, or of those that come later: `pasture 🐔 [COUNT]`
void pasture(ShapePen& pen, ShapeWords& words)
{
    const std::string animal = words.oneEmoji();
    const int count = std::clamp(static_cast<int>(words.number(1)), 0, 4);
    const Footprint place(pen);
    const Color wood{201, 146, 84};
    const float unit = pen.width / 100;
    const Point up(0, -13 * unit);
    const auto fence = [&](const Point& from, const Point& to)
    {
        for (const float height : {0.4f, 0.85f})
            pen.line({from + up * height, to + up * height}, wood.outline(), 3 * unit);
        for (const float height : {0.4f, 0.85f})
            pen.line({from + up * height, to + up * height}, wood, 1.8f * unit);
        for (int i = 0; i <= 4; ++i)
        {
            const Point foot = from + (to - from) * (float(i) / 4);
            pen.line({foot, foot + up}, wood.outline(), 4.6f * unit);
            pen.line({foot, foot + up}, wood.brighter(1.1f), 2.6f * unit);
        }
    };
    pen.polygon(place.corners(0.04f), Color{170, 214, 110});
    fence(place.at(0.05f, 0.05f), place.at(0.95f, 0.05f));
    fence(place.at(0.05f, 0.05f), place.at(0.05f, 0.95f));
    constexpr Point spots[] = {{0.52f, 0.52f}, {0.75f, 0.35f}, {0.35f, 0.75f}, {0.8f, 0.8f}};
    const float size = pen.width * (count == 1 ? 0.56f : 0.38f);
    for (int i = 0; i < count; ++i)
        pen.stand(animal, place.at(spots[i].x, spots[i].y) + Point(0, size * 0.1f), size);
    fence(place.at(0.95f, 0.05f), place.at(0.95f, 0.95f));
    fence(place.at(0.05f, 0.95f), place.at(0.95f, 0.95f));
}

/// A pond with its sandy shore, as large as a part of the picture: `pond [water] [sand] [1]`
void pond(ShapePen& pen, ShapeWords& words)
{
    const Color fill = words.color("water");
    const Color shore = words.color("sand");
    const float part = words.number(1);
    const Point centre(pen.width / 2, pen.height / 2);
    const float width = pen.width * part;
    const float height = pen.height * part;
    const float rim = std::min(width, height) * 0.08f;
    pen.ellipse(centre, width / 2, height / 2, shore);
    pen.ellipse(centre, width / 2 - rim, height / 2 - rim, fill);
    pen.ellipse(centre - Point(width * 0.16f, height * 0.17f), width * 0.12f, height * 0.03f, white.faded(0.5f));
    pen.ellipse(centre + Point(width * 0.14f, height * 0.13f), width * 0.16f, height * 0.03f, white.faded(0.35f));
}

constexpr Shape shapes[] = {
    {"thing", thing}, {"plinth", plinth}, {"hung", hung}, {"ground", ground},   {"edge", edge},
    {"plot", plot},   {"crop", crop},     {"tree", tree}, {"pasture", pasture}, {"pond", pond},
};
}

const std::span<const Shape> farmShapes = shapes;
