#pragma once

#include "Framework/Graphics/Math/cgVector.h"

namespace cgMath
{
template <int N> class cgMatrix;

/// Two rows and two columns; a new one is all zero.
template <> class cgMatrix<2>
{
public:
    constexpr void Zero() { *this = {}; }
    constexpr void SetColumn(int column, const cgVector<2>& values) { m_columns[column] = values; }
    constexpr float Det() const { return m_columns[0][0] * m_columns[1][1] - m_columns[0][1] * m_columns[1][0]; }

private:
    cgVector<2> m_columns[2];
};

/// Solves matrix * out = rhs.
class cgLinearFunctionSolver
{
public:
    /// False, and nothing is written, when there is no single solution.
    template <int N> static bool Solve(const cgMatrix<N>& matrix, const cgVector<N>& rhs, cgVector<N>& out)
    {
        const float determinant = matrix.Det();
        if (Equal(determinant, 0))
            return false;
        const cgVector<N> right = rhs;
        for (int i = 0; i < N; ++i)
        {
            cgMatrix<N> replaced = matrix;
            replaced.SetColumn(i, right);
            out[i] = (1 / determinant) * replaced.Det();
        }
        return true;
    }
};
}
