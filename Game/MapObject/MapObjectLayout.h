#pragma once

#include <string>

namespace engine
{
class AnimationManager;
class Node;
class Object;
}

/// The layout by which a map object shows itself. Both are null where there is none.
struct MapObjectLayout
{
    engine::Node* root = nullptr;
    engine::AnimationManager* animations = nullptr;
};

/// Loads a layout in the density of the objects on the map.
MapObjectLayout loadMapObjectLayout(const std::string& path, engine::Object* owner);
