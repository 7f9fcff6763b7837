/*
 * Loads skeletons and atlases through a reader function, checks them and keeps them in two maps by
 * name, from which armatures and single sprites are built. The four load methods differ only in
 * the reader that they hand to keepSkeleton or keepAtlas. Only usable data gets into the maps:
 * skeletons that have settled and atlases whose texture has loaded. Failures are logged and
 * answered with null.
 */
#include "Engine/Skeleton/ArmatureFactory.h"

#include "Engine/Platform/Log.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/Texture.h"
#include "Engine/Render/TextureCache.h"
#include "Engine/Skeleton/ArmatureNode.h"
#include "Engine/Skeleton/ArmatureXml.h"

#include <algorithm>
#include <cmath>

namespace engine
{

ArmatureFactory* ArmatureFactory::instance()
{
    // Never deleted, so the references in its maps are not released while the program shuts down.
    static auto* const factory = new ArmatureFactory;
    return factory;
}

ArmatureNode* ArmatureFactory::create(const std::string& folder, const std::string& name, int mode)
{
    if (mode != 0 && mode != 1)
        return nullptr;
    ArmatureSkeleton* const skeleton = mode == 0 ? loadSkeletonFile(folder + "/skeleton.xml", name)
                                                 : loadSkeletonFileBin(folder + "/skeleton.zkb", name);
    ArmatureAtlas* const atlas = mode == 0 ? loadTextureAtlasFile(folder + "/texture.xml", name)
                                           : loadTextureAtlasFileBin(folder + "/texture.zkb", name);
    // Either pointer may be null here; ArmatureNode::build turns that down.
    return ArmatureNode::create(skeleton, atlas, name);
}

ArmatureSkeleton* ArmatureFactory::loadSkeletonFile(const std::string& path, const std::string& name)
{
    return keepSkeleton(name, path, readArmatureXml);
}

ArmatureAtlas* ArmatureFactory::loadTextureAtlasFile(const std::string& path, const std::string& name)
{
    return keepAtlas(name, path, readArmatureAtlasXml);
}

ArmatureSkeleton* ArmatureFactory::loadSkeletonFileBin(const std::string& path, const std::string& name)
{
    return keepSkeleton(name, path, m_readSkeleton);
}

ArmatureAtlas* ArmatureFactory::loadTextureAtlasFileBin(const std::string& path, const std::string& name)
{
    return keepAtlas(name, path, m_readAtlas);
}

void ArmatureFactory::setBinaryReaders(SkeletonReader skeletons, AtlasReader atlases)
{
    // Until readers are set these are empty, and a binary load of a new name ends in the log line
    // and null.
    m_readSkeleton = std::move(skeletons);
    m_readAtlas = std::move(atlases);
}

ArmatureSkeleton* ArmatureFactory::keepSkeleton(const std::string& name, const std::string& path,
                                                const SkeletonReader& read)
{
    // A known name wins over the path: once "bird" is loaded, a call with another folder still
    // gets the first one and reads no file.
    const auto known = m_skeletons.find(name);
    if (known != m_skeletons.end())
        return known->second;
    ArmatureSkeleton* const skeleton = read ? read(path) : nullptr;
    // The one place where settle is called. It must not run twice, as it would convert local
    // places again; kept skeletons have returned above. One armature that fails rejects the whole
    // skeleton, and the next call reads the file anew.
    if (!skeleton || !std::all_of(skeleton->armatures.begin(), skeleton->armatures.end(),
                                  [](ArmatureData& armature) { return armature.settle(); }))
    {
        logLine(LogLevel::Error, "Armature", "can't use %s", path.c_str());
        return nullptr;
    }
    m_skeletons[name] = skeleton;
    return skeleton;
}

ArmatureAtlas* ArmatureFactory::keepAtlas(const std::string& name, const std::string& path, const AtlasReader& read)
{
    const auto known = m_atlases.find(name);
    if (known != m_atlases.end())
        return known->second;
    ArmatureAtlas* const atlas = read ? read(path) : nullptr;
    if (atlas)
        atlas->texture = TextureCache::instance()->load(atlas->picture);
    if (!atlas || !atlas->texture)
    {
        logLine(LogLevel::Error, "Armature", "can't use %s", path.c_str());
        return nullptr;
    }
    m_atlases[name] = atlas;
    return atlas;
}

void ArmatureFactory::purgeTextureAltas()
{
    // A count of 1 is the map's own reference. A purged atlas is read again on the next load under
    // its name.
    std::erase_if(m_atlases, [](const auto& entry) { return entry.second->getRetainCount() == 1; });
}

void ArmatureFactory::dumpTextureAltas() const {}

Node* ArmatureFactory::createDisplay(const std::string& region, const std::string& atlas, float pivotX, float pivotY)
{
    const auto found = m_atlases.find(atlas);
    if (found == m_atlases.end())
        return nullptr;
    Point pivot(pivotX, pivotY);
    const auto skeleton = m_skeletons.find(atlas);
    // One NaN is enough to have both coordinates replaced.
    if ((std::isnan(pivotX) || std::isnan(pivotY)) && skeleton != m_skeletons.end())
        pivot = skeleton->second->pivots[region];
    return createDisplay(region, *found->second, pivot);
}

Node* ArmatureFactory::createDisplay(const std::string& region, const ArmatureAtlas& atlas, const Point& pivot)
{
    const auto found = atlas.regions.find(region);
    // Empty regions are turned down because the anchor is divided by their size.
    if (found == atlas.regions.end() || found->second.size.width <= 0 || found->second.size.height <= 0)
        return nullptr;
    const Size& size = found->second.size;
    Sprite* const display = Sprite::create(SpriteFrame::create(atlas.texture, found->second, false, {}, size));
    display->setCascadeOpacity(true);
    // The pivot counts from the top and the anchor from the bottom: a region of 32 by 16 with the
    // pivot (5, 4) gets the anchor (0.15625, 0.75).
    display->setAnchorPoint({pivot.x / size.width, (size.height - pivot.y) / size.height});
    return display;
}

}
