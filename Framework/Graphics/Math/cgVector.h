/*
 * Adds, scales, multiplies and compares small vectors whose size is fixed at compile time. The
 * arithmetic operators all end in combine(), which applies a function to each pair of parts and
 * returns a new vector. Lengths and normalising build on Dot(). The vec() helpers spare callers
 * the array syntax for two and three parts.
 */
#pragma once

#include "Framework/Graphics/Math/cgMath.h"

#include <array>
#include <cmath>

namespace cgMath
{
/// N numbers that belong together; a new one is all zero.
template <int N> class cgVector
{
public:
    static const cgVector zero_vector;

    constexpr cgVector() = default;
    explicit constexpr cgVector(const float (&data)[N]) { SetData(data); }

    // Reads N numbers; a plain pointer carries no length, so the caller must see to it that they
    // are there.
    constexpr void SetData(const float* data)
    {
        for (float& number : m_data)
            number = *data++;
    }
    constexpr void Zero() { m_data = {}; }
    constexpr float& operator[](int i) { return m_data[static_cast<size_t>(i)]; }
    constexpr float operator[](int i) const { return m_data[static_cast<size_t>(i)]; }

    float Magnitude() const { return std::sqrt(Dot(*this, *this)); }
    /// To the length 1; one of no length stays as it is.
    void Normalize()
    {
        const float magnitude = Magnitude();
        // Dividing by a length of nearly 0 would give infinite or undefined parts.
        if (!Equal(magnitude, 0))
            *this = *this * (1 / magnitude);
    }

    static constexpr float Dot(const cgVector& a, const cgVector& b)
    {
        float sum = 0;
        for (int i = 0; i < N; ++i)
            sum += a[i] * b[i];
        return sum;
    }
    static constexpr cgVector Cross(const cgVector& a, const cgVector& b) requires(N == 3)
    {
        cgVector cross;
        cross[0] = a[1] * b[2] - a[2] * b[1];
        cross[1] = a[2] * b[0] - a[0] * b[2];
        cross[2] = a[0] * b[1] - a[1] * b[0];
        return cross;
    }
    // t isn't held to 0..1: between 0 and 10, 0.25 gives 2.5 and 1.5 gives 15.
    static constexpr cgVector Lerp(const cgVector& a, const cgVector& b, float t) { return (1 - t) * a + t * b; }

    friend constexpr cgVector operator+(const cgVector& a, const cgVector& b)
    {
        return combine(a, b, [](float x, float y) { return x + y; });
    }
    friend constexpr cgVector operator-(const cgVector& a, const cgVector& b)
    {
        return combine(a, b, [](float x, float y) { return x - y; });
    }
    friend constexpr cgVector operator*(const cgVector& a, const cgVector& b)
    {
        return combine(a, b, [](float x, float y) { return x * y; });
    }
    friend constexpr cgVector operator*(const cgVector& a, float s)
    {
        return combine(a, a, [s](float x, float) { return x * s; });
    }
    friend constexpr cgVector operator*(float s, const cgVector& a) { return a * s; }
    friend constexpr cgVector operator/(const cgVector& a, float s) { return (1 / s) * a; }
    // Divides s by each part, so 8 / (2, 4) is (4, 2). No part may be 0.
    friend constexpr cgVector operator/(float s, const cgVector& a)
    {
        return combine(a, a, [s](float x, float) { return s / x; });
    }
    constexpr cgVector operator-() const { return *this * -1.0f; }
    constexpr cgVector& operator*=(const cgVector& other) { return *this = *this * other; }

    /// As near as Equal() asks.
    constexpr bool operator==(const cgVector& other) const
    {
        // The tolerance doesn't grow with the numbers: from 1 up, neighbouring floats are at least
        // that far apart, so there only identical parts match.
        for (int i = 0; i < N; ++i)
            if (!Equal((*this)[i], other[i]))
                return false;
        return true;
    }

private:
    template <class F> static constexpr cgVector combine(const cgVector& a, const cgVector& b, F function)
    {
        cgVector result;
        for (int i = 0; i < N; ++i)
            result[i] = function(a[i], b[i]);
        return result;
    }

    std::array<float, N> m_data{};
};

// The class is still incomplete inside its own body, so its constant gets the value out here.
template <int N> inline constexpr cgVector<N> cgVector<N>::zero_vector{};

constexpr cgVector<2> vec(float x, float y)
{
    return cgVector<2>({x, y});
}
constexpr cgVector<3> vec(float x, float y, float z)
{
    return cgVector<3>({x, y, z});
}
}
