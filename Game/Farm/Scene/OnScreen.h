#pragma once

#include "Game/Farm/Scene/SceneType.h"

class GameMap;
class HUDLayer;

namespace engine
{
class Node;
}

// The farm that the player sees. An object's own map is mapOf(object).

/// This and the next are null while the farm has none.
GameMap* mapOnScreen();
HUDLayer* hudOnScreen();
SceneType currentScene();
/// The player's or a neighbour's.
bool isOnHomeFarm();
bool isOnSecondFarm();
/// The player arranges the farm in the layout editor, which ends with the map's normal state.
bool isEditingLayout();
/// Whether something on a farm is still before the player's eyes. Ask it before a panel that comes late: by then the
/// player may be elsewhere, or on the way.
bool isPlayerStillAt(const engine::Node& node);
