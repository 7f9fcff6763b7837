#include "Tools/ContentBuilder/ShapePen.h"
#include "Tools/ContentBuilder/ShapeWords.h"
#include "Tools/ContentBuilder/Shapes.h"

#include <algorithm>

using engine::Point;
using engine::Rect;

namespace
{
/// How thick things are on a picture: 1 on a button of usual size, less on small ones.
float thickness(const ShapePen& pen)
{
    return std::clamp(std::min(pen.width, pen.height) / 60, 0.4f, 1.2f);
}

Rect inset(const Rect& rect, float by)
{
    return {rect.minX() + by, rect.minY() + by, rect.size.width - 2 * by, rect.size.height - 2 * by};
}

/// A body with a rim all around and a thicker edge below, as if it could be pressed. Gives the face.
Rect raised(ShapePen& pen, const Color& fill, float radius, float rim, float edge)
{
    const Rect whole(0, 0, pen.width, pen.height);
    pen.box(whole, radius, fill.outline());
    Rect face = inset(whole, rim);
    face.size.height -= edge;
    pen.box(face, radius - rim, fill);
    return face;
}

void shine(ShapePen& pen, const Rect& face, float radius, float strength)
{
    const Rect light(face.minX() + 2, face.minY() + 2, face.size.width - 4, face.size.height * 0.46f);
    pen.box(light, std::min(radius, light.size.height / 2), white.faded(strength));
}

/// The wooden frame of a window: `panel [wood]`
void panel(ShapePen& pen, ShapeWords& words)
{
    const Color fill = words.color("wood");
    const Rect face = raised(pen, fill, 22, 4, 7);
    pen.box(inset(face, 1.5f), 16.5f, {noColor, fill.mixed(white, 0.18f), 3});
}

/// A board that hangs on two ropes, for a name: `board [wood]`
void board(ShapePen& pen, ShapeWords& words)
{
    constexpr float rim = 4;
    constexpr float edge = 7;
    const Color fill = words.color("wood");
    const float top = pen.height * 0.2f;
    for (const float x : {pen.width * 0.15f, pen.width * 0.85f})
        pen.line({{x, 0}, {x, top + rim}}, fill.outline(), 5);
    pen.box({0, top, pen.width, pen.height - top}, 18, fill.outline());
    pen.box({rim, top + rim, pen.width - 2 * rim, pen.height - top - 2 * rim - edge}, 14,
            {fill, fill.mixed(white, 0.18f), 3});
}

/// What a window's content stands on: `paper [paper]`
void paper(ShapePen& pen, ShapeWords& words)
{
    const Color fill = words.color("paper");
    pen.box({1.5f, 1.5f, pen.width - 3, pen.height - 3}, 14, {fill, words.color("dark"), 3});
}

/// A panel with its paper, for windows that are one picture: `window [wood] [paper]`
void window(ShapePen& pen, ShapeWords& words)
{
    panel(pen, words);
    constexpr float rim = 16;
    pen.box({rim, rim, pen.width - 2 * rim, pen.height - 2 * rim - 7}, 14,
            {words.color("paper"), words.color("dark"), 3});
}

/// A glossy button, perhaps with an icon, so many percent from its left: `button [go] [🔨] [50]`
void button(ShapePen& pen, ShapeWords& words)
{
    const Color fill = words.color("go");
    const float unit = thickness(pen);
    const Rect face = raised(pen, fill, std::min(14 * unit, pen.height / 2), 3 * unit, 5 * unit);
    shine(pen, face, 9 * unit, 0.26f);
    const std::string icon = words.emoji();
    if (!icon.empty())
        pen.emoji(icon, {face.origin.x + face.size.width * words.number(50) / 100, face.midY()},
                  std::min(face.size.width, face.size.height) * 0.78f);
}

/// A round button with a wooden ring: `round [paper] [wood] [🛒]`
void roundButton(ShapePen& pen, ShapeWords& words)
{
    const Color fill = words.color("paper");
    const Color ring = words.color("wood");
    const float size = std::min(pen.width, pen.height);
    const float edge = size * 0.04f;
    const float radius = (size - edge) / 2;
    const Point centre(pen.width / 2, radius);
    pen.circle(centre + Point(0, edge), radius, ring.outline());
    pen.circle(centre, radius, ring.outline());
    pen.circle(centre, radius * 0.94f, ring);
    pen.circle(centre, radius * 0.8f, {fill, ring.outline(), radius * 0.04f});
    const std::string icon = words.emoji();
    if (!icon.empty())
        pen.emoji(icon, centre, radius * 1.12f);
}

/// A tab, which stands on the upper edge of a paper: `tab [cell] [🌽]`
void tab(ShapePen& pen, ShapeWords& words)
{
    const Color fill = words.color("cell");
    pen.box({1.5f, 1.5f, pen.width - 3, pen.height + 20}, 12, {fill, words.color("dark"), 3});
    const std::string icon = words.emoji();
    if (!icon.empty())
        pen.emoji(icon, {pen.width / 2, pen.height / 2 + 1}, std::min(pen.width, pen.height) * 0.7f);
}

/// A place for one thing in a list: `cell [cell] [OUTLINE]`
void cell(ShapePen& pen, ShapeWords& words)
{
    const Color fill = words.color("cell");
    const Color line = words.color(fill.brighter(0.86f));
    pen.box({2, 2, pen.width - 4, pen.height - 4}, std::min(11.f, pen.height / 3), {fill, line, 3});
}

/// What fills up, and the counter of a currency: `bar [paper] [dark]`. Without a rim: `fill [gold]`
void bar(ShapePen& pen, ShapeWords& words)
{
    const Color fill = words.color("paper");
    const float line = std::max(1.5f, pen.height / 14);
    const Rect place = inset({0, 0, pen.width, pen.height}, line / 2);
    pen.box(place, place.size.height / 2, {fill, words.color("dark"), line});
    pen.box({pen.height * 0.4f, pen.height * 0.68f, pen.width - pen.height * 0.8f, pen.height * 0.14f},
            pen.height * 0.07f, fill.brighter(0.9f));
}

void barFill(ShapePen& pen, ShapeWords& words)
{
    const Color fill = words.color("gold");
    pen.box({0, 0, pen.width, pen.height}, pen.height / 2, fill);
    pen.box({pen.height * 0.35f, pen.height * 0.16f, pen.width - pen.height * 0.7f, pen.height * 0.26f},
            pen.height * 0.13f, white.faded(0.4f));
}

/// The same in pieces, so that the middle can be stretched: `fillLeft`, `fillMiddle`, `fillRight`, each `[gold]`
void barFillPiece(ShapePen& pen, ShapeWords& words, float left, float right)
{
    const Color fill = words.color("gold");
    const float radius = pen.height / 2;
    const float width = pen.width + left + right;
    pen.box({-left, 0, width, pen.height}, radius, fill);
    pen.box({radius * 0.7f - left, pen.height * 0.16f, width - radius * 1.4f, pen.height * 0.26f}, pen.height * 0.13f,
            white.faded(0.4f));
}

void fillLeft(ShapePen& pen, ShapeWords& words)
{
    barFillPiece(pen, words, 0, pen.height * 2);
}

void fillMiddle(ShapePen& pen, ShapeWords& words)
{
    barFillPiece(pen, words, pen.height * 2, pen.height * 2);
}

void fillRight(ShapePen& pen, ShapeWords& words)
{
    barFillPiece(pen, words, pen.height * 2, 0);
}

/// A speech bubble that points down, perhaps at what it shows: `bubble [paper] [🥛]`
void bubble(ShapePen& pen, ShapeWords& words)
{
    const Color fill = words.color("paper");
    const float tail = std::min(pen.width, pen.height) * 0.14f;
    const float line = std::max(2.f, tail / 5);
    const float bottom = pen.height - tail;
    const float x = pen.width / 2;
    const Rect body(line / 2, line / 2, pen.width - line, bottom - line / 2);
    const Paint paint(fill, words.color("dark"), line);
    pen.polygon({{x - tail, bottom - line}, {x + tail, bottom - line}, {x, pen.height - line}}, paint);
    const float radius = std::abs(pen.width - bottom) < pen.width * 0.1f ? pen.width / 2 : std::min(18.f, bottom / 2);
    pen.box(body, radius, paint);
    pen.polygon({{x - tail + line, bottom - line * 1.5f},
                 {x + tail - line, bottom - line * 1.5f},
                 {x, pen.height - line * 2.4f}},
                fill);
    const std::string icon = words.emoji();
    if (!icon.empty())
        pen.emoji(icon, {body.midX(), body.midY()}, std::min(body.size.width, body.size.height) * 0.68f);
}

/// A paper for words, from `left` on. Numbers are what stays free above, below and at the right of it: the game places
/// words and buttons by the whole picture, and so a button comes to lie in the middle of the paper's lower edge.
Rect wordsPaper(ShapePen& pen, ShapeWords& words, float left, const Color& fill, const Color& line)
{
    const float above = words.number(0);
    const float height = pen.height - above - words.number(0);
    const float width = pen.width - left - words.number(0);
    const Rect box(left + 1.5f, above + 1.5f, width - 3, height - 3);
    pen.box(box, 16, {fill, line, 3});
    return box;
}

/// The box of a tip, whose tail is a picture of its own: `tip [paper] [ABOVE BELOW]`, `tail [paper]`
void tip(ShapePen& pen, ShapeWords& words)
{
    const Color fill = words.color("paper");
    wordsPaper(pen, words, 0, fill, words.color("dark"));
}

/// What points from a bubble: downwards, or to the left when it is higher than wide. `tail 10` has its upper 10 points
/// inside the bubble, where it shows no outline.
void tail(ShapePen& pen, ShapeWords& words)
{
    const Color fill = words.color("paper");
    const Color line = words.color("dark");
    if (pen.height > pen.width)
    {
        const float y = pen.height / 2;
        pen.polygon({{pen.width, 0}, {pen.width, pen.height}, {0, y}}, line);
        pen.polygon({{pen.width, 4}, {pen.width, pen.height - 4}, {4.5f, y}}, fill);
        return;
    }
    const float x = pen.width / 2;
    const float top = words.number(0);
    pen.polygon({{0, top}, {pen.width, top}, {x, pen.height}}, line);
    pen.polygon({{4, top - 1}, {pen.width - 4, top - 1}, {x, pen.height - 4.5f}}, fill);
}

/// What somebody says who stands at the left: `speech [paper] [ABOVE BELOW RIGHT]`
void speech(ShapePen& pen, ShapeWords& words)
{
    constexpr float tailWidth = 26;
    const Color fill = words.color("paper");
    const Color line = words.color("dark");
    const float y = wordsPaper(pen, words, tailWidth - 1.5f, fill, line).midY();
    pen.polygon({{tailWidth + 2, y - 21}, {tailWidth + 2, y + 21}, {0, y}}, line);
    pen.polygon({{tailWidth + 2, y - 17}, {tailWidth + 2, y + 17}, {4.5f, y}}, fill);
}

/// A small board that light words stand on, over the farm: `strip [plank]`
void strip(ShapePen& pen, ShapeWords& words)
{
    const Color fill = words.color("plank");
    const float line = std::clamp(pen.height / 10, 1.f, 3.f);
    const Rect place = inset({0, 0, pen.width, pen.height}, line / 2);
    pen.box(place, std::min(15.f, place.size.height / 2), {fill, fill.outline(), line});
}

/// The ribbon behind a window's title: `ribbon [stop] [OUTLINE]`
void ribbon(ShapePen& pen, ShapeWords& words)
{
    const Color fill = words.color("stop");
    const Color outline = words.color(fill.outline());
    const Color back = fill.brighter(0.8f);
    const float notch = pen.height * 0.3f;
    const float drop = pen.height * 0.16f;
    const float line = 3;
    // The ends hang a little lower, behind the middle.
    for (const float side : {-1.f, 1.f})
    {
        const auto at = [&](float x, float y) { return Point(pen.width / 2 + side * (pen.width / 2 - x), y); };
        pen.polygon({at(line, drop + line), at(notch * 2, drop + line), at(notch * 2, pen.height - line),
                     at(line, pen.height - line), at(notch * 0.8f, (pen.height + drop) / 2)},
                    {back, outline, line});
    }
    const Rect face(notch * 1.3f, line / 2, pen.width - notch * 2.6f, pen.height - drop - line / 2);
    pen.box(face, 8, {fill, outline, line});
    shine(pen, inset(face, 1), 6, fill.red / 1000); // bright letters need a dark ribbon that stays dark
}

/// The red button that closes a window.
void closeButton(ShapePen& pen, ShapeWords& words)
{
    const Color fill = words.color("stop");
    const float unit = thickness(pen);
    const Rect face = raised(pen, fill, pen.height * 0.42f, 3 * unit, 3 * unit);
    shine(pen, face, 12 * unit, 0.2f);
    const float arm = face.size.height * 0.22f;
    const Point centre(face.midX(), face.midY());
    for (const auto& [color, width] : {std::pair(fill.outline(), 11 * unit), std::pair(white, 7 * unit)})
    {
        pen.line({centre - Point(arm, arm), centre + Point(arm, arm)}, color, width);
        pen.line({centre - Point(arm, -arm), centre + Point(arm, -arm)}, color, width);
    }
}

/// An emoji; how much of the picture it fills, in percent, may follow: `emoji 🪙 [100]`
void emoji(ShapePen& pen, ShapeWords& words)
{
    const float size = std::min(pen.width, pen.height) * words.number(100) / 100;
    pen.emoji(words.oneEmoji(), pen.middle(), size);
}

/// An emoji's outline, filled with white, for a layout to colour: `silhouette 🐟`
void silhouette(ShapePen& pen, ShapeWords& words)
{
    ShapePen picture(pen.width, pen.height);
    emoji(picture, words);
    pen.svg("<filter id='white'><feColorMatrix values='0 0 0 0 1  0 0 0 0 1  0 0 0 0 1  0 0 0 1 0'/></filter>"
            "<g filter='url(#white)'>" +
            picture.elements() + "</g>");
}

/// Bold words, white with an outline; their height in points may follow: `text "NEW" [20] [white] [ink]`
void text(ShapePen& pen, ShapeWords& words)
{
    const float size = words.number(pen.height * 0.6f);
    const Color fill = words.color("white");
    pen.text(words.text(), pen.middle(), size, {fill, words.color("ink"), size / 9});
}

/// An area of one colour, with round corners when their radius follows: `area [black] [RADIUS] [OPACITY %]`
void area(ShapePen& pen, ShapeWords& words)
{
    const float radius = words.number(0);
    pen.box({0, 0, pen.width, pen.height}, radius, words.color("black").faded(words.number(100) / 100));
}

/// A disc with its outline, such as a red mark for news: `disc [stop] ["3"]`
void disc(ShapePen& pen, ShapeWords& words)
{
    const Color fill = words.color("stop");
    const float size = std::min(pen.width, pen.height);
    const float line = size / 12;
    pen.circle(pen.middle(), (size - line) / 2, {fill, words.color(fill.outline()), line});
    pen.ellipse(pen.middle() - Point(0, size * 0.2f), size * 0.25f, size * 0.13f, white.faded(0.35f));
    const std::string inscription = words.text();
    if (!inscription.empty())
        pen.text(inscription, pen.middle(), size * 0.6f, {white, fill.outline(), size / 16});
}

/// The button or mark that explains something: `hint "?"`, or `hint "i"` for what a single thing is.
void hint(ShapePen& pen, ShapeWords& words)
{
    const Color fill = words.color("info");
    const float size = std::min(pen.width, pen.height);
    const float edge = size * 0.06f;
    const float radius = (size - edge) / 2;
    const Point centre(pen.width / 2, (pen.height - edge) / 2);
    pen.circle(centre + Point(0, edge), radius, fill.outline());
    pen.circle(centre, radius, fill.outline());
    pen.circle(centre, radius * 0.92f, white);
    pen.circle(centre, radius * 0.78f, fill);
    pen.text(words.text(), centre, size * 0.62f, white);
}

/// A sign drawn with thick lines, as large as a share of the picture.
void sign(ShapePen& pen, ShapeWords& words, const std::vector<std::vector<Point>>& strokes)
{
    const Color fill = words.color("white");
    const Color line = words.color("ink");
    const float size = std::min(pen.width, pen.height) * words.number(100) / 100;
    for (const auto& [color, width] : {std::pair(line, size * 0.3f), std::pair(fill, size * 0.17f)})
    {
        for (const std::vector<Point>& stroke : strokes)
        {
            std::vector<Point> points;
            for (const Point& point : stroke)
                points.push_back(pen.middle() + point * size);
            pen.line(points, color, width);
        }
    }
}

/// Signs with an outline: `plus`, `minus`, `cross`, `check`, `left`, `right`, `up`, `down`, each
/// `[white] [ink] [SIZE %]`
void plus(ShapePen& pen, ShapeWords& words)
{
    sign(pen, words, {{{-0.3f, 0}, {0.3f, 0}}, {{0, -0.3f}, {0, 0.3f}}});
}

void minus(ShapePen& pen, ShapeWords& words)
{
    sign(pen, words, {{{-0.3f, 0}, {0.3f, 0}}});
}

void cross(ShapePen& pen, ShapeWords& words)
{
    sign(pen, words, {{{-0.25f, -0.25f}, {0.25f, 0.25f}}, {{-0.25f, 0.25f}, {0.25f, -0.25f}}});
}

void check(ShapePen& pen, ShapeWords& words)
{
    sign(pen, words, {{{-0.3f, 0.02f}, {-0.08f, 0.24f}, {0.3f, -0.24f}}});
}

void left(ShapePen& pen, ShapeWords& words)
{
    sign(pen, words, {{{0.14f, -0.28f}, {-0.16f, 0}, {0.14f, 0.28f}}});
}

void right(ShapePen& pen, ShapeWords& words)
{
    sign(pen, words, {{{-0.14f, -0.28f}, {0.16f, 0}, {-0.14f, 0.28f}}});
}

void up(ShapePen& pen, ShapeWords& words)
{
    sign(pen, words, {{{-0.28f, 0.14f}, {0, -0.16f}, {0.28f, 0.14f}}});
}

void down(ShapePen& pen, ShapeWords& words)
{
    sign(pen, words, {{{-0.28f, -0.14f}, {0, 0.16f}, {0.28f, -0.14f}}});
}

constexpr Shape shapes[] = {
    {"panel", panel},
    {"board", board},
    {"paper", paper},
    {"window", window},
    {"button", button},
    {"round", roundButton},
    {"tab", tab},
    {"cell", cell},
    {"bar", bar},
    {"fill", barFill},
    {"fillLeft", fillLeft},
    {"fillMiddle", fillMiddle},
    {"fillRight", fillRight},
    {"tip", tip},
    {"tail", tail},
    {"speech", speech},
    {"strip", strip},
    {"bubble", bubble},
    {"ribbon", ribbon},
    {"close", closeButton},
    {"emoji", emoji},
    {"silhouette", silhouette},
    {"text", text},
    {"area", area},
    {"disc", disc},
    {"hint", hint},
    {"plus", plus},
    {"minus", minus},
    {"cross", cross},
    {"check", check},
    {"left", left},
    {"right", right},
    {"up", up},
    {"down", down},
};
}

const std::span<const Shape> widgetShapes = shapes;
