#include "Tools/ContentBuilder/ShapePen.h"
#include "Tools/ContentBuilder/ShapeWords.h"
#include "Tools/ContentBuilder/Shapes.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <random>
#include <sstream>

using engine::Point;

namespace
{
/// Random draws that are the same in every build.
class Draws
{
public:
    explicit Draws(unsigned seed) : m_source(seed) { m_source.discard(9); }

    float between(float low, float high)
    {
        return std::lerp(low, high, static_cast<float>(m_source()) / static_cast<float>(std::minstd_rand::max()));
    }
    /// Mostly in the middle.
    Point around(const Point& middle, float width, float height)
    {
        const auto most = [this] { return between(-1, 1) + between(-1, 1); };
        const float across = most();
        return middle + Point(across * width / 4, most() * height / 4);
    }

private:
    std::minstd_rand m_source;
};

/// A few soft lights of darker or lighter grass. The same number makes the same patch.
void growPatch(ShapePen& pen, const Point& middle, float size, const Color& grass, int number)
{
    Draws draws(static_cast<unsigned>(number + 1));
    const Color shade = number % 2 ? grass.brighter(1.13f) : grass.brighter(0.85f);
    for (int part = 0; part < 4; ++part)
    {
        const Point at = draws.around(middle, size * 2, size * 0.8f);
        const float width = size * draws.between(0.5f, 1);
        pen.light(at, width, width * 0.46f, shade.faded(0.36f));
    }
}

/// What reaches over an edge goes on at the other one, and is the same in all pictures. The others are the picture's
/// own.
void growPatches(ShapePen& pen, const Color& grass, Draws& own)
{
    Draws common(7);
    for (int patch = 0; patch < 20; ++patch)
    {
        const float size = common.between(150, 260);
        const float x = common.between(0, pen.width);
        const float y = common.between(0, pen.height);
        for (const float across : {-pen.width, 0.f, pen.width})
            for (const float down : {-pen.height, 0.f, pen.height})
                growPatch(pen, {x + across, y + down}, size, grass, patch);
    }
    for (int patch = 20; patch < 44; ++patch)
    {
        const float size = own.between(120, 190);
        const float x = own.between(2 * size, pen.width - 2 * size);
        growPatch(pen, {x, own.between(size, pen.height - size)}, size, grass, patch);
    }
}

bool isInside(const ShapePen& pen, const Point& at, float rim)
{
    return at.x > rim && at.y > rim && at.x < pen.width - rim && at.y < pen.height - rim;
}

void growTuft(ShapePen& pen, const Point& foot, float size, const Color& color)
{
    for (const float lean : {-0.6f, 0.f, 0.6f})
        pen.line({foot + Point(lean * size * 0.5f, 0), foot + Point(lean * size, -size * (1 - lean * lean * 0.7f))},
                 color, size * 0.2f);
}

/// Small ones of one kind, which stand together. Nothing is cut at the picture's edge.
void growFlowers(ShapePen& pen, int count, const Point& middle, const engine::Size& spread, const Color& petal,
                 Draws& draws)
{
    for (int i = 0; i < count; ++i)
    {
        const Point at = draws.around(middle, spread.width, spread.height);
        const float size = draws.between(2.2f, 3.8f);
        if (!isInside(pen, at, 2 * size))
            continue;
        pen.ellipse(at + Point(0, size), size, size * 0.6f, black.faded(0.2f));
        pen.ellipse(at, size, size * 0.85f, petal);
        pen.circle(at, size * 0.36f, Color{240, 160, 40});
    }
}

/// What grows low in a meadow, so many times, at the places that the function gives: flowers of one kind stand
/// together, and so does high grass. Small enough to be nothing that can be tapped.
template <class Place> void growHerbs(ShapePen& pen, int count, Place&& place, const Color& grass, Draws& draws)
{
    constexpr Color petals[] = {white, {255, 222, 89}, {250, 182, 211}, {214, 196, 250}};
    for (int cluster = 0; cluster < 2 * count; ++cluster)
    {
        const Point middle = place();
        for (int i = 0; i < 7; ++i)
        {
            const Point foot = draws.around(middle, 150, 70);
            const float size = draws.between(6, 12);
            if (isInside(pen, foot, 14))
                growTuft(pen, foot, size, grass.brighter(0.8f));
        }
    }
    for (int drift = 0; drift < count; ++drift)
        growFlowers(pen, 16, place(), {230, 100}, petals[size_t(drift) % std::size(petals)], draws);
}

void growBush(ShapePen& pen, const Point& foot, float size)
{
    const Color leaf{84, 150, 52};
    pen.shadow(foot, size * 0.62f);
    constexpr Point humps[] = {{-0.32f, -0.2f}, {0.33f, -0.18f}, {0, -0.34f}};
    for (const Point& hump : humps)
        pen.circle(foot + hump * size, size * 0.27f, leaf.brighter(0.8f));
    for (const Point& hump : humps)
        pen.ellipse(foot + (hump - Point(0.03f, 0.05f)) * size, size * 0.22f, size * 0.2f, leaf);
    for (const Point& hump : humps)
        pen.ellipse(foot + (hump - Point(0.07f, 0.12f)) * size, size * 0.1f, size * 0.08f, leaf.brighter(1.2f));
}

void layStone(ShapePen& pen, const Point& at, float size)
{
    pen.ellipse(at + Point(size * 0.2f, size * 0.3f), size * 1.15f, size * 0.5f, black.faded(0.16f));
    pen.ellipse(at, size, size * 0.64f, Color{158, 158, 150});
    pen.ellipse(at - Point(size * 0.12f, size * 0.14f), size * 0.8f, size * 0.44f, Color{188, 188, 178});
    pen.ellipse(at - Point(size * 0.28f, size * 0.26f), size * 0.34f, size * 0.16f, Color{212, 212, 202});
}

/// A wild one, with a winding shore, stones and reeds.
void digPond(ShapePen& pen, const Point& middle, float width, Draws& draws)
{
    constexpr int corners = 9;
    std::vector<Point> shore;
    for (int i = 0; i < corners; ++i)
    {
        const float angle = static_cast<float>(i) * 2 * std::numbers::pi_v<float> / corners;
        const float far = width / 2 * draws.between(0.8f, 1.1f);
        shore.emplace_back(std::cos(angle) * far, std::sin(angle) * far * 0.5f);
    }
    const auto draw = [&](float size, const Color& color, const Point& shift = {})
    {
        std::ostringstream way; // round corners, between the middles of the sides
        for (int i = 0; i <= corners; ++i)
        {
            const Point& corner = shore[size_t(i % corners)];
            const Point next = middle + shift + (corner + shore[size_t((i + 1) % corners)]) * (size / 2);
            const Point bend = middle + shift + corner * size;
            if (i == 0)
                way << 'M' << next.x << ' ' << next.y;
            else
                way << 'Q' << bend.x << ' ' << bend.y << ' ' << next.x << ' ' << next.y;
        }
        pen.path(way.str() + 'Z', color);
    };
    const Color water{91, 184, 224};
    draw(1.14f, black.faded(0.16f));
    draw(1.06f, Color{196, 176, 120});
    draw(1, water.brighter(0.86f));
    draw(0.95f, water, {0, width * 0.02f});
    draw(0.6f, water.mixed(white, 0.14f), {width * 0.04f, width * 0.04f});
    for (const Point& glint : {Point(-0.18f, -0.06f), Point(0.08f, 0.04f), Point(-0.04f, 0.13f)})
        pen.line({middle + glint * width, middle + (glint + Point(0.13f, 0)) * width}, white.faded(0.55f), 3.5f);
    for (size_t i = 0; i < shore.size(); ++i)
    {
        const Point at = middle + shore[i] * 1.02f;
        if (i % 3 == 0)
            layStone(pen, at, draws.between(9, 17));
        else if (i % 3 == 1)
            for (int reed = 0; reed < 6; ++reed)
            {
                const Point foot = draws.around(at, 60, 16);
                const float lean = draws.between(-5, 5);
                const Point tip = foot - Point(lean, draws.between(24, 44));
                pen.line({foot, tip}, Color{92, 140, 52}, 3);
                if (reed % 2 == 0)
                    pen.line({tip, tip + (foot - tip) * 0.3f}, Color{128, 84, 46}, 6);
            }
    }
}

/// Trees, mostly of the first kind, and bushes, whose feet lie in the area. None stands over the picture's edge, where
/// it would be cut, unless other pictures go on there.
void plantWoods(ShapePen& pen, const engine::Rect& area, const std::string& tree, const std::string& other,
                Draws& draws, bool goesOn = false)
{
    struct Plant
    {
        Point foot;
        float size;
        bool isBush;
    };
    std::vector<Plant> plants;
    for (int trial = 0; trial < 900; ++trial)
    {
        const bool isBush = trial % 7 < 2;
        const float size = isBush ? draws.between(38, 60) : draws.between(84, 128);
        const float x = draws.between(area.minX(), area.maxX());
        const Point foot(x, draws.between(area.minY(), area.maxY()));
        const bool isCut = !goesOn && (foot.x < size / 2 || foot.x > pen.width - size / 2 || foot.y < size ||
                                       foot.y > pen.height - 10);
        const auto isTooNear = [&](const Plant& plant)
        {
            const Point way = plant.foot - foot;
            return std::hypot(way.x, way.y * 1.6f) < (plant.size + size) * 0.42f;
        };
        if (!isCut && std::none_of(plants.begin(), plants.end(), isTooNear))
            plants.push_back({foot, size, isBush});
    }
    std::sort(plants.begin(), plants.end(), [](const Plant& a, const Plant& b) { return a.foot.y < b.foot.y; });
    for (const Plant& plant : plants)
        if (plant.isBush)
            growBush(pen, plant.foot, plant.size);
        else
            pen.stand(other.empty() || draws.between(0, 1) < 0.7f ? tree : other, plant.foot, plant.size);
}

constexpr float cellWidth = 120; ///< four tiles

/// Land in the sea, so many cells long on its right and its left edge, with a headland at its far coast, where garden
/// and heliport are. Its middle lies at the point that the first numbers give, from the picture's lower left, so that
/// several pictures can show parts of it.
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
    /// A line around the land, so many cells from its farmed edge, with round corners and bays up to such a depth.
    std::vector<Point> coast(float distance, int roundness, float bays) const
    {
        constexpr float step = 0.25f;
        const std::vector<Point> corners = getCorners();
        const auto outward = [&](size_t edge)
        {
            const Point way = corners[(edge + 1) % corners.size()] - corners[edge % corners.size()];
            return Point(way.y, -way.x) / way.length();
        };
        const auto moved = [&](size_t corner)
        {
            const Point aside = outward(corner + corners.size() - 1) + outward(corner);
            return corners[corner % corners.size()] + aside * distance;
        };
        std::vector<Point> line;
        for (size_t i = 0; i < corners.size(); ++i)
        {
            const Point start = moved(i);
            const Point way = moved(i + 1) - start;
            const int steps = static_cast<int>(way.length() / step);
            for (int k = 0; k < steps; ++k)
                line.push_back(start + way * (static_cast<float>(k) / static_cast<float>(steps)));
        }
        line = rounded(rounded(line, roundness), roundness);

        std::vector<Point> points;
        for (size_t i = 0; i < line.size(); ++i)
        {
            const Point way = line[(i + 1) % line.size()] - line[(i + line.size() - 1) % line.size()];
            const float turn = 2 * std::numbers::pi_v<float> * static_cast<float>(i) / static_cast<float>(line.size());
            const float wave = 0.5f * std::sin(11 * turn) + 0.3f * std::sin(19 * turn + 2) + 0.2f * std::sin(37 * turn);
            const Point place = line[i] + Point(way.y, -way.x) * (bays * wave / way.length());
            points.push_back(at(place.x, place.y));
        }
        return points;
    }

    int right;
    int left;
    std::vector<Part> parts;

private:
    /// In cells, around the land and its headland.
    std::vector<Point> getCorners() const
    {
        const auto corner = [](int x, int y) { return Point(static_cast<float>(x), static_cast<float>(y)); };
        const Part& far = parts[1];
        const Part& near = parts[2];
        const int farEnd = far.left + far.depth;
        const int nearEnd = near.left + near.depth;
        return {corner(0, 0),
                corner(right, 0),
                corner(right, left),
                corner(0, left),
                corner(0, nearEnd),
                corner(near.right, nearEnd),
                corner(near.right, farEnd),
                corner(far.right, farEnd),
                corner(far.right, far.left),
                corner(0, far.left)};
    }
    /// Each point moves to the middle of its neighbours, so many on both sides.
    static std::vector<Point> rounded(const std::vector<Point>& line, int neighbours)
    {
        std::vector<Point> points;
        for (size_t i = 0; i < line.size(); ++i)
        {
            Point sum;
            for (int k = -neighbours; k <= neighbours; ++k)
                sum = sum + line[(i + line.size() + static_cast<size_t>(k)) % line.size()];
            points.push_back(sum / static_cast<float>(2 * neighbours + 1));
        }
        return points;
    }

    Point m_middle;
};

std::vector<Point> grassEdge(const Island& land)
{
    return land.coast(0.4f, 3, 0.2f);
}

std::vector<Point> waterEdge(const Island& land)
{
    return land.coast(1.4f, 5, 0.45f);
}

/// The same in all pictures of the land.
void growOnIsland(ShapePen& pen, const Island& land, const Color& grass)
{
    Draws draws(5);
    const auto anywhere = [&]
    {
        const Island::Part& part = land.parts[draws.between(0, 1) < 0.75f ? 0 : draws.between(0, 1) < 0.5f ? 1 : 2];
        const float along = static_cast<float>(part.right) + draws.between(0, 1) * static_cast<float>(part.width);
        return land.at(along, static_cast<float>(part.left) + draws.between(0, 1) * static_cast<float>(part.depth));
    };
    ShapePen meadow(pen.width, pen.height);
    const int area = land.right * land.left;
    for (int patch = 0; patch < area / 6; ++patch)
    {
        const float size = draws.between(120, 260);
        growPatch(meadow, anywhere(), size, grass, patch);
    }
    growHerbs(meadow, area / 18, anywhere, grass, draws);

    ShapePen outline(pen.width, pen.height);
    outline.polygon(grassEdge(land), white);
    pen.svg("<clipPath id='coast'>" + outline.elements() + "</clipPath><g clip-path='url(#coast)'>" +
            meadow.elements() + "</g>");
}

/// Worn by feet, from the harbour across the land to garden, station and heliport. Places are in cells from the land's
/// top corner.
void wearTracks(ShapePen& pen, const Island& land)
{
    const std::vector<std::vector<Point>> tracks = {
        {{11.5f, 33.4f}, {11.5f, 17}, {9, 14}, {1, 11.6f}, {-6.5f, 11.6f}},
        {{17.6f, 22.5f}, {1, 22.5f}, {-1, 24.5f}, {-3, 25.5f}},
        {{-1, 23.8f}, {-3.25f, 21.25f}, {-5.6f, 18.4f}},
    };
    // Their edges fade into the grass.
    for (const float width : {66.f, 60.f, 54.f, 48.f, 42.f})
        for (const std::vector<Point>& track : tracks)
        {
            std::vector<Point> line;
            for (const Point& bend : track)
                line.push_back(land.at(bend.x, bend.y));
            pen.line(line, Color{222, 202, 146}.faded(0.4f), width);
        }
}

/// Copses, a pond and what people have put there, which leave room for garden, station and heliport. Places are in
/// cells from the land's top corner.
void growOnHeadland(ShapePen& pen, const Island& land)
{
    struct Copse
    {
        float right, left, width;
    };
    constexpr Copse copses[] = {{-8.4f, 8.9f, 160},  {-3.3f, 9, 180},     {-0.7f, 11.4f, 200}, {-1.5f, 18, 260},
                                {-5.5f, 22.5f, 240}, {-1.5f, 22.5f, 260}, {-7, 25.5f, 180},    {-1.3f, 27, 220}};
    Draws draws(3);
    digPond(pen, land.at(-4.6f, 16.4f), 260, draws);
    for (const Copse& copse : copses)
    {
        const Point middle = land.at(copse.right, copse.left);
        const engine::Rect area(middle.x - copse.width / 2, middle.y - copse.width / 8, copse.width, copse.width / 4);
        plantWoods(pen, area, "🌳", "🌲", draws, true);
    }
    constexpr float size = 1600;
    pen.emoji(":headland:", land.at(-5, 16), size);
}

/// `island X Y RIGHT LEFT`
void island(ShapePen& pen, ShapeWords& words)
{
    const Island land(pen, words);
    const Color sea = words.color("water");
    const Color sand = words.color("sand");
    const Color grass = words.color("grass");
    pen.box({0, 0, pen.width, pen.height}, 0, sea);
    const std::vector<Point> shore = waterEdge(land);
    for (const auto& [color, width] : {std::pair(sea.brighter(1.1f), 76.f), std::pair(sea.mixed(white, 0.6f), 14.f)})
        pen.polygon(shore, {color, color, width});
    pen.polygon(shore, sand);
    const std::vector<Point> meadow = grassEdge(land);
    pen.polygon(meadow, {grass, grass.outline(), 5});
    constexpr float stones[] = {40, 26, 58, 30};
    for (size_t i = 0; i < shore.size(); i += 23)
        if (i % 4 != 1)
            pen.stand("🪨", shore[i], stones[i % 4]);
    growOnIsland(pen, land, grass);
    wearTracks(pen, land);
    growOnHeadland(pen, land);
    // On the near beaches, where their tops stand before the land.
    const auto right = static_cast<float>(land.right);
    const auto left = static_cast<float>(land.left);
    constexpr const char* finds[] = {"🌴", "🐚", "🌴", "⛱️", "🌴", "🦀"};
    constexpr float sizes[] = {104, 26, 88, 70, 96, 26};
    for (int i = 0; i < land.left / 2; ++i)
        pen.stand(finds[i % 6], land.at(right + 0.7f, 2.f * float(i) + 1.2f), sizes[i % 6]);
    for (int i = 0; i < land.right / 2; ++i)
        pen.stand(finds[(i + 2) % 6], land.at(2.f * float(i) + 1, left + 0.7f), sizes[(i + 2) % 6]);
    pen.emoji(":jetty:", land.at(11.5f, left + 3), 480);
}

/// The same land, black in white water: `islandSea X Y RIGHT LEFT`
void islandSea(ShapePen& pen, ShapeWords& words)
{
    const Island land(pen, words);
    pen.box({0, 0, pen.width, pen.height}, 0, white);
    pen.polygon(waterEdge(land), black);
}

/// Wild land in the picture's middle, so many cells long on its right and its left edge, with bushes, stones and high
/// grass in thin mist. Beyond its edges the mist fades, so that pieces side by side lie in one: `mist RIGHT LEFT`
void mist(ShapePen& pen, ShapeWords& words)
{
    const float right = words.number(8) * cellWidth / 2;
    const float left = words.number(8) * cellWidth / 2;
    const Point top = pen.middle() + Point(left - right, -(left + right) * tileSlope) * 0.5f;
    const auto at = [&](float alongRight, float alongLeft)
    { return top + Point(right * alongRight - left * alongLeft, (right * alongRight + left * alongLeft) * tileSlope); };
    std::ostringstream land;
    for (const Point& corner : {at(0, 0), at(1, 0), at(1, 1), at(0, 1)})
        land << corner.x << ',' << corner.y << ' ';

    Draws draws(7);
    const auto anywhere = [&]
    {
        const float alongRight = draws.between(0.05f, 0.95f);
        return at(alongRight, draws.between(0.05f, 0.95f));
    };
    ShapePen wild(pen.width, pen.height);
    const int plants = static_cast<int>(right * left / 3600);
    growHerbs(wild, plants / 4, anywhere, Color{125, 175, 69}, draws);
    for (int i = 0; i < plants; ++i)
    {
        const Point place = anywhere();
        if (i % 4 == 0)
            layStone(wild, place, draws.between(9, 16));
        else
            growBush(wild, place, draws.between(34, 58));
    }

    const std::string everywhere = " x='0' y='0' width='100%' height='100%'";
    pen.svg("<filter id='rim' x='-.2' y='-.4' width='1.4' height='1.8'><feGaussianBlur stdDeviation='11'/></filter>"
            "<filter id='drift'" +
            everywhere +
            "><feTurbulence type='fractalNoise' baseFrequency='.004 .011' numOctaves='2' seed='4'/>"
            "<feColorMatrix values='0 0 0 0 1  0 0 0 0 1  0 0 0 0 1  2 0 0 0 -.6'/></filter>"
            "<mask id='land'><polygon points='" +
            land.str() +
            "' fill='#fff' stroke='#fff' stroke-width='50' stroke-linejoin='round' filter='url(#rim)'/></mask>"
            "<g mask='url(#land)'><rect" +
            everywhere + " fill='#6fa765' opacity='.6'/>" + wild.elements() + "<rect" + everywhere +
            " fill='#dcefe0' opacity='.2'/><rect" + everywhere + " filter='url(#drift)' opacity='.5'/></g>");
}

/// Grass that continues on all sides of a picture, and of others with another number. With trees it is a wood:
/// `meadow NUMBER [grass] [🌲] [🌳]`
void meadow(ShapePen& pen, ShapeWords& words)
{
    Draws draws(static_cast<unsigned>(words.number(1)));
    const Color grass = words.color("grass");
    pen.box({0, 0, pen.width, pen.height}, 0, grass);
    growPatches(pen, grass, draws);
    const auto anywhere = [&]
    {
        const float x = draws.between(0, pen.width);
        return Point(x, draws.between(0, pen.height));
    };
    growHerbs(pen, 9, anywhere, grass, draws);
    const std::string tree = words.emoji();
    if (!tree.empty())
        plantWoods(pen, {0, 0, pen.width, pen.height}, tree, words.emoji(), draws);
}

/// A few trees around a place in a meadow: `copse X Y WIDTH 🌳 [🌲]`
void copse(ShapePen& pen, ShapeWords& words)
{
    const float x = words.number(0);
    const float y = words.number(0);
    const float width = words.number(0);
    const std::string tree = words.oneEmoji();
    Draws draws(static_cast<unsigned>(x));
    plantWoods(pen, {x - width / 2, y - width / 4, width, width / 2}, tree, words.emoji(), draws);
}

/// A pond in a meadow: `pool X Y WIDTH`
void pool(ShapePen& pen, ShapeWords& words)
{
    const float x = words.number(0);
    const Point middle(x, words.number(0));
    Draws draws(static_cast<unsigned>(x));
    digPond(pen, middle, words.number(0), draws);
}

/// A square drawing of the land, whose middle lies at the point that the first numbers give, from the picture's lower
/// left, so that several pictures can show parts of it: `part X Y SIZE :lanes:`
void part(ShapePen& pen, ShapeWords& words)
{
    const float x = words.number(0);
    const Point middle(x, pen.height - words.number(0));
    pen.emoji(words.oneEmoji(), middle, words.number(pen.width));
}

/// Trees that stand together among bushes, stones and flowers; without trees, the others: `grove NUMBER [🌳] [🌲] ...`
void grove(ShapePen& pen, ShapeWords& words)
{
    Draws draws(static_cast<unsigned>(words.number(1)));
    const Color grass{125, 175, 69};
    std::vector<std::string> trees;
    for (std::string tree = words.emoji(); !tree.empty(); tree = words.emoji())
        trees.push_back(tree);

    const float ground = pen.height * (trees.empty() ? 0.62f : 0.8f);
    const float depth = pen.height - ground;
    pen.light({pen.width / 2, ground}, pen.width / 2, depth, grass.brighter(0.62f).faded(0.5f));
    const auto along = [&](size_t number, size_t count)
    { return pen.width * (0.5f + 0.74f * ((static_cast<float>(number) + 0.5f) / static_cast<float>(count) - 0.5f)); };
    for (size_t i = 0; i < trees.size(); ++i)
    {
        const float size = ground * (i % 2 ? 0.82f : 1);
        const float x = std::clamp(along(i, trees.size()), size / 2, pen.width - size / 2);
        pen.stand(trees[i], {x, ground + depth * (i % 2 ? 0.3f : 0.05f)}, size);
    }
    constexpr int low = 5;
    for (int i = 0; i < low; ++i)
    {
        const Point foot(along(size_t(i), low), ground + depth * draws.between(0.25f, 0.7f));
        if (i % 2 == 0)
            growBush(pen, foot, std::min(pen.width * 0.3f, draws.between(38, 54)));
        else
            layStone(pen, foot, pen.width * draws.between(0.05f, 0.08f));
    }
    growFlowers(pen, 6, {pen.width / 2, pen.height - 10}, {pen.width * 1.4f, 10}, white, draws);
}

/// High grass with a few flowers of one colour: `herbs NUMBER [white]`
void herbs(ShapePen& pen, ShapeWords& words)
{
    Draws draws(static_cast<unsigned>(words.number(1)));
    const Color petal = words.color("white");
    const Color grass{125, 175, 69};
    const Point middle(pen.width / 2, pen.height * 0.6f);
    pen.light(middle + Point(0, pen.height * 0.15f), pen.width / 2, pen.height * 0.25f,
              grass.brighter(0.6f).faded(0.5f));
    for (int i = 0; i < 6; ++i)
    {
        const Point foot = draws.around(middle + Point(0, pen.height * 0.2f), pen.width * 0.5f, pen.height * 0.2f);
        growTuft(pen, foot, draws.between(12, 18), grass.brighter(i % 2 ? 0.68f : 0.8f));
    }
    growFlowers(pen, 9, middle, {pen.width * 1.5f, pen.height}, petal, draws);
}

constexpr Shape shapes[] = {
    {"meadow", meadow}, {"copse", copse},         {"pool", pool}, {"grove", grove}, {"herbs", herbs},
    {"island", island}, {"islandSea", islandSea}, {"mist", mist}, {"part", part},
};
}

const std::span<const Shape> groundShapes = shapes;
