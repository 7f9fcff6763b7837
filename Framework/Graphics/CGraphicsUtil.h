#pragma once

#include "Engine/Base/Geometry.h"

namespace engine
{
class Node;
class Sprite;
class SpriteFrame;
class Texture;
}

namespace Zentik
{
/// Fades and scales whole node trees; measures texture memory.
class CGraphicsUtil
{
public:
    /// Fades in, from nothing to their present opacity, the topmost nodes that have one.
    static void RecursiveFadeIn(engine::Node* node, float duration);
    static void setRecursiveOpacity(engine::Node* node, unsigned char opacity);
    /// Scales sprites and sizes image menu items. What lies on a sprite keeps its place on it.
    static void setRecursiveScale(engine::Node* node, float sx, float sy);

    static engine::Size convertSizeToPixels(const engine::Size& points);
    /// The same for every sprite.
    static float getScaleValueForSprite(const engine::Sprite* sprite = nullptr);

    // Do nothing when something is missing.

    static void resetBatchSpriteWithFrame(engine::Sprite* sprite, engine::SpriteFrame* frame);
    static void resetTextureWithRect(engine::Sprite* sprite, engine::Texture* texture);

    /// Megabytes of all loaded textures.
    static float getCachedTextureMemory();
};
}
