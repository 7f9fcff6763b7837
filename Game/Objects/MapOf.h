#pragma once

namespace engine
{
class Node;
}
class AreaBase;
class GameMap;
class GameScene;

/// The scene of the farm to which the object belongs.
GameScene* sceneOf(AreaBase* object);
/// The map and the HUD of that farm. Null while it isn't built.
GameMap* mapOf(AreaBase* object);
engine::Node* hudOf(AreaBase* object);
/// The object was taken up and is put down again, not by the layout editor or a skill.
bool isPutDownByPlayer(AreaBase* object);
