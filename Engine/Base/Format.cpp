/*
 * Formats twice, first to measure and then to write, so the text grows to the exact length.
 */
#include "Engine/Base/Format.h"

#include <cstdio>

namespace engine
{
void appendFormat(std::string& text, const char* format, va_list arguments)
{
    va_list again;
    // The first pass uses up the list.
    va_copy(again, arguments);
    const int length = std::vsnprintf(nullptr, 0, format, arguments);
    if (length > 0)
    {
        const size_t start = text.size();
        text.resize(start + static_cast<size_t>(length));
        std::vsnprintf(text.data() + start, static_cast<size_t>(length) + 1, format, again);
    }
    va_end(again);
}
}
