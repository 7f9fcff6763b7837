#include "Tools/PictureCompiler/PkmzEncoder.h"

#include <zlib.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <limits>
#include <map>
#include <vector>

namespace
{
using Color = std::array<int, 3>;

/// The steps away from its base colour that a pixel can take, in the order of their numbers; a row for each table.
constexpr int steps[8][4] = {{2, 8, -2, -8},     {5, 17, -5, -17},   {9, 29, -9, -29},     {13, 42, -13, -42},
                             {18, 60, -18, -60}, {24, 80, -24, -80}, {33, 106, -33, -106}, {47, 183, -47, -183}};

struct Block
{
    Color pixels[4][4]; ///< row, column
    int weights[4][4];  ///< how much each is seen

    auto operator<=>(const Block&) const = default;
};

/// Half of a block in one base colour.
struct Half
{
    int64_t error = std::numeric_limits<int64_t>::max();
    Color base{}; ///< in as many bits as the block has for it
    int table = 0;
    uint32_t bits = 0; ///< as the block holds them
};

bool isInSecondHalf(bool flipped, int x, int y)
{
    return (flipped ? y : x) >= 2;
}

/// What 4 or 5 bits of a colour stand for.
int widen(int value, int bits)
{
    return bits == 5 ? value << 3 | value >> 2 : value * 17;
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

/// Takes the base colour and the table over when they come nearer than the best so far.
void tryTable(const Block& block, bool flipped, bool second, int bits, const Color& base, int table, Half& best)
{
    Color colors[4];
    for (size_t i = 0; i < 4; ++i)
        for (size_t channel = 0; channel < 3; ++channel)
            colors[i][channel] = std::clamp(widen(base[channel], bits) + steps[table][i], 0, 255);

    Half half{0, base, table, 0};
    for (int x = 0; x < 4; ++x)
        for (int y = 0; y < 4; ++y)
        {
            if (isInSecondHalf(flipped, x, y) != second)
                continue;
            int nearest = std::numeric_limits<int>::max();
            uint32_t index = 0;
            for (uint32_t i = 0; i < 4; ++i)
            {
                int error = 0;
                for (size_t channel = 0; channel < 3; ++channel)
                {
                    const int difference = colors[i][channel] - block.pixels[y][x][channel];
                    error += difference * difference;
                }
                if (error < nearest)
                {
                    nearest = error;
                    index = i;
                }
            }
            half.error += int64_t(nearest) * block.weights[y][x];
            if (half.error >= best.error)
                return;
            const int bit = x * 4 + y;
            half.bits |= (index >> 1) << (16 + bit) | (index & 1) << bit;
        }
    best = half;
}

/// The average itself is seldom a colour that the bits can say, but one beside it may reach it with a step.
Half fit(const Block& block, bool flipped, bool second, int bits)
{
    const Color average = averageOf(block, flipped, second);
    const int most = (1 << bits) - 1;
    Half best;
    Color last{-1};
    for (const int shift : {0, 2, -2, 5, -5, 8, -8})
    {
        Color base;
        for (size_t i = 0; i < 3; ++i)
            base[i] = (std::clamp(average[i] - shift, 0, 255) * most + 127) / 255;
        if (base == last)
            continue;
        last = base;
        for (int table = 0; table < 8; ++table)
            tryTable(block, flipped, second, bits, base, table, best);
    }
    return best;
}

void append(std::string& out, uint64_t number, int bytes)
{
    for (int shift = (bytes - 1) * 8; shift >= 0; shift -= 8)
        out += static_cast<char>(number >> shift);
}

/// Both halves have 5 bits a colour, the second as a small difference to the first, or 4 bits.
uint64_t encodeBlock(const Block& block)
{
    int64_t least = std::numeric_limits<int64_t>::max();
    uint64_t best = 0;
    for (const bool flipped : {false, true})
        for (const int bits : {5, 4})
        {
            const Half first = fit(block, flipped, false, bits);
            const Half second = fit(block, flipped, true, bits);
            uint32_t colors = 0;
            bool isNear = true;
            for (size_t i = 0; i < 3; ++i)
            {
                const int difference = second.base[i] - first.base[i];
                isNear = isNear && difference >= -4 && difference <= 3;
                const int both =
                    bits == 5 ? first.base[i] << 3 | (difference & 7) : first.base[i] << 4 | second.base[i];
                colors = colors << 8 | static_cast<uint32_t>(both);
            }
            if ((bits == 5 && !isNear) || first.error + second.error >= least)
                continue;
            least = first.error + second.error;
            const auto flags =
                static_cast<uint32_t>(first.table << 5 | second.table << 2 | int(bits == 5) << 1 | int(flipped));
            best = uint64_t(colors << 8 | flags) << 32 | first.bits | second.bits;
        }
    return best;
}

/// The graphics card mixes the colours of neighbouring pixels whatever their alpha. What is hardly seen takes the
/// colour of what is seen beside it, so that shapes get no dark rims. Alpha is 0 only where no neighbour is seen
/// either.
std::vector<uint8_t> spreadColors(const uint8_t* rgba, int width, int height)
{
    constexpr int leastSeen = 16;
    constexpr uint8_t rim = 64;
    std::vector<uint8_t> spread(rgba, rgba + size_t(width) * size_t(height) * 4);
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x)
        {
            uint8_t* const pixel = &spread[(size_t(y) * size_t(width) + size_t(x)) * 4];
            if (pixel[3] >= leastSeen)
                continue;
            int sum[4] = {0, 0, 0, 0};
            for (int row = std::max(y - 1, 0); row <= std::min(y + 1, height - 1); ++row)
                for (int column = std::max(x - 1, 0); column <= std::min(x + 1, width - 1); ++column)
                {
                    const uint8_t* const near = rgba + (size_t(row) * size_t(width) + size_t(column)) * 4;
                    for (int i = 0; i < 3; ++i)
                        sum[i] += near[i] * near[3];
                    sum[3] += near[3];
                }
            for (int i = 0; i < 3; ++i)
                pixel[i] = static_cast<uint8_t>(sum[3] ? sum[i] / sum[3] : 0);
            pixel[3] = sum[3] ? rim : 0;
        }
    return spread;
}

/// The picture's border goes on beyond it.
Block blockAt(const std::vector<uint8_t>& rgba, int width, int height, int left, int top)
{
    Block block;
    for (int y = 0; y < 4; ++y)
        for (int x = 0; x < 4; ++x)
        {
            const auto row = size_t(std::min(top + y, height - 1));
            const auto column = size_t(std::min(left + x, width - 1));
            const uint8_t* const pixel = &rgba[(row * size_t(width) + column) * 4];
            block.pixels[y][x] = {pixel[0], pixel[1], pixel[2]};
            block.weights[y][x] = pixel[3];
        }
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
    const std::vector<uint8_t> colors = spreadColors(rgba, width, height);
    std::map<Block, uint64_t> known; // large areas are of one colour
    for (int top = 0; top < height; top += 4)
        for (int left = 0; left < width; left += 4)
        {
            const auto [block, isNew] = known.try_emplace(blockAt(colors, width, height, left, top));
            if (isNew)
                block->second = encodeBlock(block->first);
            append(plain, block->second, 8);
        }
    for (int64_t i = 0; i < int64_t(width) * height; ++i)
        plain += static_cast<char>(rgba[i * 4 + 3]);

    uLongf size = compressBound(plain.size());
    std::string packed(size, '\0');
    compress2(reinterpret_cast<Bytef*>(packed.data()), &size, reinterpret_cast<const Bytef*>(plain.data()),
              plain.size(), Z_BEST_COMPRESSION);
    packed.resize(size);
    return packed;
}
