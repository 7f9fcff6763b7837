#include "Tools/ContentBuilder/ShapePen.h"
#include "Tools/ContentBuilder/ShapeWords.h"
#include "Tools/ContentBuilder/Shapes.h"

#include <algorithm>
#include <cmath>
#include <sstream>

using engine::Point;

namespace
{
constexpr float cellWidth = 120; ///< of the checkered grass: four tiles on a side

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

/// An animal, a decoration or a tree, with its shadow on the ground and a little grass around it: `thing 🐄`
void thing(ShapePen& pen, ShapeWords& words)
{
    const float size = std::min(pen.width, pen.height * 0.94f) * 0.86f;
    stand(pen, words.oneEmoji(), {pen.width / 2, pen.height - size * 0.11f}, size);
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

/// What grows wild in a cell of the grass: a tuft, flowers or a stone, and mostly nothing. The same cell always has the
/// same.
void growWild(ShapePen& pen, const Point& middle, int column, int row, const Color& grass)
{
    const unsigned mixed = (static_cast<unsigned>(column) * 73856093U) ^ (static_cast<unsigned>(row) * 19349663U);
    const unsigned draw = (mixed ^ (mixed >> 13)) * 2654435761U >> 8;
    const Point at = middle + Point(static_cast<float>(draw % 41) - 20, static_cast<float>(draw / 41 % 17) - 8);
    const auto tuft = [&](const Point& foot, float size)
    {
        for (const float lean : {-0.6f, 0.f, 0.6f})
            pen.line({foot + Point(lean * size * 0.5f, 0), foot + Point(lean * size, -size * (1 - lean * lean * 0.7f))},
                     grass.brighter(0.82f), size * 0.24f);
    };
    switch (draw / 697 % 16)
    {
    case 0:
    case 1:
        tuft(at, 13);
        tuft(at + Point(13, 4), 9);
        break;
    case 2:
    case 3:
    {
        const char* const flower = draw / 11152 % 3 ? "🌼" : "🌸";
        tuft(at + Point(1, 6), 11);
        pen.emoji(flower, at + Point(-9, -2), 13);
        pen.emoji(flower, at + Point(9, 3), 11);
        break;
    }
    case 4:
        pen.ellipse(at + Point(2, 3), 14, 5, black.faded(0.14f));
        pen.ellipse(at, 11, 7, Color{170, 168, 158});
        pen.ellipse(at - Point(2, 2), 7, 3.5f, Color{200, 198, 188});
        break;
    default:
        break;
    }
}

/// Land in the sea, so many cells long on its right and its left edge, as `meadow` draws them, with a headland at its
/// far coast, where garden and heliport are. Its middle lies at the point that the first numbers give, from the
/// picture's lower left, so that several pictures can show parts of it.
class Island
{
public:
    /// In cells from the top corner, along both edges.
    struct Part
    {
        int right, left, width, depth;
    };

    Island(const ShapePen& pen, ShapeWords& words)
    {
        const float x = words.number(pen.width / 2);
        m_middle = {x, pen.height - words.number(pen.height / 2)};
        right = static_cast<int>(words.number(8));
        left = static_cast<int>(words.number(8));
        parts = {{0, 0, right, left}, {-10, left / 4 - 1, 10, left / 2 - 3}, {-8, left / 2, 8, left / 2 - 3}};
    }
    /// (0, 0) is the top corner.
    Point at(float alongRight, float alongLeft) const
    {
        const float across = alongRight - alongLeft - static_cast<float>(right - left) / 2;
        const float down = alongRight + alongLeft - static_cast<float>(right + left) / 2;
        return m_middle + Point(across, down * tileSlope) * (cellWidth / 2);
    }
    std::vector<Point> cell(int alongRight, int alongLeft, int width = 1, int depth = 1) const
    {
        const auto x = static_cast<float>(alongRight);
        const auto y = static_cast<float>(alongLeft);
        const auto endX = static_cast<float>(alongRight + width);
        const auto endY = static_cast<float>(alongLeft + depth);
        return {at(x, y), at(endX, y), at(endX, endY), at(x, endY)};
    }
    void draw(ShapePen& pen, const Color& color, float beyond = 0) const
    {
        for (const Part& part : parts)
            pen.polygon(cell(part.right, part.left, part.width, part.depth), {color, color, beyond});
    }

    int right;
    int left;
    std::vector<Part> parts;

private:
    Point m_middle;
};

constexpr float beach = 150;

/// `island X Y RIGHT LEFT`
void island(ShapePen& pen, ShapeWords& words)
{
    const Island land(pen, words);
    const Color sea = words.color("water");
    const Color sand = words.color("sand");
    const Color grass = words.color("grass");
    pen.box({0, 0, pen.width, pen.height}, 0, sea);
    land.draw(pen, sea.brighter(1.1f), beach * 1.6f);
    land.draw(pen, sea.mixed(white, 0.6f), beach * 1.08f);
    land.draw(pen, sand, beach);
    land.draw(pen, grass.outline(), 5);
    land.draw(pen, grass);
    for (const Island::Part& part : land.parts)
        for (int down = part.left; down < part.left + part.depth; ++down)
            for (int along = part.right; along < part.right + part.width; ++along)
            {
                if ((down + along) % 2 == 0)
                    pen.polygon(land.cell(along, down), grass.brighter(0.965f));
                growWild(pen, land.at(float(along) + 0.5f, float(down) + 0.5f), along, down, grass);
            }
    // On the near beaches, where their tops stand before the land.
    const auto right = static_cast<float>(land.right);
    const auto left = static_cast<float>(land.left);
    constexpr const char* finds[] = {"🌴", "🐚", "🌴", "⛱️", "🌴", "🦀"};
    constexpr float sizes[] = {104, 26, 88, 70, 96, 26};
    for (int i = 0; i < land.left / 2; ++i)
        stand(pen, finds[i % 6], land.at(right + 0.7f, 2.f * float(i) + 1.2f), sizes[i % 6]);
    for (int i = 0; i < land.right / 2; ++i)
        stand(pen, finds[(i + 2) % 6], land.at(2.f * float(i) + 1, left + 0.7f), sizes[(i + 2) % 6]);
}

/// The same land, black in white water: `islandSea X Y RIGHT LEFT`
void islandSea(ShapePen& pen, ShapeWords& words)
{
    const Island land(pen, words);
    pen.box({0, 0, pen.width, pen.height}, 0, white);
    land.draw(pen, black, beach);
}

/// Mist over a piece of land in the picture's middle, so many cells long on its right and its left edge. Beyond them it
/// fades, so that pieces side by side lie in one mist: `mist RIGHT LEFT`
void mist(ShapePen& pen, ShapeWords& words)
{
    const float right = words.number(8) * cellWidth / 2;
    const float left = words.number(8) * cellWidth / 2;
    const Point top = pen.middle() + Point(left - right, -(left + right) * tileSlope) * 0.5f;
    std::ostringstream land;
    for (const Point& corner : {Point(), Point(right, right * tileSlope),
                                Point(right - left, (right + left) * tileSlope), Point(-left, left * tileSlope)})
        land << top.x + corner.x << ',' << top.y + corner.y << ' ';
    const std::string everywhere = " x='0' y='0' width='100%' height='100%'";
    pen.svg("<filter id='rim'><feGaussianBlur stdDeviation='11'/></filter>"
            "<filter id='drift'" +
            everywhere +
            "><feTurbulence type='fractalNoise' baseFrequency='.004 .011' numOctaves='2' seed='4'/>"
            "<feColorMatrix values='0 0 0 0 1  0 0 0 0 1  0 0 0 0 1  2 0 0 0 -.5'/></filter>"
            "<mask id='land'><polygon points='" +
            land.str() +
            "' fill='#fff' stroke='#fff' stroke-width='50' stroke-linejoin='round' filter='url(#rim)'/></mask>"
            "<g mask='url(#land)'><rect" +
            everywhere + " fill='#b3d5a9'/><rect" + everywhere + " filter='url(#drift)' opacity='.8'/></g>");
}

/// Checkered grass that continues on all sides of a picture whose size is a multiple of 120x56: a cell's middle lies at
/// the point that the numbers give, from the lower left. Two kinds of trees may stand on it:
/// `meadow 60 28 [grass] [🌲] [🌳]`
void meadow(ShapePen& pen, ShapeWords& words)
{
    constexpr float cellHeight = cellWidth * tileSlope;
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
    // Nothing stands over the edge, where it would be cut.
    int row = 0;
    for (float top = y; top < pen.height - cellHeight / 2; top += cellHeight / 2, ++row)
    {
        int column = 0;
        for (float left = x + (row % 2 ? cellWidth / 2 : 0); left < pen.width - cellWidth / 2; left += cellWidth)
            if (++column; left > cellWidth / 2 && top > cellHeight / 2)
                growWild(pen, {left, top}, column, row, fill);
    }

    const std::string tree = words.emoji();
    if (tree.empty())
        return;
    std::string other = words.emoji();
    if (other.empty())
        other = tree;
    // Far trees first. None stands over the edge, where it would be cut; the next piece goes on at the same distance.
    constexpr int rows = 6;
    constexpr int columns = 8;
    constexpr float largest = 114;
    const float right = pen.width - largest / 2;
    const float bottom = pen.height - 10;
    for (int row = 0; row < rows; ++row)
        for (int column = 0; column < columns; ++column)
        {
            const float shift = static_cast<float>((row * row * 7 + column * column * 13 + row * column * 5) % 17) / 17;
            const float across = (static_cast<float>(column) + 0.6f * (shift - 0.5f)) / (columns - 1);
            const float down = (static_cast<float>(row) + 0.6f * (0.5f - shift)) / (rows - 1);
            stand(pen, shift < 0.75f ? tree : other,
                  {std::clamp(std::lerp(largest / 2, right, across), largest / 2, right),
                   std::clamp(std::lerp(largest, bottom, down), largest, bottom)},
                  largest - 30 * shift);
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
        stand(pen, animal, place.at(spots[i].x, spots[i].y) + Point(0, size * 0.1f), size);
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
    {"thing", thing}, {"ground", ground}, {"edge", edge},           {"meadow", meadow},
    {"plot", plot},   {"crop", crop},     {"tree", tree},           {"pasture", pasture},
    {"pond", pond},   {"island", island}, {"islandSea", islandSea}, {"mist", mist},
};
}

const std::span<const Shape> farmShapes = shapes;
