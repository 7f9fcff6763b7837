/*
 * Converts between numbers and text for String, and supplies the copying and comparing of value
 * objects. Reading is lenient: white space and a plus may come before the number, whatever follows
 * it is ignored, and a text without a number gives 0. Writing picks the shortest digits that still
 * read back as the same number.
 */
#include "Engine/Base/Values.h"

#include "Engine/Base/Format.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <cstdarg>
#include <cstdlib>

namespace engine
{
namespace
{
/// Begins after white space and a plus sign, neither of which from_chars takes.
const char* numberStart(const std::string& text)
{
    // In a text of nothing but white space the search finds no place, and the minimum turns that
    // into the end, where a zero character stands.
    const size_t start = std::min(text.find_first_not_of(" \t\r\n"), text.size());
    // "+5" is read from the 5, but "+-5" keeps its plus, so that it counts as no number and not as
    // -5.
    const bool plus = text[start] == '+' && text[start + 1] != '-';
    return text.c_str() + start + (plus ? 1 : 0);
}

template <class T> std::string shortestText(T number)
{
    const T size = std::abs(number);
    // 0.00001 is written out, while 1e20 gets an exponent. NaN fails these comparisons and takes
    // the general form too.
    const bool isEveryday = size == 0 || (size >= T(1e-6) && size < T(1e17));
    char text[64];
    const auto end = std::to_chars(text, text + sizeof(text), number,
                                   isEveryday ? std::chars_format::fixed : std::chars_format::general);
    return {text, end.ptr};
}
}

std::string toText(double number)
{
    return shortestText(number);
}

std::string toText(float number)
{
    return shortestText(number);
}

String* String::create(const char* text)
{
    return create(std::string_view(text ? text : ""));
}

String* String::create(std::string_view text)
{
    return autoreleased(new String(text));
}

String* String::create(const char* bytes, size_t count)
{
    return create(bytes ? std::string_view(bytes, count) : std::string_view());
}

String* String::createWithFormat(const char* format, ...)
{
    va_list arguments;
    va_start(arguments, format);
    String* const string = create("");
    appendFormat(string->m_text, format, arguments);
    va_end(arguments);
    return string;
}

int String::toInt() const
{
    int value = 0;
    const char* const end = m_text.c_str() + m_text.size();
    const char* const start = numberStart(m_text);
    // Out of range, from_chars leaves the value alone, so the sign picks the limit: "3000000000"
    // gives INT32_MAX.
    if (std::from_chars(start, end, value).ec == std::errc::result_out_of_range)
        return *start == '-' ? INT32_MIN : INT32_MAX;
    return value;
}

double String::toDouble() const
{
    // The phones' from_chars reads whole numbers only.
    const double value = std::strtod(m_text.c_str(), nullptr);
    // "1e999" overflows to infinity and "nan" is read as such; both become 0.
    return std::isfinite(value) ? value : 0;
}

bool String::toBool() const
{
    return !m_text.empty() && m_text != "0" && m_text != "false";
}

Object* String::copyWithZone(void*)
{
    return new String(*this);
}

bool String::isEqual(const Object* other) const
{
    const auto* const string = dynamic_cast<const String*>(other);
    return string && string->m_text == m_text;
}

PointArray* PointArray::create(int capacity)
{
    auto* const points = new PointArray;
    // A negative capacity would turn into a huge size in the cast.
    points->m_points.reserve(static_cast<size_t>(std::max(capacity, 0)));
    return autoreleased(points);
}

Point PointArray::pointAtIndex(int index) const
{
    // Of three points, index -1 gives the first and 7 the last. Empty has to be handled before, as
    // clamp must not get an upper limit below the lower one.
    return m_points.empty() ? Point() : m_points[static_cast<size_t>(std::clamp(index, 0, count() - 1))];
}

Object* PointArray::copyWithZone(void*)
{
    return new PointArray(*this);
}
}
