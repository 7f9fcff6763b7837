/*
 * Turns reports from the surface into calls on the registered delegates. A report goes through
 * receive and handleWaiting to handle, which finds or starts a Finger for each id and then offers
 * it, tells its move or ends it. Targeted delegates come first; the all-at-once ones follow and
 * read the swallow state that the former left in the Finger. Call-backs may register, remove or
 * cancel in the middle of a delivery, so the loops work on copies or take out one entry at a time,
 * and a switch-off waits until no call-back is running.
 */
#include "Engine/Input/TouchDispatcher.h"

#include "Engine/Base/Set.h"
#include "Engine/Input/TouchDelegate.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Node.h"
#include "Engine/Scene/View.h"

#include <algorithm>
#include <tuple>
#include <utility>

namespace engine
{
namespace
{
constexpr float unitsInHeight = 320; ///< of the touch threshold

/// Who is asked first, from the first to the last.
enum class Rank
{
    Highest,
    BeforeNodes,
    Drawn,
    AfterNodes,
    NotDrawn,
    Lowest
};

// A node counts as below itself. A null node, or one outside the subtree, climbs to null and gives
// false.
bool isBelow(const Node* node, const Node* top)
{
    while (node && node != top)
        node = node->getParent();
    return node;
}

Rank rankOf(const TouchDelegate& delegate, const Node* node, int priority)
{
    // Highest wins when both settings are on.
    if (delegate.isHighestOrder())
        return Rank::Highest;
    // A node with pre-touch order ignores the lowest setting and is ranked like other nodes.
    if (delegate.isLowestOrder() && !(node && node->getPreTouchOrder()))
        return Rank::Lowest;
    // Without a node the sign of the priority decides: -1 is asked before the nodes, 0 and 1 after
    // them.
    if (!node)
        return priority < 0 ? Rank::BeforeNodes : Rank::AfterNodes;
    return node->getDrawingOrder() ? Rank::Drawn : Rank::NotDrawn;
}

int orderWithin(Rank rank, const TouchDelegate& delegate)
{
    if (rank == Rank::Highest)
        return delegate.getHighestOrder();
    return rank == Rank::Lowest ? delegate.getLowestOrder() : 0;
}

Point worldPoint(float x, float y)
{
    const Director* const director = Director::instance();
    const View* const view = director->getView();
    return director->toGL(view ? view->toPoints(Point(x, y)) : Point(x, y));
}

// Takes out the first match. The result says whether the item was there, which callers use as a
// test of membership.
template <class List, class Item> bool removeFrom(List& list, const Item* item)
{
    const auto found =
        std::find_if(list.begin(), list.end(), [item](const auto& entry) { return entry.get() == item; });
    if (found == list.end())
        return false;
    list.erase(found);
    return true;
}

template <class List, class Item> bool isIn(const List& list, const Item* item)
{
    return std::any_of(list.begin(), list.end(), [item](const auto& entry) { return entry.get() == item; });
}
}

// What is known of a finger from its press to its end. Holders and watchers last for the whole
// touch, while the swallow state is reset for a new event.
struct TouchDispatcher::Finger
{
    int surfaceId = 0;
    Ref<Touch> touch;
    Handlers holders;      ///< who claimed the touch, in the order in which they were asked
    Handlers watchers;     ///< who saw it begin among all touches
    bool hasMoved = false; ///< has left the threshold once
    bool isTaken = false;  ///< cancelled for all others; nobody new gets it

    // For the event that is being delivered:
    bool isSwallowed = false;
    Weak<Node> openSubtree; ///< still gets a swallowed touch

    void beginEvent()
    {
        isSwallowed = false;
        openSubtree = nullptr;
    }

    /// What a node with pre-touch order swallows still reaches the nodes below it.
    void swallow(Node* swallower)
    {
        isSwallowed = true;
        openSubtree = swallower && swallower->getPreTouchOrder() ? swallower : nullptr;
    }

    // If the open node has died, the weak reference is null and a swallowed touch reaches nobody
    // further.
    bool reaches(const Node* node) const
    {
        return !isSwallowed || (openSubtree.get() && isBelow(node, openSubtree.get()));
    }
};

void TouchDispatcher::addTargetedDelegate(TouchDelegate* delegate, int priority, bool swallows)
{
    add(delegate, priority, swallows, false);
}

void TouchDispatcher::addAllAtOnceDelegate(TouchDelegate* delegate, int priority)
{
    add(delegate, priority, false, true);
}

void TouchDispatcher::add(TouchDelegate* delegate, int priority, bool swallows, bool allAtOnce)
{
    if (!delegate)
        return;

    Ref<TouchHandler> handler = findHandler(delegate);
    // Switching between targeted and all-at-once needs a new handler. The removal also takes the
    // old one off the fingers, so the delegate hears nothing more of touches it got in the other
    // form.
    if (handler && handler->m_isAllAtOnce != allAtOnce)
    {
        removeDelegate(delegate);
        handler = nullptr;
    }
    if (!handler)
    {
        handler = Ref<TouchHandler>::adopt(new TouchHandler);
        handler->m_delegate = delegate;
        // Null for a delegate that is not a node; it then has no drawing order and skips the test
        // for being on show.
        handler->m_node = dynamic_cast<Node*>(delegate);
        handler->m_isAllAtOnce = allAtOnce;
        handler->m_serial = ++m_serial;
        delegate->m_isRegistered = true;
        m_handlers.push_back(handler);
    }
    // A known delegate keeps its serial, so registering again does not put it ahead of its equals.
    handler->m_priority = priority;
    handler->m_isSwallowing = swallows;
}

void TouchDispatcher::removeDelegate(TouchDelegate* delegate)
{
    const Ref<TouchHandler> handler = findHandler(delegate);
    if (!handler)
        return;

    delegate->m_isRegistered = false;
    // A delivery in progress may still have this handler in its copy of the list. The null tells
    // it that the delegate has left.
    handler->m_delegate = nullptr;
    handler->m_node = nullptr;
    removeFrom(m_handlers, handler.get());
    for (const auto& finger : m_fingers)
    {
        removeFrom(finger->holders, handler.get());
        removeFrom(finger->watchers, handler.get());
    }
}

TouchHandler* TouchDispatcher::findHandler(TouchDelegate* delegate) const
{
    if (!delegate || !delegate->m_isRegistered)
        return nullptr;
    for (const Ref<TouchHandler>& handler : m_handlers)
        if (handler->m_delegate == delegate)
            return handler;
    return nullptr;
}

// Sorts by rank, then highest or lowest order, then drawing order, priority and serial. Drawing
// order and serial are negated so that larger ones come first: nodes drawn as 7 and 4 sort as -7
// and -4, so 7 is asked first. With all else equal, serial 5 is asked before serial 3, the newer
// before the older.
TouchDispatcher::Handlers TouchDispatcher::inOrder(bool allAtOnce) const
{
    using Place = std::tuple<Rank, int, int64_t, int, int64_t>;
    std::vector<std::pair<Place, TouchHandler*>> places;
    for (const Ref<TouchHandler>& handler : m_handlers)
    {
        if (handler->m_isAllAtOnce != allAtOnce)
            continue;
        const Rank rank = rankOf(*handler->m_delegate, handler->m_node, handler->m_priority);
        // Outside the drawn rank this is 0, which leaves the choice to priority and serial.
        const int64_t drawn = rank == Rank::Drawn ? handler->m_node->getDrawingOrder() : 0;
        places.emplace_back(Place(rank, orderWithin(rank, *handler->m_delegate), -drawn, handler->m_priority,
                                  -static_cast<int64_t>(handler->m_serial)),
                            handler.get());
    }
    std::sort(places.begin(), places.end());

    Handlers handlers;
    handlers.reserve(places.size());
    for (const auto& place : places)
        handlers.emplace_back(place.second);
    return handlers;
}

void TouchDispatcher::handle(TouchPhase phase, int count, const int* ids, const float* xs, const float* ys)
{
    // A finger that lifts elsewhere has gone there first.
    if (phase == TouchPhase::Ended)
        handle(TouchPhase::Moved, count, ids, xs, ys);
    // Tested after the move above, since its call-backs may have switched dispatching off.
    if (!m_isDispatching)
        return;

    const Ref<Event> event = Ref<Event>::adopt(new Event);
    Fingers fingers;
    // Fingers for which track gives null drop out: unknown ones, and moves that are too short or
    // lead nowhere new.
    for (int i = 0; i < count; ++i)
        if (auto finger = track(phase, ids[i], worldPoint(xs[i], ys[i])))
            fingers.push_back(std::move(finger));
    if (fingers.empty())
        return;

    if (phase == TouchPhase::Ended || phase == TouchPhase::Cancelled)
    {
        end(fingers, phase, event);
        return;
    }
    for (const auto& finger : fingers)
        phase == TouchPhase::Began ? offer(*finger, event) : tellMove(*finger, event);
    // Comes after the targeted delegates have had every finger, so what they swallowed is settled.
    tellAllAtOnce(fingers, phase, event);
}

void TouchDispatcher::handle(TouchPhase phase, const Report& report)
{
    handle(phase, static_cast<int>(report.ids.size()), report.ids.data(), report.xs.data(), report.ys.data());
}

void TouchDispatcher::receive(TouchPhase phase, std::vector<int> ids, std::vector<float> xs, std::vector<float> ys)
{
    m_waiting.push_back({phase, std::move(ids), std::move(xs), std::move(ys)});
    handleWaiting();
}

void TouchDispatcher::handleWaiting()
{
    const unsigned frame = Director::instance()->getFrameNumber();
    // A press at the front holds back everything behind it, which keeps the reports in order.
    // After a lift in frame 10 a press stays here while the frame number is still 10; moves and
    // lifts ahead of it pass at once.
    while (!m_waiting.empty() && (m_waiting.front().phase != TouchPhase::Began || m_liftFrame != frame))
    {
        // Taken off the queue first, so that a call-back that gets here again does not handle it
        // twice.
        const Report report = std::move(m_waiting.front());
        m_waiting.pop_front();
        // Noted before the call-backs run, so a press received during them waits too.
        if (report.phase == TouchPhase::Ended)
            m_liftFrame = frame;
        handle(report.phase, report);
    }
}

// Waiting presses and moves are dropped. A waiting lift becomes a cancel, because its finger may
// have begun before the queue stopped; if its press was dropped as well, track does not know the
// finger and nothing is told.
void TouchDispatcher::cancelWaiting()
{
    for (const Report& report : std::exchange(m_waiting, {}))
        if (report.phase == TouchPhase::Ended || report.phase == TouchPhase::Cancelled)
            handle(TouchPhase::Cancelled, report);
}

/// The finger that the event is about; null when nobody needs to hear of it.
std::shared_ptr<TouchDispatcher::Finger> TouchDispatcher::track(TouchPhase phase, int surfaceId, const Point& location)
{
    const auto found = std::find_if(m_fingers.begin(), m_fingers.end(),
                                    [surfaceId](const auto& finger) { return finger->surfaceId == surfaceId; });
    if (phase == TouchPhase::Began)
    {
        // The surface lost the end of the last touch.
        if (found != m_fingers.end())
            end({*found}, TouchPhase::Cancelled, Ref<Event>::adopt(new Event));
        return startFinger(surfaceId, location);
    }
    if (found == m_fingers.end())
        return nullptr;

    const auto finger = *found;
    Touch& touch = *finger->touch;
    // With a threshold of 3 and a window 640 points high, this is 3 * 640 / 320 = 6 points.
    const float threshold = m_threshold * Director::instance()->getWindowSize().height / unitsInHeight;
    // Once the finger has left the threshold, moves of any length count, even back to the start.
    const bool moves = finger->hasMoved || location.distance(touch.getStartLocation()) >= threshold;
    // Only moves are dropped here. An end or a cancel must go on, or the holders would keep the
    // touch.
    if (phase == TouchPhase::Moved && (!moves || location == touch.getLocation()))
        return nullptr;
    finger->hasMoved = moves;
    if (moves)
        touch.moveTo(location);
    return finger;
}

// Gives the touch the lowest free id, whatever the surface calls the finger: with 0 and 2 in use
// the new one gets 1.
std::shared_ptr<TouchDispatcher::Finger> TouchDispatcher::startFinger(int surfaceId, const Point& location)
{
    const auto isUsed = [this](int id)
    {
        return std::any_of(m_fingers.begin(), m_fingers.end(),
                           [id](const auto& finger) { return finger->touch->getId() == id; });
    };
    int id = 0;
    while (isUsed(id))
        ++id;

    auto finger = std::make_shared<Finger>();
    finger->surfaceId = surfaceId;
    finger->touch = Ref<Touch>::adopt(new Touch(id, location));
    m_fingers.push_back(finger);
    return finger;
}

/// The delegate lives at least as long as its call-back runs.
template <class F> void TouchDispatcher::call(TouchHandler& handler, F&& function)
{
    const Ref<TouchDelegate> delegate(handler.m_delegate);
    // Call-backs can nest, so the outer handler is put back afterwards. m_running is null again
    // only when the outermost one has returned.
    TouchHandler* const outer = std::exchange(m_running, &handler);
    function(*delegate);
    m_running = outer;
}

void TouchDispatcher::offer(Finger& finger, Event* event)
{
    finger.beginEvent();
    for (const Ref<TouchHandler>& handler : inOrder(false))
    {
        // An earlier call-back may have cancelled the touch for everyone else, or the switch-off
        // may have ended it.
        if (finger.isTaken)
            return;
        if (!handler->m_delegate || (handler->m_node && !handler->m_node->isOnShow()) ||
            !finger.reaches(handler->m_node))
            continue;

        bool isClaimed = false;
        // Removal during the call-back clears the handler's node, so it is remembered here for
        // swallow; weakly, since it may die as well.
        const Weak<Node> node = handler->m_node;
        call(*handler, [&](TouchDelegate& delegate) { isClaimed = delegate.ccTouchBegan(finger.touch, event); });
        // Whoever left during the call-back does not become a holder, yet its claim still
        // swallows. One that took the touch from the others in this call-back is added here and
        // hears the rest.
        if (isClaimed && handler->m_delegate)
            finger.holders.push_back(handler);
        if (isClaimed && handler->isSwallowing())
            finger.swallow(node);
        cancelWhenSwitchedOff();
    }
}

void TouchDispatcher::tellMove(Finger& finger, Event* event)
{
    finger.beginEvent();
    // Goes through a copy, as call-backs can change the holders. The test against the real list
    // then skips those who lost the touch or left meanwhile.
    for (const Ref<TouchHandler>& handler : Handlers(finger.holders))
    {
        if (!isIn(finger.holders, handler.get()) || !finger.reaches(handler->m_node))
            continue;

        const Weak<Node> node = handler->m_node;
        call(*handler, [&](TouchDelegate& delegate) { delegate.ccTouchMoved(finger.touch, event); });
        // A holder that swallows hides the move from later holders too, even if it began to
        // swallow after the claim.
        if (handler->isSwallowing())
            finger.swallow(node);
        cancelWhenSwitchedOff();
    }
}

/// Everyone who has the touch hears its end, whoever swallows by now.
void TouchDispatcher::tellEnd(Finger& finger, TouchPhase phase, Event* event)
{
    while (!finger.holders.empty())
    {
        const Ref<TouchHandler> handler = finger.holders.front();
        // Out of the list before the call, so that a cancel from within the call-back does not
        // tell it again.
        finger.holders.erase(finger.holders.begin());
        call(*handler,
             [&](TouchDelegate& delegate)
             {
                 phase == TouchPhase::Ended ? delegate.ccTouchEnded(finger.touch, event)
                                            : delegate.ccTouchCancelled(finger.touch, event);
             });
        cancelWhenSwitchedOff();
    }
}

void TouchDispatcher::tellAllAtOnce(const Fingers& fingers, TouchPhase phase, Event* event)
{
    // Also keeps the watchers up to date: a beginning adds the handler and an end removes it. It
    // must therefore be asked once for each finger and handler.
    const auto hears = [phase](Finger& finger, const Ref<TouchHandler>& handler)
    {
        if (phase == TouchPhase::Ended || phase == TouchPhase::Cancelled)
            return removeFrom(finger.watchers, handler.get());
        if (!finger.reaches(handler->m_node))
            return false;
        if (phase == TouchPhase::Moved)
            return isIn(finger.watchers, handler.get());
        if (finger.isTaken || (handler->m_node && !handler->m_node->isOnShow()))
            return false;
        finger.watchers.push_back(handler);
        return true;
    };

    for (const Ref<TouchHandler>& handler : inOrder(true))
    {
        // The one that cancels from its own call-back is not told and stays a watcher, so after
        // touchesCancelled it still hears the finger.
        if (!handler->m_delegate || (phase == TouchPhase::Cancelled && handler == m_running))
            continue;
        const Ref<Set> touches = Ref<Set>::adopt(new Set);
        for (const auto& finger : fingers)
            if (hears(*finger, handler))
                touches->add(finger->touch);
        if (!touches->count())
            continue;

        call(*handler,
             [&](TouchDelegate& delegate)
             {
                 switch (phase)
                 {
                 case TouchPhase::Began:
                     return delegate.touchesBegan(touches, event);
                 case TouchPhase::Moved:
                     return delegate.touchesMoved(touches, event);
                 case TouchPhase::Ended:
                     return delegate.touchesEnded(touches, event);
                 case TouchPhase::Cancelled:
                     return delegate.touchesCancelled(touches, event);
                 }
             });
        cancelWhenSwitchedOff();
    }
}

void TouchDispatcher::end(const Fingers& fingers, TouchPhase phase, Event* event)
{
    for (const auto& finger : fingers)
        tellEnd(*finger, phase, event);
    tellAllAtOnce(fingers, phase, event);
    // Removed last: until then the ids of these touches stay in use, and touchesCancelled can
    // still find the fingers.
    for (const auto& finger : fingers)
        removeFrom(m_fingers, finger.get());
}

void TouchDispatcher::touchesCancelled(Set* touches, Event* event, TouchDelegate* keeper)
{
    if (!touches)
        return;

    // A keeper that is not registered gives null, and then nobody keeps the touch.
    const Ref<TouchHandler> kept = keeper ? findHandler(keeper) : m_running;
    Fingers fingers;
    for (const auto& finger : m_fingers)
        if (touches->contains(finger->touch))
            fingers.push_back(finger);
    for (const auto& finger : fingers)
    {
        finger->isTaken = true;
        // The keeper is set aside while tellEnd empties the list, and put back unless it has left
        // during the call-backs.
        const bool holdsOn = removeFrom(finger->holders, kept.get());
        tellEnd(*finger, TouchPhase::Cancelled, event);
        if (holdsOn && kept->m_delegate)
            finger->holders.push_back(kept);
    }
    tellAllAtOnce(fingers, TouchPhase::Cancelled, event);
}

void TouchDispatcher::setDispatchEvents(bool dispatch)
{
    m_isDispatching = dispatch;
    // Switching on again does not clear this, so off and on within one call-back still cancels
    // what is held.
    if (!dispatch)
        m_mustCancel = true;
    cancelWhenSwitchedOff();
}

void TouchDispatcher::cancelWhenSwitchedOff()
{
    if (!m_mustCancel || m_running)
        return;
    // Cleared first, because end comes back here after its call-backs and would start over.
    m_mustCancel = false;
    // Stops an offer that is still going through its handlers.
    for (const auto& finger : m_fingers)
        finger->isTaken = true;
    end(Fingers(m_fingers), TouchPhase::Cancelled, Ref<Event>::adopt(new Event));
}
}
