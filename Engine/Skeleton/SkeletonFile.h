#pragma once

#include "Engine/Skeleton/SkeletonData.h"

#include <string>
#include <string_view>
#include <unordered_map>

namespace engine
{

/// The pictures of a skeleton by name.
using SkeletonAtlas = std::unordered_map<std::string, SkeletonRegion>;

/// Reads a text atlas and loads the pictures that it names, from its own folder. False when the file is unreadable.
bool readSkeletonAtlas(const std::string& path, SkeletonAtlas& into);

/// Reads a skeleton from JSON; all its lengths are multiplied by `scale`.
/// False for anything that a skeleton may not contain; `problem` then says what.
bool readSkeletonJson(std::string_view json, const SkeletonAtlas& atlas, float scale, SkeletonData& into,
                      std::string& problem);

/// Both files at once. Null when one is missing or broken.
Ref<SkeletonData> loadSkeleton(const std::string& json, const std::string& atlas, float scale);

}
