#pragma once

#include <string>

namespace engine
{
class Array;
}

/// Texts for two short lines.
class StringProcessor
{
public:
    /// What needs more lines is cut.
    static void splitTwoParts(const std::string& text, std::string& first, std::string& second);
    /// Appends both lines.
    static void splitTwoParts(const char* text, engine::Array* lines);
};
