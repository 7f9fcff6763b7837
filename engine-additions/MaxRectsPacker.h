#pragma once

#include <optional>
#include <vector>

/// Finds room for rectangles in a square. It keeps all largest free rectangles, which overlap, and takes the one whose
/// shorter side leaves the least.
class MaxRectsPacker
{
public:
    struct Place
    {
        int x = 0;
        int y = 0;
        bool rotated = false; ///< lies on its side
    };

    explicit MaxRectsPacker(int side = 0) { reset(side); }
    /// Empties it.
    void reset(int side);

    std::optional<Place> insert(int width, int height, bool mayRotate);

private:
    struct Area
    {
        int x, y, width, height;

        bool contains(const Area& other) const;
        bool meets(const Area& other) const;
    };

    void take(const Area& used);

    std::vector<Area> m_free;
    std::vector<Area> m_pieces; ///< of the areas that were cut; kept for its memory
};
