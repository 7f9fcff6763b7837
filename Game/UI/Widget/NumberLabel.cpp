/*
 * Draws a text sign by sign with one sprite for each sign, where the frame name comes from the
 * format with its placeholder filled in. The constructor measures the picture of '0', and setStr
 * uses that size for every sign, so the pictures are laid out as if equally wide. setNumber goes
 * through setStr, which throws the old sprites away and builds new ones.
 */
#include "Game/UI/Widget/NumberLabel.h"

#include "Engine/Render/Sprite.h"

#include <algorithm>

NumberLabel::NumberLabel(const std::string& format, int spacing, bool) : m_format(format), m_spacing(spacing)
{
    if (const engine::Sprite* const digit = makeSign('0'))
        m_digitSize = digit->getContentSize();
}

engine::Sprite* NumberLabel::makeSign(char sign) const
{
    // Only the % and the one character after it are replaced, so "num_%d.png" with '7' gives
    // "num_7.png".
    const size_t place = m_format.find('%');
    if (place == std::string::npos || place + 1 >= m_format.size())
        return nullptr;
    // Digits look the same as number and as character.
    std::string frame = m_format;
    frame.replace(place, 2, 1, sign);
    return engine::Sprite::createWithFrameName(frame);
}

void NumberLabel::setNumber(int number)
{
    // The number is kept as given but shown as at least 0: after -5 the picture is "0" and
    // getNumber returns -5.
    m_number = number;
    setStr(std::to_string(std::max(number, 0)).c_str());
}

void NumberLabel::setStr(const char* text)
{
    removeAllChildren();
    const std::string signs = text ? text : "";
    const int count = static_cast<int>(signs.size());
    const int gaps = m_spacing * std::max(count - 1, 0);
    const int width = static_cast<int>(m_digitSize.width * static_cast<float>(count)) + gaps;
    setContentSize({static_cast<float>(width), m_digitSize.height});
    // Starts so that the overlapping signs lie evenly around x = 0. Three digits 20 wide with
    // spacing 2 have gaps 4 and width 64, start at -28 and step by 18, so the last runs from 8 to
    // 28.
    int x = gaps - width / 2;
    for (const char sign : signs)
    {
        if (engine::Sprite* const digit = sign == ' ' ? nullptr : makeSign(sign))
        {
            digit->setAnchorPoint({0, 0});
            digit->setPosition(static_cast<float>(x), m_digitSize.height / 2);
            addChild(digit);
        }
        // A space or a sign without a picture still takes its place.
        x += static_cast<int>(m_digitSize.width) - m_spacing;
    }
}
