/*
 * Shows part of a larger container node through a view with its own size, clips it and draws
 * scroll bars over it. The container's position is the scroll offset: 0 at the left or lower edge,
 * negative as longer content moves towards its far end. Children and the content size belong to
 * the container, while calls with Layer:: reach the view itself. The bounds come from the view
 * size and the scaled content size; restingOffset() keeps an offset inside them and limited()
 * allows a bounce beyond. A change of either size has to be followed by updateInsets().
 */
#include "Engine/Scroll/ScrollView.h"

#include "Engine/Render/GL.h"
#include "Engine/Render/Primitives.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace engine
{
namespace
{
constexpr Size defaultSize(200, 200);
constexpr float bounceShare = 0.2f; ///< of the view size, beyond the bounds
constexpr float indicatorWidth = 3;
constexpr float shortestIndicator = 10;
}

ScrollView* ScrollView::create()
{
    return create(defaultSize);
}

ScrollView* ScrollView::create(const Size& viewSize, Node* container)
{
    ScrollView* const view = new ScrollView;
    return autoreleased(view, view->initWithViewSize(viewSize, container));
}

ScrollView* ScrollView::create(int touchPriority, bool swallows)
{
    ScrollView* const view = new ScrollView;
    return autoreleased(view, view->initWithViewSize(defaultSize, nullptr, touchPriority, swallows));
}

bool ScrollView::init()
{
    return initWithViewSize(defaultSize);
}

bool ScrollView::initWithViewSize(const Size& viewSize, Node* container, int touchPriority, bool swallows)
{
    if (!Layer::init())
        return false;

    setContainer(container ? container : Node::create());
    setViewSize(viewSize);
    setTouchMode(TouchMode::OneByOne);
    setTouchPriority(touchPriority, swallows);
    setTouchEnabled(true);
    // Cells and buttons ask the view whether it has moved, so it must know of a touch before they do.
    setPreTouchOrder(1);
    return true;
}

// Geometry

void ScrollView::setViewSize(const Size& size)
{
    m_viewSize = size;
    // The view's own setContentSize() would resize the container instead.
    Layer::setContentSize(size);
    updateInsets();
}

void ScrollView::setContentSize(const Size& size)
{
    if (!m_container)
        return;
    // How far the slide's end lies out of bounds, taken before the resize because restingOffset()
    // reads the container's size.
    const Point beyond = m_slideTo - restingOffset(m_slideTo);
    m_container->setContentSize(size);
    updateInsets();
    // Content that shrinks during a slide still lies where that ends.
    const Point rest = restingOffset(m_slideTo);
    // In a view 200 high, content that shrinks from 500 to 300 moves the lowest offset from -300
    // to -100. A slide to -320 then ends at -120, still 20 beyond. Content that grows leaves the
    // end where it is.
    if ((m_slideTo - rest).length() > beyond.length())
        m_slideTo = rest + beyond;
}

const Size& ScrollView::getContentSize() const
{
    return m_container ? m_container->getContentSize() : Layer::getContentSize();
}

Rect ScrollView::getBoundingBox() const
{
    // Uses the view size, since getContentSize() answers with that of the content.
    return getNodeToParentTransform().apply(Rect({}, m_viewSize));
}

void ScrollView::setContainer(Node* container)
{
    if (!container || container == m_container)
        return;
    if (m_container)
        Layer::removeChild(m_container);
    m_container = container;
    // With the anchor in the lower left corner, the position is that corner's place in the view,
    // which the offset bounds rely on.
    container->setAnchorPoint({});
    container->setIgnoreAnchor(false);
    Layer::addChild(container, container->getZOrder(), container->getTag());
    placeContent({});
    updateInsets();
}

Point ScrollView::getContentOffset() const
{
    return m_container ? m_container->getPosition() : Point();
}

Point ScrollView::getMaxContainerOffset() const
{
    return {};
}

Point ScrollView::getMinContainerOffset() const
{
    if (!m_container)
        return {};
    const Size content = m_container->getContentSize();
    // A view 200 wide over content 300 wide at scale 2 gives 200 - 600 = -400. Content shorter
    // than the view gives a positive number, above the maximum of 0.
    return {m_viewSize.width - content.width * m_container->getScaleX(),
            m_viewSize.height - content.height * m_container->getScaleY()};
}

void ScrollView::updateInsets()
{
    const Point bounce = Point(m_viewSize.width, m_viewSize.height) * bounceShare;
    m_maxInset = getMaxContainerOffset() + bounce;
    m_minInset = getMinContainerOffset() - bounce;
}

Point ScrollView::onAxis(const Point& point) const
{
    // Any direction but Horizontal counts as vertical.
    return m_direction == ScrollDirection::Horizontal ? Point(point.x, 0) : Point(0, point.y);
}

Point ScrollView::restingOffset(const Point& offset) const
{
    const Point low = getMinContainerOffset();
    const Point high = getMaxContainerOffset();
    // Content shorter than the view has low above high, which std::clamp() does not allow. It
    // rests at the left, or at the top: 50 high in a view of 200, its offset is 150.
    if (m_direction == ScrollDirection::Horizontal)
        return {low.x > high.x ? high.x : std::clamp(offset.x, low.x, high.x), offset.y};
    return {offset.x, low.y > high.y ? low.y : std::clamp(offset.y, low.y, high.y)};
}

/// As far as the content may go for a moment.
Point ScrollView::limited(const Point& offset) const
{
    const Point rest = restingOffset(offset);
    if (!m_isBounceable)
        return rest;
    // The bounce is 0 across the scroll direction, where the resting offset equals the given one
    // and so passes unchanged. Along it, a view 200 high stops a pull to 70 at 40 when the content
    // rests at 0.
    const Point bounce = onAxis(Point(m_viewSize.width, m_viewSize.height) * bounceShare);
    return {std::clamp(offset.x, rest.x - bounce.x, rest.x + bounce.x),
            std::clamp(offset.y, rest.y - bounce.y, rest.y + bounce.y)};
}

Rect ScrollView::getViewRect() const
{
    return getNodeToWorldTransform().apply(Rect({}, m_viewSize));
}

bool ScrollView::isNodeVisible(Node* node) const
{
    // Compares the boxes in world coordinates, so a node that shows only in part counts too.
    return node && getViewRect().intersects(node->getNodeToWorldTransform().apply(Rect({}, node->getContentSize())));
}

bool ScrollView::isUnclipped(const Node* node, const Point& worldPoint)
{
    // Starts at the parent, so a scroll view passed as the node is not tested against its own
    // bounds. With nested views, the point must lie inside each one that clips.
    for (const Node* above = node->getParent(); above; above = above->getParent())
        if (const ScrollView* const view = dynamic_cast<const ScrollView*>(above))
            if (view->m_isClipping && !Rect({}, view->m_viewSize).contains(view->convertToNodeSpace(worldPoint)))
                return false;
    return true;
}

bool ScrollView::isPulled(const Node* node)
{
    for (const Node* above = node->getParent(); above; above = above->getParent())
        if (const ScrollView* const view = dynamic_cast<const ScrollView*>(above))
            if (view->isTouched() && view->m_hasScrolledY)
                return true;
    return false;
}

// Children

void ScrollView::addChild(Node* child, int z, int tag)
{
    if (m_container)
        m_container->addChild(child, z, tag);
}

void ScrollView::removeChild(Node* child, bool cleanup)
{
    // The container hangs on the view itself, while nodes from addChild() hang in the container.
    if (child && child->getParent() == this)
        Layer::removeChild(child, cleanup);
    else if (m_container)
        m_container->removeChild(child, cleanup);
}

void ScrollView::removeAllChildren(bool cleanup)
{
    // The container itself stays, ready for new children.
    if (m_container)
        m_container->removeAllChildren(cleanup);
}

Node* ScrollView::childByTag(int tag) const
{
    return m_container ? m_container->childByTag(tag) : nullptr;
}

// Drawing

void ScrollView::setupIndicators(bool visible, const Color4B& color)
{
    // False still lets the bars show during scrolling; only a color with alpha 0 hides them
    // altogether.
    m_areIndicatorsAlwaysShown = visible;
    m_indicatorColor = color;
}

void ScrollView::visit()
{
    if (!isShown())
        return;
    if (m_isClipping)
    {
        // Where it is drawn now, which need not be its place in the world.
        const Mat4 matrix = gl::modelView() * Mat4(getNodeToParentTransform());
        const Vec3 corner = matrix.apply({0, 0, 0});
        const Vec3 opposite = matrix.apply({m_viewSize.width, m_viewSize.height, 0});
        // A negative scale swaps the corners, hence the minimum and the absolute size: corners at
        // x 100 and -100 give a start of -100 and a width of 200.
        gl::pushScissor({std::min(corner.x, opposite.x), std::min(corner.y, opposite.y),
                         std::abs(opposite.x - corner.x), std::abs(opposite.y - corner.y)});
    }
    Layer::visit();
    drawIndicators();
    // Popped after the bars, so they are clipped too. m_isClipping must not change while the
    // children are drawn, or push and pop no longer match.
    if (m_isClipping)
        gl::popScissor();
}

void ScrollView::drawIndicators()
{
    const bool isScrolling = m_isTouchMoved || m_motion != Motion::None;
    if (!m_indicatorColor.a || !(m_areIndicatorsAlwaysShown || isScrolling))
        return;

    const Point low = getMinContainerOffset();
    const Point offset = getContentOffset();
    // Length of a bar and its distance from the start, when the content is longer than the view.
    const auto bar = [](float view, float low, float offset)
    {
        // view - low is the content's length. A view of 200 with low at -300 shows 200 of 500, so
        // the bar is 200 * 200 / 500 = 80 long.
        const float length = std::max(shortestIndicator, view * view / (view - low));
        // At offset -150, half of the way, that bar starts at 0.5 * 120 = 60. The clamp keeps it
        // inside the view while the content bounces.
        return std::pair(length, std::clamp(offset / low, 0.0f, 1.0f) * (view - length));
    };

    gl::pushMatrix();
    // Puts the bars into the view's coordinates, so they do not move along with the container.
    applyTransform();
    Primitives::setColor(m_indicatorColor.r / 255.0f, m_indicatorColor.g / 255.0f, m_indicatorColor.b / 255.0f,
                         m_indicatorColor.a / 255.0f);
    // Only content longer than the view gets a bar, which also keeps bar() from dividing by a low
    // of 0.
    if (m_hasVerticalIndicator && low.y < 0)
    {
        const auto [length, start] = bar(m_viewSize.height, low.y, offset.y);
        Primitives::solidRect({m_viewSize.width - indicatorWidth, start}, {m_viewSize.width, start + length});
    }
    if (m_hasHorizontalIndicator && low.x < 0)
    {
        const auto [length, start] = bar(m_viewSize.width, low.x, offset.x);
        Primitives::solidRect({start, 0}, {start + length, indicatorWidth});
    }
    gl::popMatrix();
}
}
