/*
 * Sorts the words of a shape into colours, numbers, emoji and texts, each a queue of its own.
 * Shapes take from the front of a queue, so order matters only among words of one kind.
 */
#include "Tools/ContentBuilder/ShapeWords.h"

#include <charconv>
#include <map>
#include <stdexcept>

namespace
{
// 0x8fc94f becomes 143, 201 and 79, at full opacity.
Color fromHex(unsigned int rgb)
{
    return {float(rgb >> 16), float(rgb >> 8 & 0xff), float(rgb & 0xff)};
}

std::optional<Color> colorNamed(std::string_view name)
{
    static const std::map<std::string_view, unsigned int> palette = {
        {"grass", 0x8fc94f}, {"leaf", 0x4f9a3a},  {"soil", 0x8a5a33},  {"water", 0x5bb8e0},  {"sand", 0xecd9a0},
        {"wood", 0xb9793c},  {"dark", 0x7c4a21},  {"paper", 0xfdf3d9}, {"cell", 0xf3e1b5},   {"ink", 0x5a3616},
        {"go", 0x6cbb2f},    {"info", 0x3f9fdc},  {"stop", 0xe0503c},  {"gold", 0xf7c531},   {"off", 0xa9a59c},
        {"white", 0xffffff}, {"black", 0x000000}, {"pink", 0xf08bb4},  {"violet", 0x9a6fd0}, {"orange", 0xf0923a},
        {"slate", 0x6b7583}, {"night", 0x3d230e}, {"plank", 0x96602f},
    };
    const auto known = palette.find(name);
    if (known != palette.end())
        return fromHex(known->second);

    unsigned int rgb = 0;
    const char* end = name.data() + name.size();
    // All six digits must be read: "#12g456" stops at the g and is no colour.
    if (name.size() != 7 || name[0] != '#' || std::from_chars(name.data() + 1, end, rgb, 16).ptr != end)
        return std::nullopt;
    return fromHex(rgb);
}
}

void ShapeWords::add(const std::string& word)
{
    float number = 0;
    const char* end = word.data() + word.size();
    if (const std::optional<Color> color = colorNamed(word))
        m_colors.push_back(*color);
    else if (word[0] == '"')
        m_texts.push_back(word.substr(1));
    else if (static_cast<unsigned char>(word[0]) >= 0x80 || word[0] == ':')
        m_emoji.push_back(word);
    else if (std::from_chars(word.data(), end, number).ptr == end)
        m_numbers.push_back(number);
    else
        throw std::runtime_error("\"" + word + "\" is no colour, number or emoji");
}

// The default is looked up even when a colour was given, and must be a palette name or #rrggbb.
Color ShapeWords::color(std::string_view otherwise)
{
    return color(*colorNamed(otherwise));
}

std::string ShapeWords::oneEmoji()
{
    if (m_emoji.empty())
        throw std::runtime_error("an emoji is missing");
    return emoji();
}
