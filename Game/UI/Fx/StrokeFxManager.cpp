/*
 * Caches textures by key and holds a reference to each. From 256 entries on, adding first drops
 * those that only the map still holds; if all are in use, it grows further.
 */
#include "Game/UI/Fx/StrokeFxManager.h"

#include "Engine/Render/Texture.h"

namespace
{
constexpr size_t mostTextures = 256; ///< before those that nobody shows are let go
}

engine::Texture* StrokeFxManager::getTexture(const std::string& key)
{
    const auto found = m_StrokeFxMap0.find(key);
    return found == m_StrokeFxMap0.end() ? nullptr : found->second.get();
}

void StrokeFxManager::addTexture(const std::string& key, engine::Texture* texture)
{
    if (m_StrokeFxMap0.size() >= mostTextures)
        std::erase_if(m_StrokeFxMap0, [](const auto& entry) { return entry.second->getRetainCount() == 1; });
    m_StrokeFxMap0[key] = texture;
}
