#pragma once

#include "Tools/ContentBuilder/ShapePen.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

/// The words after a shape's name. The shape takes what it knows, each kind in its order; what it leaves is refused.
class ShapeWords
{
public:
    /// A colour by its name in the farm's palette, or #rrggbb. Anything else is a number, an emoji or a "text".
    void add(const std::string& word);

    Color color(const Color& otherwise) { return take(m_colors).value_or(otherwise); }
    Color color(std::string_view otherwise);
    float number(float otherwise) { return take(m_numbers).value_or(otherwise); }
    /// "" when there is none; `oneEmoji` refuses that.
    std::string emoji() { return take(m_emoji).value_or(""); }
    std::string oneEmoji();
    std::string text() { return take(m_texts).value_or(""); }

    bool isEmpty() const { return m_colors.empty() && m_numbers.empty() && m_emoji.empty() && m_texts.empty(); }

private:
    template <class T> static std::optional<T> take(std::vector<T>& from)
    {
        if (from.empty())
            return std::nullopt;
        const T first = from.front();
        from.erase(from.begin());
        return first;
    }

    std::vector<Color> m_colors;
    std::vector<float> m_numbers;
    std::vector<std::string> m_emoji;
    std::vector<std::string> m_texts;
};
