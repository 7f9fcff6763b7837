#pragma once

#include "Engine/Base/Geometry.h"

namespace engine
{
/// Lines and plain shapes, drawn at once in one colour under the matrix of the moment.
class Primitives
{
public:
    /// Sets the colour back to white.
    static void init();
    /// For what is drawn from now on. Components go from 0 to 1; larger ones count as 1.
    static void setColor(float r, float g, float b, float a);
    /// As thin as the screen can show it.
    static void line(Point from, Point to);
    static void line(Point from, Point to, float width);
    static void solidRect(Point corner, Point opposite);
    static void poly(const Point* points, int count, bool closed);
    static void circle(Point centre, float radius, int segments);
};
}
