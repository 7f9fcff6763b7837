#include "Tools/PictureCompiler/PkmzEncoder.h"

#include <zlib.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <limits>
#include <vector>

namespace
{
using Color = std::array<int, 3>;

/// The two steps away from its base colour that a pixel can take, up and down; one pair for each table.
constexpr int steps[8][2] = {{2, 8}, {5, 17}, {9, 29}, {13, 42}, {18, 60}, {24, 80}, {33, 106}, {47, 183}};

struct Block
{
    Color pixels[4][4]; ///< row, column
    int weights[4][4];  ///< 0 where nobody sees the colour
};

/// Half of a block in one base colour.
struct Half
{
    int64_t error = std::numeric_limits<int64_t>::max();
    int table = 0;
    uint32_t bits = 0; ///< as the block holds them
};

bool isInSecondHalf(bool flipped, int x, int y)
{
    return (flipped ? y : x) >= 2;
}

Color averageOf(const Block& block, bool flipped, bool second)
{
    int64_t sum[3] = {0, 0, 0};
    int64_t weight = 0;
    for (int y = 0; y < 4; ++y)
        for (int x = 0; x < 4; ++x)
        {
            if (isInSecondHalf(flipped, x, y) != second)
                continue;
            weight += block.weights[y][x];
            for (size_t i = 0; i < 3; ++i)
                sum[i] += int64_t(block.pixels[y][x][i]) * block.weights[y][x];
        }
    Color average{};
    for (size_t i = 0; i < 3; ++i)
        average[i] = weight ? static_cast<int>((sum[i] + weight / 2) / weight) : 0;
    return average;
}

Half fit(const Block& block, bool flipped, bool second, const Color& base)
{
    Half best;
    for (int table = 0; table < 8; ++table)
    {
        Half half{0, table, 0};
        for (int x = 0; x < 4; ++x)
            for (int y = 0; y < 4; ++y)
            {
                if (isInSecondHalf(flipped, x, y) != second)
                    continue;
                int64_t nearest = std::numeric_limits<int64_t>::max();
                uint32_t index = 0;
                for (uint32_t i = 0; i < 4; ++i)
                {
                    const int step = i & 2 ? -steps[table][i & 1] : steps[table][i & 1];
                    int64_t error = 0;
                    for (size_t channel = 0; channel < 3; ++channel)
                    {
                        const int difference = std::clamp(base[channel] + step, 0, 255) - block.pixels[y][x][channel];
                        error += int64_t(difference) * difference;
                    }
                    if (error < nearest)
                    {
                        nearest = error;
                        index = i;
                    }
                }
                half.error += nearest * block.weights[y][x];
                const int bit = x * 4 + y;
                half.bits |= (index >> 1) << (16 + bit) | (index & 1) << bit;
            }
        if (half.error < best.error)
            best = half;
    }
    return best;
}

/// The colours of both halves in 5 bits, the second as a small difference, or in 4 bits each when they lie further
/// apart.
bool quantize(const Color& first, const Color& second, Color (&bases)[2], uint32_t& bits)
{
    const auto toBits = [](int value, int most) { return (value * most + 127) / 255; };
    bits = 0;
    bool isNear = true;
    for (size_t i = 0; i < 3; ++i)
    {
        const int one = toBits(first[i], 31);
        const int other = toBits(second[i], 31);
        isNear = isNear && other - one >= -4 && other - one <= 3;
        bits = bits << 8 | static_cast<uint32_t>(one << 3 | ((other - one) & 7));
        bases[0][i] = one << 3 | one >> 2;
        bases[1][i] = other << 3 | other >> 2;
    }
    if (isNear)
        return true;
    bits = 0;
    for (size_t i = 0; i < 3; ++i)
    {
        const int one = toBits(first[i], 15);
        const int other = toBits(second[i], 15);
        bits = bits << 8 | static_cast<uint32_t>(one << 4 | other);
        bases[0][i] = one * 17;
        bases[1][i] = other * 17;
    }
    return false;
}

void append(std::string& out, uint64_t number, int bytes)
{
    for (int shift = (bytes - 1) * 8; shift >= 0; shift -= 8)
        out += static_cast<char>(number >> shift);
}

void encodeBlock(const Block& block, std::string& out)
{
    int64_t least = std::numeric_limits<int64_t>::max();
    uint64_t best = 0;
    for (const bool flipped : {false, true})
    {
        Color bases[2];
        uint32_t colors = 0;
        const bool differential =
            quantize(averageOf(block, flipped, false), averageOf(block, flipped, true), bases, colors);
        const Half first = fit(block, flipped, false, bases[0]);
        const Half second = fit(block, flipped, true, bases[1]);
        if (first.error + second.error >= least)
            continue;
        least = first.error + second.error;
        const auto flags =
            static_cast<uint32_t>(first.table << 5 | second.table << 2 | int(differential) << 1 | int(flipped));
        best = uint64_t(colors << 8 | flags) << 32 | first.bits | second.bits;
    }
    append(out, best, 8);
}

/// The picture's border goes on beyond it.
Block blockAt(const uint8_t* rgba, int width, int height, int left, int top)
{
    Block block;
    bool isSeen = false;
    for (int y = 0; y < 4; ++y)
        for (int x = 0; x < 4; ++x)
        {
            const int row = std::min(top + y, height - 1);
            const int column = std::min(left + x, width - 1);
            const uint8_t* const pixel = rgba + (int64_t(row) * width + column) * 4;
            block.pixels[y][x] = {pixel[0], pixel[1], pixel[2]};
            block.weights[y][x] = pixel[3] ? 1 : 0;
            isSeen = isSeen || pixel[3];
        }
    if (!isSeen)
        for (auto& row : block.weights)
            std::fill(std::begin(row), std::end(row), 1);
    return block;
}
}

std::string encodePkmz(const uint8_t* rgba, int width, int height)
{
    std::string plain = "PKM 10";
    const auto roundedUp = [](int length) { return static_cast<uint64_t>((length + 3) / 4 * 4); };
    append(plain, 0, 2);
    append(plain, roundedUp(width), 2);
    append(plain, roundedUp(height), 2);
    append(plain, static_cast<uint64_t>(width), 2);
    append(plain, static_cast<uint64_t>(height), 2);
    for (int top = 0; top < height; top += 4)
        for (int left = 0; left < width; left += 4)
            encodeBlock(blockAt(rgba, width, height, left, top), plain);
    for (int64_t i = 0; i < int64_t(width) * height; ++i)
        plain += static_cast<char>(rgba[i * 4 + 3]);

    uLongf size = compressBound(plain.size());
    std::string packed(size, '\0');
    compress2(reinterpret_cast<Bytef*>(packed.data()), &size, reinterpret_cast<const Bytef*>(plain.data()),
              plain.size(), Z_BEST_COMPRESSION);
    packed.resize(size);
    return packed;
}
