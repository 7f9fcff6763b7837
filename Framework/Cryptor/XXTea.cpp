/*
 * Encrypts and decrypts a whole buffer as one XXTEA block of 32-bit words. Encryption pads the
 * bytes with zeros, adds a last word with their length and mixes all words in place. Decryption
 * runs the same rounds backwards, then uses the length word to cut off the padding and to
 * recognise a broken buffer. Both work on a fresh copy, which becomes the result.
 */
#include "Framework/Cryptor/XXTea.h"

#include <bit>
#include <cstdint>
#include <cstdlib>
#include <cstring>

static_assert(std::endian::native == std::endian::little, "words lie in memory as they do in files");

namespace
{
constexpr uint32_t delta = 0x9E3779B9;
constexpr size_t wordSize = sizeof(uint32_t);
constexpr size_t maxLength = UINT32_MAX - 2 * wordSize;

/// Up to the end of a text, zeros from there on.
struct Key
{
    uint32_t words[4] = {};

    explicit Key(const char* text)
    {
        if (text)
            std::memcpy(words, text, strnlen(text, sizeof(words)));
    }
};

uint32_t rounds(uint32_t count)
{
    // Short buffers get more rounds: 2 words take 32, while 53 or more take 6. The count must not
    // be 0.
    return 6 + 52 / count;
}

uint32_t mix(const Key& key, uint32_t sum, uint32_t before, uint32_t after, uint32_t place)
{
    return (((before >> 5) ^ (after << 2)) + ((after >> 3) ^ (before << 4))) ^
           ((sum ^ after) + (key.words[(place & 3) ^ ((sum >> 2) & 3)] ^ before));
}

void encryptWords(uint32_t* words, uint32_t count, const Key& key)
{
    uint32_t before = words[count - 1];
    uint32_t sum = 0;
    for (uint32_t round = rounds(count); round; --round)
    {
        sum += delta;
        for (uint32_t i = 0; i < count; ++i)
            before = words[i] += mix(key, sum, before, words[i + 1 < count ? i + 1 : 0], i);
    }
}

void decryptWords(uint32_t* words, uint32_t count, const Key& key)
{
    uint32_t after = words[0];
    // The sum starts where encryption ended, wrapped to 32 bits, and reaches 0 after exactly as
    // many rounds, not sooner, because delta is odd.
    for (uint32_t sum = rounds(count) * delta; sum; sum -= delta)
        for (uint32_t i = count; i-- > 0;)
            after = words[i] -= mix(key, sum, words[i ? i - 1 : count - 1], after, i);
}

/// The bytes in whole words with zeros behind them.
uint32_t* copyWords(const void* data, size_t length, size_t count)
{
    auto* const words = static_cast<uint32_t*>(std::calloc(count, wordSize));
    if (words)
        std::memcpy(words, data, length);
    return words;
}
}

unsigned char* xxtea_encrypt(const void* data, size_t length, const char* key, size_t* outLength)
{
    if (!data || !length || length > maxLength || !outLength)
        return nullptr;
    // 5 bytes take 2 words, and the length word makes 3, so 12 bytes come out.
    const size_t count = (length + wordSize - 1) / wordSize + 1;
    uint32_t* const words = copyWords(data, length, count);
    if (!words)
        return nullptr;

    words[count - 1] = static_cast<uint32_t>(length);
    encryptWords(words, static_cast<uint32_t>(count), Key(key));
    *outLength = count * wordSize;
    return reinterpret_cast<unsigned char*>(words);
}

unsigned char* xxtea_decrypt(const void* data, size_t length, const char* key, size_t* outLength)
{
    const size_t count = (length + wordSize - 1) / wordSize;
    if (!data || count < 2 || length > maxLength || !outLength)
        return nullptr;
    uint32_t* const words = copyWords(data, length, count);
    if (!words)
        return nullptr;

    decryptWords(words, static_cast<uint32_t>(count), Key(key));
    const size_t plainLength = words[count - 1];
    const size_t room = (count - 1) * wordSize;
    auto* const plain = reinterpret_cast<unsigned char*>(words);
    // Of 3 words the first 2 have room for 8 bytes, so only a length from 5 to 8 fits; any other
    // would have given another number of words.
    if (plainLength > room || plainLength + wordSize <= room)
    {
        std::free(plain);
        return nullptr;
    }
    // When the room is full, the zero falls into the length word, which has been read by then.
    plain[plainLength] = 0;
    *outLength = plainLength;
    return plain;
}
