/*
 * Hands out one shared FarmLoaderSceneLeader and takes its visit, capture and clear calls. The
 * texture getter returns null, so test it before drawing.
 */
#include "Game/Visit/FarmLoaderSceneLeader.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

FarmLoaderSceneLeader* FarmLoaderSceneLeader::sharedInstance()
{
    // Built on the first call and kept for later ones, so callers share one object.
    static Zentik::Lasting<FarmLoaderSceneLeader> one;
    return one.get();
}

void FarmLoaderSceneLeader::visit()
{
    NOT_BUILT_YET;
}

void FarmLoaderSceneLeader::captureBkImage()
{
    NOT_BUILT_YET;
}

void FarmLoaderSceneLeader::clearTexture()
{
    NOT_BUILT_YET;
}

engine::Texture* FarmLoaderSceneLeader::getTexture2D() const
{
    NOT_BUILT_YET;
    return nullptr;
}
