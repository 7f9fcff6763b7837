/*
 * Converts between bytes and their written forms: percent escapes, "\x" escapes and plain
 * hexadecimal. Both kinds of escape go through readEscapes(), which differs only by the mark and
 * rests on hexToInt(). Malformed escapes are kept as they stand rather than reported.
 */
#include "Library/Util/CEncoding.h"

#include "Library/Util/Text.h"

#include <algorithm>

namespace Zentik
{
namespace
{
constexpr char bell = '\a';

bool isDigit(char c)
{
    return c >= '0' && c <= '9';
}

bool staysInUrl(char c)
{
    // Plain ranges don't depend on the locale, and bytes of non-ASCII letters fall outside them.
    return isDigit(c) || (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z');
}

/// Replaces the mark and two hexadecimal digits by their byte, wherever they stand.
std::string readEscapes(const std::string& text, const std::string& mark)
{
    std::string result;
    result.reserve(text.size());
    for (size_t i = 0; i < text.size(); ++i)
    {
        const size_t digits = i + mark.size();
        // The length is tested first, so both digits exist when they are read. A text ending in
        // "%4" keeps those two characters.
        const bool isEscape = digits + 1 < text.size() && text.compare(i, mark.size(), mark) == 0 &&
                              hexToInt(text[digits]) >= 0 && hexToInt(text[digits + 1]) >= 0;
        if (!isEscape)
        {
            result += text[i];
            continue;
        }
        // "%2F" gives 2 * 16 + 15 = 47, a slash.
        result += static_cast<char>(hexToInt(text[digits]) * 16 + hexToInt(text[digits + 1]));
        // Stands on the second digit, which the loop then steps past. Results aren't read again:
        // "%2541" becomes "%41", not "A".
        i = digits + 1;
    }
    return result;
}
}

void CEncoding::urlEncoding(const char* text, std::string& out)
{
    if (!text)
        return;
    out = text;
    replaceAll(out, " ", "%20");
}

std::string urlEncode(const std::string& text)
{
    constexpr char digits[] = "0123456789ABCDEF";
    std::string encoded;
    encoded.reserve(text.size());
    for (const char c : text)
    {
        if (staysInUrl(c))
        {
            encoded += c;
            continue;
        }
        // A negative char would give a negative index below. Byte 0xE9 becomes "%E9".
        const auto byte = static_cast<unsigned char>(c);
        encoded += {'%', digits[byte >> 4], digits[byte & 15]};
    }
    return encoded;
}

std::string urlDecode(const std::string& text)
{
    return readEscapes(text, "%");
}

std::string encode(const std::string& text, bool encodes)
{
    return encodes ? urlEncode(text) : text;
}

int hexToInt(char digit)
{
    if (isDigit(digit))
        return digit - '0';
    if (digit >= 'a' && digit <= 'f')
        return digit - 'a' + 10;
    if (digit >= 'A' && digit <= 'F')
        return digit - 'A' + 10;
    return -1;
}

std::string toHex(const unsigned char* bytes, size_t length)
{
    constexpr char digits[] = "0123456789abcdef";
    std::string text;
    text.reserve(2 * length);
    for (size_t i = 0; i < length; ++i)
        text += {digits[bytes[i] >> 4], digits[bytes[i] & 15]};
    return text;
}

void parseUnicode(std::string& text)
{
    text = readEscapes(text, "\\x");
    // Comes after the escapes are read, so a bell written as "\x07" goes too.
    std::erase(text, bell);
}

bool isUrlIPString(const std::string& url)
{
    const size_t scheme = url.find("://");
    if (scheme == url.npos)
        return false;
    const size_t host = scheme + 3;
    const size_t path = url.find('/', host);
    if (path == url.npos)
        return false;

    std::vector<std::string> numbers;
    stringSplit(url.substr(host, path - host).c_str(), ".", numbers);
    const auto isNumber = [](const std::string& text) { return std::all_of(text.begin(), text.end(), isDigit); };
    return !numbers.empty() && std::all_of(numbers.begin(), numbers.end(), isNumber);
}
}
