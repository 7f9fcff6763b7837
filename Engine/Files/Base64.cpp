/*
 * Turns bytes into Base64 text and back, passing three bytes or four letters at a time through the
 * low 24 bits of a number.
 */
#include "Engine/Files/Base64.h"

#include <cstdint>

namespace engine
{
namespace
{
constexpr std::string_view letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
}

std::string encodeBase64(std::string_view bytes)
{
    std::string text;
    text.reserve((bytes.size() + 2) / 3 * 4);
    for (size_t i = 0; i < bytes.size(); i += 3)
    {
        const std::string_view group = bytes.substr(i, 3);
        uint32_t bits = 0;
        for (size_t j = 0; j < 3; ++j)
            bits = bits << 8 | (j < group.size() ? static_cast<uint8_t>(group[j]) : 0);
        // A group of n bytes gives n + 1 letters: the single byte 0x41 becomes "QQ==".
        for (size_t j = 0; j < 4; ++j)
            text += j <= group.size() ? letters[bits >> (18 - 6 * j) & 63] : '=';
    }
    return text;
}

bool decodeBase64(std::string_view text, std::string& bytes)
{
    bytes.clear();
    uint32_t bits = 0;
    size_t letterCount = 0;
    size_t padding = 0;
    for (const char c : text)
    {
        if (c == ' ' || c == '\n' || c == '\r' || c == '\t')
            continue;
        const size_t value = letters.find(c);
        const bool isPadding = c == '=';
        // At most two padding signs may come, and no letter after the first of them.
        if (isPadding ? ++padding > 2 : value == letters.npos || padding > 0)
            return false;
        // Bits of earlier groups need no clearing: they move up, and the casts below keep only the
        // low 24.
        bits = bits << 6 | (isPadding ? 0 : static_cast<uint32_t>(value));
        if (++letterCount % 4 == 0)
            for (const int shift : {16, 8, 0})
                bytes += static_cast<char>(bits >> shift);
    }
    if (letterCount % 4 != 0)
        return false;
    // Padding was decoded as zero bits: "QQ==" gave 0x41, 0, 0, and the last two go.
    bytes.resize(bytes.size() - padding);
    return true;
}
}
