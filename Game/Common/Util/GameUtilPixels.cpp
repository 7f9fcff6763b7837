/*
 * Blurs an image in two passes over its raw bytes. GaussianFilter first makes a table of integer
 * weights, then runs blur along the rows into a buffer of its own and along the columns from there
 * into the destination. As the source is read to its end before the destination is written, both
 * may be the same memory. Pixels have four bytes, and rows follow each other without padding.
 */
#include "Game/Common/Util/GameUtil.h"

#include "Engine/Render/Texture.h"

#include <algorithm>
#include <cmath>

namespace
{
constexpr int channels = 4;

constexpr int largestRadius = 248;
constexpr int unit = 8192; ///< 1 in the weights of the filter

/// For the neighbours from -radius to radius. Together at most one unit.
std::vector<int> bellCurve(int radius)
{
    // Without this case sigma would be 0, and the exponent below 0 / 0, which is not a number.
    if (radius == 0)
        return {unit};
    const double sigma = radius / 3.0;
    std::vector<double> raw;
    double sum = 0;
    for (int offset = -radius; offset <= radius; ++offset)
    {
        raw.push_back(std::exp(-offset * offset / (2 * sigma * sigma)));
        sum += raw.back();
    }
    std::vector<int> weights;
    for (const double weight : raw)
        weights.push_back(static_cast<int>(unit / sum * weight));
    return weights;
}

/// Rows or columns of pixels, by how far their pixels and they themselves lie apart.
struct Lines
{
    int count;
    int length;
    int pixelStep;
    int lineStep;
};

void blur(const unsigned char* source, unsigned char* destination, const Lines& lines, const std::vector<int>& weights)
{
    const int radius = static_cast<int>(weights.size()) / 2;
    for (int line = 0; line < lines.count; ++line)
    {
        const int start = line * lines.lineStep;
        for (int i = 0; i < lines.length; ++i)
        {
            // The largest sum is 255 * 8192 = 2088960, which an int holds easily.
            std::array<int, channels> sums{};
            for (int offset = -radius; offset <= radius; ++offset)
            {
                // The pixels at both ends go on beyond them.
                const int neighbor = std::clamp(i + offset, 0, lines.length - 1);
                const unsigned char* const pixel = source + start + neighbor * lines.pixelStep;
                const int weight = weights[static_cast<size_t>(offset + radius)];
                for (int channel = 0; channel < channels; ++channel)
                    sums[static_cast<size_t>(channel)] += weight * pixel[channel];
            }
            unsigned char* const pixel = destination + start + i * lines.pixelStep;
            for (int channel = 0; channel < channels; ++channel)
                pixel[channel] = static_cast<unsigned char>((unit / 2 + sums[static_cast<size_t>(channel)]) / unit);
        }
    }
}
}

void GameUtil::GaussianFilter(const unsigned char* source, unsigned char* destination, engine::PixelFormat format,
                              int width, int height, int radius)
{
    if (format != engine::PixelFormat::RGBA8888 || width <= 0 || height <= 0)
        return;
    const std::vector<int> weights = bellCurve(std::clamp(radius, 0, largestRadius));
    const int row = width * channels;
    std::vector<unsigned char> rows(static_cast<size_t>(row) * static_cast<size_t>(height));
    blur(source, rows.data(), {height, width, channels, row}, weights);
    // Lines are columns now: neighbours lie a row apart, and the next column starts one pixel
    // further.
    blur(rows.data(), destination, {width, height, row, channels}, weights);
}
