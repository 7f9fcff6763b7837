#include "Tools/ContentBuilder/ShapePen.h"
#include "Tools/ContentBuilder/ShapeWords.h"
#include "Tools/ContentBuilder/Shapes.h"

#include <algorithm>
#include <cmath>

using engine::Point;

namespace
{
const Color paper{253, 243, 217};
const Color gold{247, 197, 49};
const Color soot{74, 38, 22};
const Color darkWood{124, 74, 33};
const Color doorBrown{142, 86, 40};
const Color wood{185, 121, 60};
const Color brick{196, 104, 72};
const Color stone{190, 184, 172};
const Color glass{190, 228, 246};

/// The near half of a circle on the ground, from left to right.
std::vector<Point> nearHalf(const Point& middle, float radius)
{
    constexpr int steps = 16;
    std::vector<Point> half;
    for (int i = 0; i <= steps; ++i)
    {
        const float angle = float(i) / steps * 3.14159f;
        half.push_back(middle + Point(-std::cos(angle), std::sin(angle) * tileSlope) * radius);
    }
    return half;
}

/// One that we see: places on it are parts of its length, from the corner nearest to us, and of its height.
struct Wall
{
    Point at(float along, float high) const { return corner + edge * along - Point(0, height * high); }
    /// Something square on it.
    std::vector<Point> pane(const Point& from, const Point& to) const
    {
        return {at(from.x, from.y), at(to.x, from.y), at(to.x, to.y), at(from.x, to.y)};
    }
    std::vector<Point> whole() const { return pane({0, 0}, {1, 1}); }

    Point corner; ///< on the ground
    Point edge;
    Point out; ///< one point away from it
    float height = 0;
    float light = 1; ///< what reaches it
};

/// The edges of a house: its long side goes up to the left, its gable to the right. The light comes from there, too.
class HouseFrame
{
public:
    /// In a picture that it fills, or with a little ground before it.
    explicit HouseFrame(const ShapePen& pen, float yard = 0) : scale(std::min(1.f, pen.width / 130)), line(2.2f * scale)
    {
        const float overhang = 0.07f * pen.width;
        const float width = pen.width - 2 * overhang - yard;
        const float length = width * 0.54f;
        const float depth = width - length;
        front = {overhang + yard / 2 + length, pen.height - 0.02f * pen.width - yard * 0.7f};
        const float space = front.y - (length * roofLength + depth / 2) * tileSlope - 0.04f * pen.width;
        room = std::min(space, 0.5f * pen.width);
        const float walls = room * 0.52f;
        side = {front, Point(-length, -length * tileSlope), Point(-1, tileSlope), walls, 0.83f};
        gable = {front, Point(depth, -depth * tileSlope), Point(1, tileSlope), walls};
        ridge = gable.at(0.5f, 0) - Point(0, room);
    }

    /// On the near slope of the roof, which hangs over on all sides: how far along it, and how far down.
    Point onRoof(float along, float down) const
    {
        return ridge + side.edge * (along * (roofLength + 0.05f) - 0.05f) + (gable.at(0, 1) - ridge) * 1.16f * down;
    }
    std::vector<Point> roof() const { return {onRoof(0, 0), onRoof(0, 1), onRoof(1, 1), onRoof(1, 0)}; }
    /// Opposite the front.
    Point back() const { return front + side.edge + gable.edge; }
    Point middle() const { return (front + back()) * 0.5f; }

    const float scale; ///< of doors, windows and all that has one size everywhere: 1, but less on very small houses
    const float line;  ///< the width of outlines
    Point front;       ///< the corner nearest to us, on the ground
    Point ridge;       ///< the top of the gable
    float room = 0;    ///< from the ground to there
    Wall side;
    Wall gable;

private:
    static constexpr float roofLength = 1.05f; ///< in lengths of the house
};

/// What people build leaves a little ground before it.
HouseFrame frameOf(const ShapePen& pen)
{
    return HouseFrame(pen, 0.08f * pen.width);
}

void dropShadow(ShapePen& pen, const HouseFrame& house, float opacity = 0.2f)
{
    const Point out = Point(4, 3) * (pen.width / 100);
    pen.polygon({house.side.at(1, 0), house.front + out * 0.4f, house.gable.at(1, 0) + out, house.back()},
                black.faded(opacity));
}

/// Walls with their footing, the one in the light to the right.
void paintWalls(ShapePen& pen, const HouseFrame& house, const Color& color, float high = 1)
{
    for (const Wall* const wall : {&house.side, &house.gable})
    {
        pen.polygon(wall->pane({0, 0}, {1, high}), {color.brighter(wall->light), ink, house.line});
        pen.polygon(wall->pane({0, 0}, {1, 0.12f}), {stone.brighter(wall->light), ink, house.line * 0.7f});
    }
}

void paintWindow(ShapePen& pen, const HouseFrame& house, const Wall& wall, const Point& middle)
{
    const float across = 8.5f * house.scale / std::abs(wall.edge.x);
    const float up = std::min(10 * house.scale / wall.height, 0.28f);
    const std::vector<Point> frame = wall.pane(middle - Point(across, up), middle + Point(across, up));
    pen.polygon(frame, {ink, ink, house.line * 2.2f});
    pen.polygon(frame, {glass, white, house.line});
    pen.line({wall.at(middle.x, middle.y - up), wall.at(middle.x, middle.y + up)}, white, house.line * 0.7f);
    pen.line({wall.at(middle.x - across, middle.y), wall.at(middle.x + across, middle.y)}, white, house.line * 0.7f);
    const std::vector<Point> sill =
        wall.pane(middle - Point(across * 1.3f, up * 1.5f), middle + Point(across * 1.3f, -up * 1.15f));
    pen.polygon(sill, {wood, ink, house.line * 0.6f});
}

/// A row of windows as long as the wall, in as many storeys as it has room for.
void paintWindows(ShapePen& pen, const HouseFrame& house)
{
    const Wall& wall = house.side;
    const int storeys = std::max(1, static_cast<int>(wall.height / (32 * house.scale)));
    const int count = std::max(1, static_cast<int>(std::abs(wall.edge.x) / (34 * house.scale)));
    for (int storey = 0; storey < storeys; ++storey)
        for (int i = 0; i < count; ++i)
            paintWindow(pen, house, wall, {(i + 0.5f) / count, 0.08f + (storey + 0.52f) * 0.9f / storeys});
}

void paintDoor(ShapePen& pen, const HouseFrame& house, const Color& color)
{
    const Wall& wall = house.gable;
    const float across = 11 * house.scale / wall.edge.x;
    const float high = std::min(0.78f, 33 * house.scale / wall.height);
    pen.polygon(wall.pane({0.5f - across, 0}, {0.5f + across, high}), {color, ink, house.line * 2});
    pen.polygon(wall.pane({0.5f - across, 0}, {0.5f + across, high}),
                {color, white.mixed(color, 0.25f), house.line * 0.8f});
    pen.line({wall.at(0.5f, 0.03f), wall.at(0.5f, high - 0.04f)}, color.brighter(0.7f), house.line * 0.7f);
    pen.circle(wall.at(0.5f + across * 0.5f, high * 0.5f), 1.6f * house.scale, gold);
}

/// An opening in a wall, as high as it is wide: where its middle lies along the wall, and half of its width there.
void paintArch(ShapePen& pen, const Wall& wall, float middle, float half, const Paint& paint)
{
    const float high = half * std::abs(wall.edge.x) / wall.height;
    std::vector<Point> edge{wall.at(middle - half, 0)};
    for (const Point& point : nearHalf({}, half))
        edge.push_back(wall.at(middle + point.x, high + point.y / half / tileSlope * high));
    edge.push_back(wall.at(middle + half, 0));
    pen.polygon(edge, paint);
}

/// Rows of tiles between the roof's edges: how far along it, and how far down.
void paintTiles(ShapePen& pen, const HouseFrame& house, const Color& color)
{
    constexpr int rows = 5;
    const int columns = static_cast<int>(std::abs(house.side.edge.x) / (11 * house.scale));
    const Color joint = color.brighter(0.86f);
    for (int row = 0; row < rows; ++row)
    {
        const float top = float(row) / rows;
        if (row > 0)
            pen.line({house.onRoof(0.02f, top), house.onRoof(0.98f, top)}, joint, house.line * 0.8f);
        for (int column = 0; column < columns; ++column)
        {
            const float along = (column + (row % 2 ? 0.75f : 0.25f)) / columns;
            pen.line({house.onRoof(along, top + 0.02f), house.onRoof(along, top + 0.16f)}, joint, house.line * 0.6f);
        }
    }
    pen.line({house.onRoof(0.02f, 0.04f), house.onRoof(0.98f, 0.04f)}, color.brighter(1.22f), house.line * 1.3f);
}

/// Half of the roof's edge that is seen from the gable.
void paintRoofEdge(ShapePen& pen, const HouseFrame& house, const std::vector<Point>& edge, const Color& color)
{
    std::vector<Point> area = edge;
    for (auto point = edge.rbegin(); point != edge.rend(); ++point)
        area.push_back(*point + Point(0, 5 * house.scale));
    pen.polygon(area, {color.brighter(0.75f), ink, house.line});
}

/// The thing that a house is for, large enough to be known from afar.
void paintSign(ShapePen& pen, const HouseFrame& house, const Point& middle, const std::string& icon)
{
    if (icon.empty())
        return;
    pen.circle(middle, (signSize / 2.f - 1) * house.scale, {paper, ink, house.line});
    pen.emoji(icon, middle, 25 * house.scale);
}

/// Below the ridge.
Point signOnGable(const HouseFrame& house)
{
    return house.ridge + Point(4, 27) * house.scale;
}

/// Beams in the walls, as far down as the roof leaves them free.
void paintBeams(ShapePen& pen, const HouseFrame& house)
{
    const float width = 4 * house.scale;
    const auto beam = [&](const Point& from, const Point& to) { pen.line({from, to}, darkWood, width); };
    for (const Wall* const wall : {&house.side, &house.gable})
    {
        beam(wall->at(0.02f, 0.14f), wall->at(0.98f, 0.14f));
        for (const float along : {0.03f, 0.97f})
            beam(wall->at(along, 0.14f), wall->at(along, 1));
    }
    beam(house.side.at(0.5f, 0.14f), house.side.at(0.5f, 1));
    beam(house.gable.at(0, 0.98f), house.gable.at(1, 0.98f));
    beam(house.gable.at(0.04f, 0.2f), house.gable.at(0.25f, 0.95f));
    beam(house.gable.at(0.96f, 0.2f), house.gable.at(0.75f, 0.95f));
}

void paintHouse(ShapePen& pen, ShapeWords& words, void (*decorateWalls)(ShapePen&, const HouseFrame&))
{
    const Color roof = words.color("orange");
    const Color wall = words.color("paper");
    const HouseFrame house = frameOf(pen);
    dropShadow(pen, house);
    paintWalls(pen, house, wall);
    pen.polygon({house.gable.at(0, 1), house.gable.at(1, 1), house.ridge}, {wall, ink, house.line});
    pen.line({house.gable.at(0.03f, 1), house.gable.at(0.97f, 1)}, wall, house.line * 1.4f);
    if (decorateWalls)
        decorateWalls(pen, house);
    paintWindows(pen, house);
    paintDoor(pen, house, doorBrown);
    const Point peak = house.onRoof(0, 0);
    paintRoofEdge(pen, house, {peak, peak + (house.gable.at(1, 1) - house.ridge) * 1.16f}, roof);
    pen.polygon(house.roof(), {roof, ink, house.line});
    paintTiles(pen, house, roof);
    paintSign(pen, house, signOnGable(house), words.emoji());
}

/// A house with its sign on the gable: `house [ROOF] [WALL] [🍞]`
void house(ShapePen& pen, ShapeWords& words)
{
    paintHouse(pen, words, nullptr);
}

/// One with beams in its walls: `cottage [ROOF] [WALL] [🧀]`
void cottage(ShapePen& pen, ShapeWords& words)
{
    paintHouse(pen, words, paintBeams);
}

/// A barn of planks, with a bent roof and a wide gate: `barn [ROOF] [WALL] [🍞]`
void barn(ShapePen& pen, ShapeWords& words)
{
    const Color roof = words.color("slate");
    const Color wall = words.color("stop");
    const HouseFrame house = frameOf(pen);
    const float rise = house.room - house.gable.height;
    const Point overhang = house.side.edge * -0.05f;
    const Point length = house.side.edge * 1.1f;
    // Where the roof begins: from the ridge down to the near eave, and to the far one
    const auto edge = [&](float eave, float knee)
    {
        return std::vector<Point>{house.ridge + overhang, house.gable.at(knee, 1) - Point(0, rise * 0.62f) + overhang,
                                  house.gable.at(eave, 0.94f) + overhang};
    };
    const std::vector<Point> near = edge(-0.07f, 0.13f);
    const std::vector<Point> far = edge(1.07f, 0.87f);

    dropShadow(pen, house);
    paintWalls(pen, house, wall);
    pen.polygon({house.gable.at(0, 0.12f), house.gable.at(1, 0.12f), house.gable.at(1, 1), far[1] - overhang,
                 house.ridge, near[1] - overhang, house.gable.at(0, 1)},
                {wall, ink, house.line});
    for (const Wall* const side : {&house.side, &house.gable})
        for (int plank = 1; plank < 8; ++plank)
            pen.line({side->at(plank / 8.f, 0.15f), side->at(plank / 8.f, 0.97f)}, wall.brighter(side->light * 0.86f),
                     house.line * 0.6f);
    paintWindows(pen, house);
    const auto gate = house.gable.pane({0.2f, 0}, {0.8f, 0.8f});
    pen.polygon(gate, {wall.brighter(0.8f), ink, house.line * 2.6f});
    pen.polygon(gate, {wall.brighter(0.8f), paper, house.line * 1.3f});
    pen.line({gate[0], gate[2]}, paper, house.line * 1.2f);
    pen.line({gate[1], gate[3]}, paper, house.line * 1.2f);

    paintRoofEdge(pen, house, far, roof);
    for (const size_t part : {size_t(0), size_t(1)})
    {
        const Point top = near[part];
        const Point bottom = near[part + 1];
        const Color color = roof.brighter(part ? 0.92f : 1.1f);
        pen.polygon({top, bottom, bottom + length, top + length}, {color, ink, house.line});
        for (int seam = 1; seam < 9; ++seam)
            pen.line({top + length * (seam / 9.f), bottom + length * (seam / 9.f)}, color.brighter(0.86f),
                     house.line * 0.7f);
    }
    paintSign(pen, house, signOnGable(house), words.emoji());
}

/// Striped cloth over a part of a wall.
void paintAwning(ShapePen& pen, const HouseFrame& house, const Wall& wall, float from, float to, float high,
                 const Color& color)
{
    const float depth = std::min(house.scale, wall.height / 42);
    const Point drop = wall.out * (13 * depth) + Point(0, 7 * depth);
    const int stripes = std::max(3, static_cast<int>(std::abs(wall.edge.x) * (to - from) / (9 * house.scale))) | 1;
    const Point shade = Point(0, 5 * house.scale);
    pen.polygon(
        {wall.at(from, high), wall.at(to, high), wall.at(to, high) + drop + shade, wall.at(from, high) + drop + shade},
        black.faded(0.16f));
    for (int stripe = 0; stripe < stripes; ++stripe)
    {
        const Color fill = (stripe % 2 ? Color{255, 250, 238} : color).brighter(wall.light);
        const Point left = wall.at(std::lerp(from, to, float(stripe) / stripes), high);
        const Point right = wall.at(std::lerp(from, to, (stripe + 1.f) / stripes), high);
        const Point hang = (left + right) * 0.5f + drop + Point(0, 6 * depth);
        pen.polygon(
            {left, right, right + drop, hang + (right - left) * 0.2f, hang - (right - left) * 0.2f, left + drop},
            {fill, ink, house.line * 0.6f});
    }
    pen.line({wall.at(from, high), wall.at(to, high)}, ink, house.line);
}

constexpr float shopWalls = 1.14f; ///< of a shop with a flat roof, in the height of other houses

/// At the roof's nearest corner, since a statue stands on the roof.
Point signOnShop(const HouseFrame& house)
{
    return house.front - Point(0, house.gable.height * shopWalls);
}

/// A shop with a flat roof, on which its sign stands, and an awning along its windows: `shop [AWNING] [WALL] [🍦]`
void shop(ShapePen& pen, ShapeWords& words)
{
    const Color awning = words.color("stop");
    const Color wall = words.color("paper");
    const HouseFrame house = frameOf(pen);
    dropShadow(pen, house);
    paintWalls(pen, house, wall, shopWalls);
    const Point up(0, -house.gable.height * shopWalls);
    const Point rim = Point(0, -6 * house.scale);
    const std::vector<Point> top{house.front + up, house.gable.at(1, shopWalls), house.back() + up,
                                 house.side.at(1, shopWalls)};
    // A rim around the roof, whose inner sides are seen at the back.
    pen.polygon({top[0] + rim, top[1] + rim, top[2] + rim, top[3] + rim}, {awning.brighter(0.8f), ink, house.line});
    const Point centre = (top[0] + top[2]) * 0.5f + rim;
    std::vector<Point> floor;
    for (const Point& corner : top)
        floor.push_back(centre + (corner + rim - centre) * 0.86f);
    pen.polygon(floor, {awning.mixed(white, 0.55f), ink, house.line * 0.6f});
    pen.polygon({top[3], top[0], top[0] + rim, top[3] + rim}, {awning.brighter(0.83f), ink, house.line});
    pen.polygon({top[0], top[1], top[1] + rim, top[0] + rim}, {awning, ink, house.line});

    const std::vector<Point> window = house.side.pane({0.1f, 0.26f}, {0.9f, 0.88f});
    pen.polygon(window, {glass, ink, house.line * 2.2f});
    pen.polygon(window, {glass, white, house.line});
    pen.line({house.side.at(0.3f, 0.36f), house.side.at(0.46f, 0.8f)}, white.faded(0.7f), house.line * 1.6f);
    paintDoor(pen, house, awning.brighter(0.7f));
    paintAwning(pen, house, house.side, 0.02f, 0.98f, 0.98f, awning);
    paintAwning(pen, house, house.gable, 0.02f, 0.98f, 0.98f, awning);
    const std::string icon = words.emoji();
    const float size = std::min(pen.width * 0.42f, centre.y * 1.14f);
    if (!icon.empty())
    {
        pen.ellipse(centre + Point(3, 2), size * 0.34f, size * 0.13f, black.faded(0.2f));
        pen.emoji(icon, centre - Point(0, size * 0.38f), size);
    }
}

/// A round wall, as wide on the ground and at its top as the radii say.
void paintRoundWall(ShapePen& pen, const Point& middle, float radius, float topRadius, float height, const Paint& paint)
{
    std::vector<Point> wall = nearHalf(middle, radius);
    const std::vector<Point> top = nearHalf(middle - Point(0, height), topRadius);
    wall.insert(wall.end(), top.rbegin(), top.rend());
    pen.polygon(wall, paint);
}

/// A dome over a circle.
void paintDome(ShapePen& pen, const Point& middle, float radius, float height, const Paint& paint)
{
    std::vector<Point> dome = nearHalf(middle, radius);
    for (const Point& point : nearHalf({}, radius))
        dome.push_back(middle - Point(point.x, point.y / radius / tileSlope * height));
    pen.polygon(dome, paint);
}

/// The bricks of an oven, on their footing.
struct OvenFrame
{
    explicit OvenFrame(const ShapePen& pen)
        : house(frameOf(pen)), radius(pen.width * 0.37f), height(house.middle().y * 0.62f), footing(12 * house.scale),
          middle(house.middle() - Point(0, footing))
    {
    }
    Point sign() const { return middle - Point(radius * 0.42f, height * 0.45f); }

    HouseFrame house;
    float radius;
    float height;
    float footing;
    Point middle; ///< below the dome
};

/// Bricks that were laid round, with a fire in them: `oven [BRICKS] [🍕]`
void oven(ShapePen& pen, ShapeWords& words)
{
    const Color color = words.color(brick);
    const Color joint = color.brighter(0.8f);
    const OvenFrame frame(pen);
    const auto& [house, radius, height, footing, middle] = frame;
    pen.ellipse(house.middle() + Point(6, 5), radius * 1.12f, radius * 1.12f * tileSlope, black.faded(0.2f));
    paintRoundWall(pen, house.middle(), radius * 1.08f, radius * 1.08f, footing,
                   {stone.brighter(0.9f), ink, house.line});
    pen.ellipse(middle, radius * 1.08f, radius * 1.08f * tileSlope, {stone.brighter(1.12f), ink, house.line});
    paintDome(pen, middle, radius, height, {color, ink, house.line});
    constexpr int courses = 5;
    for (int course = 0; course < courses; ++course)
    {
        const float up = (course + 0.6f) / (courses + 1);
        const std::vector<Point> bricks =
            nearHalf(middle - Point(0, height * up), radius * std::sqrt(1 - up * up) * 0.98f);
        pen.line(bricks, joint, house.line * 0.7f);
        for (size_t i = 3 + course % 2; i + 3 < bricks.size(); i += 2)
            pen.line({bricks[i], bricks[i] - Point(0, height * 0.13f)}, joint, house.line * 0.6f);
    }

    // The mouth looks to the right, as gables do.
    const Wall mouth{middle + Point(radius * 0.1f, radius * tileSlope * 0.99f),
                     Point(44, -44 * 0.34f) * house.scale,
                     {},
                     40 * house.scale};
    paintArch(pen, mouth, 0.5f, 0.5f, {stone.brighter(1.1f), ink, house.line});
    paintArch(pen, mouth, 0.5f, 0.33f, {soot, ink, house.line});
    pen.emoji("🔥", mouth.at(0.5f, 0.28f), 22 * house.scale);
    paintSign(pen, house, frame.sign(), words.emoji());
}

/// A chimney on the roof of a house, with its smoke: `chimney [BRICKS]`
void chimney(ShapePen& pen, ShapeWords& words)
{
    const Color color = words.color(brick);
    const HouseFrame house = frameOf(pen);
    const Point foot = house.onRoof(0.3f, 0.42f);
    const float half = 8 * house.scale;
    const float high = 36 * house.scale;
    const Point left(-half, -half * tileSlope);
    const Point right(half, -half * tileSlope);
    const Point up(0, -high);
    const auto block = [&](const Point& at, float size, float height, const Color& fill)
    {
        const Point top(0, -height);
        pen.polygon({at, at + left * size, at + left * size + top, at + top}, {fill.brighter(0.8f), ink, house.line});
        pen.polygon({at, at + right * size, at + right * size + top, at + top}, {fill, ink, house.line});
        pen.polygon({at + top, at + left * size + top, at + (left + right) * size + top, at + right * size + top},
                    {fill.brighter(1.15f), ink, house.line});
    };
    block(foot, 1, high, color);
    for (const float row : {0.3f, 0.55f, 0.8f})
        pen.line({foot + left + up * row, foot + up * row, foot + right + up * row}, color.brighter(0.75f),
                 house.line * 0.6f);
    block(foot + up + Point(0, 2 * house.scale), 1.3f, 6 * house.scale, stone);
}

/// Over the door of a house: `awning [COLOR]`
void awning(ShapePen& pen, ShapeWords& words)
{
    const HouseFrame house = frameOf(pen);
    paintAwning(pen, house, house.gable, 0.1f, 0.9f, 0.86f, words.color("stop"));
}

/// A round house, which narrows towards its roof.
struct Tower
{
    explicit Tower(const ShapePen& pen)
        : house(frameOf(pen)), middle(house.middle()), radius(pen.width * 0.27f),
          top(middle - Point(0, middle.y * 0.46f))
    {
    }

    void paintWalls(ShapePen& pen, float topRadius, const Color& color, const std::string& sign) const
    {
        const float height = middle.y - top.y;
        pen.ellipse(middle + Point(7, 5), radius * 1.15f, radius * 1.15f * tileSlope, black.faded(0.2f));
        paintRoundWall(pen, middle, radius, topRadius, height, {color, ink, house.line});
        paintRoundWall(pen, middle, radius, radius * 0.99f, 7 * house.scale, {stone, ink, house.line * 0.7f});
        const Point door = middle + Point(radius * 0.34f, radius * tileSlope * 0.9f);
        pen.box({door.x - 11 * house.scale, door.y - 34 * house.scale, 22 * house.scale, 34 * house.scale},
                9 * house.scale, {doorBrown, ink, house.line});
        paintSign(pen, house, middle + Point(-radius * 0.4f, radius * 0.3f - height * 0.42f), sign);
    }

    HouseFrame house;
    Point middle; ///< on the ground
    float radius;
    Point top; ///< the middle of the roof's foot
};

/// A tower with a pointed roof: `tower [ROOF] [WALL] [⚙️]`
void tower(ShapePen& pen, ShapeWords& words)
{
    const Color roof = words.color("stop");
    const Tower tower(pen);
    tower.paintWalls(pen, tower.radius * 0.8f, words.color("paper"), words.emoji());
    const Point peak(tower.top.x, 5 * tower.house.scale);
    std::vector<Point> cone = nearHalf(tower.top, tower.radius * 0.96f);
    const std::vector<Point> seams{cone[4], cone[8], cone[12]};
    cone.push_back(peak);
    pen.polygon(cone, {roof, ink, tower.house.line});
    for (const Point& seam : seams)
        pen.line({seam + (peak - seam) * 0.04f, peak + (seam - peak) * 0.12f}, roof.brighter(0.84f), tower.house.line);
}

/// An observatory: `dome [ROOF] [WALL] [🧪]`
void dome(ShapePen& pen, ShapeWords& words)
{
    const Color roof = words.color("violet");
    const Tower tower(pen);
    const HouseFrame& house = tower.house;
    tower.paintWalls(pen, tower.radius * 0.96f, words.color("paper"), words.emoji());
    const float height = tower.top.y - 8 * house.scale;
    paintDome(pen, tower.top, tower.radius, height, {roof, ink, house.line});
    for (const float part : {0.35f, 0.7f})
        pen.line(nearHalf(tower.top - Point(0, height * part), tower.radius * std::sqrt(1 - part * part) * 0.98f),
                 roof.brighter(0.84f), house.line);

    // Its telescope
    const Point eye = tower.top + Point(tower.radius * 0.3f, -height * 0.4f);
    const Point along = Point(30, -20) * house.scale;
    const Point across = Point(5, 7.5f) * house.scale;
    const auto tube = [&](float from, float to, float width, float endWidth, const Color& color)
    {
        const Point start = eye + along * from;
        const Point end = eye + along * to;
        pen.polygon({start - across * width, end - across * endWidth, end + across * endWidth, start + across * width},
                    {color, ink, house.line});
    };
    tube(0, 1, 0.7f, 1.2f, white);
    tube(1, 1.22f, 1.4f, 1.4f, gold);
}

/// The sails that make a mill of a tower: `sails [CLOTH]`
void sails(ShapePen& pen, ShapeWords& words)
{
    const Color cloth = words.color("paper");
    const Tower tower(pen);
    const HouseFrame& house = tower.house;
    const Point hub = tower.top + Point(tower.radius * 0.3f, -4 * house.scale);
    const float length = std::min(hub.y - 4, pen.width - hub.x - 4) * 1.05f;
    for (const float turn : {0.2f, 1.77f, 3.34f, 4.91f})
    {
        const Point along = Point(std::cos(turn), std::sin(turn)) * length;
        const Point across = Point(-std::sin(turn), std::cos(turn)) * (length * 0.2f);
        const std::vector<Point> sail{hub + along * 0.24f, hub + along, hub + along + across,
                                      hub + along * 0.24f + across};
        pen.polygon(sail, {cloth, ink, house.line * 0.8f});
        for (const float at : {0.25f, 0.5f, 0.75f})
            pen.line({hub + along * std::lerp(0.24f, 1.f, at), hub + along * std::lerp(0.24f, 1.f, at) + across},
                     cloth.brighter(0.8f), house.line * 0.7f);
        pen.line({hub, hub + along}, ink, house.line * 2);
        pen.line({hub, hub + along}, wood, house.line);
    }
    pen.circle(hub, 5 * house.scale, {wood, ink, house.line});
}

/// A hall with a roof like a saw, and light from above: `hall [ROOF] [WALL] [🏭]`
void hall(ShapePen& pen, ShapeWords& words)
{
    const Color roof = words.color("slate");
    const Color wall = words.color("paper");
    const HouseFrame house = frameOf(pen);
    constexpr int teeth = 3;
    const Point rise(0, -(house.room - house.side.height) * 0.72f);
    dropShadow(pen, house);
    for (int tooth = teeth; tooth-- > 0;)
    {
        const Point near = house.side.at(float(tooth) / teeth, 1);
        const Point far = house.side.at((tooth + 1.f) / teeth, 1);
        pen.polygon({near, far, far + rise}, {wall.brighter(0.83f), ink, house.line});
        const std::vector<Point> slant{near, near + house.gable.edge, far + rise + house.gable.edge, far + rise};
        pen.polygon(slant, {roof, ink, house.line});
        // Panes in the slant
        const auto on = [&](float across, float up)
        { return slant[0] + (slant[1] - slant[0]) * across + (slant[3] - slant[0]) * up; };
        pen.polygon({on(0.14f, 0.3f), on(0.86f, 0.3f), on(0.86f, 0.78f), on(0.14f, 0.78f)},
                    {glass, ink, house.line * 0.8f});
        for (const float at : {0.38f, 0.62f})
            pen.line({on(at, 0.3f), on(at, 0.78f)}, white, house.line * 0.8f);
    }
    paintWalls(pen, house, wall);
    paintWindows(pen, house);
    const std::vector<Point> gate = house.gable.pane({0.24f, 0}, {0.76f, 0.7f});
    pen.polygon(gate, {roof.brighter(0.8f), ink, house.line});
    for (const float at : {0.14f, 0.28f, 0.42f, 0.56f})
        pen.line({house.gable.at(0.25f, at), house.gable.at(0.75f, at)}, roof, house.line * 0.8f);
    paintSign(pen, house, house.gable.at(0.5f, 1.02f), words.emoji());
}

/// Columns before the gable of a house, on two steps: `columns [COLOR]`
void columns(ShapePen& pen, ShapeWords& words)
{
    const Color color = words.color("white");
    const HouseFrame house = frameOf(pen);
    const Wall& wall = house.gable;
    const Point out = wall.out * (9 * house.scale);
    const Point high(0, -5 * house.scale);
    const std::vector<Point> step{wall.at(0, 0) + high, wall.at(0, 0) + out + high, wall.at(1, 0) + out + high,
                                  wall.at(1, 0) + high};
    pen.polygon({step[1], step[2], step[2] - high, step[1] - high}, {stone, ink, house.line * 0.8f});
    pen.polygon({step[0], step[1], step[1] - high, step[0] - high}, {stone.brighter(0.85f), ink, house.line * 0.8f});
    pen.polygon(step, {stone.brighter(1.2f), ink, house.line * 0.8f});
    for (const float along : {0.92f, 0.08f})
    {
        const Point foot = wall.at(along, 0) + out * 0.6f + high;
        const Point head = wall.at(along, 0.8f) + out * 0.6f;
        pen.line({foot, head}, ink, 9 * house.scale);
        pen.line({foot, head}, color, 9 * house.scale - 2 * house.line);
    }
    const Point beam(0, -7 * house.scale);
    const Point left = wall.at(-0.04f, 0.76f) + out;
    const Point right = wall.at(1.04f, 0.76f) + out;
    pen.polygon({left + beam, right + beam, right + beam - out, left + beam - out},
                {color.brighter(0.95f), ink, house.line * 0.8f});
    pen.polygon({left, right, right + beam, left + beam}, {color, ink, house.line * 0.8f});
}

/// A fireplace in the long side of a house, with an arch of bricks: `hearth [BRICKS]`
void hearth(ShapePen& pen, ShapeWords& words)
{
    const Color color = words.color(brick);
    const HouseFrame house = frameOf(pen);
    const float half = 15 * house.scale / std::abs(house.side.edge.x);
    paintArch(pen, house.side, 0.27f, half * 1.12f, {color, ink, house.line});
    paintArch(pen, house.side, 0.27f, half * 0.72f, {soot, ink, house.line});
    pen.emoji("🔥", house.side.at(0.27f, 0.24f), 19 * house.scale);
}

/// A mast behind a house, with a bag for the wind: `mast [BAG]`
void mast(ShapePen& pen, ShapeWords& words)
{
    const Color bag = words.color("orange");
    const HouseFrame house = frameOf(pen);
    const Point foot = house.onRoof(0.2f, 0);
    const Point top(foot.x, 6 * house.scale);
    pen.line({foot, top}, ink, 5 * house.scale);
    pen.line({foot, top}, white, 2 * house.scale);
    for (int part = 0; part < 4; ++part)
    {
        const auto edge = [&](int at)
        {
            return std::pair(top + Point(float(at) * 10, 1 + float(at) * 1.5f) * house.scale,
                             top + Point(float(at) * 10, 15 - float(at) * 1.4f) * house.scale);
        };
        const auto [upper, lower] = edge(part);
        const auto [nextUpper, nextLower] = edge(part + 1);
        pen.polygon({upper, nextUpper, nextLower, lower}, {part % 2 ? white : bag, ink, house.line * 0.8f});
    }
}

/// Flags in all colours along the roof of a house: `garland`
void garland(ShapePen& pen, ShapeWords&)
{
    const HouseFrame house = frameOf(pen);
    constexpr Color colors[] = {{247, 197, 49}, {63, 159, 220}, {108, 187, 47}, {224, 80, 60}, {154, 111, 208}};
    constexpr int count = 10;
    for (int i = 0; i < count; ++i)
    {
        const Point left = house.onRoof((i + 0.12f) / count, 1);
        const Point right = house.onRoof((i + 0.88f) / count, 1);
        pen.polygon({left, right, (left + right) * 0.5f + Point(0, 13 * house.scale)},
                    {colors[i % std::size(colors)], ink, house.line * 0.6f});
    }
}

/// Up to three things before the long side of a house, from its front on: `yard 🪴 🛢️ 🪴`
void yard(ShapePen& pen, ShapeWords& words)
{
    const HouseFrame house = frameOf(pen);
    const float size = std::max(26 * house.scale, pen.width * 0.16f);
    constexpr float places[] = {0.2f, 0.5f, 0.8f};
    for (const float along : places)
    {
        const std::string thing = words.emoji();
        if (thing.empty())
            return;
        const Point foot = house.side.at(along, 0) + house.side.out * (6 * house.scale) + Point(0, 3 * house.scale);
        pen.ellipse(foot, size * 0.4f, size * 0.14f, black.faded(0.2f));
        pen.emoji(thing, foot - Point(0, size * 0.42f), size);
    }
}

/// A bench for what a house has made, along its gable: `bench [wood]`
void bench(ShapePen& pen, ShapeWords& words)
{
    const Color color = words.color("wood");
    constexpr float line = 1.6f;
    const float depth = pen.width * 0.24f;
    const Point along = Point(1, -tileSlope) * (pen.width - depth - 2 * line);
    const Point back = Point(-1, -tileSlope) * depth;
    const Point legs(0, pen.height * 0.24f);
    const Point board(0, pen.height * 0.1f);
    const Point front = Point(depth + line, pen.height - line) - legs - board;
    for (const Point& foot : {front + back, front + along + back * 0.3f, front + along * 0.1f + back * 0.1f})
        pen.polygon({foot, foot + along * 0.09f, foot + along * 0.09f + legs + board, foot + legs + board},
                    {color.brighter(0.7f), ink, line});
    pen.polygon({front, front + along, front + along + board, front + board}, {color, ink, line});
    pen.polygon({front, front + back, front + back + board, front + board}, {color.brighter(0.8f), ink, line});
    pen.polygon({front, front + along, front + along + back, front + back}, {color.brighter(1.2f), ink, line});
}

/// Panes in a white frame, which has the outline of all that stands on the farm. Bars are lines from one place to
/// another.
void paintGlass(ShapePen& pen, const HouseFrame& house, const std::vector<Point>& panes,
                const std::vector<std::vector<Point>>& bars = {})
{
    constexpr float frame = 1.3f; // in outlines of the house
    pen.polygon(panes, Color{178, 226, 232, 0.36f});
    std::vector<Point> rim = panes;
    rim.insert(rim.end(), panes.begin(), panes.begin() + 2); // round the first corner, too
    for (const auto& [color, width] : {std::pair(ink, frame + 1.6f), std::pair(white, frame)})
    {
        for (const std::vector<Point>& bar : bars)
            pen.line(bar, color, width * house.line);
        pen.line(rim, color, width * house.line);
    }
}

/// Both walls that we see, up to a part of their height, or those opposite.
void paintGlassWalls(ShapePen& pen, const HouseFrame& house, float high, bool isFar = false)
{
    const std::pair<const Wall*, const Wall*> walls[] = {{&house.side, &house.gable}, {&house.gable, &house.side}};
    for (const auto& [wall, other] : walls)
    {
        Wall place = *wall;
        if (isFar)
            place.corner += other->edge;
        std::vector<std::vector<Point>> bars;
        for (const float at : {0.25f, 0.5f, 0.75f})
            bars.push_back({place.at(at, 0), place.at(at, high)});
        paintGlass(pen, house, place.pane({0, 0}, {1, high}), bars);
    }
}

/// A house of glass, through which one sees what grows there: `greenhouse [🌿]`
void greenhouse(ShapePen& pen, ShapeWords& words)
{
    const HouseFrame house(pen);
    const std::string plant = words.emoji();

    dropShadow(pen, house, 0.15f);
    if (!plant.empty())
        for (const float along : {0.85f, 0.5f, 0.15f})
            pen.emoji(plant, house.side.at(along, 0.4f) + house.gable.at(0.5f, 0.4f) - house.front, 0.22f * pen.width);
    std::vector<std::vector<Point>> sideBars;
    std::vector<std::vector<Point>> roofBars;
    for (const float at : {0.25f, 0.5f, 0.75f})
    {
        sideBars.push_back({house.side.at(at, 0), house.side.at(at, 1)});
        roofBars.push_back({house.onRoof(at, 0), house.onRoof(at, 1)});
    }
    paintGlass(pen, house, house.side.whole(), sideBars);
    paintGlass(pen, house,
               {house.front, house.gable.at(1, 0), house.gable.at(1, 1), house.ridge, house.gable.at(0, 1)});
    paintGlass(pen, house, house.gable.pane({0.32f, 0}, {0.68f, 0.75f}));
    paintGlass(pen, house, house.roof(), roofBars);
    for (const auto& [color, width] : {std::pair(ink, 4.2f), std::pair(Color{108, 187, 47}, 2.4f)})
        pen.line({house.onRoof(0, 0), house.onRoof(1, 0)}, color, width * house.line);
}

/// The walls of an open one, before the plants: `glassfront`
void glassFront(ShapePen& pen, ShapeWords&)
{
    paintGlassWalls(pen, HouseFrame(pen), 0.32f);
}

/// Its far walls, behind them: `glassback`
void glassBack(ShapePen& pen, ShapeWords&)
{
    paintGlassWalls(pen, HouseFrame(pen), 1, true);
}

/// What always stands along its far walls: `glasspots 🪴`
void glassPots(ShapePen& pen, ShapeWords& words)
{
    const HouseFrame house(pen);
    const std::string plant = words.emoji();
    constexpr float inside = 0.88f; // as far as the walls
    for (const float along : {0.9f, 0.7f, 0.5f, 0.3f, 0.1f})
        pen.stand(plant, house.front + house.gable.edge * inside + house.side.edge * along, 30 * house.scale);
    for (const float along : {0.7f, 0.5f, 0.3f, 0.1f})
        pen.stand(plant, house.front + house.side.edge * inside + house.gable.edge * along, 30 * house.scale);
}

/// A disc such as houses have, at the upper edge: `sign`
void sign(ShapePen& pen, ShapeWords&)
{
    const float line = pen.width / 17;
    pen.circle({pen.width / 2, pen.width / 2}, (pen.width - line) / 2, {paper, ink, line});
}

/// What stands there until a building is finished.
void site(ShapePen& pen, ShapeWords&)
{
    const HouseFrame house(pen);
    const float unit = pen.width / 100;
    const Color timber{201, 146, 84};
    const float beam = 3.2f * unit;
    const auto post = [&](const std::vector<Point>& ends)
    {
        pen.line(ends, timber.outline(), beam + 1.6f * unit);
        pen.line(ends, timber, beam);
    };

    const Point back = house.back();
    const Point backTop = back - Point(0, house.side.height);
    pen.polygon({house.front, house.gable.at(1, 0), back, house.side.at(1, 0)},
                {Color{236, 217, 160}, Color{190, 168, 112}, unit});
    post({back, backTop});
    post({house.side.at(1, 1), backTop, house.gable.at(1, 1)});
    post({house.gable.at(1, 0), house.gable.at(1, 1)});
    post({house.side.at(1, 0), house.side.at(1, 1)});
    post({house.side.at(0.5f, 0), house.side.at(0.5f, 1)});
    pen.polygon(house.side.pane({0.04f, 0}, {0.96f, 0.3f}),
                {Color{200, 110, 80}, Color{134, 74, 54}, unit}); // the first rows of bricks
    post({house.gable.at(0, 1), house.ridge, house.gable.at(1, 1)});
    const Point farRidge = house.ridge + house.side.edge;
    post({house.side.at(1, 1), farRidge, backTop});
    post({house.ridge, farRidge});
    post({house.side.at(1, 1), house.side.at(0, 1), house.gable.at(1, 1)});
    post({house.front, house.side.at(0, 1)});
    pen.emoji("🚧", house.gable.at(0.5f, 0.22f), 26 * unit);
}

constexpr Shape shapes[] = {
    {"house", house},         {"barn", barn},
    {"shop", shop},           {"oven", oven},
    {"cottage", cottage},     {"chimney", chimney},
    {"awning", awning},       {"yard", yard},
    {"bench", bench},         {"garland", garland},
    {"tower", tower},         {"dome", dome},
    {"sails", sails},         {"hall", hall},
    {"columns", columns},     {"hearth", hearth},
    {"mast", mast},           {"greenhouse", greenhouse},
    {"site", site},           {"glassfront", glassFront},
    {"glassback", glassBack}, {"glasspots", glassPots},
    {"sign", sign},
};
}

Point findSign(std::string_view look, int width, int height)
{
    const std::string_view shape = look.substr(0, look.find(' '));
    const ShapePen pen(static_cast<float>(width), static_cast<float>(height));
    if (shape == "house" || shape == "cottage" || shape == "barn")
        return signOnGable(frameOf(pen));
    if (shape == "shop")
        return signOnShop(frameOf(pen));
    if (shape == "oven")
        return OvenFrame(pen).sign();
    return {pen.width / 2, pen.height * 0.08f};
}

const std::span<const Shape> houseShapes = shapes;
