/*
 * Packs many small pictures into one square texture and remembers the place of each by name. Until
 * switchMode() the pixels gather in a buffer in memory while the texture is a mere placeholder;
 * switchMode() uploads them, and later pictures go straight into the texture. Each insertion finds
 * room, draws and then records its tile, which getTexture() looks up. clear() starts an empty
 * atlas of a new size but keeps the same texture object and the current mode.
 */
#include "engine-additions/TextureSet.h"

#include "Engine/Files/UserDefaults.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Render/Texture.h"
#include "Engine/Render/TextureCache.h"
#include "Engine/Scene/Configuration.h"
#include "Engine/Scene/Director.h"

#include <algorithm>
#include <cstring>

namespace
{
constexpr int largestSide = 2048;   ///< pixels
constexpr int border = 1;           ///< around each picture, so that filters don't mix neighbours
constexpr int nextSizeModulus = 44; ///< what the scene multiplies its size by after something found no room

engine::Size sizeOf(int width, int height)
{
    return {static_cast<float>(width), static_cast<float>(height)};
}
}

TextureSet* TextureSet::sharedInstance()
{
    // Made on first use and never destroyed, so it can still be reached while the program ends.
    static auto* const only = new TextureSet;
    return only;
}

// The packer is built from m_side, which therefore has to be declared before it.
TextureSet::TextureSet() : m_packer(m_side) {}

engine::PixelFormat TextureSet::getPixelFormat() const
{
    return m_uses16Bits ? engine::PixelFormat::RGBA4444 : engine::PixelFormat::RGBA8888;
}

void TextureSet::clear(int side, bool use16Bits)
{
    if (!m_isAllowed)
        return;
    const int supported = engine::Configuration::instance()->getMaxTextureSize();
    // A reported limit of 4096 gives 2048 and one of 1024 gives 1024; without a usable limit
    // largestSide applies.
    m_maxSide = supported > 0 ? std::min(supported, largestSide) : largestSide;
    m_side = std::clamp(side, 1, m_maxSide);
    m_uses16Bits = use16Bits;
    m_isNotLargeEnough = false;
    std::vector<uint8_t>().swap(m_buffer); // gives the memory back
    // The side and format above must be set by now, as both calls use them. The texture object is
    // refilled and not replaced, so pointers to it stay valid.
    if (m_texture)
        m_isTextureMode ? fillTexture({}) : initPlaceholder();

    // The list is emptied before the loop, so the caches are called with m_loadedNames already
    // clear.
    for (const std::string& name : std::exchange(m_loadedNames, {}))
    {
        if (name.find(".plist") != std::string::npos)
            engine::SpriteFrameCache::instance()->removeFrames(name);
        else if (name.find(".png") != std::string::npos)
            engine::TextureCache::instance()->remove(name);
    }
    // Tiles and packer are reset together; a tile left over would name a place that the packer
    // gives out again.
    m_tiles.clear();
    m_packer.reset(m_side);
}

void TextureSet::switchMode()
{
    if (!m_isAllowed)
        return;
    // With no texture yet there is nothing to upload: the first picture drawn later creates it,
    // already in the new mode.
    if (m_texture && !m_isTextureMode)
        fillTexture(m_buffer);
    std::vector<uint8_t>().swap(m_buffer); // gives the memory back
    m_isTextureMode = true;
}

bool TextureSet::insertImage(const void* pixels, int width, int height, const std::string& name, bool sourceRotated,
                             int channels, int bitsPerComponent)
{
    if (!pixels || !isEnabled() || width <= 0 || height <= 0)
        return false;
    // A name that is already in counts as success, and its first picture stays.
    if (findImage(name))
        return true;
    TextureTile tile;
    // Turning is allowed only in texture mode, because copyToBuffer() copies rows as they are.
    if (!findRoom(width, height, m_isTextureMode, tile))
        return false;
    const size_t count = static_cast<size_t>(width) * static_cast<size_t>(height);
    if (!drawToTexture(inAtlasFormat(pixels, count, channels, bitsPerComponent), tile, sourceRotated))
        return false;
    // Recorded only after drawing, so getTexture() doesn't find a picture whose pixels failed to
    // arrive.
    m_tiles.insert({name, tile});
    return true;
}

bool TextureSet::insertFromSource(const void* pixels, int sourceWidth, int sourceHeight, int x, int y, int width,
                                  int height, const std::string& name, bool sourceRotated, int channels,
                                  int bitsPerComponent)
{
    // Subtracting keeps x + width from overflowing. In a source 100 wide, a part 30 wide may start
    // at 70 at most.
    if (!pixels || x < 0 || y < 0 || width <= 0 || height <= 0 || x > sourceWidth - width || y > sourceHeight - height)
        return false;
    // Three channels take 3 bytes a pixel; four take 2 bytes at 4 bits each, or else 4.
    const size_t pixelBytes = channels == 3 ? 3 : bitsPerComponent == 4 ? 2 : 4;
    const size_t rowBytes = static_cast<size_t>(width) * pixelBytes;
    std::vector<uint8_t> part(rowBytes * static_cast<size_t>(height));
    for (int row = 0; row < height; ++row)
    {
        // For x = 10, y = 2 and a source 100 wide, row 1 starts at pixel 310, which is byte 1240
        // at 4 bytes a pixel.
        const size_t from = static_cast<size_t>(y + row) * static_cast<size_t>(sourceWidth) + static_cast<size_t>(x);
        std::memcpy(&part[static_cast<size_t>(row) * rowBytes], static_cast<const uint8_t*>(pixels) + from * pixelBytes,
                    rowBytes);
    }
    return insertImage(part.data(), width, height, name, sourceRotated, channels, bitsPerComponent);
}

engine::Texture* TextureSet::insertPlistImageBuffer(const void* pixels, int width, int height,
                                                    const std::string& sheetName, int bitsPerComponent)
{
    if (!pixels || !isEnabled() || width <= 0 || height <= 0)
        return nullptr;
    if (containPlist(sheetName))
        return m_texture;
    TextureTile tile;
    // The sheet must not be turned, since insertPlistTile() only shifts its frames.
    if (!findRoom(width, height, false, tile))
        return nullptr;
    const size_t count = static_cast<size_t>(width) * static_cast<size_t>(height);
    if (!drawToTexture(inAtlasFormat(pixels, count, 4, bitsPerComponent), tile, false))
        return nullptr;
    // Holds until the next sheet goes in, so the frames of this one have to be added before that.
    m_sheetPlace = tile.rect.origin;
    addTextureLoadedName(sheetName);
    return m_texture;
}

void TextureSet::insertPlistTile(engine::Rect& rect, const std::string& frameName)
{
    // A frame at (5, 7) of a sheet placed at (101, 1) moves to (106, 8). The caller's rectangle
    // changes too.
    rect.origin += m_sheetPlace;
    m_tiles.insert({frameName, {false, rect}});
}

/// Room for a picture of this size and its border. The first lack of it makes the next atlas larger.
bool TextureSet::findRoom(int width, int height, bool mayRotate, TextureTile& tile)
{
    // A picture of 30 x 50 asks for 32 x 52 and starts one pixel inside that place.
    const auto place = m_packer.insert(width + 2 * border, height + 2 * border, mayRotate);
    if (place)
    {
        tile.rotated = place->rotated;
        // The size stays as given even if the place is turned; drawToTexture() swaps the sides
        // then.
        tile.rect = {{static_cast<float>(place->x + border), static_cast<float>(place->y + border)},
                     sizeOf(width, height)};
        return true;
    }
    // Noted once per atlas, and not at the largest side, where a larger atlas is no option.
    if (!m_isNotLargeEnough && m_side < m_maxSide)
    {
        engine::UserDefaults::instance()->setInt("texSetSize", nextSizeModulus);
        engine::UserDefaults::instance()->flush();
        m_isNotLargeEnough = true;
    }
    return false;
}

bool TextureSet::drawToTexture(std::vector<uint8_t> pixels, const TextureTile& tile, bool sourceRotated)
{
    if (!m_texture)
    {
        m_texture = engine::Ref<engine::Texture>::adopt(new engine::Texture);
        m_isTextureMode ? fillTexture({}) : initPlaceholder();
    }
    if (!m_isTextureMode)
    {
        copyToBuffer(pixels, tile.rect);
        return true;
    }
    auto width = static_cast<int>(tile.rect.size.width);
    auto height = static_cast<int>(tile.rect.size.height);
    if (tile.rotated)
    {
        // What a sheet has turned already is turned back.
        pixels = rotateImage(pixels, width, height, bytesNum(), !sourceRotated);
        // The turned pixels of a 30 x 50 picture cover 50 x 30 in the atlas.
        std::swap(width, height);
    }
    return m_texture->replacePart(pixels.data(), static_cast<int>(tile.rect.origin.x),
                                  static_cast<int>(tile.rect.origin.y), width, height);
}

void TextureSet::copyToBuffer(const std::vector<uint8_t>& pixels, const engine::Rect& rect)
{
    const auto side = static_cast<size_t>(m_side);
    // The first picture gives the buffer its full size, filled with zeros; later calls change
    // nothing, since m_side is fixed until clear() frees the buffer.
    m_buffer.resize(side * side * bytesNum());
    const size_t rowBytes = static_cast<size_t>(rect.size.width) * bytesNum();
    // With a side of 1024 and a place at (1, 1), the first pixel is 1025 and each further row lies
    // 1024 pixels on.
    const size_t first = static_cast<size_t>(rect.origin.y) * side + static_cast<size_t>(rect.origin.x);
    for (size_t row = 0; row < static_cast<size_t>(rect.size.height); ++row)
        std::memcpy(&m_buffer[(first + row * side) * bytesNum()], &pixels[row * rowBytes], rowBytes);
}

/// One empty pixel that stands for the whole square, until switchMode().
void TextureSet::initPlaceholder()
{
    m_texture->initPlaceholder(getPixelFormat(), m_side, m_side);
    m_texture->setPremultipliedAlpha(true);
}

/// No pixels: an empty square.
void TextureSet::fillTexture(const std::vector<uint8_t>& pixels)
{
    const size_t bytes = static_cast<size_t>(m_side) * static_cast<size_t>(m_side) * bytesNum();
    // The temporary vector of zeros lives until the call returns. Pixels that are passed in must
    // fill the whole square.
    m_texture->initWithPixels(pixels.empty() ? std::vector<uint8_t>(bytes).data() : pixels.data(), getPixelFormat(),
                              m_side, m_side, sizeOf(m_side, m_side));
    m_texture->setPremultipliedAlpha(true);
}

engine::Texture* TextureSet::getTexture(const std::string& name, engine::Rect& rect, bool inPixels)
{
    const auto found = m_tiles.find(name);
    if (found == m_tiles.end())
        return nullptr;
    const engine::Rect& place = found->second.rect;
    // Tiles are kept in pixels. At a scale factor of 2, a place at (100, 40) of 30 x 50 is
    // returned as (50, 20) of 15 x 25.
    const float scale = inPixels ? 1 : engine::Director::instance()->getContentScaleFactor();
    rect = {place.origin / scale, place.size / scale};
    // Kept for isRotate() until the next successful lookup. An unknown name changes neither this
    // nor the rectangle.
    m_isRotated = found->second.rotated;
    return m_texture;
}
