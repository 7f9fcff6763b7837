/*
 * Produces the outline of a quadrilateral as a stream of path commands, with an arc at each corner
 * and straight lines between them. A caller sets corners and radii, calls rewind(), and then calls
 * vertex() until it answers path_cmd_stop. One arc object serves all corners: round() sets it up
 * again when the arc before has run out. The arcs turn counterclockwise, so the corners have to be
 * listed that way round.
 */
#include "Framework/Graphics/rounded_quad.h"

#include <cmath>

namespace agg
{
namespace
{
constexpr unsigned corners = 4;
constexpr unsigned closed = path_cmd_end_poly | unsigned{path_flags_close} | path_flags_ccw;
}

rounded_quad::rounded_quad(double x1, double y1, double x2, double y2, double x3, double y3, double x4, double y4,
                           double r)
{
    m_arc.approximation_scale(1);
    quad(x1, y1, x2, y2, x3, y3, x4, y4);
    radius(r);
}

void rounded_quad::quad(double x1, double y1, double x2, double y2, double x3, double y3, double x4, double y4)
{
    const double places[corners][2] = {{x1, y1}, {x2, y2}, {x3, y3}, {x4, y4}};
    for (unsigned i = 0; i < corners; ++i)
    {
        m_corners[i].x = places[i][0];
        m_corners[i].y = places[i][1];
    }
}

// Radii have to fit the edges: on a square with sides of 10, two arcs of 5 already meet in the
// middle.
void rounded_quad::radius(double r1, double r2, double r3, double r4)
{
    m_corners[0].r = r1;
    m_corners[1].r = r2;
    m_corners[2].r = r3;
    m_corners[3].r = r4;
}

void rounded_quad::rewind(unsigned)
{
    // Resetting the count is enough, since the next vertex() sets up the arc of corner 0 again.
    m_status = 0;
}

/// The status is the number of arcs begun; beyond the last one the outline has been closed.
unsigned rounded_quad::vertex(double* x, double* y)
{
    if (m_status > corners)
        return path_cmd_stop;
    if (m_status)
    {
        const unsigned command = m_arc.vertex(x, y);
        // Each arc opens with a move command. Only the first may keep it, to begin the path; the
        // later ones become lines, which draw the straight edges.
        if (!is_stop(command))
            return m_status == 1 ? command : path_cmd_line_to;
    }
    if (m_status == corners)
    {
        ++m_status;
        return closed;
    }
    // The old count is the index of the corner, and the new one tells the return below whether
    // this is the first arc.
    round(m_status++);
    const unsigned command = m_arc.vertex(x, y);
    return m_status == 1 ? command : path_cmd_line_to;
}

void rounded_quad::round(unsigned index)
{
    const corner& at = m_corners[index];
    const corner& previous = m_corners[(index + corners - 1) % corners];
    const corner& next = m_corners[(index + 1) % corners];

    // Unit vectors along the two edges.
    const double lengthBefore = std::hypot(previous.x - at.x, previous.y - at.y);
    const double lengthAfter = std::hypot(next.x - at.x, next.y - at.y);
    const double ux = (previous.x - at.x) / lengthBefore;
    const double uy = (previous.y - at.y) / lengthBefore;
    const double vx = (next.x - at.x) / lengthAfter;
    const double vy = (next.y - at.y) / lengthAfter;
    const double bisector = std::hypot(ux + vx, uy + vy);

    // Of half the angle between them.
    const double cosine = ux * vx + uy * vy;
    const double halfSine = std::sqrt((1 - cosine) * 0.5);
    const double halfCosine = std::sqrt((1 + cosine) * 0.5);
    // The centre lies on the bisector. For a right angle and a radius of 2 it is 2 / 0.707 = 2.83
    // from the corner, and the arc touches the edges at 2.83 * 0.707 = 2.
    const double toCentre = at.r / halfSine;
    // The negated comparison also catches the NaN that comes from dividing by an edge of length
    // zero.
    if (!std::isfinite(toCentre) || !(bisector > 0))
    {
        // No corner at all: two points fall together, or the edges lie on one line.
        m_arc.init(at.x, at.y, 0, 0, 0, 0);
        m_arc.rewind(0);
        return;
    }

    const double x = at.x + toCentre * (ux + vx) / bisector;
    const double y = at.y + toCentre * (uy + vy) / bisector;
    const double toTangent = toCentre * halfCosine;
    // The arc runs from the touching point on the edge to the previous corner to the one on the
    // edge to the next.
    const double start = std::atan2(at.y + toTangent * uy - y, at.x + toTangent * ux - x);
    const double end = std::atan2(at.y + toTangent * vy - y, at.x + toTangent * vx - x);
    m_arc.init(x, y, at.r, at.r, start, end, true);
    m_arc.rewind(0);
}
}
