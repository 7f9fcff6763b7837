/*
 * Gives a touch receiver default answers that ignore touches, and stores the settings that rank it
 * against the drawn nodes. The dispatcher sets and clears the registration flag, and the
 * destructor reads it to decide whether the delegate must still be taken out.
 */
#include "Engine/Input/TouchDelegate.h"

#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Scene/Director.h"

namespace engine
{
// A copy starts unregistered, because the dispatcher's handler points to the original.
TouchDelegate::TouchDelegate(const TouchDelegate& other)
    : m_isHighest(other.m_isHighest), m_isLowest(other.m_isLowest), m_highestOrder(other.m_highestOrder),
      m_lowestOrder(other.m_lowestOrder)
{
}

// Takes over the order settings; this object stays registered or unregistered as it was.
TouchDelegate& TouchDelegate::operator=(const TouchDelegate& other)
{
    m_isHighest = other.m_isHighest;
    m_isLowest = other.m_isLowest;
    m_highestOrder = other.m_highestOrder;
    m_lowestOrder = other.m_lowestOrder;
    return *this;
}

TouchDelegate::~TouchDelegate()
{
    if (m_isRegistered)
        Director::instance()->getTouchDispatcher()->removeDelegate(this);
}

bool TouchDelegate::ccTouchBegan(Touch*, Event*)
{
    return false;
}

void TouchDelegate::ccTouchMoved(Touch*, Event*) {}
void TouchDelegate::ccTouchEnded(Touch*, Event*) {}
void TouchDelegate::ccTouchCancelled(Touch*, Event*) {}
void TouchDelegate::touchesBegan(Set*, Event*) {}
void TouchDelegate::touchesMoved(Set*, Event*) {}
void TouchDelegate::touchesEnded(Set*, Event*) {}
void TouchDelegate::touchesCancelled(Set*, Event*) {}

void TouchDelegate::setHighestOrder(bool highest, int order)
{
    m_isHighest = highest;
    m_highestOrder = order;
}

void TouchDelegate::setLowestOrder(bool lowest, int order)
{
    m_isLowest = lowest;
    m_lowestOrder = order;
}
}
