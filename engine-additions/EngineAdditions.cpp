/*
 * Hands the engine the game's texture hooks, the readers for binary armatures and a cache for
 * layouts.
 */
#include "engine-additions/EngineAdditions.h"

#include "Engine/Layout/LayoutReader.h"
#include "Engine/Render/TextureCache.h"
#include "Engine/Skeleton/ArmatureFactory.h"
#include "engine-additions/ArmatureBinaryFiles.h"
#include "engine-additions/NodeClone.h"
#include "engine-additions/TextureHooks.h"

void installEngineAdditions()
{
    // Static, since the layout reader gets only its address and uses it after this call.
    static NodeCloneCache layouts;
    engine::TextureCache::instance()->setExtension(std::make_unique<TextureHooks>());
    engine::ArmatureFactory::instance()->setBinaryReaders(loadSkeletonFileBin, loadTextureAtlasFileBin);
    engine::LayoutReader::setCache(&layouts);
}
