#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Skeleton/ArmatureData.h"

#include <functional>
#include <map>
#include <string>

namespace engine
{

class ArmatureNode;
class Node;

/// Keeps the skeletons and atlases of armatures by name and builds armatures from them.
class ArmatureFactory
{
public:
    static ArmatureFactory* instance();

    /// Loads "skeleton.xml" and "texture.xml" (mode 0) or "skeleton.zkb" and "texture.zkb" (mode 1) of the folder under
    /// the name, and builds the armature of that name. Null when it can't be built, and for any other mode.
    ArmatureNode* create(const std::string& folder, const std::string& name, int mode);

    /// What is registered under the name already, else what the file holds; null when it is unreadable.
    ArmatureSkeleton* loadSkeletonFile(const std::string& path, const std::string& name);
    ArmatureAtlas* loadTextureAtlasFile(const std::string& path, const std::string& name);
    ArmatureSkeleton* loadSkeletonFileBin(const std::string& path, const std::string& name);
    ArmatureAtlas* loadTextureAtlasFileBin(const std::string& path, const std::string& name);

    /// Who reads binary files; both answer an autoreleased object or null.
    using SkeletonReader = std::function<ArmatureSkeleton*(const std::string& path)>;
    using AtlasReader = std::function<ArmatureAtlas*(const std::string& path)>;
    void setBinaryReaders(SkeletonReader skeletons, AtlasReader atlases);

    /// Forgets the atlases that no armature uses.
    void purgeTextureAltas();
    void dumpTextureAltas();

    /// A sprite of the atlas's region around the pivot, in points from its top left; NaN = the one that the skeleton
    /// of that name gives.
    Node* createDisplay(const std::string& region, const std::string& atlas, float pivotX, float pivotY);

private:
    std::map<std::string, Ref<ArmatureSkeleton>> m_skeletons;
    std::map<std::string, Ref<ArmatureAtlas>> m_atlases;
    SkeletonReader m_readSkeleton;
    AtlasReader m_readAtlas;
};

}
