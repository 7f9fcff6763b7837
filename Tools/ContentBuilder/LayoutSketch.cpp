#include "Tools/ContentBuilder/LayoutSketch.h"

#include <algorithm>
#include <cmath>

namespace
{
Json pair(float first, float second)
{
    return Json::list({double(first), double(second)});
}
}

LayoutSketch::LayoutSketch(const Json& layout, const std::string& sheet, float scale, float fontScale, bool canStretch)
    : m_sheet(sheet), m_scale(scale), m_fontScale(fontScale), m_canStretch(canStretch), m_layout(layout)
{
    m_layout.set("root", spellOut(layout.at("root")));
}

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
                children.add(spellOut(child));
            result.set(key, children);
        }
        else if (key == "sheet")
            result.set(key, std::filesystem::path(value.toText()).replace_extension(".plist").string());
        else if (key != "look")
            result.set(key, value);
    }
    if (const Json* look = node.find("look"))
    {
        const std::vector<Json>& size = node.at("size").pair();
        const auto width = float(size[0].toDouble());
        const auto height = float(size[1].toDouble());
        if (isBoard(node))
            stretch(result, look->toText(), width, height, *look);
        else
            addPicture(result, look->toText(), width, height, *look);
    }
    return node.replaceBy(result);
}

void LayoutSketch::addPicture(Json& node, const std::string& look, float width, float height, const Json& about)
{
    const auto pixels = [this](float length) { return std::to_string(std::lround(length * m_scale)); };
    const Picture picture{m_sheet + "/" + look + " " + pixels(width) + "x" + pixels(height),
                          pixels(width) + "x" + pixels(height) + " " + look, about.where()};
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

/// Whether a sprite is a plain area with a rim, for which nobody asks by name.
bool LayoutSketch::isBoard(const Json& node)
{
    const std::string look = node.get("look", "");
    const std::string shape = look.substr(0, look.find(' '));
    return node.get("kind", "node") == "sprite" && (shape == "panel" || shape == "paper" || shape == "window") &&
           !node.has("tag") && !node.has("member") && !node.has("keys") && !node.has("flip");
}

/// A nine-slice needs only a small picture. The corners fit into a third of it.
void LayoutSketch::stretch(Json& sprite, const std::string& look, float width, float height, const Json& about)
{
    const float small = 120 / m_scale;
    const bool isLarge = m_canStretch && width > small && height > small;
    if (isLarge)
    {
        sprite.set("kind", "nineSlice");
        sprite.set("size", pair(width, height));
    }
    addPicture(sprite, look, isLarge ? small : width, isLarge ? small : height, about);
}

Json LayoutSketch::board(const std::string& look, float x, float y, float width, float height, const Json& about)
{
    Json board = Json::object({{"kind", "sprite"}, {"position", pair(x, y)}});
    stretch(board, look, width, height, about);
    return board;
}

Json LayoutSketch::spellOutWindow(const Json& window)
{
    const std::vector<Json>& size = window.at("size").pair();
    const float width = float(size[0].toDouble());
    const float height = float(size[1].toDouble());
    const float rim = 16 / m_scale;
    const float footer = float(window.get("footer", double(rim)));
    const float header = float(window.get("header", double((window.has("title") ? 44 : 16) / m_scale)));

    Json children = Json::list(
        {board("panel", width / 2, height / 2, width, height, window),
         board("paper", width / 2, (footer + height - header) / 2, width - 2 * rim, height - footer - header, window)});
    if (const Json* title = window.find("title"))
    {
        const float ribbonHeight = 62 / m_scale;
        const float ribbonWidth = std::min(width - 100 / m_scale, std::max(width * 0.6f, 300 / m_scale));
        const float middle = height - 2 / m_scale;
        children.add(sprite(window.get("ribbon", "ribbon"), width / 2, middle, ribbonWidth, ribbonHeight, window));
        Json label = Json::object({{"kind", "label"},
                                   {"position", pair(width / 2, middle + 4 / m_scale)},
                                   {"fontSize", double(28 / m_fontScale)},
                                   {"font", "HelveticaNeue-Bold"},
                                   {"color", Json::list({255, 255, 255})}});
        for (const auto& [key, value] : title->members())
            label.set(key, value);
        children.add(title->replaceBy(label));
    }

    Json node = Json::object();
    for (const auto& [key, value] : window.members())
    {
        if (key == "children")
            for (const Json& child : value.items())
                children.add(spellOut(child));
        else if (key != "kind" && key != "title" && key != "ribbon" && key != "footer" && key != "header")
            node.set(key, value);
    }
    node.set("children", children);
    return window.replaceBy(node);
}

Json LayoutSketch::spellOutSlide(const Json& slide)
{
    constexpr float width = 290;
    constexpr float height = 140;
    constexpr float pictureSize = 56;
    const std::vector<Json>& pictures = slide.at("shows").items();
    Json children = Json::list();
    float x = (width - pictureSize * 1.3f * static_cast<float>(pictures.size() - 1)) / 2;
    for (const Json& emoji : pictures)
    {
        children.add(sprite("emoji " + emoji.toText(), x, height * 0.68f, pictureSize, pictureSize, emoji));
        x += pictureSize * 1.3f;
    }
    children.add(Json::object({{"kind", "label"},
                               {"text", slide.at("text")},
                               {"position", pair(width / 2, height * 0.22f)},
                               {"box", pair(width - 20, height * 0.4f)},
                               {"align", "center"},
                               {"valign", "center"},
                               {"fontSize", 13},
                               {"color", Json::list({153, 51, 0})}}));
    Json node = Json::object({{"size", pair(width, height)}, {"anchor", pair(0.5f, 0.5f)}, {"children", children}});
    if (slide.has("tag"))
        node.set("tag", slide.at("tag"));
    return slide.replaceBy(node);
}
