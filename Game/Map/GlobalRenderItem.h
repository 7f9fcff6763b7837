#pragma once

#include <cstdint>
#include <vector>

/// A growing batch of quads that one call draws. The corners of a quad span two triangles from the first one.
class GlobalRenderItem
{
public:
    /// Room for so many quads. Never below the count in use.
    void setQuadsNum(int quads);
    /// Three floats, two floats and four bytes for each corner.
    void addVertexBuffer(const float* vertices, const float* texCoords, const signed char* colors, int quads);

    unsigned texture = 0;
    std::vector<float> vertices;
    std::vector<float> texCoords;
    std::vector<signed char> colors;
    std::vector<uint16_t> indices; ///< for the whole capacity
    int capacity = 0;
    int count = 0; ///< quads in use
};
