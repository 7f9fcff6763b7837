/*
 * Checks that rectangles include their edges and that affine transforms can be chained and
 * inverted, with numbers that can be followed by hand.
 */
#include "Engine/Base/Geometry.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(Geometry, EdgesCountAsInside)
{
    constexpr Rect field(10, 10, 20, 20);
    EXPECT_TRUE(field.contains({10, 30}));
    EXPECT_FALSE(field.contains({10, 30.5f}));
    // The two share just the corner (30, 10).
    EXPECT_TRUE(field.intersects({30, 0, 5, 10}));
    EXPECT_FALSE(field.intersects({31, 0, 5, 10}));
}

TEST(Geometry, TransformsFollowEachOtherAndHaveAWayBack)
{
    constexpr AffineTransform quarterTurn = {0, -1, 1, 0, 0, 0};
    constexpr AffineTransform mirrorAndMove = {-2, 0, 0, 2, 100, 50};
    constexpr AffineTransform both = quarterTurn.concatenate(mirrorAndMove);
    EXPECT_EQ(both.apply(Point(3, 0)), mirrorAndMove.apply(quarterTurn.apply(Point(3, 0))));
    // The turn takes (3, 0) to (0, -3), then the second gives -2 * 0 + 100 and 2 * -3 + 50.
    EXPECT_EQ(both.apply(Point(3, 0)), Point(100, 44));
    EXPECT_EQ(both.inverse().apply(Point(100, 44)), Point(3, 0));
    EXPECT_EQ(both.apply(Rect(0, 0, 3, 1)), Rect(98, 44, 2, 6));
    // With matrices the right factor acts first, the reverse of concatenate().
    EXPECT_EQ((Mat4(mirrorAndMove) * Mat4(quarterTurn)).apply({3, 0, 0}), (Vec3{100, 44, 0}));

    constexpr AffineTransform flat = {0, 0, 0, 1, 0, 0};
    // flat sends each x to 0 and cannot be undone, so the point must miss even this large
    // rectangle.
    EXPECT_FALSE(Rect(-1000, -1000, 2000, 2000).contains(flat.inverse().apply(Point(0, 0))));
}
