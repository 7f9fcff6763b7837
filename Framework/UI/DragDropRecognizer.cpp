#include "Framework/UI/DragDropRecognizer.h"

#include "Engine/Input/Touch.h"

#include <utility>

using namespace engine;

DragDrop* DragDrop::create(const Point& begin, const Point& end, Object* userData)
{
    DragDrop* const step = autoreleased(new DragDrop);
    step->m_begin = begin;
    step->m_end = end;
    step->m_userData = userData;
    return step;
}

DragDropRecognizer* DragDropRecognizer::create()
{
    return make<DragDropRecognizer>();
}

void DragDropRecognizer::tell(const Receiver& receiver, Touch* touch)
{
    if (!m_isEnabled)
        return;
    DragDrop* const step = DragDrop::create(m_beginPoint, touch->getLocation(), m_userData);
    receiver.callback(step);
    receiver.script.call({step});
}

bool DragDropRecognizer::ccTouchBegan(Touch* touch, Event*)
{
    // A second finger only ends what the first one does.
    if (!isOnShow() || std::exchange(m_isRecognizing, false))
        return false;
    m_beginPoint = touch->getLocation();
    if (!isPositionBetweenBounds(m_beginPoint))
        return false;
    m_isRecognizing = true;
    tell(m_start, touch);
    return true;
}

void DragDropRecognizer::ccTouchMoved(Touch* touch, Event*)
{
    tell(m_drag, touch);
}

void DragDropRecognizer::ccTouchEnded(Touch* touch, Event* event)
{
    tell(m_drop, touch);
    takeTouch(touch, event);
    m_isRecognizing = false;
}
