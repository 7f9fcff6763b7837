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
    /// The label's outlines are in map 1. The size key tells texts of different size apart.
    static engine::Texture* getTexture(int map, const std::string& font, const std::string& text, int sizeKey);
    static void addTexture(int map, const std::string& font, const std::string& text, int sizeKey,
                           engine::Texture* texture);
    static void clear();

private:
    using Textures = std::map<std::string, engine::Ref<engine::Texture>>;
    static Textures& texturesOf(int map);

    // Never destroyed: at the end of the program there is no surface left to free textures on.
    static inline Textures& m_StrokeFxMap0 = *new Textures;
    static inline Textures& m_StrokeFxMap1 = *new Textures;
};
