#pragma once

#include <string>

/// A text as a constant in a script's source, with its quotes: whatever it holds, it stays a text.
std::string quoteForScript(const std::string& text);
