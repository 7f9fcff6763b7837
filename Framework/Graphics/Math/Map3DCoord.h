#pragma once

#include "Framework/Graphics/Math/cgVector.h"

/// Places points of a small space on the flat picture of the farm, and draws random ones from a box in it.
class Map3DCoord
{
public:
    /// How the three axes look in the picture. False, and nothing changes, when the first two lie on one line.
    bool setup(const cgMath::cgVector<2>& unitX, const cgMath::cgVector<2>& unitY, const cgMath::cgVector<2>& unitZ);
    /// Two opposite corners of the box.
    void limit(const cgMath::cgVector<3>& a, const cgMath::cgVector<3>& b);

    cgMath::cgVector<2> getUnitX() const { return m_unitX; }
    cgMath::cgVector<2> getUnitY() const { return m_unitY; }
    cgMath::cgVector<2> getUnitZ() const { return m_unitZ; }
    cgMath::cgVector<3> getMinXYZ() const { return m_min; }
    cgMath::cgVector<3> getMaxXYZ() const { return m_max; }
    cgMath::cgVector<3> getCenterXYZ() const { return (m_min + m_max) * 0.5f; }

    /// In lengths of the first two axes.
    cgMath::cgVector<2> convert(const cgMath::cgVector<3>& point) const;

    /// Anywhere in the box.
    cgMath::cgVector<3> rand() const;
    /// At a distance from a centre. False, and nothing is written, when no such point was found in the box.
    bool rand(const cgMath::cgVector<3>& centre, float minRadius, float maxRadius, cgMath::cgVector<3>& out) const;

private:
    cgMath::cgVector<2> m_unitX;
    cgMath::cgVector<2> m_unitY;
    cgMath::cgVector<2> m_unitZ;
    cgMath::cgVector<2> m_zInXY; ///< the third axis, in lengths of the first two
    cgMath::cgVector<3> m_min;
    cgMath::cgVector<3> m_max;
};
