/*
 * Turns the movements of one finger that began inside the node's bounds into Pan objects and
 * reports each as a gesture.
 */
#include "Framework/UI/PanGestureRecognizer.h"

#include "Engine/Input/Touch.h"

#include <utility>

using namespace engine;

Pan* Pan::create(const Point& location, const Point& delta)
{
    Pan* const pan = autoreleased(new Pan);
    pan->m_location = location;
    pan->m_delta = delta;
    return pan;
}

PanGestureRecognizer* PanGestureRecognizer::create()
{
    return make<PanGestureRecognizer>();
}

bool PanGestureRecognizer::ccTouchBegan(Touch* touch, Event*)
{
    // A second finger only ends what the first one does.
    if (!isOnShow() || std::exchange(m_isRecognizing, false))
        return false;
    // The test of the bounds is both the answer to the dispatcher and the state that the next
    // touch finds: true makes that one be refused.
    m_isRecognizing = isPositionBetweenBounds(touch->getLocation());
    return m_isRecognizing;
}

void PanGestureRecognizer::ccTouchMoved(Touch* touch, Event*)
{
    gestureRecognized(Pan::create(touch->getLocation(), touch->getDelta()));
}

void PanGestureRecognizer::ccTouchEnded(Touch* touch, Event* event)
{
    m_isRecognizing = false;
    takeTouch(touch, event);
}
