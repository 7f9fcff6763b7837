/*
 * Helpers for C texts and std::string that check the pointers they are given and treat null as
 * nothing to do. Most work on bytes; utf8Len and utf8Cut count characters by skipping the bytes
 * that continue one. The array symbol functions decide which names stand for lists and strip the
 * mark from them.
 */
#include "Library/Util/Text.h"

#include <algorithm>
#include <cstring>

namespace Zentik
{
namespace
{
constexpr const char* arraySymbol = "[]";

// In UTF-8 the bytes that continue a character have 10 as their top bits. Of C3 A9, one character,
// only C3 counts.
bool beginsCharacter(char byte)
{
    return (byte & 0xC0) != 0x80;
}
}

bool isStringEqual(const char* one, const char* other)
{
    return one && other && (one == other || std::strcmp(one, other) == 0);
}

bool isSubString(const char* text, const char* part)
{
    // An empty part is found in every text.
    return text && part && std::strstr(text, part);
}

bool assignUnlessNull(std::string& field, const char* text)
{
    if (text)
        field = text;
    return text;
}

bool replaceFirst(std::string& text, const char* pattern, const char* replacement)
{
    if (!pattern || !*pattern || !replacement)
        return false;
    const size_t place = text.find(pattern);
    if (place == text.npos)
        return false;
    text.replace(place, std::strlen(pattern), replacement);
    return true;
}

bool replaceAll(std::string& text, const char* pattern, const char* replacement)
{
    if (!pattern || !*pattern || !replacement)
        return false;
    if (std::strcmp(pattern, replacement) == 0)
        return true;
    size_t place = text.find(pattern);
    if (place == text.npos)
        return false;

    // Building a second string keeps the search off the replacements. For "a-b-c" with "-" to
    // "--", copied goes 0, 2, 4 and the rest "c" is added last, giving "a--b--c".
    const size_t patternLength = std::strlen(pattern);
    std::string result;
    size_t copied = 0;
    for (; place != text.npos; place = text.find(pattern, copied))
    {
        result.append(text, copied, place - copied).append(replacement);
        copied = place + patternLength;
    }
    text = result.append(text, copied);
    return true;
}

std::string reverse(const char* text)
{
    std::string reversed = text ? text : "";
    std::reverse(reversed.begin(), reversed.end());
    return reversed;
}

std::string getStdStringFromInt(int number)
{
    return std::to_string(number);
}

void stringSplit(const char* text, const char* delimiters, std::vector<std::string>& pieces)
{
    if (!text || !delimiters || !*delimiters)
        return;
    // Skips a run of delimiters first, so "a,,b" gives a and b; the loop ends at the zero byte.
    while (*(text += std::strspn(text, delimiters)))
    {
        const size_t length = std::strcspn(text, delimiters);
        pieces.emplace_back(text, length);
        text += length;
    }
}

void toUpper(char* out, const char* text, int count)
{
    if (!out || !text)
        return;
    // Only a to z change; other bytes, such as those of UTF-8 characters, are copied as they are.
    for (int i = 0; i < count && text[i]; ++i)
        out[i] = text[i] >= 'a' && text[i] <= 'z' ? static_cast<char>(text[i] - 'a' + 'A') : text[i];
}

int utf8Len(const char* text)
{
    return text ? static_cast<int>(std::count_if(text, text + std::strlen(text), beginsCharacter)) : 0;
}

// Takes start and count in characters and gives byte positions. For the bytes 61 C3 A9 62 with
// start 1 and count 1, first is 1, and the character at byte 3 ends the search with last 2.
bool utf8Cut(const char* text, int start, int count, int& first, int& last)
{
    const int length = text ? static_cast<int>(std::strlen(text)) : 0;
    if (count <= 0 || start < 0 || start >= length)
        return false;

    first = -1;
    int character = -1;
    for (int i = 0; i < length; ++i)
    {
        if (!beginsCharacter(text[i]))
            continue;
        ++character;
        if (character == start)
            first = i;
        // Not start + count, which may be too large for an int.
        if (character - start == count)
        {
            last = i - 1;
            return true;
        }
    }
    // The check above compares start with bytes, so a start beyond the last character can get this
    // far.
    if (first < 0)
    {
        first = 0;
        return false;
    }
    last = length - 1;
    return first < last;
}

void thousandsSeperate(long long number, const char* separator, std::string& out)
{
    out = std::to_string(number);
    const size_t firstDigit = number < 0 ? 1 : 0;
    // Works from the right, so places further left stay valid. 1234567 gets separators at 4 and
    // then 1; for -123456 firstDigit keeps one from following the sign.
    for (size_t place = out.size(); separator && place > firstDigit + 3;)
        out.insert(place -= 3, separator);
}

void removeCharsFromString(std::string& text, const char* characters)
{
    // strchr also finds the terminating zero, so without the first test zero bytes in the text
    // would be erased.
    if (characters)
        std::erase_if(text, [characters](char c) { return c && std::strchr(characters, c); });
}

// Pairs with an empty key or value are skipped, and a later pair replaces an earlier one of the
// same key. Only the first colon splits, so "a:1:2" gives "1:2" for a.
void parseStringToMap(std::string text, std::map<std::string, std::string>& map)
{
    size_t begin = 0;
    while (begin < text.size())
    {
        const size_t colon = text.find(':', begin);
        if (colon == text.npos)
            return;
        const size_t comma = text.find(',', colon);
        // Without a comma, npos is the largest size_t, so the end of the text is taken.
        const size_t end = std::min(comma, text.size());
        if (colon > begin && end > colon + 1)
            map[text.substr(begin, colon - begin)] = text.substr(colon + 1, end - colon - 1);
        if (comma == text.npos)
            return;
        begin = comma + 1;
    }
}

bool isArraySymbol(const std::string& name)
{
    return name.find(arraySymbol) != name.npos;
}

std::string filterArraySymbol(const std::string& name)
{
    // Without the symbol, find gives npos and substr returns the whole name; "ids[]" gives "ids".
    return name.substr(0, name.find(arraySymbol));
}

std::string getEmoji(const std::string&)
{
    return "";
}
}
