#pragma once

#include <agg2/agg_arc.h>

namespace agg
{
/// A four-cornered outline with a rounding for each corner, as a vertex source.
class rounded_quad
{
public:
    rounded_quad(double x1, double y1, double x2, double y2, double x3, double y3, double x4, double y4, double r);

    void quad(double x1, double y1, double x2, double y2, double x3, double y3, double x4, double y4);
    void radius(double r) { radius(r, r, r, r); }
    void radius(double r1, double r2, double r3, double r4);

    void rewind(unsigned pathId);
    unsigned vertex(double* x, double* y);

private:
    struct corner
    {
        double x = 0;
        double y = 0;
        double r = 0;
    };

    /// Starts the arc of a corner.
    void round(unsigned index);

    corner m_corners[4];
    unsigned m_status = 0;
    arc m_arc;
};
}
