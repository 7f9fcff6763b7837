/*
 * Changes opacity and scale across node trees and offers small helpers for sprites and textures.
 * The three recursive methods share walk(), which visits parents before their children and lets
 * the callback decide whether to go deeper. The callbacks find out by dynamic_cast what a node can
 * do, so mixed trees are fine and a null root does nothing.
 */
#include "Framework/Graphics/CGraphicsUtil.h"

#include "Engine/Action/Fade.h"
#include "Engine/Base/Array.h"
#include "Engine/Menu/MenuItemImage.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/Texture.h"
#include "Engine/Render/TextureCache.h"
#include "Engine/Scene/Director.h"

#include <deque>

namespace Zentik
{
namespace
{
/// Calls the function for a node and what lies below it, level by level. False leaves out what lies below.
template <class F> void walk(engine::Node* root, F function)
{
    // Holds plain pointers to nodes not yet visited, so a callback must not remove nodes from the
    // tree.
    std::deque<engine::Node*> waiting;
    if (root)
        waiting.push_back(root);
    // The front node is popped only after the loop body, also on continue, so front() means the
    // same node throughout one pass.
    for (; !waiting.empty(); waiting.pop_front())
    {
        if (!function(waiting.front()))
            continue;
        for (engine::Object* const child : *waiting.front()->getChildren())
            waiting.push_back(static_cast<engine::Node*>(child));
    }
}
}

void CGraphicsUtil::RecursiveFadeIn(engine::Node* node, float duration)
{
    walk(node,
         [duration](engine::Node* each)
         {
             auto* const colored = dynamic_cast<engine::ColorProtocol*>(each);
             if (!colored)
                 return true;
             // Read before it is set to 0, since the fade has to end at this value.
             const uint8_t opacity = colored->getOpacity();
             colored->setOpacity(0);
             each->runAction(engine::FadeTo::create(duration, opacity));
             return false;
         });
}

void CGraphicsUtil::setRecursiveOpacity(engine::Node* node, unsigned char opacity)
{
    walk(node,
         [opacity](engine::Node* each)
         {
             if (auto* const colored = dynamic_cast<engine::ColorProtocol*>(each))
                 colored->setOpacity(opacity);
             return true;
         });
}

void CGraphicsUtil::setRecursiveScale(engine::Node* node, float sx, float sy)
{
    walk(node,
         [sx, sy](engine::Node* each)
         {
             // False for a root without a parent. A sprite on a sprite is not scaled itself, as it
             // already takes on its parent's scale; with a factor of 2 it would otherwise grow by
             // 4.
             const bool isOnSprite = dynamic_cast<engine::Sprite*>(each->getParent());
             if (!isOnSprite && dynamic_cast<engine::Sprite*>(each))
             {
                 each->setScaleX(each->getScaleX() * sx);
                 each->setScaleY(each->getScaleY() * sy);
             }
             if (dynamic_cast<engine::MenuItemImage*>(each))
                 each->setContentSize({each->getContentSize().width * sx, each->getContentSize().height * sy});
             // Cancels the parent's new scale: with sx = 2 a child at x = 10 moves to 5, which the
             // parent draws at 10 again. Neither factor may be 0.
             if (isOnSprite)
                 each->setPosition(each->getPositionX() / sx, each->getPositionY() / sy);
             return true;
         });
}

engine::Size CGraphicsUtil::convertSizeToPixels(const engine::Size& points)
{
    return points * engine::Director::instance()->getContentScaleFactor();
}

float CGraphicsUtil::getScaleValueForSprite(const engine::Sprite*)
{
    return engine::Director::instance()->getContentScaleFactor();
}

void CGraphicsUtil::resetBatchSpriteWithFrame(engine::Sprite* sprite, engine::SpriteFrame* frame)
{
    if (sprite && frame)
        sprite->setDisplayFrame(frame);
}

void CGraphicsUtil::resetTextureWithRect(engine::Sprite* sprite, engine::Texture* texture)
{
    if (!sprite || !texture)
        return;
    sprite->setTexture(texture);
    // Starts at the origin and spans the texture's content size, so the sprite shows the whole
    // picture.
    sprite->setTextureRect({{}, texture->getContentSize()});
}

float CGraphicsUtil::getCachedTextureMemory()
{
    return static_cast<float>(engine::TextureCache::instance()->getUsage());
}
}
