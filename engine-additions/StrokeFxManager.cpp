/*
 * Keeps textures in two maps under a key made of font, size and text; clear() drops the references
 * of both.
 */
#include "engine-additions/StrokeFxManager.h"

#include "Engine/Render/Texture.h"

namespace
{
constexpr size_t mostTextures = 256; ///< before those that nobody shows are let go

// The text goes last, so a line break in it can't be taken for a separator.
std::string keyOf(const std::string& font, const std::string& text, int sizeKey)
{
    return font + '\n' + std::to_string(sizeKey) + '\n' + text;
}
}

StrokeFxManager::Textures& StrokeFxManager::texturesOf(int map)
{
    return map == 1 ? m_StrokeFxMap1 : m_StrokeFxMap0;
}

engine::Texture* StrokeFxManager::getTexture(int map, const std::string& font, const std::string& text, int sizeKey)
{
    const Textures& textures = texturesOf(map);
    const auto found = textures.find(keyOf(font, text, sizeKey));
    return found == textures.end() ? nullptr : found->second.get();
}

void StrokeFxManager::addTexture(int map, const std::string& font, const std::string& text, int sizeKey,
                                 engine::Texture* texture)
{
    // The predicate below dereferences each entry, so null must not get into a map.
    if (!texture)
        return;
    Textures& textures = texturesOf(map);
    // A count of 1 is the map's own reference. Textures in use stay, even if that leaves more than
    // 256.
    if (textures.size() >= mostTextures)
        std::erase_if(textures, [](const auto& entry) { return entry.second->getRetainCount() == 1; });
    textures[keyOf(font, text, sizeKey)] = texture;
}

void StrokeFxManager::clear()
{
    m_StrokeFxMap0.clear();
    m_StrokeFxMap1.clear();
}
