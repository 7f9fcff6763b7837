#pragma once

#include <map>

/// Two corners of a footprint, numbered 0, 1, 3, 2 around it, in either order.
struct IndexPair
{
    int a = 0;
    int b = 0;

    bool operator==(const IndexPair& other) const
    {
        return (a == other.a && b == other.b) || (a == other.b && b == other.a);
    }
    /// The four edges differ in their sums. The two diagonals count as one pair.
    bool operator<(const IndexPair& other) const { return a + b < other.a + other.b; }
};

/// Which lines between corners are on.
using LineStates = std::map<IndexPair, bool>;
