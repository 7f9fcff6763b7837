/*
 * Keeps where a touch began, was before and is now; all three are the same until it first moves.
 */
#include "Engine/Input/Touch.h"

#include "Engine/Scene/Director.h"

namespace engine
{
Touch::Touch(int id, const Point& location) : m_id(id), m_location(location), m_previous(location), m_start(location) {}

Point Touch::getDelta() const
{
    return m_location - m_previous;
}

Point Touch::getLocationInView() const
{
    return Director::instance()->toScreen(m_location);
}

void Touch::moveTo(const Point& location)
{
    // Saved before it is overwritten, or getDelta() would be zero.
    m_previous = m_location;
    m_location = location;
}
}
