#include "Tests/Play/GuideHand.h"

#include "Engine/Base/Array.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/SpriteFrameCache.h"

using engine::Node;
using engine::Point;
using engine::Sprite;

namespace
{
bool isHand(const Node* node)
{
    const auto* const sprite = dynamic_cast<const Sprite*>(node);
    const engine::SpriteFrame* const hand = engine::SpriteFrameCache::instance()->frame("noviceguide_hand.png");
    return sprite && hand && sprite->getTexture() == hand->getTexture() && sprite->getTextureRect() == hand->getRect();
}
}

Node* findHand(Node* node)
{
    if (!node->isVisible())
        return nullptr;
    Node* found = isHand(node) ? node : nullptr;
    if (const engine::Array* const children = node->getChildren())
        for (engine::Object* const child : *children)
            if (Node* const hand = findHand(static_cast<Node*>(child)))
                found = hand;
    return found;
}

Point getHandTarget(Node& hand)
{
    const engine::Size& size = hand.getContentSize();
    const Point tip = hand.getParent()->convertToWorldSpace(hand.getPosition());
    const Point middle = hand.convertToWorldSpace({size.width / 2, size.height / 2});
    return tip + (tip - middle) * 0.3f;
}
