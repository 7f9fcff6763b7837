/*
 * Makes outlines for selected areas as sprites, drawn in memory with the AGG library. Both public
 * methods go through tinted(), which looks for a white outline of the wanted size, has it drawn
 * and stored on first use, and returns a coloured copy. Drawing is thus paid for once per size,
 * whatever the colours. Callers must be ready for null, which comes back when the picture can't be
 * made.
 */
#include "Framework/Graphics/SelectBox.h"

#include "Engine/Render/Sprite.h"
#include "Engine/Render/Texture.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/SpriteDeepCopy.h"
#include "Framework/Graphics/rounded_quad.h"

#include <agg2/agg_conv_stroke.h>
#include <agg2/agg_pixfmt_rgba.h>
#include <agg2/agg_rasterizer_scanline_aa.h>
#include <agg2/agg_renderer_scanline.h>
#include <agg2/agg_rendering_buffer.h>
#include <agg2/agg_scanline_u.h>

#include <map>

using namespace engine;

namespace
{
// A tile, in points.
constexpr float tileWidth = 30;
constexpr float tileHeight = 14;

constexpr float lineWidth = 6;
constexpr float frameWidth = 60; ///< pixels, whatever the screen

/// Rounds the lower and the upper corner, by the shorter side in tiles. Pixels.
constexpr float radii[] = {0, 0, 20, 20, 20, 40, 40, 40, 40, 40, 40, 52};

using Extent = std::pair<int, int>;
/// White outlines by size, kept for good.
using Outlines = std::map<Extent, Ref<Sprite>>;

/// Draws a white line and makes a sprite of it. Null when there can be no such picture.
Sprite* drawOutline(int width, int height, agg::rounded_quad& shape, float thickness)
{
    constexpr int largest = 4096;
    // Checked before the pixels are allocated: the largest picture takes 4096 x 4096 x 4 bytes,
    // which is 64 MB.
    if (width <= 0 || height <= 0 || width > largest || height > largest)
        return nullptr;

    constexpr int bytes = 4;
    std::vector<uint8_t> pixels(static_cast<size_t>(width) * static_cast<size_t>(height) * bytes, 255);
    // The stride runs backwards, so that y goes up.
    agg::rendering_buffer buffer(pixels.data(), static_cast<unsigned>(width), static_cast<unsigned>(height),
                                 -width * bytes);
    agg::pixfmt_rgba32_plain format(buffer);
    agg::renderer_base<agg::pixfmt_rgba32_plain> renderer(format);
    // Transparent white and not black: the smoothed edge pixels then differ in alpha only, and a
    // tint leaves no dark rim.
    renderer.clear(agg::rgba8(255, 255, 255, 0));

    agg::conv_stroke<agg::rounded_quad> stroke(shape);
    stroke.width(thickness);
    agg::rasterizer_scanline_aa<> rasterizer;
    rasterizer.add_path(stroke);
    agg::scanline_u8 scanline;
    agg::render_scanlines_aa_solid(rasterizer, scanline, renderer, agg::rgba8(255, 255, 255, 255));

    const Ref<Texture> texture = Ref<Texture>::adopt(new Texture);
    const Size size(static_cast<float>(width), static_cast<float>(height));
    if (!texture->initWithPixels(pixels.data(), PixelFormat::RGBA8888, width, height, size))
        return nullptr;
    return Sprite::create(texture);
}

Sprite* drawDiamond(int width, int height)
{
    const float scale = Director::instance()->getContentScaleFactor();
    const float sum = static_cast<float>(width + height);
    const float difference = static_cast<float>(width - height);
    // Cuts to whole points first and scales after that.
    const auto pixels = [scale](float points) { return static_cast<int>(scale * std::trunc(points)); };
    const int w = pixels(sum * tileWidth / 2 + 2 * lineWidth);
    const int h = pixels(sum * tileHeight / 2 + 2 * lineWidth);

    // The corners sit around the middle of the picture. For 2 x 1 tiles at scale 1 the picture is
    // 57 x 33, and the corners are (21, 6), (51, 20), (36, 27) and (6, 13). That leaves a margin
    // of 6 all round, enough for the half of the line, 3, that lies outside the corners' path.
    const float cx = static_cast<float>(w) / 2;
    const float cy = static_cast<float>(h) / 2;
    const float tx = scale * tileWidth * difference / 4;
    const float ty = scale * tileHeight * sum / 4;
    const float lx = scale * tileWidth * sum / 4;
    const float ly = scale * tileHeight * difference / 4;
    agg::rounded_quad shape(cx - tx, cy - ty, cx + lx, cy + ly, cx + tx, cy + ty, cx - lx, cy - ly, 0);

    // A shorter side of 11 tiles or more takes the last radius, 52; without the limit it would
    // read past the table.
    const int side = std::clamp(std::min(width, height), 0, static_cast<int>(std::size(radii)) - 1);
    const float radius = radii[side];
    shape.radius(radius, static_cast<float>(width) * 0.9f, radius, static_cast<float>(height) * 0.8f);
    return drawOutline(w, h, shape, lineWidth * scale);
}

Sprite* drawFrame(int width, int height)
{
    const float scale = Director::instance()->getContentScaleFactor();
    const auto pixels = [scale](int length)
    { return static_cast<int>(scale * std::trunc(frameWidth / scale + static_cast<float>(length))); };
    agg::rounded_quad shape(0, 0, width, 0, width, height, 0, height, 0);
    return drawOutline(pixels(width), pixels(height), shape, frameWidth);
}

Sprite* tinted(Outlines& outlines, Sprite* (*draw)(int, int), const Extent& size, const Color3B& color,
               unsigned char opacity)
{
    auto outline = outlines.find(size);
    if (outline == outlines.end())
    {
        Sprite* const drawn = draw(size.first, size.second);
        // A failure isn't stored, so the next request for this size tries again.
        if (!drawn)
            return nullptr;
        outline = outlines.emplace(size, drawn).first;
    }
    // The stored outline has to stay white and unshared, or colouring one box would change the
    // others.
    Sprite* const copy = SpriteDeepCopy::copySprite(outline->second);
    copy->setColor(color);
    copy->setOpacity(opacity);
    return copy;
}
}

Sprite* SelectBox::create(int width, int height, const Color3B& color, unsigned char opacity)
{
    // The map is never deleted, so its sprites are not released while the program shuts down.
    static auto* const outlines = new Outlines;
    return tinted(*outlines, drawDiamond, {width, height}, color, opacity);
}

Sprite* SelectBox::createCube(int width, int height, const Color3B& color, unsigned char opacity)
{
    // A map of its own, since sizes are lengths here and not tiles: 2 x 3 means another picture
    // than in create().
    static auto* const outlines = new Outlines;
    return tinted(*outlines, drawFrame, {width, height}, color, opacity);
}
