/*
 * Converts text between UTF-8, UTF-16 and UTF-32 by way of single code points, and counts or cuts
 * UTF-8 by characters. next reads one code point and append writes one; both put U+FFFD in place
 * of what is invalid, so the conversions go on to the end of any input. The counting functions
 * don't validate: they only tell continuation bytes from others.
 */
#include "Engine/Platform/Unicode.h"

namespace engine
{
namespace
{
constexpr char32_t replacement = 0xFFFD;

bool isContinuation(char byte)
{
    return (byte & 0xC0) == 0x80;
}

bool isSurrogate(char32_t code)
{
    return code >= 0xD800 && code < 0xE000;
}

/// Takes one character off the text.
char32_t next(std::string_view& utf8)
{
    // The text must not be empty; the loops that call this check it.
    const auto lead = static_cast<unsigned char>(utf8.front());
    utf8.remove_prefix(1);
    if (lead < 0x80)
        return lead;

    const int more = lead >= 0xF0 ? 3 : lead >= 0xE0 ? 2 : 1;
    // C0 and C1 could only start overlong forms, and F5 upwards would pass U+10FFFF.
    if (lead < 0xC2 || lead > 0xF4)
        return replacement;
    // Keeps the lead's own bits: E2 82 AC starts with 2 and ends as U+20AC.
    char32_t code = lead & (0x3F >> more);
    for (int i = 0; i < more; ++i)
    {
        // The byte that breaks the sequence stays in the text: E2 41 gives U+FFFD and then A.
        if (utf8.empty() || !isContinuation(utf8.front()))
            return replacement;
        code = code << 6 | (utf8.front() & 0x3F);
        utf8.remove_prefix(1);
    }
    // Rejects overlong forms: E0 80 80 decodes to 0, below the 0x800 that three bytes start at.
    constexpr char32_t smallest[] = {0, 0x80, 0x800, 0x10000};
    return code < smallest[more] || code > 0x10FFFF || isSurrogate(code) ? replacement : code;
}

void append(std::string& utf8, char32_t code)
{
    const auto tail = [&](int shift) { utf8 += static_cast<char>(0x80 | (code >> shift & 0x3F)); };
    if (code > 0x10FFFF || isSurrogate(code))
        code = replacement;
    if (code < 0x80)
    {
        utf8 += static_cast<char>(code);
    }
    else if (code < 0x800)
    {
        utf8 += static_cast<char>(0xC0 | code >> 6);
        tail(0);
    }
    else if (code < 0x10000)
    {
        utf8 += static_cast<char>(0xE0 | code >> 12);
        tail(6);
        tail(0);
    }
    else
    {
        utf8 += static_cast<char>(0xF0 | code >> 18);
        tail(12);
        tail(6);
        tail(0);
    }
}
}

std::u16string toUtf16(std::string_view utf8)
{
    std::u16string utf16;
    utf16.reserve(utf8.size());
    while (!utf8.empty())
    {
        const char32_t code = next(utf8);
        if (code < 0x10000)
        {
            utf16 += static_cast<char16_t>(code);
            continue;
        }
        // U+1F600 becomes D83D DE00.
        utf16 += static_cast<char16_t>(0xD800 + ((code - 0x10000) >> 10));
        utf16 += static_cast<char16_t>(0xDC00 + (code & 0x3FF));
    }
    return utf16;
}

std::u32string toUtf32(std::string_view utf8)
{
    std::u32string utf32;
    utf32.reserve(utf8.size());
    while (!utf8.empty())
        utf32 += next(utf8);
    return utf32;
}

std::string toUtf8(std::u16string_view utf16)
{
    std::string utf8;
    utf8.reserve(utf16.size());
    for (size_t i = 0; i < utf16.size(); ++i)
    {
        const char32_t unit = utf16[i];
        const bool isPair =
            unit >= 0xD800 && unit < 0xDC00 && i + 1 < utf16.size() && utf16[i + 1] >= 0xDC00 && utf16[i + 1] < 0xE000;
        // A pair uses up two units, hence the step of i. A lone surrogate goes to append as it is
        // and is replaced there.
        append(utf8, isPair ? 0x10000 + ((unit - 0xD800) << 10) + (utf16[++i] - 0xDC00) : unit);
    }
    return utf8;
}

std::string toUtf8(std::u32string_view utf32)
{
    std::string utf8;
    utf8.reserve(utf32.size());
    for (const char32_t code : utf32)
        append(utf8, code);
    return utf8;
}

size_t lastCharacter(std::string_view utf8)
{
    size_t at = utf8.empty() ? 0 : utf8.size() - 1;
    while (at > 0 && isContinuation(utf8[at]))
        --at;
    return at;
}

int countCharacters(std::string_view utf8)
{
    int count = 0;
    for (const char byte : utf8)
        count += !isContinuation(byte);
    return count;
}

size_t prefixLength(std::string_view utf8, int characters)
{
    size_t length = 0;
    // Only lead bytes use up the count, so a character is never split: of "aé", 1 gives one byte
    // and 2 gives three.
    while (length < utf8.size() && (isContinuation(utf8[length]) || characters-- > 0))
        ++length;
    return length;
}

}
