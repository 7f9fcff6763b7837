/*
 * Copies, measures and creates nodes, and answers questions scripts ask about them. The copy
 * functions rebuild a tree recursively and drop any branch whose root they can't copy. Measuring
 * walks the visible tree, carrying scale and offset down, and widens a shared set of limits that
 * getCCNodeSize turns into a size and a centre. The remaining functions are thin wrappers that
 * mostly return a neutral value for null, so scripts needn't check first.
 */
#include "Game/Common/Util/GameUtil.h"

#include "Engine/Base/Array.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/ClippingNode.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/Texture.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/View.h"
#include "Engine/Skeleton/SkeletonAnimation.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/SelectBox.h"

#include <algorithm>
#include <typeinfo>

using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
void copyFlips(const Sprite& from, Sprite& to)
{
    to.setFlipX(from.isFlipX());
    to.setFlipY(from.isFlipY());
}

/// Null for what isn't copied.
Node* copyWithoutPlace(const Node& node)
{
    // Compares the exact type, so a subclass of Node isn't silently reduced to an empty Node. It
    // goes on to the Sprite test or is refused.
    if (typeid(node) == typeid(Node))
        return Node::create();
    const auto sprite = dynamic_cast<const Sprite*>(&node);
    // A label that is also a Sprite is refused here, before its current frame could be copied as a
    // plain picture.
    if (!sprite || dynamic_cast<const engine::Label*>(sprite))
        return nullptr;
    Sprite* const copy = Sprite::create(sprite->getDisplayFrame());
    if (!copy)
        return nullptr;
    copy->setColor(sprite->getColor());
    copy->setOpacity(sprite->getOpacity());
    copyFlips(*sprite, *copy);
    return copy;
}

/// What isn't a picture of its own only places its children.
bool isPicture(const Node& node)
{
    // A skeleton counts without a texture check, as its size is taken from its bounding box.
    if (dynamic_cast<const engine::SkeletonAnimation*>(&node))
        return true;
    const auto sprite = dynamic_cast<const Sprite*>(&node);
    const engine::Texture* const texture = sprite ? sprite->getTexture() : nullptr;
    // Both sides must exceed one pixel, so a 1 by 1 texture, or one of 1 by 50, adds nothing to
    // the measured area.
    return texture && texture->getPixelsWide() > 1 && texture->getPixelsHigh() > 1;
}

// Returns the first sequence with that name, or null when there is none. Both callers use the
// pointer at once and don't keep it.
const engine::AnimationManager::Sequence* findTimeline(const engine::AnimationManager* manager, const char* name)
{
    if (!manager || !name)
        return nullptr;
    const auto& sequences = manager->getSequences();
    const auto found = std::ranges::find(sequences, name, &engine::AnimationManager::Sequence::name);
    return found == sequences.end() ? nullptr : &*found;
}
}

// Copies and measures

Sprite* GameUtil::deepCopyFromSprite(Sprite* sprite, bool full)
{
    // Also ends the recursion: a child that isn't a Sprite arrives as null and yields null.
    Sprite* const copy = sprite ? Sprite::create(sprite->getDisplayFrame()) : nullptr;
    if (!copy)
        return nullptr;
    copy->setPosition(sprite->getPosition());
    copy->setAnchorPoint(sprite->getAnchorPoint());
    // Without full, the copy keeps just the frame, position and anchor, and everything else stays
    // at a new sprite's defaults. The flag is passed on to the children.
    if (full)
    {
        copy->setColor(sprite->getColor());
        copy->setOpacity(sprite->getOpacity());
        copy->setVisible(sprite->isVisible());
        copyFlips(*sprite, *copy);
        copy->setScaleX(sprite->getScaleX());
        copy->setScaleY(sprite->getScaleY());
        copy->setTag(sprite->getTag());
        copy->setZOrder(sprite->getZOrder());
    }
    // A child that isn't a Sprite is left out together with everything below it, even if there are
    // sprites further down.
    for (engine::Object* const child : *sprite->getChildren())
        if (Sprite* const childCopy = deepCopyFromSprite(dynamic_cast<Sprite*>(child), full))
            copy->addChild(childCopy);
    return copy;
}

Node* GameUtil::deepCopyFromNode(Node* node)
{
    // Picks the kind of node and its colours; the placement shared by all nodes is copied below.
    // Null here drops the whole branch.
    Node* const copy = node ? copyWithoutPlace(*node) : nullptr;
    if (!copy)
        return nullptr;
    copy->setPosition(node->getPosition());
    copy->setContentSize(node->getContentSize());
    copy->setAnchorPoint(node->getAnchorPoint());
    copy->setScaleX(node->getScaleX());
    copy->setScaleY(node->getScaleY());
    copy->setRotationX(node->getRotationX());
    copy->setRotationY(node->getRotationY());
    copy->setTag(node->getTag());
    copy->setZOrder(node->getZOrder());
    copy->setVisible(node->isVisible());
    for (engine::Object* const child : *node->getChildren())
        if (Node* const childCopy = deepCopyFromNode(static_cast<Node*>(child)))
            copy->addChild(childCopy);
    return copy;
}

const char* GameUtil::getNodeType(engine::Object* object)
{
    // Asked before Sprite, so that a nine-slice which is also a Sprite still gets the more
    // specific name. A null object fails every cast and ends up as "Node".
    if (dynamic_cast<engine::NineSliceSprite*>(object))
        return "NineSliceSprite";
    if (dynamic_cast<Sprite*>(object))
        return "Sprite";
    if (dynamic_cast<engine::Menu*>(object))
        return "Menu";
    return dynamic_cast<engine::MenuItemSprite*>(object) ? "MenuItemSprite" : "Node";
}

// Widens the limits passed in and never resets them, so the caller must start them off inverted.
// Note that maxY comes before minY. Rotation plays no part in the result.
void GameUtil::getCCNodeBounds(Node* node, float& minX, float& maxX, float& maxY, float& minY, float scaleX,
                               float scaleY, float offsetX, float offsetY)
{
    // A hidden node takes its whole subtree out of the measurement.
    if (!node || !node->isVisible())
        return;
    const auto skeleton = dynamic_cast<engine::SkeletonAnimation*>(node);
    const Size size = skeleton ? skeleton->getBoundingBox().size : node->getContentSize();
    const Point anchor = node->isIgnoreAnchor() ? Point() : node->getAnchorPoint();
    const float ownScaleX = node->getScaleX() * scaleX;
    const float ownScaleY = node->getScaleY() * scaleY;
    // At x 10 with scale 2, width 40 and anchor 0.5, and nothing inherited, left is 10 - 2 * 0.5 *
    // 40 = -30 and the right edge is -30 + 80 = 50.
    const float left = node->getPositionX() * scaleX + offsetX - ownScaleX * anchor.x * size.width;
    const float bottom = node->getPositionY() * scaleY + offsetY - ownScaleY * anchor.y * size.height;
    if (isPicture(*node))
    {
        minX = std::min(minX, left);
        maxX = std::max(maxX, left + ownScaleX * size.width);
        minY = std::min(minY, bottom);
        maxY = std::max(maxY, bottom + ownScaleY * size.height);
    }
    // Children are placed from this node's lower left corner in its scale: with left at -30 and
    // scale 2, a child at x 5 lands at -20.
    for (engine::Object* const child : *node->getChildren())
        getCCNodeBounds(static_cast<Node*>(child), minX, maxX, maxY, minY, ownScaleX, ownScaleY, left, bottom);
}

Size GameUtil::getCCNodeSize(Node* node, Point& centre)
{
    centre = {};
    if (!node)
        return {};
    // The limits start inverted, so the first picture found replaces all four. This works for
    // coordinates within 10000 of the origin.
    constexpr float farAway = 10000;
    float minX = farAway;
    float minY = farAway;
    float maxX = -farAway;
    float maxY = -farAway;
    const Point position = node->getPosition();
    // Measures as if the node stood at its parent's origin, then puts it back. Limits of -30 and
    // 50 give a width of 80 and a centre of 10.
    node->setPosition(0, 0);
    getCCNodeBounds(node, minX, maxX, maxY, minY, 1, 1, 0, 0);
    node->setPosition(position);
    centre = {(minX + maxX) / 2, (minY + maxY) / 2};
    return {maxX - minX, maxY - minY};
}

void GameUtil::setHideRecursive(Node* node, bool hidden)
{
    if (!node)
        return;
    node->setHide(hidden);
    for (engine::Object* const child : *node->getChildren())
        setHideRecursive(static_cast<Node*>(child), hidden);
}

void GameUtil::setRotationX(Node* node, float angle)
{
    if (node)
        node->setRotationX(angle);
}

void GameUtil::setRotationY(Node* node, float angle)
{
    if (node)
        node->setRotationY(angle);
}

// New nodes

Sprite* GameUtil::getSpriteFromID(int id)
{
    // The number is the file name: 42 loads Resources/42.png.
    return Sprite::create("Resources/" + std::to_string(id) + ".png");
}

Sprite* GameUtil::createSelectBox(int width, int height, const engine::Color3B& color, unsigned char opacity)
{
    return SelectBox::create(width, height, color, opacity);
}

Sprite* GameUtil::createSelectCube(int width, int height, const engine::Color3B& color, unsigned char opacity)
{
    return SelectBox::createCube(width, height, color, opacity);
}

engine::ClippingNode* GameUtil::createClippingNode(Node* stencil, float alphaThreshold, bool inverted)
{
    engine::ClippingNode* const clipper = engine::ClippingNode::create(stencil);
    clipper->setAutoBatchEnabled(false);
    clipper->setCanAddToBatch(false);
    clipper->setAlphaThreshold(alphaThreshold);
    clipper->setInverted(inverted);
    return clipper;
}

// What scripts ask of nodes

bool GameUtil::containsTimeline(engine::AnimationManager* manager, const char* name)
{
    return findTimeline(manager, name);
}

float GameUtil::getDurationOfTimeline(engine::AnimationManager* manager, const char* name)
{
    const auto timeline = findTimeline(manager, name);
    // 0 can also be the length of an existing timeline; containsTimeline tells the two apart.
    return timeline ? timeline->duration : 0;
}

void GameUtil::setSkeletonAnimationHandler(engine::SkeletonAnimation* animation, int kind, int handler)
{
    using Animation = engine::SkeletonAnimation;
    // The position in this table is the kind that scripts pass: 0 start, 1 interrupt, 2 end, 3
    // dispose, 4 complete, 5 event. Reordering it would attach handlers to the wrong events.
    constexpr void (Animation::*setters[])(int) = {
        &Animation::setStartListenerScriptHandler,    &Animation::setInterruptListenerScriptHandler,
        &Animation::setEndListenerScriptHandler,      &Animation::setDisposeListenerScriptHandler,
        &Animation::setCompleteListenerScriptHandler, &Animation::setEventListenerScriptHandler};
    // The range check guards the table lookup, so a kind of -1 or 6 is ignored.
    if (animation && kind >= 0 && kind < static_cast<int>(std::size(setters)))
        (animation->*setters[kind])(handler);
}

Node* GameUtil::getSpineSlotNode(engine::SkeletonAnimation* animation, const char* slot)
{
    if (!animation || !slot)
        return nullptr;
    // Brings the map up to date first, because the lookup that follows relies on it.
    animation->updateSlotNodeMap();
    return animation->findSlotNode(slot);
}

Size GameUtil::getSpineSlotSize(engine::SkeletonAnimation* animation, const char* slot)
{
    return animation && slot ? animation->getSlotSize(slot) : Size();
}

engine::Color3B GameUtil::getCCScale9Color(engine::NineSliceSprite* sprite)
{
    return sprite ? sprite->getColor() : engine::Color3B{255, 255, 255};
}

Sprite* GameUtil::getCCScale9Image(engine::NineSliceSprite* sprite)
{
    return sprite ? Sprite::create(sprite->getSpriteFrame()) : nullptr;
}

engine::Rect GameUtil::getScale9Rect(engine::NineSliceSprite* sprite)
{
    return sprite ? sprite->getSpriteRect() : engine::Rect();
}

void GameUtil::setForceConvert8888To4444(bool)
{
    engine::Texture::forceConvert8888To4444 = false;
}

bool GameUtil::getForceConvert8888To4444()
{
    return engine::Texture::forceConvert8888To4444;
}

float GameUtil::getGraphicScale()
{
    const engine::View* const view = engine::Director::instance()->getView();
    // Takes the larger axis: scales of 1.5 and 1.2 give 1.5. Without a view the result is 1, so
    // callers can still multiply or divide by it.
    return view ? std::max(view->getScaleX(), view->getScaleY()) : 1;
}
