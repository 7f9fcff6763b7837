/*
 * Draws stars, light, signs of motion, weather and a bird with the pen. Each function takes its
 * colours and numbers from the words, with defaults for those not given, and scales to the
 * picture's size. The table at the end ties them to the names that looks use. Some take the pen's
 * earlier elements out for a while, to put only their own into a group.
 */
#include "Tools/ContentBuilder/ShapePen.h"
#include "Tools/ContentBuilder/ShapeWords.h"
#include "Tools/ContentBuilder/Shapes.h"

#include <algorithm>
#include <cmath>
#include <numbers>

using engine::Point;

namespace
{
constexpr float pi = std::numbers::pi_v<float>;

// The angle is in radians, clockwise from the top, since y grows downwards: 0 is above the centre,
// pi / 2 to its right.
Point around(const Point& centre, float angle, float radius)
{
    return centre + Point(std::sin(angle), -std::cos(angle)) * radius;
}

// Goes around in steps of half a point, from a tip at the top, with tips and notches in turn. Five
// points give ten corners, 36 degrees apart; `waist` is the notches' share of the radius.
std::vector<Point> starCorners(const Point& centre, float radius, int points, float waist)
{
    std::vector<Point> corners;
    for (int i = 0; i < 2 * points; ++i)
        corners.push_back(around(centre, pi * float(i) / float(points), i % 2 ? radius * waist : radius));
    return corners;
}

/// `star [gold]`
void star(ShapePen& pen, ShapeWords& words)
{
    const Color fill = words.color("gold");
    const float radius = std::min(pen.width, pen.height) / 2;
    const float line = radius * 0.14f;
    // Moved down a little because a star with five points reaches its full radius upwards, but
    // only 0.81 of it downwards. The smaller radius leaves room for the outline: in 120x120 the
    // line is 8.4 wide and the tips lie 51.6 from the centre.
    pen.polygon(starCorners(pen.middle() + Point(0, radius * 0.06f), radius - line, 5, 0.5f),
                {fill, fill.outline(), line});
}

/// A spark with four rays in the upper right corner, over something better than usual: `sparkle [gold]`
void sparkle(ShapePen& pen, ShapeWords& words)
{
    const Color fill = words.color("gold");
    const float radius = std::min(pen.width, pen.height) * 0.24f;
    const Point centre(pen.width - radius, radius);
    // 0.94 of the radius and half the line, 0.06, make exactly 1, so the upper and right rays end
    // at the picture's edge.
    pen.polygon(starCorners(centre, radius * 0.94f, 4, 0.34f), {fill, white, radius * 0.12f});
}

/// Light that fades outwards: `glow [white]`
void glow(ShapePen& pen, ShapeWords& words)
{
    pen.light(pen.middle(), pen.width / 2, pen.height / 2, words.color("white"));
}

/// Sunbeams behind a reward: `rays [gold]`
void rays(ShapePen& pen, ShapeWords& words)
{
    const Color fill = words.color("gold");
    const float radius = std::min(pen.width, pen.height) / 2;
    constexpr int beams = 12;
    // Half a beam's angle. A beam is 15 degrees wide and the next begins 15 degrees later, so
    // beams and gaps are equal.
    constexpr float half = pi / beams / 2;
    for (int i = 0; i < beams; ++i)
    {
        const float angle = 2 * pi * float(i) / beams;
        // Ever shorter triangles lie over each other, so a beam grows denser towards the middle:
        // one layer covers 0.12, two about 0.23. The circles below build up the bright heart in
        // the same way.
        for (float length = 1; length > 0.3f; length -= 0.07f)
            pen.polygon({pen.middle(), around(pen.middle(), angle - half, radius * length),
                         around(pen.middle(), angle + half, radius * length)},
                        fill.faded(0.12f));
    }
    for (float size = 0.5f; size > 0.05f; size -= 0.05f)
        pen.circle(pen.middle(), radius * size, white.faded(0.1f));
}

/// What a spark leaves behind, with the spark on top: `trail [gold]`
void trail(ShapePen& pen, ShapeWords& words)
{
    const Color fill = words.color("gold");
    const float radius = pen.width / 2;
    // The tail narrows to a tip at the bottom and begins at the height of the spark's centre, so
    // the spark, drawn after it, hides its upper end. The picture should be higher than wide.
    pen.polygon({{radius, pen.height}, {radius * 0.5f, radius}, {radius * 1.5f, radius}}, fill.faded(0.85f));
    pen.circle({radius, radius}, radius, fill);
    pen.circle({radius, radius}, radius * 0.55f, fill.mixed(white, 0.7f));
}

/// Turned by the game while something loads: `spinner [white]`
void spinner(ShapePen& pen, ShapeWords& words)
{
    const Color fill = words.color("white");
    const float radius = std::min(pen.width, pen.height) / 2;
    constexpr int dots = 12;
    for (int i = 0; i < dots; ++i)
    {
        // Runs from 1/12 to 1, so the dots grow larger and denser clockwise up to the last one,
        // which is at the top.
        const float share = float(i + 1) / dots;
        pen.circle(around(pen.middle(), 2 * pi * share, radius * 0.76f), radius * (0.09f + 0.07f * share),
                   {fill.faded(0.15f + 0.85f * share), ink.faded(0.5f * share), radius * 0.04f});
    }
}

/// A ticket or token of its colour: `token [go]`
void token(ShapePen& pen, ShapeWords& words)
{
    const Color fill = words.color("go");
    const float radius = std::min(pen.width, pen.height) / 2;
    const float line = radius * 0.1f;
    // Half of the line lies outside the circle: with a radius of 50 the line is 5 wide and the
    // circle 47.5, which ends at the edge.
    pen.circle(pen.middle(), radius - line / 2, {fill, fill.outline(), line});
    pen.circle(pen.middle(), radius * 0.7f, {fill.mixed(white, 0.25f), fill.brighter(0.85f), line});
    pen.polygon(starCorners(pen.middle(), radius * 0.5f, 5, 0.5f), {white, fill.outline(), line * 0.6f});
}

/// A large arrow that points down at something: `arrow [gold]`
void arrow(ShapePen& pen, ShapeWords& words)
{
    const Color fill = words.color("gold");
    const float line = std::min(pen.width, pen.height) / 14;
    const float w = pen.width;
    const float h = pen.height;
    pen.polygon({{w * 0.32f, line},
                 {w * 0.68f, line},
                 {w * 0.68f, h * 0.45f},
                 {w - line, h * 0.45f},
                 {w / 2, h - line},
                 {line, h * 0.45f},
                 {w * 0.32f, h * 0.45f}},
                {fill, fill.outline(), line});
    // A pale streak on the left of the shaft, drawn last to lie on the fill.
    pen.line({{w * 0.42f, h * 0.12f}, {w * 0.42f, h * 0.5f}}, white.faded(0.5f), line);
}

/// A cloud or its shadow: `cloud [white] [OPACITY %]`
void cloud(ShapePen& pen, ShapeWords& words)
{
    // The number is a percentage, written without its sign: `cloud black 20` has an opacity of
    // 0.2.
    const Color fill = words.color("white").faded(words.number(100) / 100);
    const float w = pen.width / 100;
    const float h = pen.height / 100;
    const auto part = [&](float x, float y, float radiusX, float radiusY, const Color& color) {
        pen.ellipse({x * w, y * h}, radiusX * w, radiusY * h, color);
    };
    // The puffs are drawn opaque and faded together as a group; faded one by one, they would show
    // darker patches where they overlap. What the pen held before is set aside, so that the
    // group's opacity doesn't touch it.
    const std::string all = pen.takeElements();
    part(24, 66, 23, 32, fill.faded(1));
    part(50, 44, 27, 42, fill.faded(1));
    part(77, 64, 22, 33, fill.faded(1));
    part(50, 78, 40, 20, fill.faded(1));
    const std::string puffs = pen.takeElements();
    pen.svg(all + "<g opacity='" + std::to_string(fill.opacity) + "'>" + puffs + "</g>");
}

/// A bird that flies to the left, with its wings up (0), level (1) or down (2): `bird [white] [POSE]`
void bird(ShapePen& pen, ShapeWords& words)
{
    // All coordinates of the bird are for a picture of 100x80, which the group at the end scales
    // to the real one, lines included.
    constexpr const char* wings[] = {"M36 42 Q42 6 76 2 Q74 26 60 44 Z", "M36 42 Q52 20 92 16 Q80 38 60 46 Z",
                                     "M36 44 Q46 74 80 78 Q76 54 60 42 Z"};
    const Color fill = words.color("white");
    // Cut to a whole number after clamping, so it is always a valid index: 1.9 gives 1, and 7
    // gives 2.
    const auto pose = static_cast<size_t>(std::clamp(words.number(0), 0.0f, 2.0f));
    const std::string others = pen.takeElements();
    // The far wing, darker and drawn before the body, which covers its root. With the wings down
    // it takes the level pose instead, so it doesn't lie hidden behind the near wing.
    pen.path(wings[pose == 2 ? 1 : pose], {fill.brighter(0.8f), fill.outline(), 2});
    pen.path("M8 46 Q14 34 30 36 Q56 34 96 44 Q88 52 98 56 Q60 62 34 58 Q14 56 8 46 Z", {fill, fill.outline(), 2});
    pen.polygon({{10, 42}, {0, 48}, {11, 50}}, Color{247, 160, 49});
    pen.circle({19, 44}, 2.4f, black);
    pen.path(wings[pose], {fill.mixed(white, 0.25f), fill.outline(), 2});
    const std::string drawn = pen.takeElements();
    pen.svg(others + "<g transform='scale(" + std::to_string(pen.width / 100) + " " + std::to_string(pen.height / 80) +
            ")'>" + drawn + "</g>");
}

/// What lies on the ground below something that flies: `shade [OPACITY %]`
void shade(ShapePen& pen, ShapeWords& words)
{
    pen.ellipse(pen.middle(), pen.width / 2, pen.height / 2, black.faded(words.number(20) / 100));
}

/// Rain: a slanting streak, and the rings where it lands, `splash [OPACITY %]`
void drop(ShapePen& pen, ShapeWords&)
{
    // A thin wedge from the upper right corner to the lower left. The words aren't touched, so any
    // word after `drop` is refused by the caller.
    pen.polygon({{pen.width, 0}, {pen.width * 0.08f, pen.height}, {0, pen.height * 0.96f}}, white.faded(0.75f));
}

void splash(ShapePen& pen, ShapeWords& words)
{
    // One point less than half the size, since half of the line, which is 2 wide, lies outside.
    // Without a fill only the ring shows.
    pen.ellipse(pen.middle(), pen.width / 2 - 1, pen.height / 2 - 1,
                {noColor, white.faded(words.number(100) / 100), 2});
}

// The names must differ from those in the other groups, as the search stops at the first match.
constexpr Shape shapes[] = {
    {"shade", shade}, {"drop", drop},   {"splash", splash}, {"star", star},       {"sparkle", sparkle},
    {"glow", glow},   {"rays", rays},   {"trail", trail},   {"spinner", spinner}, {"token", token},
    {"arrow", arrow}, {"cloud", cloud}, {"bird", bird},
};
}

// Visible to other sources only because Shapes.h declares it extern; a const at this level would
// otherwise stay local.
const std::span<const Shape> effectShapes = shapes;
