#pragma once

#include <string>

namespace engine
{
class AnimationManager;
class Node;
class Object;
struct Point;
}
class AreaBase;

/// The layout by which a map object shows itself. Both are null where there is none.
struct MapObjectLayout
{
    engine::Node* root = nullptr;
    engine::AnimationManager* animations = nullptr;
};

/// Loads a layout in the density of the objects on the map.
MapObjectLayout loadMapObjectLayout(const std::string& path, engine::Object* owner);
/// For buildings, which are taller than the tiles they stand on: without the upper and the lower end of their picture.
/// The point is the world's.
bool isOnMiddleOfPicture(const AreaBase& object, const engine::Point& point);
