#pragma once

#include "Engine/Base/Object.h"

namespace engine
{
class Node;
class Sprite;
}
class KitchenConfig;
class KitchenController;
class KitchenData;

// What the kitchen's panels share.

namespace kitchen
{
KitchenController& controller();
KitchenConfig& config();
KitchenData& data();
/// From the design to the screen.
float scaled(float length);
}

// Tags of actions that the kitchen's panels wait for before they take touches again.

inline constexpr int panelMoveTag = 191;
inline constexpr int cookAnimationTag = 193;

// Pictures of dishes, materials and tools. They may have to be fetched first.

/// Hides the old picture and gives the path of the new one. Null while it is fetched: then the holder shows a spinner.
const char* requestIcon(engine::Node* holder, const engine::Weak<engine::Sprite>& oldIcon, int itemId, bool seedIcon);
/// Puts a picture into the middle of the holder, in place of the old one and of the spinner. Null when it can't be
/// loaded.
engine::Sprite* replaceIcon(engine::Node* holder, engine::Weak<engine::Sprite>& icon, const char* path);
