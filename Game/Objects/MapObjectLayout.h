#pragma once

#include <string>

namespace engine
{
class AnimationManager;
class Node;
class Object;
class Sprite;
struct Point;
struct Rect;
}
class AreaBase;
class AreaData;

/// The layout by which a map object shows itself. Both are null where there is none.
struct MapObjectLayout
{
    engine::Node* root = nullptr;
    engine::AnimationManager* animations = nullptr;
};

/// Loads a layout in the density of the objects on the map.
MapObjectLayout loadMapObjectLayout(const std::string& path, engine::Object* owner);
/// A picture that consists of the layout, which may be null, where the record has its picture.
engine::Sprite* makePictureOf(engine::Node* layout, const AreaData& record);
/// For buildings, which are taller than the tiles they stand on: without the upper and the lower end of their picture.
/// The point is the world's.
bool isOnMiddleOfPicture(const AreaBase& object, const engine::Point& point);
/// The same for buildings that are narrow at the foot and wide above it. The box is the picture's, in the object's
/// space.
bool isOnHouse(const AreaBase& object, const engine::Rect& picture, const engine::Point& point);
