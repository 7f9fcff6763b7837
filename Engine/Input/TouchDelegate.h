#pragma once

namespace engine
{
class Event;
class Set;
class Touch;

/// Takes touches once it is registered with the TouchDispatcher. Leaves it by itself when it dies.
class TouchDelegate
{
public:
    TouchDelegate() = default;
    TouchDelegate(const TouchDelegate& other);
    TouchDelegate& operator=(const TouchDelegate& other);
    virtual ~TouchDelegate();

    /// True claims the touch. Only who claimed it hears the rest of it.
    virtual bool ccTouchBegan(Touch* touch, Event* event);
    virtual void ccTouchMoved(Touch* touch, Event* event);
    virtual void ccTouchEnded(Touch* touch, Event* event);
    virtual void ccTouchCancelled(Touch* touch, Event* event);

    /// All touches of an event in one call, without those that somebody swallowed.
    virtual void touchesBegan(Set* touches, Event* event);
    virtual void touchesMoved(Set* touches, Event* event);
    virtual void touchesEnded(Set* touches, Event* event);
    virtual void touchesCancelled(Set* touches, Event* event);

    /// For subclasses with a reference count of their own. The dispatcher never calls them.
    virtual void touchDelegateRetain() {}
    virtual void touchDelegateRelease() {}

    /// Asked before everything that is drawn; a lower order comes first.
    void setHighestOrder(bool highest, int order = 0);
    bool isHighestOrder() const { return m_isHighest; }
    int getHighestOrder() const { return m_highestOrder; }

    /// Asked after everything that is drawn; a lower order comes first.
    void setLowestOrder(bool lowest, int order = 0);
    bool isLowestOrder() const { return m_isLowest; }
    int getLowestOrder() const { return m_lowestOrder; }

private:
    friend class TouchDispatcher;

    bool m_isRegistered = false;
    bool m_isHighest = false;
    bool m_isLowest = false;
    int m_highestOrder = 0;
    int m_lowestOrder = 0;
};
}
