#pragma once

#include "Engine/Base/Color.h"
#include "Engine/Base/Geometry.h"

namespace engine
{
/// A corner as the graphics card reads it.
struct Vertex
{
    Vec3 position;
    Color4B color;
    Point uv;
};
static_assert(sizeof(Vertex) == 24, "drawn straight from memory");

/// A rectangle of four corners, in the order of a triangle strip.
struct Quad
{
    Vertex bl, br, tl, tr;
};

/// A sprite's corners in its parent's space: top left, top right, bottom right, bottom left.
struct LocalVertex
{
    Vec3 positions[4];
    Point uvs[4];
    Color4B colors[4];
};
}
