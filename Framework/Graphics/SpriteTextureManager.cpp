/*
 * Loads a picture once for each name and hands out pointers into its map, which stay valid until
 * that name is removed or the map cleared.
 */
#include "Framework/Graphics/SpriteTextureManager.h"

bool SpriteTextureManager::add(const char* name)
{
    SpriteTexture texture;
    if (m_textures.contains(name) || !texture.initFromFile(name))
        return false;
    m_textures.emplace(name, texture);
    return true;
}

void SpriteTextureManager::remove(const char* name)
{
    m_textures.erase(name);
}

SpriteTexture* SpriteTextureManager::query(const char* name)
{
    const auto found = m_textures.find(name);
    return found == m_textures.end() ? &m_empty : &found->second;
}
