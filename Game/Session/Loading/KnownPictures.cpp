/*
 * Keeps a list of the larger pictures from one start to the next and reads them back ahead of
 * need. The constructor loads the list, readNext() takes one picture at a time from its end and
 * holds it, and remember() writes a new list from the texture cache.
 */
#include "Game/Session/Loading/KnownPictures.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Files/Files.h"
#include "Engine/Render/Texture.h"
#include "Engine/Render/TextureCache.h"

#include <algorithm>
#include <sstream>
#include <utility>

using engine::Files;
using engine::TextureCache;

namespace
{
std::string getListPath()
{
    return Files::getWritablePath() + "known_pictures.txt";
}
}

KnownPictures::KnownPictures()
{
    std::string list;
    // Without a list, as at the first start, nothing is left to read and readNext() returns false
    // at once.
    if (!Files::exists(getListPath()) || !Files::read(getListPath(), list))
        return;
    std::istringstream lines(list);
    for (std::string path; std::getline(lines, path);)
        m_paths.push_back(path);
}

bool KnownPictures::readNext()
{
    while (!m_paths.empty())
    {
        const std::string path = std::move(m_paths.back());
        m_paths.pop_back();
        // A new version may do without it, or lie elsewhere.
        if (TextureCache::instance()->get(path) || !Files::exists(path))
            continue;
        if (engine::Texture* const texture = TextureCache::instance()->load(path))
        {
            m_held.emplace_back(texture);
            return true;
        }
    }
    return false;
}

void KnownPictures::remember()
{
    constexpr int smallest = 10000; ///< pixels; others take no time
    std::vector<std::pair<int, std::string>> pictures;
    for (const auto& [path, object] : *TextureCache::instance()->snapshot())
    {
        const auto& texture = static_cast<const engine::Texture&>(*object);
        const int pixels = texture.getPixelsWide() * texture.getPixelsHigh();
        // A picture of 100 by 100 just counts, one of 100 by 99 doesn't.
        if (pixels >= smallest && Files::exists(path))
            pictures.emplace_back(pixels, path);
    }
    // Rising order, since readNext() takes from the end: 1024 by 1024 comes back before 200 by
    // 100.
    std::sort(pictures.begin(), pictures.end());
    std::string list;
    for (const auto& [pixels, path] : pictures)
        list += path + '\n';
    Files::replace(getListPath(), list);
}
