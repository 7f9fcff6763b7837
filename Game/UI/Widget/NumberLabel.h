#pragma once

#include "Engine/Scene/Node.h"

#include <string>

/// A number drawn with pictures of digits, centred on the node.
class NumberLabel : public engine::Node
{
public:
    /// The format names the frame of a digit, with %d when it takes the digit as a number, else with %c.
    NumberLabel(const std::string& format, int spacing, bool formatTakesInt);

    void setNumber(int number);
    int getNumber() const;
    void setStr(const char* text);
};
