/*
 * Stretches one engine random number over the range between two bounds.
 */
#include "Framework/Graphics/Math/cgMath.h"

#include "Engine/Platform/Random.h"

namespace cgMath
{
float Rand(float a, float b)
{
    return Min(a, b) + Abs(a - b) * static_cast<float>(engine::Random::next()) * 0x1p-31f;
}
}
