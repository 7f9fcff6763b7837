/*
 * Moves and zooms the farm's camera by touch and keeps its content over the pan bounds. Up to two
 * fingers are held in m_touches: one pans and may leave a glide behind, two pinch. Moves go
 * through setPosition, which either stops them at the bounds or, with the rubber effect, slows
 * them while a gap shows; recoverPositionAndScale closes such gaps once the last finger is gone.
 * An empty bounds rectangle means no limits. The functions at the end turn a point near the edge
 * into a scrolling speed.
 */
#include "Game/Farm/Map/LayerPanZoom.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Base/Set.h"
#include "Engine/Input/Touch.h"
#include "Engine/Scene/View.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <cmath>
#include <limits>

using engine::Point;
using engine::Rect;
using engine::Size;
using engine::Touch;

namespace
{
constexpr size_t maxFingers = 2;
constexpr float glideFriction = 0.95f;
constexpr float glideEnd = 1; ///< points in a frame

/// A gap between content and bounds, in whole points.
float gap(float distance)
{
    // Overlap gives 0, and so does a gap under half a point, which lets callers compare with 0
    // exactly.
    return distance > 0 ? std::round(distance) : 0;
}

/// The lower end wins over the upper one, so this is no std::clamp.
Point clamp(const Point& point, const Point& low, const Point& high)
{
    return {std::max(std::min(point.x, high.x), low.x), std::max(std::min(point.y, high.y), low.y)};
}
}

LayerPanZoom* LayerPanZoom::create()
{
    return engine::make<LayerPanZoom>();
}

LayerPanZoom::LayerPanZoom() = default;
LayerPanZoom::~LayerPanZoom() = default;

bool LayerPanZoom::init()
{
    constexpr int room = 10;
    if (!Layer::init())
        return false;
    setIgnoreAnchor(false);
    // The touch methods use this array without a check, so init must come before them.
    m_touches = engine::Array::create(room);
    setTouchEnabled(true);
    return true;
}

engine::Array* LayerPanZoom::gettouches() const
{
    return m_touches;
}

void LayerPanZoom::settouches(engine::Array* touches)
{
    // Null becomes an empty array, because m_touches is used unchecked elsewhere.
    m_touches = touches ? touches : engine::Array::create();
}

// Scale

void LayerPanZoom::setMaxScale(float scale)
{
    // The limit is stored first, since setScale already clamps by it.
    m_maxScale = scale;
    setScale(std::min(getScale(), scale));
}

void LayerPanZoom::setMinScale(float scale)
{
    m_minScale = scale;
    setScale(std::max(getScale(), scale));
}

float LayerPanZoom::stardardScale(float scale) const
{
    // Should the limits cross, the upper one wins.
    return std::min(std::max(scale, m_minScale), m_maxScale);
}

void LayerPanZoom::setScale(float scale)
{
    Layer::setScale(stardardScale(scale));
}

void LayerPanZoom::setScaleX(float scale)
{
    // Both axes share one scale, so setting either changes the whole layer.
    setScale(scale);
}

void LayerPanZoom::setScaleY(float scale)
{
    setScale(scale);
}

bool LayerPanZoom::hasBounds() const
{
    return m_panBounds != Rect();
}

float LayerPanZoom::minPossibleScale()
{
    const Size content = getContentSize();
    if (!hasBounds() || content.width <= 0 || content.height <= 0)
        return m_minScale;
    // The larger ratio covers both axes. Bounds of 960 by 640 over content of 2400 by 1280 give
    // 0.4 and 0.5, so 0.5.
    return std::max(m_panBounds.size.width / content.width, m_panBounds.size.height / content.height);
}

void LayerPanZoom::setPanBoundsRect(const Rect& bounds)
{
    m_panBounds = bounds;
    // New bounds zoom out as far as the content still covers them, within the scale limits.
    // Setting the unchanged position afterwards applies the bounds to it.
    setScale(minPossibleScale());
    setPosition(getPosition());
}

// Place

Rect LayerPanZoom::getPanZoomBoundingBox()
{
    // The island's camera may still be moving when the player is home again.
    const auto* const farm = dynamic_cast<const GameScene*>(getParent());
    const bool isHome = currentScene() == SceneTypeDefault && (!farm || farm->getOwnerScene() == SceneTypeDefault);
    // Recomputed on each call, so setPosition must ask for the box before it uses the ratio.
    m_bottomHiddenRatio = 0;
    if (!m_mappingSlide || !isHome)
        return getBoundingBox();

    Size size = getContentSize();
    if (m_smallMapOptimize)
    {
        // The smaller the farm, the more of the empty land around it stays out of sight.
        constexpr float widestNarrowFarm = 128;
        const float tiles = GlobalData::instance()->getCurrentMapSize().width;
        // 96 tiles hide 48 * 0.35 / 96 + 0.15 = 0.325 of the height and 144 tiles hide 0.15. From
        // about 185 tiles nothing is hidden.
        m_bottomHiddenRatio = std::max(0.0f, (144 - tiles) * 0.35f / 96 + 0.15f);
        const bool isNarrow = tiles <= widestNarrowFarm;
        // Takes the same strip off both sides: of a width of 800, 105 each, which leaves 590.
        if (isNarrow)
            size.width -= 2 * std::floor(size.width / 7.6f);
        const Point anchor(isNarrow ? 0.35f : 0.5f, 0.5f);
        // Asking for the box can thus change the anchor, which the edge distances and coverBounds
        // also read.
        if (!(anchor == getAnchorPoint()))
            setAnchorPoint(anchor);
    }
    // Converts to the parent's coordinates, in which the bounds are given.
    return getNodeToParentTransform().apply(Rect({}, size));
}

/// Moves a place until a box of that size covers the bounds.
Point LayerPanZoom::coverBounds(Point place, const Size& box, float bottomHidden) const
{
    const Point anchor = getAnchorPoint();
    const Rect& bounds = m_panBounds;
    // With bounds from 0 to 960, a box of 1200 and an anchor of 0.5, place 700 would leave a gap
    // of 100 on the left and becomes 600. The right and top sides are checked last, so they win
    // when the box is too small.
    if (bounds.minX() < place.x - box.width * anchor.x)
        place.x = bounds.minX() + box.width * anchor.x;
    // The hidden share must stay below the bounds: with a height of 1000 and a ratio of 0.2, the
    // box reaches at least 200 below them.
    if (bounds.minY() < place.y - box.height * anchor.y + box.height * bottomHidden)
        place.y = bounds.minY() + box.height * anchor.y - box.height * bottomHidden;
    if (place.x + box.width * (1 - anchor.x) < bounds.maxX())
        place.x = bounds.maxX() - box.width * (1 - anchor.x);
    if (place.y + box.height * (1 - anchor.y) < bounds.maxY())
        place.y = bounds.maxY() - box.height * (1 - anchor.y);
    return place;
}

void LayerPanZoom::setPosition(const Point& position)
{
    static Point lastReported;
    const Point previous = getPosition();
    // The place is taken on first, because the edge distances below are measured from it.
    Layer::setPosition(position);
    // Compares the places asked for, before any correction, so repeating the same request doesn't
    // check the map again.
    if (!(position == lastReported))
    {
        lastReported = position;
        controllers()->getSceneManager()->checkToSwitchMap();
    }
    if (!hasBounds() || m_scalingAdjust)
        return;

    if (!isRubberEffectOn())
    {
        const Size box = getPanZoomBoundingBox().size;
        const Point allowed = coverBounds(position, box, m_bottomHiddenRatio);
        m_movingOut = !(allowed == position);
        // Goes to the base class, as calling this method again would repeat the whole check.
        if (m_movingOut)
            Layer::setPosition(allowed);
    }
    else if (!m_recovering)
    {
        // While a gap shows on an axis, just a share of the move counts there. From 100 towards
        // 120 with a ratio of 0.5 it ends at 110.
        Point followed = position;
        if (topEdgeDistance() != 0 || bottomEdgeDistance() != 0)
            followed.y = previous.y + (position.y - previous.y) * m_rubberEffectRatio;
        if (leftEdgeDistance() != 0 || rightEdgeDistance() != 0)
            followed.x = previous.x + (position.x - previous.x) * m_rubberEffectRatio;
        Layer::setPosition(followed);
    }
}

Point LayerPanZoom::standardEndPos(const Point& position, float scale)
{
    const Point placeBefore = getPosition();
    const float scaleBefore = getScale();
    // Tries out scale and position through the base class, which skips the bounds and the map
    // check, and puts both back before returning.
    Layer::setScale(stardardScale(scale));
    Layer::setPosition(position);
    const Point result = coverBounds(position, getBoundingBox().size, 0);
    Layer::setScale(scaleBefore);
    Layer::setPosition(placeBefore);
    return result;
}

float LayerPanZoom::leftEdgeDistance()
{
    // At position 700, with a width of 1200, an anchor of 0.5 and bounds from 0, the gap is 100.
    return gap(getPositionX() - getPanZoomBoundingBox().size.width * getAnchorPoint().x - m_panBounds.minX());
}

float LayerPanZoom::bottomEdgeDistance()
{
    return gap(getPositionY() - getPanZoomBoundingBox().size.height * getAnchorPoint().y - m_panBounds.minY());
}

float LayerPanZoom::rightEdgeDistance()
{
    return gap(m_panBounds.maxX() - getPositionX() - getPanZoomBoundingBox().size.width * (1 - getAnchorPoint().x));
}

float LayerPanZoom::topEdgeDistance()
{
    return gap(m_panBounds.maxY() - getPositionY() - getPanZoomBoundingBox().size.height * (1 - getAnchorPoint().y));
}

Point LayerPanZoom::maxContainerOffset()
{
    return {getContentSize().width * getScaleX() * 0.5f, getContentSize().height * getScaleY() * 0.5f};
}

Point LayerPanZoom::minContainerOffset()
{
    const Size window = getWindow();
    return {window.width - getContentSize().width * getScaleX(), window.height - getContentSize().height * getScaleY()};
}

void LayerPanZoom::updateInset()
{
    constexpr float margin = 0.2f;
    const Point border(getWindow().width * margin, getWindow().height * margin);
    m_maxInset = maxContainerOffset() + border;
    m_minInset = minContainerOffset() - border;
}

engine::AffineTransform LayerPanZoom::getTransformToWorld()
{
    // The matrix is cached; onEnter and notifyNodeObserver mark it as outdated.
    if (m_transformDirty)
        updateTransformToWorld();
    return m_transformToWorld;
}

void LayerPanZoom::updateTransformToWorld()
{
    m_transformToWorld = getNodeToWorldTransform();
    m_transformDirty = false;
}

void LayerPanZoom::notifyNodeObserver()
{
    Layer::notifyNodeObserver();
    m_transformDirty = true;
}

// Life

void LayerPanZoom::onEnter()
{
    m_transformDirty = true;
    Layer::onEnter();
}

void LayerPanZoom::onExit()
{
    // Neither held fingers nor a running glide may carry over to the next time the layer is
    // entered.
    clearTouchs();
    unscheduleAll();
    Layer::onExit();
}

void LayerPanZoom::setHide(bool hide)
{
    Layer::setHide(hide);
    if (hide)
        clearTouchs();
}

void LayerPanZoom::addChild(Node* child, int z, int tag)
{
    Layer::addChild(child, z, tag);
    if (child)
        child->setAutoBatchEnabled(true);
}

// Fingers

void LayerPanZoom::clearTouchs()
{
    m_touches->removeAll();
}

Point LayerPanZoom::fingerPlace(int index) const
{
    const auto* const touch = static_cast<Touch*>(m_touches->objectAtIndex(index));
    // Where the array yields no touch the origin is returned, so the second place means something
    // only while two fingers are down.
    return touch ? touch->getLocation() : Point();
}

void LayerPanZoom::touchesBegan(engine::Set* touches, engine::Event*)
{
    if (m_touchLocked || getHide())
        return;
    for (engine::Object* const touch : *touches)
    {
        m_touches->addObject(touch);
        // A third finger pushes out the oldest: A and B, then C, leaves B and C.
        if (m_touches->count() > static_cast<int>(maxFingers))
            m_touches->removeAt(0);
    }
    // The starting places against which the first pinch is measured.
    m_fingersBefore[0] = fingerPlace(0);
    m_fingersBefore[1] = fingerPlace(1);
    if (m_touches->count() != 1)
        return;
    // A new single finger stops the glide of the previous one.
    unschedule({this, &LayerPanZoom::deaccelerateScrolling});
    m_lastTouchLocation = fingerPlace(0);
    m_singleTouchMoved = false;
    m_singleTouchPan = true;
    m_velocity = {};
}

void LayerPanZoom::touchesMoved(engine::Set*, engine::Event*)
{
    if (m_touchLocked)
        return;
    if (m_touches->count() >= static_cast<int>(maxFingers))
        return pinch();
    const auto* const touch = static_cast<Touch*>(m_touches->first());
    if (!touch)
        return;
    if (m_singleTouchPan)
    {
        m_singleTouchMoved = true;
        // The last step is kept, as the glide goes on with it after release.
        m_velocity = touch->getLocation() - m_lastTouchLocation;
        m_lastTouchLocation = touch->getLocation();
        setPosition(getPosition() + m_velocity);
    }
    m_touchDistance += touch->getDelta().length();
}

void LayerPanZoom::pinch()
{
    const Point fingers[] = {fingerPlace(0), fingerPlace(1)};
    const Point middle = fingers[0].midpoint(fingers[1]);
    const Point middleBefore = m_fingersBefore[0].midpoint(m_fingersBefore[1]);
    const float apartBefore = m_fingersBefore[0].distance(m_fingersBefore[1]);
    const float scaleBefore = getScale();
    // The point under the middle of the fingers, relative to the anchor. It must be taken before
    // the scale changes.
    const Point held = convertToNodeSpace(middleBefore) - getAnchorPointInPoints();
    // Fingers that were 200 apart and are now 300 turn a scale of 0.5 into 0.75. Fingers that
    // started on one spot give no ratio, so the scale stays.
    if (apartBefore > 0)
        setScale(scaleBefore * fingers[0].distance(fingers[1]) / apartBefore);
    // Without the rubber effect nothing would close a gap later, so the scale may not drop below
    // what covers the bounds.
    if (!isRubberEffectOn())
        setScale(std::max(getScale(), minPossibleScale()));

    // Read back from the layer, since setScale may have limited it. With a held point 100 from the
    // anchor and a growth of 0.25, the layer moves back by 25.
    const float growth = getScale() - scaleBefore;
    if (growth != 0)
    {
        // What is between the fingers stays there.
        m_scalingAdjust = isRubberEffectOn();
        setPosition(getPosition() - held * growth);
        m_scalingAdjust = false;
    }
    // Two fingers that move together also pan.
    if (!(middle == middleBefore))
        setPosition(getPosition() + middle - middleBefore);
    // Makes a pinch count as farther than any finite distance, and adding later moves can't lower
    // it.
    m_touchDistance = std::numeric_limits<float>::infinity();
    std::copy(std::begin(fingers), std::end(fingers), std::begin(m_fingersBefore));
}

void LayerPanZoom::touchesEnded(engine::Set* touches, engine::Event*)
{
    // Must be decided before the loop below removes the finger.
    if (m_touches->count() == 1 && m_singleTouchMoved)
        schedule({this, &LayerPanZoom::deaccelerateScrolling});
    for (engine::Object* const touch : *touches)
    {
        m_lastTouchLocation = static_cast<Touch*>(touch)->getLocation();
        m_touches->removeObject(touch);
    }
    // After a pinch the remaining finger goes on from where it is now, so the next pan doesn't
    // jump.
    if (m_touches->count() == 1)
        m_lastTouchLocation = fingerPlace(0);
    if (m_touches->count() != 0)
        return;
    m_singleTouchMoved = false;
    m_singleTouchPan = false;
    // A recovery that is also zooming is left to finish.
    if (!m_recovering)
        recoverPositionAndScale();
}

void LayerPanZoom::touchesCancelled(engine::Set* touches, engine::Event*)
{
    for (engine::Object* const touch : *touches)
        m_touches->removeObject(touch);
    // Unlike touchesEnded, a cancelled touch starts no glide.
    if (m_touches->count() != 0)
        return;
    m_touchDistance = 0;
    m_singleTouchMoved = false;
    m_singleTouchPan = false;
    if (!m_recovering)
        recoverPositionAndScale();
}

void LayerPanZoom::deaccelerateScrolling(float)
{
    const engine::Callback<float> glide{this, &LayerPanZoom::deaccelerateScrolling};
    // A finger is panning again, and it takes over from the glide.
    if (m_singleTouchPan)
        return unschedule(glide);
    setPosition(getPosition() + m_velocity);
    const Point low = minContainerOffset();
    const Point high = maxContainerOffset();
    const Point clamped = clamp(getPosition(), low, high);
    // Where no limit interferes, a speed of 20 points a frame falls below 1 after 59 frames.
    m_velocity = (m_velocity - (clamped - getPosition())) * glideFriction;
    const bool isSlow = std::abs(m_velocity.x) <= glideEnd && std::abs(m_velocity.y) <= glideEnd;
    if (isSlow || clamped.x == high.x || clamped.y == high.y || clamped.x == low.x || clamped.y == low.y)
        unschedule(glide);
}

// Back into the bounds, after a pan or pinch went beyond them

void LayerPanZoom::recoverPositionAndScale()
{
    if (!hasBounds())
        return;
    const float left = leftEdgeDistance();
    const float right = rightEdgeDistance();
    const float top = topEdgeDistance();
    const float bottom = bottomEdgeDistance();
    if (left == 0 && right == 0 && top == 0 && bottom == 0)
        return;

    const float seconds = m_rubberEffectRecoveryTime;
    const auto ended = engine::CallFunction::create({this, &LayerPanZoom::recoverEnded});
    const float scale = minPossibleScale();
    // The content is large enough, so moving it closes the gap: with 30 on the left and none on
    // the right, x falls by 30.
    if (getScale() >= scale)
    {
        m_recovering = false;
        const Point place(getPositionX() + right - left, getPositionY() + top - bottom);
        runAction(engine::Sequence::create({engine::MoveTo::create(seconds, place), ended}));
        return;
    }
    // Set before the actions run, so that setPosition doesn't slow their moves. recoverEnded
    // clears it.
    m_recovering = true;

    const Size window = getWindow();
    // The size that the content will have once the zoom has ended, not its present one.
    const Size size = getContentSize() * scale;
    const Point anchor = getAnchorPoint();
    // Accounts for the anchor: a width of 1200 with anchor 0.35 in a window of 960 gives 300, so
    // the content reaches from -120 to 1080, around the middle at 480.
    const Point centre(size.width * (anchor.x - 0.5f) + window.width * 0.5f,
                       size.height * (anchor.y - 0.5f) + window.height * 0.5f);
    // A gap on one side is closed from there; gaps on both sides, or none along the other axis, centre the content.
    const auto place = [](float low, float high, float otherAxis, float toLow, float toHigh, float middle, float now)
    {
        if (low != 0 && high != 0)
            return middle;
        if (low == 0 && high == 0)
            return now;
        if (otherAxis == 0)
            return middle;
        return low != 0 ? toLow : toHigh;
    };
    // The low target puts the content's left or bottom edge at 0, the high one its right or top
    // edge at the window's end.
    const Point target(place(left, right, top + bottom, size.width * anchor.x,
                             window.width - size.width * (1 - anchor.x), centre.x, getPositionX()),
                       place(bottom, top, left + right, size.height * anchor.y,
                             window.height - size.height * (1 - anchor.y), centre.y, getPositionY()));
    // Zoom and move take equally long, so the end of the move also marks the end of the zoom.
    runAction(engine::Parallel::create({engine::ScaleTo::create(seconds, scale),
                                        engine::Sequence::create({engine::MoveTo::create(seconds, target), ended})}));
}

void LayerPanZoom::recoverEnded()
{
    m_recovering = false;
}

// Where a dragged object pushes the camera

int LayerPanZoom::frameEdgeWithPoint(const Point& point)
{
    // Rows from bottom to top, columns from left to right
    constexpr int edges[3][3] = {{6, 2, 8}, {3, 0, 4}, {5, 1, 7}};
    // The margins lie inside the bounds: from 0 to 960 with margins of 100, x = 80 is in the left
    // column and 900 in the right one.
    const int column = point.x <= m_panBounds.minX() + m_leftFrameMargin    ? 0
                       : point.x >= m_panBounds.maxX() - m_rightFrameMargin ? 2
                                                                            : 1;
    const int row = point.y <= m_panBounds.minY() + m_bottomFrameMargin ? 0
                    : point.y >= m_panBounds.maxY() - m_topFrameMargin  ? 2
                                                                        : 1;
    // 0 is the middle, 1 top, 2 bottom, 3 left and 4 right. Numbers from 5 up are corners, which
    // the two speed functions rely on.
    return edges[row][column];
}

float LayerPanZoom::edgeSpeed(float depthLow, float depthHigh, float marginLow, float marginHigh, bool inCorner) const
{
    constexpr float diagonal = 1.4142135f;
    const float stretch = inCorner ? diagonal : 1;
    // With speeds from 2 to 10 and a margin of 100, a depth of 50 gives 6, or about 4.8 in a
    // corner. A point beyond the bounds is deeper than the margin and can exceed the maximum.
    const auto speed = [this, stretch](float depth, float margin)
    { return m_minSpeed + (m_maxSpeed - m_minSpeed) * depth / (margin * stretch); };
    // A negative depth means that the point is outside that margin. The left and bottom margins
    // give positive speeds, the right and top ones negative.
    if (depthLow >= 0)
        return speed(depthLow, marginLow);
    return depthHigh >= 0 ? -speed(depthHigh, marginHigh) : 0;
}

float LayerPanZoom::horSpeedWithPosition(const Point& point)
{
    constexpr int firstCorner = 5;
    // With bounds from 0 to 960 and margins of 100, x = 30 is 70 deep on the left and -830 on the
    // right.
    return edgeSpeed(m_panBounds.minX() + m_leftFrameMargin - point.x,
                     point.x - m_panBounds.maxX() + m_rightFrameMargin, m_leftFrameMargin, m_rightFrameMargin,
                     frameEdgeWithPoint(point) >= firstCorner);
}

float LayerPanZoom::vertSpeedWithPosition(const Point& point)
{
    constexpr int firstCorner = 5;
    return edgeSpeed(m_panBounds.minY() + m_bottomFrameMargin - point.y,
                     point.y - m_panBounds.maxY() + m_topFrameMargin, m_bottomFrameMargin, m_topFrameMargin,
                     frameEdgeWithPoint(point) >= firstCorner);
}
