#pragma once

#include "Framework/Graphics/Math/cgVector.h"

namespace cgMath
{
/// Moves a point by one step of time under a force. Damping goes from 0 to 1.
class cgVerlet
{
public:
    template <int N> static void Solve(cgVector<N>& position, cgVector<N>& previous, cgVector<N>& velocity,
                                       const cgVector<N>& force, float mass, float dt, float damping)
    {
        const cgVector<N> step = (position - previous) * (1 - damping);
        previous = position;
        position = position + step + force / mass * dt * dt;
        velocity = (position - previous) / dt;
    }
};
}
