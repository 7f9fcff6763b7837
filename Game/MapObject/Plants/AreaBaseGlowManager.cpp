/*
 * Gives access to the one AreaBaseGlowManager, and holds its sprite methods and a filter function
 * over byte buffers. The sprite methods consist of the NOT_BUILT_YET marker and return null.
 */
#include "Game/MapObject/Plants/AreaBaseGlowManager.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

AreaBaseGlowManager* AreaBaseGlowManager::sharedInstance()
{
    // Made on the first call and shared by the later ones. Callers get a plain pointer to it and
    // must not delete it.
    static Zentik::Lasting<AreaBaseGlowManager> one;
    return one.get();
}

// Null means there is no glow sprite to show; addNewGlowSprite isn't called from here.
engine::Sprite* AreaBaseGlowManager::getGlowSprite(AreaBase*)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Sprite* AreaBaseGlowManager::addNewGlowSprite(AreaBase*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void GaussianFilterSingleChannel(const uint8_t*, uint8_t*, int, int, int)
{
    NOT_BUILT_YET;
}
