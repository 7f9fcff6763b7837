/*
 * Wraps an endlessly animated sprite in a node, so that the node can be placed as a whole while
 * mirroring and opacity are handed down to the sprite.
 */
#include "Game/Goods/TreeNursery/Butterfly.h"

#include "Engine/Action/Flow.h"
#include "Engine/Action/Frames.h"
#include "Engine/Base/Array.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"

Butterfly* Butterfly::create(engine::Array* frames)
{
    constexpr float secondsPerFrame = 0.1f;
    // Gives null for a missing array or one that doesn't start with a sprite frame.
    auto* const first = frames ? dynamic_cast<engine::SpriteFrame*>(frames->first()) : nullptr;
    Butterfly* const butterfly = first ? engine::make<Butterfly>() : nullptr;
    if (!butterfly)
        return nullptr;
    engine::Sprite* const sprite = engine::Sprite::create(first);
    // At 0.1 seconds a frame, 8 frames make a loop of 0.8 seconds.
    sprite->runAction(engine::RepeatForever::create(engine::Animate::create(frames, secondsPerFrame)));
    butterfly->addChild(sprite);
    butterfly->setAnchorPoint({0.5f, 0.5f});
    // This reference is weak: the sprite lives on as a child of the node, so it must be added
    // first.
    butterfly->m_sprite = sprite;
    return butterfly;
}

void Butterfly::flipX(bool flipped)
{
    m_sprite->setFlipX(flipped);
}

void Butterfly::setOpacity(uint8_t opacity)
{
    ColorNode::setOpacity(opacity);
    // The check covers a call that comes before create has set the sprite.
    if (m_sprite)
        m_sprite->setOpacity(opacity);
}
