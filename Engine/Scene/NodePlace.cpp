/*
 * Keeps a node's place, size, scale, turn and skew, and converts points between the node and the
 * world. Setters mark the cached transform as dirty through transformChanged(), and
 * getNodeToParentTransform() rebuilds it at the next request. World conversions chain these
 * transforms up the parents, so nothing has to be passed down when an ancestor moves.
 */
#include "Engine/Input/Touch.h"
#include "Engine/Render/GL.h"
#include "Engine/Scene/Node.h"

#include <cmath>
#include <numbers>

namespace engine
{
namespace
{
float radians(float degrees)
{
    return degrees * std::numbers::pi_v<float> / 180;
}
}

// Two caches depend on the fields: m_toParent, and the m_matrix that transformByMatrix() stores.
// Setters call this after writing, since the observer is notified from here.
void Node::transformChanged()
{
    m_transformDirty = true;
    m_matrixDirty = true;
    notifyNodeObserver();
}

void Node::setPosition(const Point& position)
{
    // An unchanged position keeps the cache and doesn't disturb the observer.
    if (position == m_position)
        return;
    m_position = position;
    transformChanged();
}

void Node::setPositionX(float x)
{
    setPosition(Point(x, m_position.y));
}

void Node::setPositionY(float y)
{
    setPosition(Point(m_position.x, y));
}

void Node::setContentSize(const Size& size)
{
    if (size == m_contentSize)
        return;
    m_contentSize = size;
    transformChanged();
}

void Node::setScale(float scale)
{
    m_scaleX = scale;
    m_scaleY = scale;
    transformChanged();
}

void Node::setScaleX(float scale)
{
    m_scaleX = scale;
    transformChanged();
}

void Node::setScaleY(float scale)
{
    m_scaleY = scale;
    transformChanged();
}

void Node::setRotation(float degrees)
{
    m_rotationX = degrees;
    m_rotationY = degrees;
    transformChanged();
}

void Node::setRotationX(float degrees)
{
    m_rotationX = degrees;
    transformChanged();
}

void Node::setRotationY(float degrees)
{
    m_rotationY = degrees;
    transformChanged();
}

void Node::setSkewX(float degrees)
{
    m_skewX = degrees;
    transformChanged();
}

void Node::setSkewY(float degrees)
{
    m_skewY = degrees;
    transformChanged();
}

void Node::setAnchorPoint(const Point& anchor)
{
    if (anchor == m_anchor)
        return;
    m_anchor = anchor;
    transformChanged();
}

Point Node::getAnchorPointInPoints() const
{
    return {m_anchor.x * m_contentSize.width, m_anchor.y * m_contentSize.height};
}

void Node::setIgnoreAnchor(bool ignore)
{
    if (ignore == m_ignoreAnchor)
        return;
    m_ignoreAnchor = ignore;
    transformChanged();
}

Rect Node::getBoundingBox() const
{
    return getNodeToParentTransform().apply(Rect({}, m_contentSize));
}

// Scales first, then skews, then turns, and last shifts so that the anchor lands on its place.
// Size (100, 50), anchor (0.5, 0.5), scale 2 and position (200, 100) give the origin (200, 100) -
// (100, 50) = (100, 50).
AffineTransform Node::getNodeToParentTransform() const
{
    if (!m_transformDirty)
        return m_toParent;

    AffineTransform turn;
    if (m_rotationX != 0 || m_rotationY != 0)
    {
        // Our angles turn clockwise.
        const float x = -radians(m_rotationX);
        const float y = -radians(m_rotationY);
        // The first pair comes from m_rotationY and the second from m_rotationX; equal angles make
        // a plain rotation, 90 degrees giving about {0, -1, 1, 0}.
        turn = {std::cos(y), std::sin(y), -std::sin(x), std::cos(x), 0, 0};
    }
    if (m_skewX != 0 || m_skewY != 0)
        turn = AffineTransform{1, std::tan(radians(m_skewY)), std::tan(radians(m_skewX)), 1, 0, 0}.concatenate(turn);

    const AffineTransform scaled = AffineTransform{m_scaleX, 0, 0, m_scaleY, 0, 0}.concatenate(turn);
    const Point anchor = getAnchorPointInPoints();
    // Ignoring the anchor only affects placing: it is still the fixed point for scale and turn. At
    // scale 1 without turn or skew, m_position is then the content's corner.
    const Point place = m_ignoreAnchor ? m_position + anchor : m_position;
    const Point origin = place - scaled.apply(anchor);
    m_toParent = {scaled.a, scaled.b, scaled.c, scaled.d, origin.x, origin.y};
    m_transformDirty = false;
    return m_toParent;
}

AffineTransform Node::getNodeToWorldTransform() const
{
    AffineTransform toWorld = getNodeToParentTransform();
    // Each step appends the next parent's transform, so the nearest is applied first and the
    // root's last.
    for (const Node* above = getParent(); above; above = above->getParent())
        toWorld = toWorld.concatenate(above->getNodeToParentTransform());
    return toWorld;
}

AffineTransform Node::getWorldToNodeTransform() const
{
    return getNodeToWorldTransform().inverse();
}

Point Node::convertToNodeSpace(const Point& world) const
{
    return getWorldToNodeTransform().apply(world);
}

Point Node::convertToWorldSpace(const Point& inNode) const
{
    return getNodeToWorldTransform().apply(inNode);
}

Point Node::convertToNodeSpaceAR(const Point& world) const
{
    return convertToNodeSpace(world) - getAnchorPointInPoints();
}

Point Node::convertToWorldSpaceAR(const Point& fromAnchor) const
{
    return convertToWorldSpace(fromAnchor + getAnchorPointInPoints());
}

Point Node::convertTouchToNodeSpace(Touch* touch) const
{
    return touch ? convertToNodeSpace(touch->getLocation()) : Point();
}

Point Node::convertTouchToNodeSpaceAR(Touch* touch) const
{
    return touch ? convertToNodeSpaceAR(touch->getLocation()) : Point();
}

void Node::applyTransform() const
{
    gl::multiply(getNodeToParentTransform());
}

void Node::applyAncestorTransforms() const
{
    const Node* const parent = getParent();
    if (!parent)
        return;
    // The recursion multiplies the root's transform first and the parent's last; the node's own is
    // left to the caller.
    parent->applyAncestorTransforms();
    parent->applyTransform();
}

AffineTransform Node::getMatrix() const
{
    // Until transformByMatrix() has run once, the node's own transform stands in.
    return m_hasMatrix ? m_matrix : getNodeToParentTransform();
}

void Node::transformByMatrix(const AffineTransform& parent)
{
    m_matrix = getNodeToParentTransform().concatenate(parent);
    m_hasMatrix = true;
    m_matrixDirty = false;
}
}
