#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Input/Touch.h"

#include <deque>
#include <memory>
#include <vector>

namespace engine
{
class Node;
class Set;
class TouchDelegate;

enum class TouchPhase
{
    Began,
    Moved,
    Ended,
    Cancelled
};

/// The registration of one delegate.
class TouchHandler : public Object
{
public:
    int getPriority() const { return m_priority; }
    void setPriority(int priority) { m_priority = priority; }

    /// Whether a claimed touch is hidden from those who are asked later. Read after each call-back.
    bool isSwallowing() const { return m_isSwallowing; }
    void setSwallowing(bool swallowing) { m_isSwallowing = swallowing; }

    /// Null once the delegate has left.
    TouchDelegate* getDelegate() const { return m_delegate; }

private:
    friend class TouchDispatcher;

    TouchDelegate* m_delegate = nullptr; ///< cleared when the delegate leaves
    Node* m_node = nullptr;              ///< the delegate, if it is a node
    int m_priority = 0;
    unsigned m_serial = 0; ///< grows with each registration
    bool m_isSwallowing = false;
    bool m_isAllAtOnce = false;
};

/// Offers each touch to the delegates, in the order in which the player sees them: what was drawn last is asked first.
class TouchDispatcher
{
public:
    /// Gets each touch on its own and may claim it. Registering again changes priority and flag.
    void addTargetedDelegate(TouchDelegate* delegate, int priority, bool swallows);

    /// Gets all touches that nobody swallowed, after the targeted delegates.
    void addAllAtOnceDelegate(TouchDelegate* delegate, int priority = 0);

    void removeDelegate(TouchDelegate* delegate);

    /// Null when it is not registered.
    TouchHandler* findHandler(TouchDelegate* delegate) const;

    /// Takes the touches away from all who hold them. Only the keeper still hears their end; unless told otherwise,
    /// that is the one whose call-back is running.
    void touchesCancelled(Set* touches, Event* event, TouchDelegate* keeper = nullptr);

    /// Off: held touches are cancelled, and what begins meanwhile is never offered.
    void setDispatchEvents(bool dispatch);
    bool isDispatchEvents() const { return m_isDispatching; }

    /// How far a finger goes from its start before anyone hears of a move, in 320ths of the window's height: a thumb
    /// that only taps rolls as far on every phone, however many points its window has.
    void setTouchThreshold(float threshold) { m_threshold = threshold; }
    float getTouchThreshold() const { return m_threshold; }

    /// Kept for its callers; it has no effect.
    void setPrivilegeMode(bool privilege) { m_isPrivileged = privilege; }
    bool isPrivilegeMode() const { return m_isPrivileged; }

    /// Touches from the surface, in its pixels, origin top left.
    void handle(TouchPhase phase, int count, const int* ids, const float* xs, const float* ys);

    /// The same, but once a finger has lifted, the next press waits for the frame that shows what this did. On a slow
    /// phone several taps come at once, and the second would go through the question that the first has opened.
    void receive(TouchPhase phase, std::vector<int> ids, std::vector<float> xs, std::vector<float> ys);
    /// Hands on what has waited long enough.
    void handleWaiting();
    /// No frame comes for now. What waits for one would act when nobody expects it any more.
    void cancelWaiting();

private:
    struct Finger;
    using Fingers = std::vector<std::shared_ptr<Finger>>;
    using Handlers = std::vector<Ref<TouchHandler>>;
    /// What the surface tells.
    struct Report
    {
        TouchPhase phase;
        std::vector<int> ids;
        std::vector<float> xs;
        std::vector<float> ys;
    };

    void handle(TouchPhase phase, const Report& report);
    void add(TouchDelegate* delegate, int priority, bool swallows, bool allAtOnce);
    Handlers inOrder(bool allAtOnce) const;
    std::shared_ptr<Finger> track(TouchPhase phase, int surfaceId, const Point& location);
    std::shared_ptr<Finger> startFinger(int surfaceId, const Point& location);
    void offer(Finger& finger, Event* event);
    void tellMove(Finger& finger, Event* event);
    void tellEnd(Finger& finger, TouchPhase phase, Event* event);
    void tellAllAtOnce(const Fingers& fingers, TouchPhase phase, Event* event);
    void end(const Fingers& fingers, TouchPhase phase, Event* event);
    template <class F> void call(TouchHandler& handler, F&& function);
    void cancelWhenSwitchedOff();

    Handlers m_handlers;
    Fingers m_fingers;
    std::deque<Report> m_waiting;
    unsigned m_liftFrame = 0;          ///< in which a finger lifted last
    TouchHandler* m_running = nullptr; ///< whose call-back is running
    unsigned m_serial = 0;
    float m_threshold = 3;
    bool m_isDispatching = true;
    bool m_mustCancel = false; ///< switched off; held touches are still to be cancelled
    bool m_isPrivileged = false;
};
}
