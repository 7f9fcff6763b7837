#pragma once

#include "Engine/Base/Object.h"

namespace engine
{
class Sprite;
class Texture;
}

// A still picture of the screen, which stands before a farm while it is exchanged.

/// What the last frame has shown, or what this one has drawn so far. Null when it can't be read.
engine::Ref<engine::Texture> captureScreen();
/// Shows it over the whole window.
engine::Sprite* createScreenCover(engine::Texture* picture);
