#pragma once

#include "Engine/Base/Color.h"

namespace engine
{
class Sprite;
}

/// Draws the outlines that mark objects on the farm, each size once. Null when there is no picture.
class SelectBox
{
public:
    /// A diamond with round corners around so many tiles.
    static engine::Sprite* create(int width, int height, const engine::Color3B& color, unsigned char opacity);
    /// A rectangular frame.
    static engine::Sprite* createCube(int width, int height, const engine::Color3B& color, unsigned char opacity);
};
