#pragma once

class AreaBase;
class GameMap;

/// The map of the farm to which the object belongs. Null while that farm isn't built.
GameMap* mapOf(AreaBase* object);
/// The object was taken up and is put down again, not by the layout editor or a skill.
bool isPutDownByPlayer(AreaBase* object);
