#pragma once

#include "Game/FarmScene/SceneType.h"

class GameMap;
class HUDLayer;

// The farm that the player sees. An object's own map is mapOf(object).

/// Null while there is none, as the next one.
GameMap* mapOnScreen();
HUDLayer* hudOnScreen();
SceneType currentScene();
/// The player's or a neighbour's.
bool isOnHomeFarm();
bool isOnSecondFarm();
