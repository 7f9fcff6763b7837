#pragma once

#include "Framework/Graphics/SpriteTexture.h"
#include "Library/Util/CSingleton.h"

#include <map>
#include <string>

/// Shares the drawable pictures of the effects by name.
class SpriteTextureManager : public Zentik::CSingleton<SpriteTextureManager>
{
public:
    /// False when the name is known already or has no picture.
    bool add(const char* name);
    void remove(const char* name);
    void clear() { m_textures.clear(); }

    /// Never null: an unknown name gives an empty one. All who ask share it, so they set its look before they draw.
    SpriteTexture* query(const char* name);

private:
    friend class Zentik::CSingleton<SpriteTextureManager>;

    SpriteTexture m_empty;
    std::map<std::string, SpriteTexture> m_textures;
};
