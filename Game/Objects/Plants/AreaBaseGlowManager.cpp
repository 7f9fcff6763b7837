/*
 * Makes a soft glow in the shape of a tree's picture and keeps the sprite by the object's id.
 * getGlowSprite() hands out a known sprite or has addNewGlowSprite() build one: the picture's
 * alpha becomes a mask on a larger canvas, the mask is blurred, and the result fills a texture.
 * The blur works in whole numbers, first along the rows and then along the columns.
 */
#include "Game/Objects/Plants/AreaBaseGlowManager.h"

#include "Engine/Render/Image.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/Texture.h"
#include "Game/Objects/Plants/Tree.h"
#include "Library/Util/Lasting.h"

#include <algorithm>
#include <cstddef>
#include <vector>

namespace
{
constexpr int glowRadius = 10;
constexpr int fullWeight = 8192;

/// Weights that rise to the middle and fall again.
std::vector<int> makeKernel(int radius)
{
    std::vector<int> weights(2 * static_cast<size_t>(radius) + 1);
    // The steps 1, 2 up to radius + 1 and back down to 1 add up to (radius + 1) squared. Radius 1
    // gives 4, and so the weights 2048, 4096 and 2048. Other radii lose fractions: with radius 10
    // the weights add up to 8182 instead of 8192.
    const auto sum = static_cast<float>((radius + 1) * (radius + 1));
    for (int i = 0; i <= 2 * radius; ++i)
        weights[static_cast<size_t>(i)] = static_cast<int>(static_cast<float>(fullWeight) / sum *
                                                           static_cast<float>(std::min(i, 2 * radius - i) + 1));
    return weights;
}

/// Blurs one line whose pixels lie `step` apart. Beyond its ends the line goes on as it ended.
void blurLine(const uint8_t* source, uint8_t* destination, int length, ptrdiff_t step, const std::vector<int>& weights)
{
    // The source and the destination must be different buffers, because a pixel is still read as a
    // neighbour after its own result is written.
    const int radius = static_cast<int>(weights.size() / 2);
    for (int i = 0; i < length; ++i)
    {
        // Starting at half the divisor rounds to the nearest value. It also makes up for the lost
        // fractions: solid 255 with radius 10 gives (8182 * 255 + 4096) / 8192, which is 255
        // again.
        int sum = fullWeight / 2;
        for (int k = 0; k <= 2 * radius; ++k)
            sum += weights[static_cast<size_t>(k)] * source[std::clamp(i - radius + k, 0, length - 1) * step];
        destination[i * step] = static_cast<uint8_t>(sum / fullWeight);
    }
}

/// Where the picture is opaque, on a canvas a quarter wider and higher.
std::vector<uint8_t> makeMask(const engine::Image& picture, int width, int height)
{
    constexpr int bytesPerPixel = 4;
    constexpr int opaque = 128;
    const int w = picture.getWidth();
    const int h = picture.getHeight();
    std::vector<uint8_t> mask(static_cast<size_t>(width) * static_cast<size_t>(height));
    // The shift by an eighth centres the picture and leaves a margin for the glow. A picture of 80
    // by 40 starts at 10, 5 on a canvas of 100 by 50.
    for (int y = 0; y < h; ++y)
        for (int x = 0; x < w; ++x)
            if (picture.getPixels()[(y * w + x) * bytesPerPixel + 3] > opaque)
                mask[static_cast<size_t>((y + h / 8) * width + x + w / 8)] = 255;
    return mask;
}
}

AreaBaseGlowManager* AreaBaseGlowManager::sharedInstance()
{
    static Zentik::Lasting<AreaBaseGlowManager> one;
    return one.get();
}

engine::Sprite* AreaBaseGlowManager::getGlowSprite(AreaBase* object)
{
    // Null counts as unknown, and addNewGlowSprite() answers it with null, as it does any object
    // that isn't a tree.
    const auto known = object ? m_glowSprites.find(object->getId()) : m_glowSprites.end();
    if (known == m_glowSprites.end())
        return addNewGlowSprite(object);
    // A node can have one parent, so the sprite leaves its last one before the caller adds it
    // elsewhere.
    known->second->removeFromParent(false);
    return known->second;
}

engine::Sprite* AreaBaseGlowManager::addNewGlowSprite(AreaBase* object)
{
    auto* const tree = dynamic_cast<Tree*>(object);
    if (!tree)
        return nullptr;
    const engine::Image* const picture = engine::Image::create(tree->getCurrentStateImagePath());
    if (!picture || !picture->hasAlpha())
        return nullptr;

    const int width = picture->getWidth() + picture->getWidth() / 4;
    const int height = picture->getHeight() + picture->getHeight() / 4;
    const std::vector<uint8_t> mask = makeMask(*picture, width, height);
    std::vector<uint8_t> blurred(mask.size());
    GaussianFilterSingleChannel(mask.data(), blurred.data(), width, height, glowRadius);
    std::vector<uint8_t> pixels;
    pixels.reserve(2 * blurred.size());
    // Brightness and alpha get the same value. That is white already multiplied by its alpha, as
    // the texture is told below.
    for (const uint8_t value : blurred)
        pixels.insert(pixels.end(), {value, value});

    const auto texture = engine::Ref<engine::Texture>::adopt(new engine::Texture);
    const engine::Size size(static_cast<float>(width), static_cast<float>(height));
    if (!texture->initWithPixels(pixels.data(), engine::PixelFormat::AI88, width, height, size))
        return nullptr;
    texture->setPremultipliedAlpha(true);
    engine::Sprite* const glow = engine::Sprite::create(texture);
    // Only a finished sprite is kept, so after a failure the next call tries again.
    m_glowSprites[object->getId()] = glow;
    return glow;
}

void GaussianFilterSingleChannel(const uint8_t* source, uint8_t* destination, int width, int height, int radius)
{
    constexpr int largest = 248;
    // Radius 0 leaves a single weight of 8192, which copies the picture unchanged.
    const std::vector<int> weights = makeKernel(std::clamp(radius, 0, largest));
    std::vector<uint8_t> rows(static_cast<size_t>(width) * static_cast<size_t>(height));
    for (int y = 0; y < height; ++y)
        blurLine(source + ptrdiff_t(y) * width, rows.data() + ptrdiff_t(y) * width, width, 1, weights);
    // Neighbours in a column lie one width apart. This pass reads only the finished rows, so the
    // destination may even be the source.
    for (int x = 0; x < width; ++x)
        blurLine(rows.data() + x, destination + x, height, width, weights);
}
