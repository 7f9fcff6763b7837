/*
 * Formats printf-style text into an array inside the object, with both constructors and reset
 * going through write.
 */
#pragma once

#include <cstdarg>
#include <cstdint>
#include <cstdio>

namespace Zentik
{
/// A formatted text on the stack. What is longer than its N bytes is cut.
template <uint16_t N> class CStringBuffer
{
public:
    CStringBuffer() = default;
    // The attribute counts the hidden this as parameter 1, so the format is 2 and its arguments
    // start at 3.
    explicit CStringBuffer(const char* format, ...) __attribute__((format(printf, 2, 3)))
    {
        va_list arguments;
        va_start(arguments, format);
        write(format, arguments);
        va_end(arguments);
    }
    CStringBuffer(const char* format, va_list arguments) __attribute__((format(printf, 2, 0)))
    {
        write(format, arguments);
    }

    // The arguments must not point into this buffer, which is overwritten while they are read.
    void reset(const char* format, ...) __attribute__((format(printf, 2, 3)))
    {
        va_list arguments;
        va_start(arguments, format);
        write(format, arguments);
        va_end(arguments);
    }

    operator const char*() const { return m_text; }
    const char* toString() const { return m_text; }

private:
    void write(const char* format, va_list arguments) __attribute__((format(printf, 2, 0)))
    {
        // N includes the zero byte: with 16, at most 15 characters fit.
        std::vsnprintf(m_text, N, format, arguments);
    }

    char m_text[N] = {};
};
}
