/*
 * Turns the shorthand of a layout into nodes for the layout compilers. The constructor starts at
 * the root: spellOut answers one node with one node, addSpelledOut answers a child with one or
 * several, and the two call each other down to the leaves. What is drawn for a look goes through
 * addPicture, which names it by look and size and gathers it in m_pictures for the layout's sheet.
 * Lengths in a layout are units: times m_scale they are points, and constants in points are
 * divided by it before they reach a node.
 */
#include "Tools/ContentBuilder/LayoutSketch.h"

#include "Tools/ContentBuilder/ShapePen.h"
#include "Tools/ContentBuilder/Sheets.h"

#include <algorithm>
#include <cmath>

namespace
{
/// The side of the picture from which larger boards are made. The corners of all fit into a third of it.
constexpr float boardPoints = 120;

/// The meadow at the foot of a paper, in points. A larger paper has a larger one.
constexpr float meadowHeight = 100;
constexpr float meadowSideWidth = 320;
constexpr float meadowGroundWidth = 8;
// Limits of the scale at which the meadow's pictures are shown. Below the smaller one addMeadow
// leaves the meadow out.
constexpr float largestMeadow = 1.2f;
constexpr float smallestMeadow = 0.35f;

/// What a title stands on.
struct Ribbon
{
    std::string_view letters; ///< that can be read there
    const char* look;
    Color color; ///< of a text that the layout has itself
};

// addTitle looks a ribbon up by its letters, so a new row here also needs a word in the message
// that it fails with.
constexpr Ribbon ribbons[] = {
    {"white", "ribbon", white}, {"dark", "ribbon paper dark", ink}, {"bright", "ribbon ink", white}};
constexpr float ribbonHeight = 62;
constexpr float ribbonHeightOfTwoLines = 86;
constexpr float titleSize = 28;  ///< of its letters, in points as the ribbon's height
constexpr double titleFont = 14; ///< the same as features ask for it

Json pair(float first, float second)
{
    return Json::list({double(first), double(second)});
}
}

LayoutSketch::LayoutSketch(const Json& layout, const std::string& sheet, float scale, float fontScale,
                           bool hasNineSlices)
    : m_sheet(sheet), m_scale(scale), m_fontScale(fontScale), m_hasNineSlices(hasNineSlices), m_layout(layout)
{
    // Only the root is replaced: what stands beside it, such as a canvas, reaches the compiler as
    // it was.
    m_layout.set("root", spellOut(layout.at("root")));
}

// Titles, places and lessons are not known here, since they can become several nodes: they work as
// children, where addSpelledOut meets them, but not as the root.
Json LayoutSketch::spellOut(const Json& node)
{
    if (node.get("kind", "node") == "window")
        return spellOutWindow(node);
    if (node.get("kind", "node") == "slide")
        return spellOutSlide(node);

    Json result = Json::object();
    for (const auto& [key, value] : node.members())
    {
        if (key == "children")
        {
            Json children = Json::list();
            for (const Json& child : value.items())
                addSpelledOut(children, child);
            result.set(key, children);
        }
        else if (key == "sheet")
            result.set(key, std::filesystem::path(value.toText()).replace_extension(".plist").string());
        else if (key != "look")
            result.set(key, value);
    }
    // Comes after the copy, because it overwrites members that the loop has set: the kind of a
    // board, the size of a glow, and the sheet.
    if (const Json* look = node.find("look"))
    {
        const std::vector<Json>& size = node.at("size").pair();
        auto width = float(size[0].toDouble());
        auto height = float(size[1].toDouble());
        if (m_hasNineSlices && isLargeBoard(node))
        {
            // The node keeps its size, and only the picture is limited. At a scale of 2, a board
            // of 240 x 160 units covers 480 x 320 points, but its picture is 60 x 60 units, which
            // is 120 x 120 points.
            result.set("kind", "nineSlice");
            width = std::min(width, boardPoints / m_scale);
            height = std::min(height, boardPoints / m_scale);
        }
        else if (isLargeGlow(node))
        {
            // Half the size at twice the scale covers the same area with a quarter of the pixels.
            // isLargeGlow has ruled out nodes with a scale, which this would overwrite.
            result.set("scale", pair(2, 2));
            width /= 2;
            height /= 2;
            result.set("size", pair(width, height));
        }
        addPicture(result, look->toText(), width, height, *look);
    }
    return node.replaceBy(result);
}

void LayoutSketch::addPicture(Json& node, const std::string& look, float width, float height, const Json& about)
{
    // The rounded size is part of the name: "close" with 28 x 28 units at a scale of 2 becomes
    // "close 56x56" behind the sheet's name. Lengths that round to the same number share one
    // picture.
    const auto pixels = [this](float length) { return std::to_string(std::lround(length * m_scale)); };
    const Picture picture{m_sheet + "/" + look + " " + pixels(width) + "x" + pixels(height),
                          pixels(width) + "x" + pixels(height) + " " + look, about.where()};
    // A picture is listed once, however many nodes show it, and keeps the place of the first of
    // them.
    const bool isKnown = std::any_of(m_pictures.begin(), m_pictures.end(),
                                     [&](const Picture& other) { return other.name == picture.name; });
    if (!isKnown)
        m_pictures.push_back(picture);
    node.set("picture", picture.name);
    node.set("sheet", m_sheet);
}

Json LayoutSketch::sprite(const std::string& look, float x, float y, float width, float height, const Json& about)
{
    Json sprite = Json::object({{"kind", "sprite"}, {"position", pair(x, y)}});
    addPicture(sprite, look, width, height, about);
    return sprite;
}

/// Whether a sprite is light without sharp lines, which looks the same when it is stretched.
bool LayoutSketch::isLargeGlow(const Json& node) const
{
    const std::string look = node.get("look", "");
    // The glow's size and scale will change, so it must not have a scale of its own, not even in
    // its keys, nor children that would grow with it, nor a tag or member by which a feature finds
    // it.
    const bool isChanged = node.has("tag") || node.has("member") || node.has("scale") || node.has("children") ||
                           (node.has("keys") && node.at("keys").write().find("\"scale\"") != std::string::npos);
    // Only the width counts: at a scale of 2, rays must be wider than 200 units.
    return node.get("kind", "node") == "sprite" && look.starts_with("rays ") && !isChanged &&
           node.at("size").pair()[0].toDouble() * m_scale > 400;
}

/// Whether a node is an area with a rim, so large that a small picture should do: its corners keep their size, and the
/// rest is stretched. The game may cast what it finds by a tag or member, and knows sprites that it can flip.
bool LayoutSketch::isLargeBoard(const Json& node) const
{
    constexpr std::string_view shapes[] = {"panel", "paper", "window", "cell", "tip", "area"};
    const std::string look = node.get("look", "");
    // The whole first word is compared, so neither "farm-paper" nor "ribbon paper dark" is a
    // board.
    const std::string shape = look.substr(0, look.find(' '));
    if (std::find(std::begin(shapes), std::end(shapes), shape) == std::end(shapes) ||
        look.find('+') != std::string::npos)
        return false;

    const auto hasOneOf = [&](std::initializer_list<const char*> keys)
    { return std::any_of(keys.begin(), keys.end(), [&](const char* key) { return node.has(key); }); };
    const std::vector<Json>& size = node.at("size").pair();
    const double width = size[0].toDouble() * m_scale;
    const double height = size[1].toDouble() * m_scale;
    const std::string kind = node.get("kind", "node");
    // These boards go to addSlices. Both sides must exceed the 120 points of the sliced picture,
    // so that the middle slices are stretched and not squeezed, and the area must exceed 57600:
    // 300 x 150 points are too few, 300 x 200 will do. The members listed would apply to each
    // slice by itself, so a board with one of them stays whole.
    if (!m_hasNineSlices)
        return kind == "sprite" && std::min(width, height) > boardPoints &&
               width * height > 4 * boardPoints * boardPoints &&
               !hasOneOf({"tag", "flip", "anchor", "scale", "rotation", "children"});
    // One long side is enough here, as spellOut limits each side of the picture by itself. A
    // nine-slice that brings its own insets is left alone.
    return (width > 2 * boardPoints || height > 2 * boardPoints) &&
           (kind == "nineSlice" ? !hasOneOf({"insets"}) : kind == "sprite" && !hasOneOf({"tag", "member", "flip"}));
}

void LayoutSketch::addSpelledOut(Json& children, const Json& node)
{
    // These kinds may add several nodes, which is why this takes the list and returns nothing.
    if (node.get("kind", "node") == "title")
        addTitle(children, node);
    else if (node.get("kind", "node") == "places")
        addPlaces(children, node);
    else if (node.get("kind", "node") == "lesson")
        addLesson(children, node);
    else if (!m_hasNineSlices && isLargeBoard(node))
        addSlices(children, node);
    else
        children.add(spellOut(node));
}

/// Nine sprites that look like one nine-slice.
void LayoutSketch::addSlices(Json& children, const Json& board)
{
    // 40 points, which are 20 units at a scale of 2.
    const float corner = boardPoints / 3 / m_scale;
    Json sprite = Json::object();
    // Whatever else the board says, such as an opacity, goes to all slices. Its size and position
    // are replaced below.
    for (const auto& [key, value] : board.members())
        if (key != "look")
            sprite.set(key, value);
    sprite.set("size", pair(corner, corner));
    addPicture(sprite, board.at("look").toText(), 3 * corner, 3 * corner, board);
    const std::string picture = sprite.at("picture").toText();
    // addPicture has just made sure that the picture is listed, so the search finds it.
    std::find_if(m_pictures.begin(), m_pictures.end(), [&](const Picture& other) { return other.name == picture; })
        ->hasSlices = true;

    const std::vector<Json>& size = board.at("size").pair();
    const auto width = float(size[0].toDouble());
    const auto height = float(size[1].toDouble());
    const Json* const place = board.find("position");
    const float x = place ? float(place->pair()[0].toDouble()) : 0;
    const float y = place ? float(place->pair()[1].toDouble()) : 0;
    for (int i = 0; i < sliceCount; ++i)
    {
        // Slices count row by row from the top left: 0 is column -1 in row 1, 4 is the middle, 8
        // is column 1 in row -1.
        const int column = i % 3 - 1;
        const int row = 1 - i / 3;
        sprite.set("picture", getSliceName(picture, i));
        // With 240 x 160 units and corners of 20, the outer slices stand 110 beside and 70 above
        // or below the middle. The inner ones are stretched by 240 / 20 - 2 = 10 and 160 / 20 - 2
        // = 6, so they fill 200 x 120 and meet the corners without a gap.
        sprite.set("position", pair(x + float(column) * (width - corner) / 2, y + float(row) * (height - corner) / 2));
        sprite.set("scale", pair(column ? 1 : width / corner - 2, row ? 1 : height / corner - 2));
        children.add(board.replaceBy(sprite));
    }
}

void LayoutSketch::addPlaces(Json& children, const Json& places)
{
    constexpr int faint = 90;
    const auto read = [&](const char* key, int index) { return float(places.at(key).pair()[index].toDouble()); };
    const auto columns = int(read("count", 0));
    const auto rows = int(read("count", 1));
    // Row by row from the top left. With a count of [3, 2], a position of [84, 197] and a step of
    // [154, 101], index 4 is column 1 in row 1 and stands at 84 + 154 = 238, 197 - 101 = 96.
    for (int i = 0; i < columns * rows; ++i)
    {
        const Json place =
            Json::object({{"kind", "sprite"},
                          {"look", "cell"},
                          {"opacity", faint},
                          {"size", places.at("size")},
                          {"position", pair(read("position", 0) + read("step", 0) * float(i % columns),
                                            read("position", 1) - read("step", 1) * float(i / columns))}});
        // Not a plain sprite at once, since a large cell may have to become slices or a
        // nine-slice.
        addSpelledOut(children, places.replaceBy(place));
    }
}

/// The page of a guide in which a hand shows something: the worker says what, above views of the farm, whose places and
/// widths the page names. The words and the button come from the feature.
void LayoutSketch::addLesson(Json& children, const Json& lesson)
{
    constexpr float middle = 158;
    const auto add = [&](const char* look, float x, float y, float width, float height)
    {
        addSpelledOut(
            children,
            lesson.replaceBy(Json::object(
                {{"kind", "sprite"}, {"look", look}, {"size", pair(width, height)}, {"position", pair(x, y)}})));
    };
    // From back to front. The panel reaches up to 109 + 135 = 244, so the title at 243 sits on its
    // upper edge.
    add("panel", middle, 109, 452, 270);
    add("paper", middle, 126, 438, 200);
    addTitle(children, lesson.replaceBy(Json::object(
                           {{"text", lesson.at("title")}, {"position", pair(middle, 243)}, {"width", 272}})));
    add("speech white", middle + 20, 175, 376, 44);
    add("emoji :farmhand-points:", middle - 190, 178, 70, 70);
    // A view gives its middle and its width: [274, 188] reaches from 180 to 368, within the paper,
    // which ends at 158 + 219 = 377.
    for (const Json& view : lesson.at("views").items())
        add("farm-view", float(view.pair()[0].toDouble()), 88, float(view.pair()[1].toDouble()), 108);
}

// The frame comes first among the children and the window's own follow, so that they lie in front.
// Positions count from the window's lower left corner.
Json LayoutSketch::spellOutWindow(const Json& window)
{
    const std::vector<Json>& size = window.at("size").pair();
    const float width = float(size[0].toDouble());
    const float height = float(size[1].toDouble());
    const float rim = 16 / m_scale;
    // A footer or header from the layout is in units already; only the defaults are converted from
    // points.
    const float footer = float(window.get("footer", double(rim)));
    const float header = float(window.get("header", double((window.has("title") ? 44 : 16) / m_scale)));

    Json children = Json::list();
    const auto addPart = [&](const char* look, float middle, float partWidth, float partHeight)
    {
        const Json part = Json::object({{"kind", "sprite"},
                                        {"look", look},
                                        {"size", pair(partWidth, partHeight)},
                                        {"position", pair(width / 2, middle)}});
        addSpelledOut(children, window.replaceBy(part));
    };
    addPart("panel", height / 2, width, height);
    // A window of 240 x 160 with a footer of 40 and a header of 20, at a scale of 2, has a rim of
    // 8 and a paper of 224 x 100 that begins at (8, 40).
    engine::Rect paper(rim, footer, width - 2 * rim, height - footer - header);
    const bool isForWords = window.get("words", false);
    addPart(isForWords ? "farm-paper" : "paper", paper.midY(), paper.size.width, paper.size.height);
    // Taken off only after the paper is added: the paper keeps its full width, and just the meadow
    // begins further right.
    const auto aside = float(window.get("aside", 0.));
    paper.origin.x += aside;
    paper.size.width -= aside;
    if (isForWords)
        children.add(sprite("sprig", 12 / m_scale, height - 14 / m_scale, 110 / m_scale, 76 / m_scale, window));
    else
        addMeadow(children, paper, window);
    if (const Json* title = window.find("title"))
    {
        // Defaults that the title's own members override. The ribbon takes 60 % of the width, at
        // least 300 points, but leaves 100 points free: 240 units at a scale of 2 give max(144,
        // 150) = 150, below the limit of 190.
        Json whole =
            Json::object({{"position", pair(width / 2, height - 2 / m_scale)},
                          {"width", double(std::min(width - 100 / m_scale, std::max(width * 0.6f, 300 / m_scale)))}});
        for (const auto& [key, value] : title->members())
            whole.set(key, value);
        addTitle(children, title->replaceBy(whole));
    }

    Json node = Json::object();
    for (const auto& [key, value] : window.members())
    {
        // The members left out have done their work above. Without its kind, the window becomes a
        // plain node.
        if (key == "children")
            for (const Json& child : value.items())
                addSpelledOut(children, child);
        else if (key != "kind" && key != "title" && key != "footer" && key != "header" && key != "aside" &&
                 key != "words")
            node.set(key, value);
    }
    node.set("children", children);
    return window.replaceBy(node);
}

/// Its two sides keep their shape, and only the ground between them is stretched.
void LayoutSketch::addMeadow(Json& children, const engine::Rect& paper, const Json& window)
{
    const float line = 3 / m_scale; // around the paper
    const float width = paper.size.width - 2 * line;
    // The divisors keep both sides within 2 / 2.1 of the width, so that some ground is left
    // between them, and the meadow below a third of the paper's height. A paper of 224 x 100 units
    // at a scale of 2 gives min(1.2, 442 / 672, 200 / 330), about 0.61.
    const float size = std::min({largestMeadow, width * m_scale / (2.1f * meadowSideWidth),
                                 paper.size.height * m_scale / (3.3f * meadowHeight)});
    if (size < smallestMeadow)
        return;
    const float sideWidth = meadowSideWidth * size / m_scale;
    const auto addPart = [&](const char* picture, float x, float stretched)
    {
        children.add(
            window.replaceBy(Json::object({{"kind", "sprite"},
                                           {"picture", picture},
                                           {"sheet", "general.plist"},
                                           {"anchor", pair(0, 0)},
                                           {"scale", pair(stretched, size)},
                                           {"position", pair(paper.minX() + line + x, paper.minY() + line)}})));
    };
    addPart("meadow_left.png", 0, size);
    // In that example each side takes about 97 of 221 units. The 27 that remain are 54 points, so
    // the ground is stretched about 6.8 times.
    addPart("meadow_ground.png", sideWidth, (width - 2 * sideWidth) * m_scale / meadowGroundWidth);
    addPart("meadow_right.png", width - sideWidth, size);
}

// Adds the ribbon, a shadow where one is due, and the words, from back to front. With a text the
// words are a label styled here; without one they are a node whose size and scale suit what the
// feature writes.
void LayoutSketch::addTitle(Json& children, const Json& title)
{
    const std::string letters = title.get("letters", "white");
    const auto* const ribbon = std::find_if(std::begin(ribbons), std::end(ribbons),
                                            [&](const Ribbon& known) { return known.letters == letters; });
    // Missing letters count as white and are found, so the member exists whenever this complains.
    if (ribbon == std::end(ribbons))
        title.at("letters").fail("letters are white, dark or bright");
    const std::vector<Json>& place = title.at("position").pair();
    const auto x = float(place[0].toDouble());
    const auto y = float(place[1].toDouble());
    const auto width = float(title.get("width", double(420 / m_scale)));
    const float height = title.get("lines", 1.) > 1 ? ribbonHeightOfTwoLines : ribbonHeight;
    children.add(sprite(ribbon->look, x, y, width, height / m_scale, title));

    Json words = Json::object({{"position", pair(x, y + 4 / m_scale)}, {"anchor", pair(0.5f, 0.5f)}});
    if (title.has("text"))
    {
        words.set("kind", "label");
        // 28 where the font scale is 1, and 14 where it is 2.
        words.set("fontSize", double(titleSize / m_fontScale));
        words.set("font", "HelveticaNeue-Bold");
        // The shadow is a label of its own with a fixed text. Words written later into a label
        // found by tag or member would not reach it, so such a title has none.
        if (letters != "dark" && !title.has("member") && !title.has("tag"))
        {
            // Light letters have a shadow that sets them off.
            constexpr float offset = 1.5f;
            Json shadow = words;
            shadow.set("text", title.at("text"));
            shadow.set("color", Json::list({74, 44, 18}));
            shadow.set("position", pair(x + offset / m_scale, y + (4 - offset) / m_scale));
            children.add(shadow);
        }
        words.set("color", Json::list({ribbon->color.red, ribbon->color.green, ribbon->color.blue}));
    }
    else
    {
        // Whatever size the feature writes in, all titles come out equally large.
        const auto scale = float(titleFont / title.get("font", titleFont));
        // With "font" 18 the scale is 14 / 18, about 0.78, and the size is divided by it to cover
        // the same area: a ribbon of 180 units at a scale of 2 leaves 150 x 20 for the words, so
        // the node measures about 193 x 26.
        words.set("size", pair((width - 60 / m_scale) / scale, 40 / m_scale / scale));
        words.set("scale", pair(scale, scale));
    }
    // Copied last, so that a title can override what was chosen here, such as the color. Its kind
    // must stay out, or it would replace "label".
    for (const auto& [key, value] : title.members())
        if (key != "kind" && key != "letters" && key != "width" && key != "lines" && key != "font" && key != "position")
            words.set(key, value);
    children.add(spellOut(title.replaceBy(words)));
}

/// Cards with what it speaks of, "→" where one leads to the next, and a few words below.
Json LayoutSketch::spellOutSlide(const Json& slide)
{
    // Units, not points: at a scale of 2 a card is drawn with 184 x 168 points.
    constexpr float width = 310;
    constexpr float height = 156;
    constexpr float cardWidth = 92;
    constexpr float cardHeight = 84;
    constexpr float pictureSize = 68;
    constexpr float gap = 12;
    constexpr float arrowSize = 24;
    const std::vector<Json>& shown = slide.at("shows").items();
    const auto widthOf = [](const Json& thing) { return thing.toText() == "→" ? arrowSize : cardWidth; };
    // Half of all widths and gaps lies left of the middle. Two cards with an arrow between them
    // take 92 + 24 + 92 + 2 * 12 = 232, so x starts at 155 - 116 = 39, and the middles fall on 85,
    // 155 and 225.
    float x = width / 2 - gap * static_cast<float>(shown.size() - 1) / 2;
    for (const Json& thing : shown)
        x -= widthOf(thing) / 2;

    Json children = Json::list();
    constexpr float y = height - cardHeight / 2;
    for (const Json& thing : shown)
    {
        const std::string name = thing.toText();
        const float middle = x + widthOf(thing) / 2;
        x += widthOf(thing) + gap;
        if (name == "→")
        {
            children.add(sprite("right gold", middle, y, arrowSize, arrowSize, thing));
            continue;
        }
        // Only a space tells a look from an emoji, so a look of a single word can't be shown here.
        const bool isLook = name.find(' ') != std::string::npos;
        const bool isFlat = name.starts_with("ground ");
        children.add(sprite("cell white", middle, y, cardWidth, cardHeight, thing));
        children.add(sprite(isLook ? name : "emoji " + name, middle, y, pictureSize,
                            isFlat ? pictureSize / 2 : pictureSize, thing));
    }
    children.add(Json::object({{"kind", "label"},
                               {"text", slide.at("text")},
                               {"position", pair(width / 2, (height - cardHeight) / 2)},
                               {"box", pair(width - 10, height - cardHeight - 8)},
                               {"align", "center"},
                               {"valign", "center"},
                               {"font", "HelveticaNeue-Bold"},
                               {"fontSize", 15},
                               {"color", Json::list({153, 51, 0})}}));
    Json node = Json::object({{"size", pair(width, height)}, {"anchor", pair(0.5f, 0.5f)}, {"children", children}});
    // The tag is the one member that is carried over; a position written on the slide has no
    // effect.
    if (slide.has("tag"))
        node.set("tag", slide.at("tag"));
    return slide.replaceBy(node);
}
