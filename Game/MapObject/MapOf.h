#pragma once

class AreaBase;
class GameMap;

/// The map of the farm to which the object belongs. Null while that farm isn't built.
GameMap* mapOf(AreaBase* object);
