#pragma once

namespace engine
{
class AnimationManager;
class Layer;
}

// What the panels of gift codes have in common.

/// Dims the screen and puts a layout into the middle of the panel that owns it. Null when there is no such layout.
engine::AnimationManager* addGiftPackageLayout(engine::Layer& panel, const char* layout);
