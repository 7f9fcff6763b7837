/*
 * Encodes through the engine but decodes by itself, collecting 6 bits for each letter and giving
 * out a byte as soon as 8 are there.
 */
#include "Library/Util/Base64.h"

#include "Engine/Files/Base64.h"

#include <string_view>

std::string base64_encode(const unsigned char* bytes, unsigned length)
{
    return bytes ? engine::encodeBase64({reinterpret_cast<const char*>(bytes), length}) : "";
}

std::string base64_decode(const std::string& text)
{
    constexpr std::string_view alphabet = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
    std::string bytes;
    unsigned bits = 0;
    int count = 0;
    for (const char letter : text)
    {
        const size_t value = alphabet.find(letter);
        if (value == alphabet.npos)
            break;
        bits = bits << 6 | static_cast<unsigned>(value);
        count += 6;
        if (count < 8)
            continue;
        count -= 8;
        // "TW" is 19 and 22, so bits is 1238 and count 12 - 8 = 4; 1238 >> 4 is 77, "M". The mask
        // drops bits already used.
        bytes += static_cast<char>(bits >> count & 0xFF);
    }
    return bytes;
}
