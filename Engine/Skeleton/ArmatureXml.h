#pragma once

#include <string>

namespace engine
{

class ArmatureAtlas;
class ArmatureSkeleton;

// Readers of the files that ArmatureFactory shows. Each answers an autoreleased object, or null for a broken file.

ArmatureSkeleton* readArmatureXml(const std::string& path);
ArmatureAtlas* readArmatureAtlasXml(const std::string& path);

}
