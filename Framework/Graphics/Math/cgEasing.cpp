/*
 * Computes eased positions from time, start, change and duration. Most families supply only a
 * curve that runs from 0 to 1, and three templates scale it, mirror it for "Out" or join both
 * halves for "InOut". The exponential, sine, elastic and bounce families have their own formulas.
 * The functions keep no state and don't clamp the time, and a duration of zero would mean dividing
 * by zero, so callers have to rule it out.
 */
#include "Framework/Graphics/Math/cgEasing.h"

#include <cmath>
#include <iterator>

namespace cgMath
{
namespace
{
constexpr double pi = 3.141592653589793;

/// From the "In" curve of the unit square to the other two.
template <class Curve> float easeIn(Curve curve, float t, float b, float c, float d)
{
    return c * curve(t / d) + b;
}
template <class Curve> float easeOut(Curve curve, float t, float b, float c, float d)
{
    // Turns the curve by half a turn: with the square, a quarter of the time gives 1 - 0.75 * 0.75
    // = 0.4375 of the way.
    return c * (1 - curve(1 - t / d)) + b;
}
template <class Curve> float easeInOut(Curve curve, float t, float b, float c, float d)
{
    // u runs from 0 to 2, and each half covers half the change. With the square at three quarters
    // of the time, u is 1.5, and (2 - 0.25) / 2 = 0.875. Both halves meet at u = 1 because the
    // curve is 1 there.
    const float u = t / (d / 2);
    return c / 2 * (u < 1 ? curve(u) : 2 - curve(2 - u)) + b;
}

template <int N> float power(float u)
{
    // Starts with one factor, so the loop adds N - 1 more.
    float product = u;
    for (int i = 1; i < N; ++i)
        product *= u;
    return product;
}

float circle(float u)
{
    // u has to stay within -1 and 1, or the root is NaN; times outside the duration can break
    // this.
    return 1 - std::sqrt(1 - u * u);
}

/// The overshoot, about a tenth of the way.
template <class Overshoot> float back(float u)
{
    return u * u * ((Overshoot::value + 1) * u - Overshoot::value);
}
struct SingleOvershoot
{
    static constexpr float value = 1.70158f;
};
// easeInOut() halves each part, so this curve dips about 0.2 below zero to leave a tenth of the
// whole way.
struct DoubleOvershoot
{
    static constexpr float value = 2.59490966796875f;
};

/// The swinging part of the elastic curves, after `u` of the way.
float swing(double u, double period)
{
    const double quarter = period / 4;
    // Begins a quarter of a period late, so it is -1 at u = 0. The elastic formulas count on that
    // to meet their start, end or middle.
    return static_cast<float>(std::sin((u - quarter) * (2 * pi) / period));
}
constexpr double elasticPeriod = 0.3; ///< of the way
constexpr double doubleElasticPeriod = 0.45;
}

float Linear(float t, float b, float c, float d)
{
    return c * t / d + b;
}

float QuadIn(float t, float b, float c, float d)
{
    return easeIn(power<2>, t, b, c, d);
}
float QuadOut(float t, float b, float c, float d)
{
    return easeOut(power<2>, t, b, c, d);
}
float QuadInOut(float t, float b, float c, float d)
{
    return easeInOut(power<2>, t, b, c, d);
}

float CubicIn(float t, float b, float c, float d)
{
    return easeIn(power<3>, t, b, c, d);
}
float CubicOut(float t, float b, float c, float d)
{
    return easeOut(power<3>, t, b, c, d);
}
float CubicInOut(float t, float b, float c, float d)
{
    return easeInOut(power<3>, t, b, c, d);
}

float QuartIn(float t, float b, float c, float d)
{
    return easeIn(power<4>, t, b, c, d);
}
float QuartOut(float t, float b, float c, float d)
{
    return easeOut(power<4>, t, b, c, d);
}
float QuartInOut(float t, float b, float c, float d)
{
    return easeInOut(power<4>, t, b, c, d);
}

float QuintIn(float t, float b, float c, float d)
{
    return easeIn(power<5>, t, b, c, d);
}
float QuintOut(float t, float b, float c, float d)
{
    return easeOut(power<5>, t, b, c, d);
}
float QuintInOut(float t, float b, float c, float d)
{
    return easeInOut(power<5>, t, b, c, d);
}

float ExpoIn(float t, float b, float c, float d)
{
    // The power is still 2^-10 at the start, about a thousandth of the change, so the exact start
    // needs its own case.
    return t == 0 ? b : c * std::exp2(10 * (t / d - 1)) + b;
}
float ExpoOut(float t, float b, float c, float d)
{
    // In the same way, the formula falls about a thousandth short at the end.
    return t == d ? b + c : c * (1 - std::exp2(-10 * t / d)) + b;
}
float ExpoInOut(float t, float b, float c, float d)
{
    if (t == 0)
        return b;
    if (t == d)
        return b + c;
    const float u = t / (d / 2);
    // Both halves are 1 at u = 1 and meet at half the change.
    return c / 2 * (u < 1 ? std::exp2(10 * (u - 1)) : 2 - std::exp2(-10 * (u - 1))) + b;
}

float CircIn(float t, float b, float c, float d)
{
    return easeIn(circle, t, b, c, d);
}
float CircOut(float t, float b, float c, float d)
{
    return easeOut(circle, t, b, c, d);
}
float CircInOut(float t, float b, float c, float d)
{
    return easeInOut(circle, t, b, c, d);
}

float SineIn(float t, float b, float c, float d)
{
    // pi is a double, so the sum is formed in double and narrowed once.
    return static_cast<float>(-c * std::cos(t / d * (pi / 2)) + c + b);
}
float SineOut(float t, float b, float c, float d)
{
    return static_cast<float>(c * std::sin(t / d * (pi / 2)) + b);
}
float SineInOut(float t, float b, float c, float d)
{
    return static_cast<float>(-c / 2 * (std::cos(pi * t / d) - 1) + b);
}

float BackIn(float t, float b, float c, float d)
{
    return easeIn(back<SingleOvershoot>, t, b, c, d);
}
float BackOut(float t, float b, float c, float d)
{
    return easeOut(back<SingleOvershoot>, t, b, c, d);
}
float BackInOut(float t, float b, float c, float d)
{
    return easeInOut(back<DoubleOvershoot>, t, b, c, d);
}

float ElasticIn(float t, float b, float c, float d)
{
    if (t == 0)
        return b;
    if (t == d)
        return b + c;
    // u runs from -1 to 0, so the swings grow towards the end. At 0 the swing is -1, and the minus
    // in front turns that into the full change.
    const float u = t / d - 1;
    return -c * std::exp2(10 * u) * swing(u, elasticPeriod) + b;
}
float ElasticOut(float t, float b, float c, float d, float, float)
{
    if (t == 0)
        return b;
    if (t == d)
        return b + c;
    // The swings fade from here on: at u = 0 the -1 of the swing cancels c, which leaves b.
    const float u = t / d;
    return c * std::exp2(-10 * u) * swing(u, elasticPeriod) + c + b;
}
float ElasticInOut(float t, float b, float c, float d)
{
    if (t == 0)
        return b;
    if (t == d)
        return b + c;
    // u runs from -1 to 1. At 0 the height is -c, so both branches give b + c / 2.
    const float u = t / (d / 2) - 1;
    const float height = c * swing(u, doubleElasticPeriod);
    return u < 0 ? -0.5f * height * std::exp2(10 * u) + b : 0.5f * height * std::exp2(-10 * u) + c + b;
}

float BounceIn(float t, float b, float c, float d)
{
    // Plays BounceOut backwards and upside down. It starts from 0 there because b is added once,
    // at the end.
    return c - BounceOut(d - t, 0, c, d) + b;
}
float BounceOut(float t, float b, float c, float d)
{
    // Four pieces of one parabola, each moved to its middle and lifted to its floor, reach 1 where
    // they meet. For u = 0.5 the second applies: 7.5625 * (0.5 - 1.5 / 2.75)^2 + 0.75 = 0.765625.
    constexpr double steepness = 7.5625;
    const struct
    {
        double end, middle, floor;
    } jumps[] = {
        {1 / 2.75, 0, 0}, {2 / 2.75, 1.5 / 2.75, 0.75}, {2.5 / 2.75, 2.25 / 2.75, 0.9375}, {1, 2.625 / 2.75, 0.984375}};
    const double u = static_cast<double>(t) / d;
    const auto* jump = jumps;
    // Stops at the last entry, so u = 1 and beyond use the last parabola.
    while (jump != std::end(jumps) - 1 && u >= jump->end)
        ++jump;
    const double way = u - jump->middle;
    return static_cast<float>(c * (steepness * way * way + jump->floor) + b);
}
float BounceInOut(float t, float b, float c, float d)
{
    // Each half runs at double speed and half height; at d / 2 the second one begins at b + c / 2.
    if (t < d / 2)
        return BounceIn(t * 2, 0, c, d) * 0.5f + b;
    return BounceOut(t * 2 - d, 0, c, d) * 0.5f + c * 0.5f + b;
}
}
