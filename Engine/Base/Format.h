#pragma once

#include <cstdarg>
#include <string>

namespace engine
{
/// Appends what printf would write, of any length.
void appendFormat(std::string& text, const char* format, va_list arguments);
}
