/*
 * Turns points with three coordinates into two by expressing the third axis through the first two.
 * setup() works out that share once and convert() applies it, while limit() sets the box that both
 * forms of rand() draw from.
 */
#include "Framework/Graphics/Math/Map3DCoord.h"

#include "Framework/Graphics/Math/cgMatrix.h"

using namespace cgMath;

namespace
{
constexpr float fullTurn = 6.2831855f;
constexpr int directions = 12;
constexpr float step = fullTurn / directions;

/// Component by component, in their order.
template <class F> cgVector<3> combine(const cgVector<3>& a, const cgVector<3>& b, F function)
{
    const float numbers[] = {function(a[0], b[0]), function(a[1], b[1]), function(a[2], b[2])};
    return cgVector<3>(numbers);
}
}

bool Map3DCoord::setup(const cgVector<2>& unitX, const cgVector<2>& unitY, const cgVector<2>& unitZ)
{
    cgMatrix<2> axes;
    axes.SetColumn(0, unitX);
    axes.SetColumn(1, unitY);
    // Solves unitZ = s * unitX + t * unitY, with s and t kept in m_zInXY.
    if (!cgLinearFunctionSolver::Solve<2>(axes, unitZ, m_zInXY))
        return false;
    m_unitX = unitX;
    m_unitY = unitY;
    m_unitZ = unitZ;
    return true;
}

void Map3DCoord::limit(const cgVector<3>& a, const cgVector<3>& b)
{
    // The corners may come in any order: (5, 0, 2) and (1, 3, 2) give the minimum (1, 0, 2) and
    // the maximum (5, 3, 2).
    m_min = combine(a, b, Min<float>);
    m_max = combine(a, b, Max<float>);
}

cgVector<2> Map3DCoord::convert(const cgVector<3>& point) const
{
    // With m_zInXY = (0.5, 1), the point (2, 3, 4) becomes (2 + 2, 3 + 4) = (4, 7).
    return vec(point[0], point[1]) + m_zInXY * point[2];
}

cgVector<3> Map3DCoord::rand() const
{
    return combine(m_min, m_max, Rand);
}

/// Tries directions all around the centre.
bool Map3DCoord::rand(const cgVector<3>& centre, float minRadius, float maxRadius, cgVector<3>& out) const
{
    // The radius is drawn once and kept for all 144 directions, so false doesn't prove that the
    // box has no fitting point.
    const float radius = Rand(minRadius, maxRadius);
    const float firstHeight = Rand(0, fullTurn);
    for (int i = 0; i < directions; ++i)
    {
        const float height = firstHeight + static_cast<float>(i) * step;
        const float firstTurn = Rand(0, fullTurn);
        for (int j = 0; j < directions; ++j)
        {
            const float turn = firstTurn + static_cast<float>(j) * step;
            const cgVector<3> point = centre + radius * vec(std::cos(height) * std::cos(turn),
                                                            std::cos(height) * std::sin(turn), std::sin(height));
            if (Between(point[0], m_min[0], m_max[0]) && Between(point[1], m_min[1], m_max[1]) &&
                Between(point[2], m_min[2], m_max[2]))
            {
                out = point;
                return true;
            }
        }
    }
    return false;
}
