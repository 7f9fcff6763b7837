/*
 * Reads a text atlas line by line into a map from region names to places in textures. A line
 * "picture: file" opens a page, and the region lines after it belong to that page until the next
 * such line. Places are in pixels of the texture that is really loaded, so a page that lies inside
 * a larger texture shifts its regions by its own origin.
 */
#include "Engine/Files/Files.h"
#include "Engine/Platform/Log.h"
#include "Engine/Render/Texture.h"
#include "Engine/Render/TextureCache.h"
#include "Engine/Render/TextureExtension.h"
#include "Engine/Scene/Director.h"
#include "Engine/Skeleton/SkeletonFile.h"

#include <cstdio>
#include <sstream>

namespace engine
{

namespace
{

/// A picture of the atlas, which may itself lie in a larger texture.
struct Page
{
    Ref<Texture> texture;
    Point origin; ///< pixels
};

// When the cache finds the picture inside a larger texture, that texture is used with an offset. A
// part that lies rotated there can't be reached by an offset alone, so the picture is then loaded
// by itself. The part's origin is scaled to pixels: (100, 40) at a content scale of 2 becomes
// (200, 80).
Page loadPage(const std::string& path)
{
    TexturePart part;
    TextureCache* const cache = TextureCache::instance();
    Texture* const texture = cache->load(path, &part);
    if (!part.texture)
        return {texture, {}};
    if (part.rotated)
        return {cache->load(path), {}};
    return {part.texture, part.rect.origin * Director::instance()->getContentScaleFactor()};
}

bool parseRegion(const std::string& text, const Page& page, SkeletonRegion& region)
{
    Rect& pixels = region.pixels;
    char word[16] = "";
    // Four numbers, then perhaps the word "rotated", as in "10, 20, 30, 40, rotated". Any other
    // fifth word fails, and so does a region without a loaded picture before it.
    const int count = std::sscanf(text.c_str(), " %f , %f , %f , %f , %15s", &pixels.origin.x, &pixels.origin.y,
                                  &pixels.size.width, &pixels.size.height, word);
    region.rotated = word == std::string("rotated");
    if (!page.texture || count < 4 || (count == 5 && !region.rotated))
        return false;

    // The size is that of the upright picture; a rotated one takes up the swapped size in the
    // texture. 30 x 40 covers 40 x 30 there, and this is what must fit within the texture's edges.
    const Size lying = region.rotated ? Size(pixels.size.height, pixels.size.width) : pixels.size;
    pixels.origin += page.origin;
    region.texture = page.texture;
    return pixels.size.width > 0 && pixels.size.height > 0 && pixels.origin.x >= 0 && pixels.origin.y >= 0 &&
           pixels.origin.x + lying.width <= static_cast<float>(page.texture->getPixelsWide()) &&
           pixels.origin.y + lying.height <= static_cast<float>(page.texture->getPixelsHigh());
}

}

// Stops at the first line it can't use; the regions read up to then remain in `into`.
bool readSkeletonAtlas(const std::string& path, SkeletonAtlas& into)
{
    const std::string fullPath = Files::fullPath(path);
    std::string bytes;
    if (!Files::read(fullPath, bytes))
    {
        logLine(LogLevel::Error, "Skeleton", "no atlas %s", path.c_str());
        return false;
    }

    const std::string folder = fullPath.substr(0, fullPath.rfind('/') + 1);
    std::istringstream lines(bytes);
    Page page;
    for (std::string line; std::getline(lines, line);)
    {
        // Also drops the "\r" of Windows line ends. isspace is undefined for negative values,
        // hence the cast.
        while (!line.empty() && std::isspace(static_cast<unsigned char>(line.back())))
            line.pop_back();
        // Without a ": " the whole line becomes the name and the value stays empty, which
        // parseRegion refuses.
        const size_t colon = line.find(": ");
        if (line.empty())
            continue;
        const std::string name = line.substr(0, colon);
        const std::string value = colon == std::string::npos ? "" : line.substr(colon + 2);
        SkeletonRegion region;
        if (name == "picture")
            page = loadPage(folder + value);
        else if (parseRegion(value, page, region))
            into[name] = region;
        else
        {
            logLine(LogLevel::Error, "Skeleton", "%s: can't use \"%s\"", path.c_str(), line.c_str());
            return false;
        }
    }
    return true;
}

}
