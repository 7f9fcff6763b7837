#pragma once

#include "Engine/Scene/Node.h"

#include <string>

namespace engine
{
class Sprite;
}

/// A number drawn with pictures of digits, centred on the node.
class NumberLabel : public engine::Node
{
public:
    /// The format names the frame of a digit, with %d when it takes the digit as a number, else with %c.
    NumberLabel(const std::string& format, int spacing, bool formatTakesInt);

    void setNumber(int number);
    int getNumber() const { return m_number; }
    void setStr(const char* text);

private:
    /// Null for a sign without a picture.
    engine::Sprite* makeSign(char sign) const;

    std::string m_format;
    engine::Size m_digitSize;
    int m_spacing;
    int m_number = 0;
};
