#pragma once

#include "Engine/Base/Object.h"

namespace engine
{
class AnimationManager;
class Node;
}

/// Adds a layout to a panel, in the middle of the window, and fitted to the screen unless it was drawn in points. The
/// panel gets the layout's members and buttons. Null when the layout can't be loaded.
engine::Node* addPanelLayout(engine::Node& panel, const char* file, engine::Ref<engine::AnimationManager>& animations,
                             bool isFitted = true);
