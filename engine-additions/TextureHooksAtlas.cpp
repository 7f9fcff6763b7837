/*
 * Connects the engine's picture loading with the shared TextureSet. Pictures and sheets of up to
 * 40000 pixels are copied into the atlas while it is enabled, and their names are noted so that
 * TextureSet::clear() can drop them from the engine's caches. Later lookups get the atlas texture
 * with a rectangle and a turn flag. A sheet that can't go in disables the atlas.
 */
#include "Engine/Render/Image.h"
#include "Engine/Render/ShaderProgram.h"
#include "Engine/Render/Texture.h"
#include "engine-additions/PkmzManager.h"
#include "engine-additions/TextureHooks.h"
#include "engine-additions/TextureSet.h"

namespace
{
// 200 x 200 still fits, 201 x 200 doesn't.
constexpr int mostPixels = 40000; ///< larger pictures get a texture of their own

TextureSet& atlas()
{
    return *TextureSet::sharedInstance();
}

bool isSmall(const engine::Image& image)
{
    // Widened first, as the product of two large sides could overflow an int.
    return int64_t(image.getWidth()) * image.getHeight() <= mostPixels;
}

int channelsOf(const engine::Image& image)
{
    return image.hasAlpha() ? 4 : 3;
}
}

engine::Texture* TextureHooks::findPart(const std::string& path, engine::TexturePart& part)
{
    engine::Texture* const texture = atlas().isEnabled() ? atlas().getTexture(path, part.rect, false) : nullptr;
    if (texture)
    {
        // isRotate() speaks of the latest getTexture(), so it has to be asked before another
        // lookup.
        part.texture = texture;
        part.rotated = atlas().isRotate();
    }
    return texture;
}

bool TextureHooks::insertImage(const std::string& path, engine::Image& image)
{
    if (!atlas().isEnabled() || !isSmall(image) ||
        !atlas().insertImage(image.getPixels(), image.getWidth(), image.getHeight(), path, false, channelsOf(image),
                             image.getBitsPerComponent()))
        return false;
    atlas().addTextureLoadedName(path);
    return true;
}

/// A sheet that doesn't go into the atlas switches it off for the rest of the load.
bool TextureHooks::wantsSheet(const std::string& picture)
{
    if (atlas().isEnabled() && PkmzManager::isPkmzResource(picture))
        atlas().setEnable(false);
    return atlas().isEnabled();
}

bool TextureHooks::insertSheet(const engine::SheetFile& sheet, engine::Image& image,
                               std::vector<engine::TexturePart>& pixelRects)
{
    const auto insertAll = [&]
    {
        for (const engine::SheetFile::Frame& frame : sheet.frames)
        {
            // The sheet holds turned frames on their side.
            const engine::Size& size = frame.rect.size;
            // A frame of 30 x 50 that was turned takes up 50 x 30 in the sheet, and that is the
            // area to copy.
            const auto width = static_cast<int>(frame.rotated ? size.height : size.width);
            const auto height = static_cast<int>(frame.rotated ? size.width : size.height);
            engine::TexturePart part;
            if (!atlas().insertFromSource(image.getPixels(), image.getWidth(), image.getHeight(),
                                          static_cast<int>(frame.rect.origin.x), static_cast<int>(frame.rect.origin.y),
                                          width, height, frame.name, frame.rotated, channelsOf(image),
                                          image.getBitsPerComponent()))
                return false;
            // The rectangle has the size that was inserted, 50 x 30 in the example, so a turned
            // frame is swapped back to 30 x 50 below.
            part.texture = atlas().getTexture(frame.name, part.rect, true);
            if (frame.rotated)
                std::swap(part.rect.size.width, part.rect.size.height);
            // Two turns cancel out: a frame turned in the sheet and again by the atlas stands
            // upright there.
            part.rotated = frame.rotated != atlas().isRotate();
            pixelRects.push_back(part);
        }
        return true;
    };
    // When a later frame fails, pixelRects already holds the earlier ones; they count only if the
    // result is true.
    if (!isSmall(image) || !insertAll())
    {
        atlas().setEnable(false);
        return false;
    }
    atlas().addTextureLoadedName(sheet.path);
    return true;
}

bool TextureHooks::ownsSheet(const std::string& plist)
{
    return atlas().containPlist(plist);
}
