/*
 * Places rectangles in a square by keeping a list of free areas that may overlap. An insertion
 * scores each area that is large enough, then cuts the chosen place out of every area it meets, so
 * the next insertion sees only what is still free. Before a reset with a positive side nothing
 * fits.
 */
#include "engine-additions/MaxRectsPacker.h"

#include <algorithm>
#include <limits>
#include <utility>

bool MaxRectsPacker::Area::contains(const Area& other) const
{
    // Shared edges count as inside, so of two equal areas each contains the other and one can be
    // dropped.
    return other.x >= x && other.y >= y && other.x + other.width <= x + width && other.y + other.height <= y + height;
}

bool MaxRectsPacker::Area::meets(const Area& other) const
{
    // Strict comparisons: areas that only touch along an edge do not meet and are not cut.
    return x < other.x + other.width && other.x < x + width && y < other.y + other.height && other.y < y + height;
}

void MaxRectsPacker::reset(int side)
{
    m_free.clear();
    if (side > 0)
        m_free.push_back({0, 0, side, side});
}

std::optional<MaxRectsPacker::Place> MaxRectsPacker::insert(int width, int height, bool mayRotate)
{
    constexpr int noFit = std::numeric_limits<int>::max();
    std::pair<int, int> best(noFit, noFit); ///< what is left on the shorter and on the longer side
    Area used{};
    const auto consider = [&](const Area& area, int w, int h)
    {
        if (area.width < w || area.height < h)
            return;
        // A 4 by 5 rectangle in a 10 by 6 area leaves 6 and 1, so the pair is (1, 6). Pairs
        // compare the shorter rest first and the longer one only on a tie; on a full tie the
        // earlier candidate stays.
        const std::pair<int, int> left = std::minmax({area.width - w, area.height - h});
        if (left < best)
        {
            best = left;
            used = {area.x, area.y, w, h};
        }
    };
    if (width <= 0 || height <= 0)
        return {};
    for (const Area& area : m_free)
    {
        consider(area, width, height);
        if (mayRotate)
            consider(area, height, width);
    }
    if (best.first == noFit)
        return {};
    take(used);
    // A square never counts as rotated, since its width is the same either way.
    return Place{used.x, used.y, used.width != width};
}

/// Cuts the used area out of the free ones. Of each, up to four largest rectangles remain.
void MaxRectsPacker::take(const Area& used)
{
    m_pieces.clear();
    const auto keep = [this](const Area& piece)
    {
        if (piece.width > 0 && piece.height > 0)
            m_pieces.push_back(piece);
    };
    const int right = used.x + used.width;
    const int top = used.y + used.height;
    std::erase_if(m_free,
                  [&](const Area& area)
                  {
                      if (!area.meets(used))
                          return false;
                      // Left, right, below and above, each as long as the area allows, so they
                      // overlap at the corners. A 4 by 3 place at the origin of a 10 by 10 area
                      // leaves 6 by 10 at x 4 and 10 by 7 at y 3; the other two have no extent and
                      // are dropped by keep.
                      keep({area.x, area.y, used.x - area.x, area.height});
                      keep({right, area.y, area.x + area.width - right, area.height});
                      keep({area.x, area.y, area.width, used.y - area.y});
                      keep({area.x, top, area.width, area.y + area.height - top});
                      return true;
                  });

    // Only new pieces can lie inside another area: the old ones were the largest already.
    const size_t old = m_free.size();
    for (const Area& piece : m_pieces)
    {
        const auto holds = [&](const Area& area) { return area.contains(piece); };
        if (std::any_of(m_free.begin(), m_free.end(), holds))
            continue;
        // Earlier pieces that lie inside this one go. The search starts at the first new piece, so
        // areas that were not cut stay.
        m_free.erase(std::remove_if(m_free.begin() + static_cast<std::ptrdiff_t>(old), m_free.end(),
                                    [&](const Area& area) { return piece.contains(area); }),
                     m_free.end());
        m_free.push_back(piece);
    }
}
