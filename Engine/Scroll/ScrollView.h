#pragma once

#include "Engine/Base/Color.h"
#include "Engine/Scene/Layer.h"

#include <vector>

namespace engine
{
class ScrollView;

enum class ScrollDirection
{
    Horizontal,
    Vertical
};

/// Hears of a scroll view's moves.
class ScrollViewDelegate
{
public:
    virtual ~ScrollViewDelegate() = default;

    virtual void scrollViewDidScroll(ScrollView*) {}
    virtual void scrollViewDidZoom(ScrollView*) {}
    virtual void scrollViewTouchEnd(const Point&) {}    ///< in the world; before the content glides on
    virtual void scrollViewDidEndMoving(ScrollView*) {} ///< at rest after the player's move
    virtual void scrollViewTouchBegan(const Point&) {}
    virtual void scrollViewAnimatedScrollEnd(ScrollView*) {}  ///< at rest after code set the offset
    virtual void scrollViewDidEndDecelerating(ScrollView*) {} ///< just before scrollViewDidEndMoving
};

/// Shows a part of a larger container, which the player drags.
///
/// The offset is the place of the container's lower left corner: (0, 0) at most, view size - content size at least.
/// A vertical list shows its first row at the minimum.
class ScrollView : public Layer
{
public:
    static ScrollView* create();
    static ScrollView* create(const Size& viewSize, Node* container = nullptr);
    static ScrollView* create(int touchPriority, bool swallows);

    bool init() override;
    bool initWithViewSize(const Size& viewSize, Node* container = nullptr, int touchPriority = 0,
                          bool swallows = false);

    void setViewSize(const Size& size);
    Size getViewSize() const { return m_viewSize; }

    /// Size of the container; the bounding box is that of the view.
    void setContentSize(const Size& size) override;
    const Size& getContentSize() const override;
    Rect getBoundingBox() const override;

    void setContainer(Node* container);
    Node* getContainer() const { return m_container.get(); }

    virtual void setDirection(ScrollDirection direction) { m_direction = direction; }
    ScrollDirection getDirection() const { return m_direction; }
    void setDelegate(ScrollViewDelegate* delegate) { m_delegate = delegate; }
    ScrollViewDelegate* getDelegate() const { return m_delegate.get(); }
    void setBounceable(bool bounceable) { m_isBounceable = bounceable; }
    bool isBounceable() const { return m_isBounceable; }
    void setClippingToBounds(bool clipping) { m_isClipping = clipping; }
    bool isClippingToBounds() const { return m_isClipping; }

    /// Two fingers zoom when a limit differs from 1.
    void setMinScale(float scale) { m_minScale = scale; }
    float getMinScale() const { return m_minScale; }
    void setMaxScale(float scale) { m_maxScale = scale; }
    float getMaxScale() const { return m_maxScale; }

    /// Code may set any offset; it is not brought back into the bounds.
    virtual void setContentOffset(const Point& offset, bool animated = false);
    void setContentOffsetInDuration(const Point& offset, float seconds);
    Point getContentOffset() const;
    void stopScrolling();

    Point getMinContainerOffset() const;
    Point getMaxContainerOffset() const;

    /// The content bounces as far as the insets. They follow each setContentSize.
    void updateInsets();

    /// The view in the world.
    Rect getViewRect() const;
    bool isNodeVisible(Node* node) const;

    /// False where a clipping scroll view around the node cuts off what it shows there.
    static bool isUnclipped(const Node* node, const Point& worldPoint);
    /// Whether a finger pulls the content of a scroll view around the node, or has caught it on its way.
    static bool isPulled(const Node* node);

    using Layer::setTouchPriority;
    void setTouchPriority(int priority, bool swallows);
    void registerWithTouchDispatcher() override;

    /// A locked view reports its touches but does not move.
    void setIsLocked(bool locked) { m_isLocked = locked; }
    bool getIsLocked() const { return m_isLocked; }

    /// The content moved in this touch, or in the last one. True as argument clears the answer.
    bool isScrollYMoved(bool reset = false);

    /// The finger went sideways in this touch, or in the last one.
    bool isScrollXMoved(bool reset = false);

    /// A finger is on the view.
    bool isTouched() const { return !m_touches.empty(); }

    /// Bars that show the place in the content: always, or only while it scrolls. None with alpha 0.
    void setupIndicators(bool visible, const Color4B& color);
    void setHorizontalIndicator(bool shown) { m_hasHorizontalIndicator = shown; }
    void setVerticalIndicator(bool shown) { m_hasVerticalIndicator = shown; }

    /// Takes touches in this part of the world only. Empty: wherever the view is.
    void setViewTouchRect(const Rect& rect) { m_viewTouchRect = rect; }

    /// Kept for its callers; it has no effect.
    void setTouchFix(bool) {}

    /// Children live in the container.
    using Layer::addChild;
    void addChild(Node* child, int z, int tag) override;
    void removeChild(Node* child, bool cleanup = true) override;
    void removeAllChildren(bool cleanup = true) override;
    Node* childByTag(int tag) const override;

    void setTouchEnabled(bool enabled) override;
    void visit() override;
    void onEnter() override;
    void onExit() override;

    bool ccTouchBegan(Touch* touch, Event* event) override;
    void ccTouchMoved(Touch* touch, Event* event) override;
    void ccTouchEnded(Touch* touch, Event* event) override;
    void ccTouchCancelled(Touch* touch, Event* event) override;

protected:
    std::vector<Ref<Touch>> m_touches; ///< fingers on the view
    bool m_isDragging = false;         ///< one finger leads the content
    bool m_isTouchMoved = false;       ///< the content follows the finger
    bool m_hasScrolledY = false;       ///< the content moved in this touch, or in the last one
    Point m_lastPoint;                 ///< of the leading finger, in the view's space
    Point m_scrollDistance;            ///< of the last move
    float m_touchLength = 0;           ///< between two fingers
    Point m_minInset;
    Point m_maxInset;

    /// Moves the content without a word to the delegate.
    void placeContent(const Point& offset);

    /// The nearest offset at which the content may rest. Content that fits rests at its start.
    Point restingOffset(const Point& offset) const;

    /// No finger moves the content, and it does not move by itself.
    bool isAtRest() const { return !m_isTouchMoved && m_motion == Motion::None; }

private:
    enum class Motion
    {
        None,
        Glide, ///< on with the speed of the finger that let go
        Slide  ///< to an offset, in a given time
    };
    enum class Mover
    {
        Nobody,
        Player,
        Code
    };

    bool isInTouchRect(Touch* touch) const;
    Point onAxis(const Point& point) const;
    Point limited(const Point& offset) const;
    void moveContent(const Point& offset);
    void drag(const Point& way);
    void zoom();
    void forgetTouches();
    void letGo(Touch* touch, bool isReported);
    void slideTo(const Point& offset, float seconds);
    void keepStepping();
    void step(float dt);
    void glide(float dt);
    void slide(float dt);
    void endScroll();
    void drawIndicators();
    template <class F> void tell(F&& call);

    Ref<Node> m_container;
    Weak<ScrollViewDelegate> m_delegate;
    Size m_viewSize;
    Rect m_viewTouchRect;
    ScrollDirection m_direction = ScrollDirection::Vertical;
    float m_minScale = 1;
    float m_maxScale = 1;
    bool m_isBounceable = true;
    bool m_isClipping = true;
    bool m_swallows = false;
    bool m_isLocked = false;

    Motion m_motion = Motion::None;
    Mover m_mover = Mover::Nobody; ///< whose scroll still gets its end call
    Point m_velocity;              ///< points a second
    Point m_pulled;                ///< by the finger since the last frame
    Point m_slideFrom;
    Point m_slideTo;
    float m_slideTime = 0;
    float m_slideDuration = 0;
    Point m_reported; ///< the offset that the delegate knows
    bool m_hasScrolledX = false;

    Color4B m_indicatorColor{0, 0, 0, 0};
    bool m_areIndicatorsAlwaysShown = false;
    bool m_hasHorizontalIndicator = true;
    bool m_hasVerticalIndicator = true;
};
}
