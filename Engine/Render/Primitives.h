#pragma once

#include "Engine/Base/Geometry.h"

namespace engine
{
/// Lines and plain shapes, drawn at once in one colour under the matrix of the moment.
class Primitives
{
public:
    /// Back to white.
    static void init();
    /// Parts are 0 to 1; more counts as 1.
    static void setColor(float r, float g, float b, float a);
    static void line(Point from, Point to);
    static void solidRect(Point corner, Point opposite);
    static void poly(const Point* points, int count, bool closed);
    static void circle(Point centre, float radius, int segments);
};
}
