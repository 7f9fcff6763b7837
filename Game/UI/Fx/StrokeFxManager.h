#pragma once

#include "Engine/Base/Object.h"

#include <map>
#include <string>

namespace engine
{
class Texture;
}

/// Keeps the outlines of texts, so that each is drawn only once.
class StrokeFxManager
{
public:
    /// The key tells all that shows in the outline. Null when it isn't kept.
    static engine::Texture* getTexture(const std::string& key);
    static void addTexture(const std::string& key, engine::Texture* texture);

private:
    using Textures = std::map<std::string, engine::Ref<engine::Texture>>;
    // Never destroyed: at the end of the program there is no surface left to free textures on.
    static inline Textures& m_StrokeFxMap0 = *new Textures;
};
