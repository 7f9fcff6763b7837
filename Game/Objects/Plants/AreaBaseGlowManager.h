#pragma once

#include "Engine/Base/Object.h"

#include <cstdint>
#include <map>

namespace engine
{
class Sprite;
}
class AreaBase;

/// Makes and keeps the soft glow that is shown behind fruit trees.
class AreaBaseGlowManager
{
public:
    static AreaBaseGlowManager* sharedInstance();

    /// One sprite for all trees of an item: it leaves the tree that has it. Null for everything but a tree.
    engine::Sprite* getGlowSprite(AreaBase* object);
    engine::Sprite* addNewGlowSprite(AreaBase* object);

private:
    std::map<int, engine::Ref<engine::Sprite>> m_glowSprites;
};

/// Blurs a picture of one 8-bit channel.
void GaussianFilterSingleChannel(const uint8_t* source, uint8_t* destination, int width, int height, int radius);
