/*
 * Finds out what a touch hits and controls who receives touches. Hit tests compare a point with a
 * node's bounding box; the other functions change the dispatcher, walk a tree of nodes, or lay a
 * mask over the running scene. Most accept null and then do nothing or return a default.
 */
#include "Game/Common/Util/GameUtil.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Set.h"
#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scroll/ScrollView.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Objects/AreaBase.h"

using engine::Node;
using engine::Point;

namespace
{
// Shared by blockTouch and unblockTouch, which find the mask by it alone; no other direct child of
// a scene should use this number.
constexpr int touchBlockTag = 1128;
constexpr int touchBlockZOrder = 10;
}

bool GameUtil::nodeContainPoint(Node* node, const Point& point)
{
    return node && node->getBoundingBox().contains(point);
}

bool GameUtil::isTouchedNode(Node* node, int x, int y)
{
    if (!node)
        return false;
    const Point point(static_cast<float>(x), static_cast<float>(y));
    // The bounding box is in the parent's coordinates, so the point is converted to those. A node
    // without a parent is tested with the point as given.
    const Node* const parent = node->getParent();
    return nodeContainPoint(node, parent ? parent->convertToNodeSpace(point) : point);
}

Point GameUtil::touchPoint(engine::Touch* touch)
{
    return touch ? touch->getLocation() : Point();
}

// Takes an arbitrary touch of the set, so the result is only definite for a single finger. Null or
// no touch gives the default point.
Point GameUtil::touchesPoint(engine::Set* touches)
{
    return touches ? touchPoint(static_cast<engine::Touch*>(touches->any())) : Point();
}

bool GameUtil::setSwallowTouchEventEnabled(engine::TouchDelegate* delegate, bool enabled)
{
    engine::TouchHandler* const handler =
        delegate ? engine::Director::instance()->getTouchDispatcher()->findHandler(delegate) : nullptr;
    // A delegate that isn't registered with the dispatcher has no handler, and false tells the
    // caller that nothing was set.
    if (!handler)
        return false;
    handler->setSwallowing(enabled);
    return true;
}

bool GameUtil::setSwallowTouchEventEnabled(engine::Layer* layer, bool enabled)
{
    // The cast selects the overload above; without it this function would call itself without end.
    return setSwallowTouchEventEnabled(static_cast<engine::TouchDelegate*>(layer), enabled);
}

void GameUtil::setTouchDispatcherPrivilegeMode(bool enabled)
{
    engine::Director::instance()->getTouchDispatcher()->setPrivilegeMode(enabled);
}

// Looks at the children only, so a menu passed in as the node is not raised itself. The search
// doesn't go on below a menu that it finds.
void GameUtil::setHighestOrderForMenuRecursive(Node* node)
{
    if (!node)
        return;
    for (engine::Object* const child : *node->getChildren())
    {
        if (const auto menu = dynamic_cast<engine::Menu*>(child))
            menu->setHighestOrder(true);
        else
            setHighestOrderForMenuRecursive(static_cast<Node*>(child));
    }
}

// Includes the node itself. Nothing records which nodes had touch enabled, so the former state
// can't be restored from here.
void GameUtil::recurDisableNodeTouch(Node* node)
{
    if (!node)
        return;
    if (const auto layer = dynamic_cast<engine::Layer*>(node))
        layer->setTouchEnabled(false);
    if (const auto object = dynamic_cast<AreaBase*>(node))
        object->setTouchEnabled(false);
    for (engine::Object* const child : *node->getChildren())
        recurDisableNodeTouch(static_cast<Node*>(child));
}

// The mask belongs to the scene running now. Each call adds another one, and unblockTouch searches
// whichever scene is running then.
void GameUtil::blockTouch()
{
    engine::Scene* const scene = engine::Director::instance()->getRunningScene();
    if (!scene)
        return;
    scene->addChild(MaskLayer::node({0, 0, 0, 0}), touchBlockZOrder, touchBlockTag);
}

void GameUtil::unblockTouch()
{
    if (engine::Scene* const scene = engine::Director::instance()->getRunningScene())
        scene->removeChildByTag(touchBlockTag);
}

void GameUtil::stopScrollViewScrolling(engine::ScrollView* view)
{
    if (view)
        view->stopScrolling();
}

void GameUtil::setCCScrollViewLockedForLua(engine::ScrollView* view, bool locked)
{
    if (view)
        view->setIsLocked(locked);
}

void GameUtil::setScrollViewTouchFix(engine::ScrollView* view, bool enabled)
{
    if (view)
        view->setTouchFix(enabled);
}
