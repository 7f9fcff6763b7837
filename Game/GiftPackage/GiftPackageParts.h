#pragma once

namespace engine
{
class AnimationManager;
class Layer;
class Node;
}

// What the panels of gift codes have in common.

/// Dims the screen and puts a layout into the middle of the panel that owns it. Null when there is no such layout.
engine::AnimationManager* addGiftPackageLayout(engine::Layer& panel, const char* layout);
/// Writes a title of two greens into its place. Without a size it has that of the font.
void addGiftPackageTitle(engine::Node* area, const char* key, float size = 0);
