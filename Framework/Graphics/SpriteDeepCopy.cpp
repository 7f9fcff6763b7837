/*
 * Rebuilds a tree of nodes by recursion: each node is created anew according to its type, gets its
 * placement and look, and then has its children sent through the same choice. Copied sprites use
 * the same texture object as their source. Only what is set here explicitly carries over, so a
 * further property needs a line of its own.
 */
#include "Framework/Graphics/SpriteDeepCopy.h"

#include "Engine/Base/Array.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/Texture.h"

namespace
{
void copyPlace(const engine::Node& source, engine::Node& target)
{
    target.setAnchorPoint(source.getAnchorPoint());
    target.setPosition(source.getPosition());
    target.setTag(source.getTag());
    target.setScaleX(source.getScaleX());
    target.setScaleY(source.getScaleY());
    target.setRotation(source.getRotation());
}
}

engine::Node* SpriteDeepCopy::copyNodeChild(engine::Node* node)
{
    // The cast also accepts classes derived from Sprite, which come out as plain sprites.
    if (auto* const sprite = dynamic_cast<engine::Sprite*>(node))
        return copySprite(sprite);
    return copyNode(node);
}

engine::Sprite* SpriteDeepCopy::copySprite(engine::Sprite* sprite)
{
    if (!sprite)
        return nullptr;
    engine::Texture* const texture = sprite->getTexture();
    // A sprite without a texture still gets a copy, so that its children keep their parent and its
    // placement.
    engine::Sprite* const copy =
        texture ? engine::Sprite::create(texture, sprite->getTextureRect(), sprite->isTextureRotated())
                : engine::Sprite::create();
    copyPlace(*sprite, *copy);
    copy->setOpacity(sprite->getOpacity());
    copy->setColor(sprite->getColor());
    copyNodeChildren(sprite, copy);
    return copy;
}

engine::Node* SpriteDeepCopy::copyNode(engine::Node* node)
{
    if (!node)
        return nullptr;
    engine::Node* const copy = engine::Node::create();
    copyPlace(*node, *copy);
    // The anchor is a fraction of this size, so it has no effect on the copy's placement without
    // it.
    copy->setContentSize(node->getContentSize());
    copy->setIgnoreAnchor(node->isIgnoreAnchor()); // menus do
    copyNodeChildren(node, copy);
    return copy;
}

void SpriteDeepCopy::copyNodeChildren(engine::Node* source, engine::Node* target)
{
    if (!source || !target)
        return;
    // Goes through the children in the order of the source, and leaves out one for which no copy
    // comes back.
    for (engine::Object* const child : *source->getChildren())
        if (engine::Node* const copy = copyNodeChild(static_cast<engine::Node*>(child)))
            target->addChild(copy);
}
