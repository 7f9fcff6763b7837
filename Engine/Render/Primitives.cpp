/*
 * Builds the corners of lines, rectangles and outlines and sends them to GL at once. The public
 * shapes all end in draw(), which paints with the colour that setColor() left in a shared array.
 * GL reads the points from plain memory during the call, so arrays on the stack are enough.
 */
#include "Engine/Render/Primitives.h"

#include "Engine/Render/GL.h"
#include "Engine/Render/ShaderCache.h"
#include "Engine/Render/ShaderProgram.h"
#include "Engine/Scene/Director.h"

#include <GLES2/gl2.h>

#include <algorithm>
#include <cmath>
#include <numbers>
#include <vector>

namespace engine
{
namespace
{
float color[4] = {1, 1, 1, 1};

void draw(unsigned mode, const Point* points, int count)
{
    if (!gl::contextId() || !points || count <= 0)
        return;
    ShaderProgram* const program = ShaderCache::instance()->get("ShaderPosition_uColor");
    program->setBuiltinUniforms();
    program->setUniform(program->uniformLocation("u_color"), color, 4);
    gl::enableServerState(gl::blendingFlag);
    // The colour is not multiplied by its alpha, so the blending does that. The setting for
    // premultiplied colours follows after the call.
    gl::blendFunc(GL_SRC_ALPHA, GL_ONE_MINUS_SRC_ALPHA);
    gl::enableAttributes(gl::positionFlag);
    glVertexAttribPointer(0, 2, GL_FLOAT, false, 0, points);
    glDrawArrays(mode, 0, count);
    gl::blendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    ++g_uNumberOfDraws;
}
}

void Primitives::init()
{
    setColor(1, 1, 1, 1);
}

void Primitives::setColor(float r, float g, float b, float a)
{
    const float parts[] = {r, g, b, a};
    std::transform(parts, parts + 4, color, [](float part) { return std::clamp(part, 0.0f, 1.0f); });
}

void Primitives::line(Point from, Point to)
{
    const Point points[] = {from, to};
    draw(GL_LINES, points, 2);
}

void Primitives::line(Point from, Point to, float width)
{
    const Point way = to - from;
    const float length = way.length();
    if (length <= 0)
        return;
    // Points across the line and is half the width long. From (0, 0) to (10, 0) with width 4 it is
    // (0, 10) * 0.2 = (0, 2), so the strip covers y from -2 to 2.
    const Point side = Point(-way.y, way.x) * (width / 2 / length);
    const Point points[] = {from - side, from + side, to - side, to + side};
    draw(GL_TRIANGLE_STRIP, points, 4);
}

void Primitives::solidRect(Point corner, Point opposite)
{
    const Point points[] = {corner, {opposite.x, corner.y}, {corner.x, opposite.y}, opposite};
    draw(GL_TRIANGLE_STRIP, points, 4);
}

void Primitives::poly(const Point* points, int count, bool closed)
{
    draw(closed ? GL_LINE_LOOP : GL_LINE_STRIP, points, count);
}

void Primitives::circle(Point centre, float radius, int segments)
{
    if (segments <= 0)
        return;
    std::vector<Point> points(static_cast<size_t>(segments));
    const float step = 2 * std::numbers::pi_v<float> / static_cast<float>(segments);
    // The loop closes itself, so the first point is not repeated: 4 segments give right, top, left
    // and bottom.
    for (size_t i = 0; i < points.size(); ++i)
    {
        const float angle = step * static_cast<float>(i);
        points[i] = centre + Point(std::cos(angle), std::sin(angle)) * radius;
    }
    poly(points.data(), segments, true);
}
}
