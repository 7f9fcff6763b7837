#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Object.h"

namespace engine
{
/// One finger on the surface, the same object from its beginning to its end.
class Touch : public Object
{
public:
    Touch() = default;
    Touch(int id, const Point& location);

    /// The first finger is 0; a touch that belongs to no finger has -1.
    int getId() const { return m_id; }

    /// Points of the world, origin bottom left.
    Point getLocation() const { return m_location; }
    Point getPreviousLocation() const { return m_previous; }
    Point getStartLocation() const { return m_start; }
    Point getDelta() const;

    /// Points too, but origin top left.
    Point getLocationInView() const;

    /// The finger is somewhere else now.
    void moveTo(const Point& location);

private:
    int m_id = -1;
    Point m_location;
    Point m_previous;
    Point m_start;
};

/// Handed through with each touch; holds nothing.
class Event : public Object
{
};
}
