/*
 * Applies a change to a node and everything below it, and answers questions about where a node
 * ends up on screen. The recursive setters pass a small lambda to forTree, or to forColored when
 * only nodes with colour and opacity count; both accept a null root and then do nothing. The
 * world-space getters walk the other way, from the node up to the root.
 */
#include "Game/UI/Fx/FX.h"

#include "Engine/Action/Fade.h"
#include "Engine/Base/Array.h"
#include "Engine/Menu/MenuItemImage.h"
#include "Engine/Render/ShaderCache.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/Texture.h"
#include "Engine/Scene/Director.h"

using engine::Node;
using engine::Sprite;

namespace
{
/// Calls with the node and all below it, parents first.
template <class F> void forTree(Node* node, const F& call)
{
    if (!node)
        return;
    call(node);
    // This runs over the live child list, so a callback must not add or remove children.
    for (engine::Object* const child : *node->getChildren())
        forTree(static_cast<Node*>(child), call);
}

/// The same with those that have colour and opacity.
template <class F> void forColored(Node* node, const F& call)
{
    forTree(node,
            [&call](Node* each)
            {
                // Nodes without colour are skipped themselves, but their children are still
                // visited.
                if (auto* const colored = dynamic_cast<engine::ColorProtocol*>(each))
                    call(*each, *colored);
            });
}
}

void FX::setRecursiveOpacity(Node* node, uint8_t opacity)
{
    forColored(node, [opacity](Node&, engine::ColorProtocol& colored) { colored.setOpacity(opacity); });
}

void FX::setRecursiveScale(Node* node, float scaleX, float scaleY)
{
    forTree(node,
            [scaleX, scaleY](Node* each)
            {
                // A node inside a sprite already inherits that sprite's scale, so scaling it again
                // would count the factor twice.
                const bool isInSprite = dynamic_cast<Sprite*>(each->getParent());
                if (dynamic_cast<Sprite*>(each) && !isInSprite)
                {
                    each->setScaleX(each->getScaleX() * scaleX);
                    each->setScaleY(each->getScaleY() * scaleY);
                }
                const engine::Size& size = each->getContentSize();
                // A menu item is resized through its content size, while its scale is left alone.
                if (dynamic_cast<engine::MenuItemImage*>(each))
                    each->setContentSize({size.width * scaleX, size.height * scaleY});
                // Cancels the parent's new scale for the offset: at factor 2 a child at 10 moves
                // to 5 and still appears 10 away. Both factors must therefore be non-zero.
                if (isInSprite)
                    each->setPosition(each->getPositionX() / scaleX, each->getPositionY() / scaleY);
            });
}

void FX::setRecursiveColor(Node* node, const engine::Color3B& color)
{
    forTree(node,
            [&color](Node* each)
            {
                // Narrower than forColored: other nodes with colour keep theirs.
                if (auto* const sprite = dynamic_cast<Sprite*>(each))
                    sprite->setColor(color);
            });
}

void FX::setRecursiveShader(Node* node, engine::ShaderProgram* program, int)
{
    if (!program)
        return;
    forTree(node,
            [program](Node* each)
            {
                if (dynamic_cast<Sprite*>(each))
                    each->setShaderProgram(program);
            });
}

void FX::resetRecursiveShader(Node* node)
{
    // Puts the standard textured program on the sprites, whatever program they had before.
    setRecursiveShader(node, engine::ShaderCache::instance()->get("ShaderPositionTextureColor"));
}

void FX::setRecursiveShaderOpacity(Node* node, float duration, int opacity)
{
    // The cast keeps only the low eight bits, so 256 would become 0; pass 0 to 255.
    const auto end = static_cast<uint8_t>(opacity);
    forColored(node,
               [duration, end](Node& each, engine::ColorProtocol& colored)
               {
                   // A duration of zero or less applies the value at once, without an action. This
                   // changes the displayed opacity, while recursiveRunFadeTo sets the opacity
                   // itself.
                   if (duration > 0)
                       each.runAction(engine::FadeTo::create(duration, end, true));
                   else
                       colored.setDisplayedOpacity(end);
               });
}

void FX::recursiveRunFadeTo(Node* node, float duration, int opacity)
{
    const auto end = static_cast<uint8_t>(opacity);
    forColored(node,
               [duration, end](Node& each, engine::ColorProtocol& colored)
               {
                   if (duration > 0)
                       each.runAction(engine::FadeTo::create(duration, end));
                   else
                       colored.setOpacity(end);
               });
}

void FX::recursiveStopAllActions(Node* node)
{
    // Stops every action on these nodes, movement included, not just fades.
    forTree(node, [](Node* each) { each->stopAllActions(); });
}

void FX::recursiveSetGrayMode(Node* node, bool on)
{
    // Does not walk the tree itself; only the given node is told.
    if (node)
        node->setGrayMode(on);
}

void FX::getWorldspaceRotation(Node* node, float& rotation)
{
    // Adds to the caller's value, so start it at 0 for the plain sum.
    for (; node; node = node->getParent())
        rotation += node->getRotation();
}

void FX::getWorldspaceScale(Node* node, float& scaleX, float& scaleY)
{
    for (; node; node = node->getParent())
    {
        // Multiplies into the caller's values, so start both at 1.
        scaleX *= node->getScaleX();
        scaleY *= node->getScaleY();
    }
}

void FX::getTexCoordFromSprite(Sprite* sprite, float* coords)
{
    const engine::Texture* const texture = sprite ? sprite->getTexture() : nullptr;
    if (!texture || !coords)
        return;
    const float scale = engine::Director::instance()->getContentScaleFactor();
    const engine::Rect rect = sprite->getTextureRect();
    // The rectangle is in points, so it is scaled to pixels and divided by the texture's size.
    // With x 32, width 64, scale 2 and a texture 256 wide, left is 0.25 and right 0.75.
    const float left = rect.origin.x * scale / static_cast<float>(texture->getPixelsWide());
    const float right = (rect.origin.x + rect.size.width) * scale / static_cast<float>(texture->getPixelsWide());
    const float top = rect.origin.y * scale / static_cast<float>(texture->getPixelsHigh());
    const float bottom = (rect.origin.y + rect.size.height) * scale / static_cast<float>(texture->getPixelsHigh());
    // Four x, y pairs in triangle strip order, bottom edge first; coords needs room for eight
    // floats.
    const float corners[] = {left, bottom, right, bottom, left, top, right, top};
    std::copy(std::begin(corners), std::end(corners), coords);
}

bool FX::isNodeTouched(Node* node, float x, float y)
{
    if (!node)
        return false;
    // The point is relative to the anchor, so the box is shifted by it: width 100 with anchor 0.5
    // spans -50 to 50, edges included. The conversion also undoes scale and rotation, which is why
    // the unscaled content size fits.
    const engine::Point place = node->convertToNodeSpaceAR({x, y});
    const engine::Size& size = node->getContentSize();
    const engine::Point& anchor = node->getAnchorPoint();
    return place.x >= -anchor.x * size.width && place.x <= (1 - anchor.x) * size.width &&
           place.y >= -anchor.y * size.height && place.y <= (1 - anchor.y) * size.height;
}
