/*
 * Turns a look into a finished SVG. `drawLook` lets `drawFile` split the words, read the size and
 * draw the shapes one over another, then `withOwnShapes` replaces the images that name own shapes
 * or other looks, and last the root gets its size in pixels. Files are handled as text throughout,
 * and the steps rely on finding "<svg" in them.
 */
#include "Tools/ContentBuilder/Shapes.h"

#include "Tools/ContentBuilder/ShapePen.h"
#include "Tools/ContentBuilder/ShapeWords.h"

#include <algorithm>
#include <charconv>
#include <stdexcept>
#include <vector>

namespace
{
/// Words stand between spaces; a text in quotes is one word, which keeps its opening quote.
std::vector<std::string> split(std::string_view look)
{
    std::vector<std::string> words;
    size_t at = look.find_first_not_of(' ');
    // At the end the search gives npos, which is larger than any size and ends the loop.
    while (at < look.size())
    {
        const bool isText = look[at] == '"';
        const size_t end = std::min(look.find(isText ? '"' : ' ', at + 1), look.size());
        if (isText && end == look.size())
            throw std::runtime_error("a text lacks its closing quote");
        words.emplace_back(look.substr(at, end - at));
        // A closing quote is skipped, while a space is left to the search. `sign "a b" gold` gives
        // `sign`, `"a b` and `gold`.
        at = look.find_first_not_of(' ', end + isText);
    }
    return words;
}

/// "120x60"
void readSize(const std::string& word, Drawing& drawing)
{
    constexpr int most = 4096;
    const char* end = word.data() + word.size();
    const char* at = std::from_chars(word.data(), end, drawing.width).ptr;
    if (at != end && *at == 'x')
        at = std::from_chars(at + 1, end, drawing.height).ptr;
    // Also refuses numbers too large for an int: from_chars leaves the 0 of a new Drawing in place
    // for them.
    const bool fits = drawing.width > 0 && drawing.height > 0 && drawing.width <= most && drawing.height <= most;
    if (at != end || !fits)
        throw std::runtime_error("\"" + word + "\" is no size such as 120x60");
}

// The first match wins, in the order of these groups.
const Shape* findShape(std::string_view name)
{
    for (const std::span<const Shape> shapes : {widgetShapes, effectShapes, farmShapes, groundShapes, houseShapes})
        for (const Shape& shape : shapes)
            if (shape.name == name)
                return &shape;
    return nullptr;
}

void drawShape(const std::string& name, ShapeWords& words, ShapePen& pen,
               const std::map<std::string, std::string>& ownShapes)
{
    // Own shapes come first, so one that is named like a shape of the kit replaces it. It takes a
    // single colour.
    if (const auto file = ownShapes.find(name); file != ownShapes.end())
        pen.file(file->second, words.color(black));
    else if (const Shape* const shape = findShape(name))
        shape->draw(pen, words);
    else
        throw std::runtime_error("there is no shape \"" + name + "\"");
    // Can only be asked after drawing, when the shape has taken its words.
    if (!words.isEmpty())
        throw std::runtime_error("there are more words than \"" + name + "\" takes");
}

constexpr std::string_view root = "<svg";

/// Draws a look as a file like those of the own shapes, with a viewBox and no size. What it shows is only named there.
std::string drawFile(std::string_view look, Drawing& drawing, const std::map<std::string, std::string>& ownShapes)
{
    const std::vector<std::string> words = split(look);
    if (words.size() < 2)
        throw std::runtime_error("a picture needs a size and a shape");

    readSize(words[0], drawing);
    const bool isDense = words[1] == "@2";
    const int density = isDense ? 2 : 1;
    // The pen works in points: "360x320 @2" gives it 180x160, while the drawing keeps 360x320.
    ShapePen pen(static_cast<float>(drawing.width) / density, static_cast<float>(drawing.height) / density);
    for (size_t i = 1 + isDense; i < words.size(); ++i)
    {
        const std::string& name = words[i];
        ShapeWords own;
        // Stops at the "+", which the outer loop then steps over. In "120x120 round paper + star
        // gold", i goes from 1 to 3, then on to 4 for the star. A quoted "+" still has its opening
        // quote here and doesn't separate.
        while (++i < words.size() && words[i] != "+")
            own.add(words[i]);
        drawShape(name, own, pen, ownShapes);
    }
    return "<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 " + std::to_string(pen.width) + ' ' +
           std::to_string(pen.height) + "'>" + pen.elements() + "</svg>";
}

/// The file that an image shows: a look, an own shape, or the one that is drawn for an emoji. Empty for other images.
std::string findFile(std::string_view address, const std::map<std::string, std::string>& ownShapes)
{
    constexpr std::string_view emoji = "emoji:";
    constexpr std::string_view look = "look:";
    if (address.starts_with(look))
    {
        // The inner look's own size counts only for its viewBox; how large it appears is up to the
        // image that shows it.
        Drawing drawing;
        return drawFile(address.substr(look.size()), drawing, ownShapes);
    }
    if (!address.starts_with(emoji))
        return "";
    address.remove_prefix(emoji.size());
    const bool isName = address.size() > 2 && address.front() == ':';
    const auto shape = ownShapes.find(std::string(isName ? address.substr(1, address.size() - 2) : address));
    // A name in colons must exist, but a plain emoji without an own shape is normal and stays an
    // image.
    if (shape == ownShapes.end() && isName)
        throw std::runtime_error("there is no shape \"" + std::string(address) + "\"");
    return shape == ownShapes.end() ? "" : shape->second;
}

/// Draws what images name in their places: <image href='emoji::nail:' width='60' .../> an own shape,
/// <image href='look:180x160 barn' .../> any look. `around` are the files that show this one.
std::string withOwnShapes(const std::string& svg, const std::map<std::string, std::string>& ownShapes,
                          std::vector<std::string> around = {})
{
    constexpr std::string_view mark = "href=";
    std::string drawn;
    size_t done = 0;
    for (size_t at = svg.find(mark); at != svg.npos; at = svg.find(mark, at + 1))
    {
        const size_t begin = at + mark.size() + 1;
        // Takes whichever quote stands behind the "=", so both ' and " work.
        const size_t end = std::min(svg.find(svg[begin - 1], begin), svg.size()); // the closing quote
        const std::string address = svg.substr(begin, end - begin);
        const std::string shown = findFile(address, ownShapes);
        // Such images stay as they are: `done` doesn't move, so they are copied with the next
        // piece.
        if (shown.empty())
            continue;
        // Compares whole files, not addresses, so a loop is found over several steps too. Without
        // this the recursion would never end.
        if (std::find(around.begin(), around.end(), shown) != around.end())
            throw std::runtime_error("\"" + address + "\" shows itself");

        around.push_back(shown);
        const std::string file = withOwnShapes(shown, ownShapes, around);
        // Taken out again, so that images side by side may show the same file.
        around.pop_back();
        const size_t placeEnd = svg.find("/>", end);
        // The image becomes a nested root: <image href='emoji::nail:' x='3' width='60'/> turns
        // into <svg x='3' width='60' and goes on with the file behind its own "<svg". What stands
        // before href is dropped, so place and size must follow it, and the image must end in
        // "/>".
        drawn.append(svg, done, svg.rfind('<', at) - done).append(root);
        drawn.append(svg, end + 1, placeEnd - end - 1).append(file, file.find(root) + root.size());
        done = placeEnd + 2;
    }
    return drawn.append(svg, done);
}
}

Drawing drawLook(std::string_view look, const std::map<std::string, std::string>& ownShapes)
{
    Drawing drawing;
    const std::string file = withOwnShapes(drawFile(look, drawing, ownShapes), ownShapes);
    // The size is in pixels and the viewBox in points, which is what makes "@2" sharper instead of
    // larger.
    drawing.svg = std::string(root) + " width='" + std::to_string(drawing.width) + "' height='" +
                  std::to_string(drawing.height) + '\'' + file.substr(root.size());
    return drawing;
}
