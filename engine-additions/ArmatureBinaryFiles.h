#pragma once

#include <string>

namespace engine
{
class ArmatureAtlas;
class ArmatureSkeleton;
}

// Read binary skeletons and atlases for the engine's armature factory. Each answers an autoreleased object, or null for
// a file that is missing or broken.

engine::ArmatureSkeleton* loadSkeletonFileBin(const std::string& path);
engine::ArmatureAtlas* loadTextureAtlasFileBin(const std::string& path);
