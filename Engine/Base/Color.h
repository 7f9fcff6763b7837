#pragma once

#include <cstdint>

namespace engine
{
struct Color3B
{
    uint8_t r = 255;
    uint8_t g = 255;
    uint8_t b = 255;

    constexpr bool operator==(const Color3B&) const = default;
};

struct Color4B
{
    uint8_t r = 255;
    uint8_t g = 255;
    uint8_t b = 255;
    uint8_t a = 255;

    constexpr Color4B() = default;
    constexpr Color4B(uint8_t r_, uint8_t g_, uint8_t b_, uint8_t a_) : r(r_), g(g_), b(b_), a(a_) {}
    constexpr Color4B(const Color3B& color, uint8_t opacity) : r(color.r), g(color.g), b(color.b), a(opacity) {}

    constexpr bool operator==(const Color4B&) const = default;
};

/// Each part from 0 to 1.
struct Color4F
{
    float r = 1;
    float g = 1;
    float b = 1;
    float a = 1;

    constexpr Color4F() = default;
    constexpr Color4F(float r_, float g_, float b_, float a_) : r(r_), g(g_), b(b_), a(a_) {}
    explicit constexpr Color4F(const Color4B& c) : r(c.r / 255.f), g(c.g / 255.f), b(c.b / 255.f), a(c.a / 255.f) {}

    constexpr bool operator==(const Color4F&) const = default;
};

/// OpenGL blend factors. Pictures are premultiplied: the source counts in full (GL_ONE), the ground by what the source
/// leaves of it (GL_ONE_MINUS_SRC_ALPHA).
struct BlendFunc
{
    unsigned source = 1;
    unsigned destination = 0x0303;

    constexpr bool operator==(const BlendFunc&) const = default;
};
}
