#pragma once

/// A small library for vectors, lines, planes and curves.
namespace cgMath
{
template <class T> constexpr T Min(T a, T b)
{
    return a < b ? a : b;
}
template <class T> constexpr T Max(T a, T b)
{
    return a > b ? a : b;
}
template <class T> constexpr T Abs(T x)
{
    return x > 0 ? x : -x;
}

/// Nearer than single numbers around 1 can tell apart.
constexpr bool Equal(float a, float b)
{
    return Abs(a - b) < 1.1920929e-7f;
}
/// The bounds count, and may come in either order.
constexpr bool Between(float x, float p, float q)
{
    return Min(p, q) <= x && x <= Max(p, q);
}

constexpr float DegToRad(float degrees)
{
    return degrees * 0.017453292f;
}

/// A random number between the two, which may come in either order.
float Rand(float a, float b);
}
