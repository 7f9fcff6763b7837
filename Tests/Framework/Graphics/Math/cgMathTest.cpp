/*
 * Checks plane geometry, curves, easing functions and a mapping from three axes to two against
 * values that can be worked out by hand. Most tests walk a table or a list of inputs, and isNear
 * compares vectors with a small tolerance and reports both when they differ. The curve test
 * depends on the order of its steps, because the closed curve remembers its last position and
 * later loses and gains points.
 */
#include "Framework/Graphics/Math/Map3DCoord.h"
#include "Framework/Graphics/Math/cgBspline.h"
#include "Framework/Graphics/Math/cgEasing.h"
#include "Framework/Graphics/Math/cgGeometry.h"

#include <gtest/gtest.h>

using namespace cgMath;

namespace
{
template <int N> testing::AssertionResult isNear(const cgVector<N>& a, const cgVector<N>& b)
{
    // A result that isn't a number fails this comparison as well, so it can't pass as near.
    if ((a - b).Magnitude() < 1e-4f)
        return testing::AssertionSuccess();
    testing::AssertionResult failure = testing::AssertionFailure();
    for (int i = 0; i < N; ++i)
        failure << a[i] << " and " << b[i] << "; ";
    return failure;
}
}

// The first line is always (0, 0) to (2, 0), and the others that cross it are vertical, so the
// crossing is at their own x and a height of 0.
TEST(cgMath, LinesCrossWhereTheyShould)
{
    const struct
    {
        cgVector<2> b1, b2;
        // A segment that ends on the first one crosses it, but one that starts there doesn't. A
        // path from (1, -1) over (1, 0) to (1, 1) is thus counted once. Parallel lines and a line
        // of no length never cross.
        bool linesCross, segmentsCross;
    } cases[] = {{vec(1, -1), vec(1, 1), true, true},  {vec(1, 0), vec(1, 1), true, false},
                 {vec(1, -1), vec(1, 0), true, true},  {vec(3, -1), vec(3, 1), true, false},
                 {vec(0, 1), vec(5, 1), false, false}, {vec(1, 1), vec(1, 1), false, false}};
    for (const auto& test : cases)
    {
        cgVector<2> lines, segments;
        EXPECT_EQ(LSI0(vec(0, 0), vec(2, 0), test.b1, test.b2, lines), test.linesCross);
        EXPECT_EQ(LSI1(vec(0, 0), vec(2, 0), test.b1, test.b2, segments), test.segmentsCross);
        if (test.linesCross)
            EXPECT_TRUE(isNear(lines, vec(test.b1[0], 0)));
        if (test.segmentsCross)
            EXPECT_TRUE(isNear(segments, vec(test.b1[0], 0)));
    }
}

TEST(cgMath, PlanesAndQuads)
{
    // The normal has length 2, so the nearest point comes out right only if its length is allowed
    // for.
    const cgPlane plane(vec(0, 0, 5), vec(0, 0, 2));
    EXPECT_TRUE(isNear(plane.ClosetPoint(vec(1, 2, 9)), vec(1, 2, 5)));
    const cgTriangle triangle(vec(0, 0, 5), vec(3, 0, 5), vec(0, 4, 5));
    EXPECT_TRUE(isNear(triangle.GetPlane().ClosetPoint(vec(1, 2, 9)), vec(1, 2, 5)));
    EXPECT_TRUE(isNear(cgLine(vec(0, 0, 0), vec(3, 0, 0)).ClosetPoint(vec(2, 7, 0)), vec(2, 0, 0)));

    // In the rectangle the inverse is linear; in the second shape opposite sides aren't parallel
    // and it becomes quadratic. The last two are the same shapes with their corners in the other
    // direction.
    const cgQuad2D quads[] = {{vec(0, 0), vec(4, 0), vec(4, 2), vec(0, 2)},
                              {vec(0, 0), vec(4, 1), vec(5, 5), vec(-1, 3)},
                              {vec(0, 0), vec(0, 2), vec(4, 2), vec(4, 0)},
                              {vec(0, 0), vec(-1, 3), vec(5, 5), vec(4, 1)}};
    for (const cgQuad2D& quad : quads)
    {
        float u = 0;
        float v = 0;
        quad.InvertBLerp(quad.BLerp(0.25f, 0.5f), u, v);
        EXPECT_TRUE(isNear(vec(u, v), vec(0.25f, 0.5f)));
    }
}

TEST(cgMath, CurvesPassThroughTheirPoints)
{
    const std::vector<cgVector<3>> points = {vec(0, 0, 0), vec(1, 1, 0), vec(2, 0, 0)};
    const cgBspline open(points, false);
    // This is the natural cubic spline: the second derivative of the height is 0 at both ends and
    // -3 in the middle, which adds 0.1875 to the straight line's 0.5.
    EXPECT_TRUE(isNear(open.Get(0.5f), vec(0.5f, 0.6875f, 0)));
    const cgVector<3> slope = open.Get(0) - open.Get(-1);
    EXPECT_TRUE(isNear(open.Get(-3), open.Get(0) - 3 * slope)) << "goes on straight";

    // A closed curve repeats after as many units as it has points, so 3 and 6 are the first point
    // again. The open one is only compared up to its last point.
    cgBspline closed(points, true);
    for (int i = 0; i < 7; ++i)
    {
        const cgVector<3>& point = points[static_cast<size_t>(i) % 3];
        EXPECT_TRUE(isNear(closed.Get(static_cast<float>(i)), point)) << i;
        if (i < 3)
            EXPECT_TRUE(isNear(open.Get(static_cast<float>(i)), point)) << i;
    }
    // The order is deliberate: forwards, past the end, and back again. What is remembered from one
    // call must not change the result of the next.
    for (const float x : {0.1f, 0.9f, 1.5f, 4.2f, 3.9f, 0.3f, 2.0f})
        EXPECT_TRUE(isNear(closed.StatefulGet(x), closed.Get(x))) << x;

    closed.Delete(0);
    EXPECT_TRUE(isNear(closed.Get(1), cgVector<3>::zero_vector)) << "two points make no curve";
    closed.Add(vec(5, 5, 5));
    // The curve is worked out anew after the change. The new point comes after the two that were
    // left, at 2.
    closed.Prepare();
    EXPECT_TRUE(isNear(closed.Get(2), vec(5, 5, 5)));
    // With the middle point as both inner controls, each weighs 3/8 at the half, so the height is
    // 0.75.
    EXPECT_TRUE(isNear(bezier3(points[0], points[1], points[1], points[2], 0.5f), vec(1, 0.75f, 0)));
}

TEST(cgMath, EasingStartsEndsAndPassesTheMiddleWhereItShould)
{
    using Ease = float (*)(float, float, float, float);
    // Wrapped so that it fits the pointer type of four numbers.
    const Ease elasticOut = [](float t, float b, float c, float d) { return ElasticOut(t, b, c, d); };
    const struct
    {
        const char* name;
        Ease in, out, inOut;
        // Back and Elastic are negative here because they first swing away from the goal.
        float quarter; ///< of "in", after a quarter of the time
    } families[] = {{"Quad", QuadIn, QuadOut, QuadInOut, 0.0625f},
                    {"Cubic", CubicIn, CubicOut, CubicInOut, 0.015625f},
                    {"Quart", QuartIn, QuartOut, QuartInOut, 0.00390625f},
                    {"Quint", QuintIn, QuintOut, QuintInOut, 0.0009765625f},
                    {"Expo", ExpoIn, ExpoOut, ExpoInOut, 0.0055243f},
                    {"Circ", CircIn, CircOut, CircInOut, 0.0317542f},
                    {"Sine", SineIn, SineOut, SineInOut, 0.0761205f},
                    {"Back", BackIn, BackOut, BackInOut, -0.0641366f},
                    {"Elastic", ElasticIn, elasticOut, ElasticInOut, -0.0055243f},
                    {"Bounce", BounceIn, BounceOut, BounceInOut, 0.0273438f}};
    for (const auto& each : families)
    {
        SCOPED_TRACE(each.name);
        for (const Ease ease : {each.in, each.out, each.inOut})
        {
            // The arguments are time, start, change and duration, so each function must run from 5
            // to 15. Expo shows why the ends need care: 2 to the power of -10, times 10, would be
            // off by almost 0.01.
            EXPECT_NEAR(ease(0, 5, 10, 2), 5, 1e-4);
            EXPECT_NEAR(ease(2, 5, 10, 2), 15, 1e-4);
        }
        EXPECT_NEAR(each.in(0.5f, 0, 1, 2), each.quarter, 1e-5);
        EXPECT_NEAR(each.out(1.5f, 0, 1, 2), 1 - each.quarter, 1e-5) << "the same backwards";
        EXPECT_NEAR(each.inOut(1, 0, 1, 2), 0.5f, 1e-4);
    }
    // A duration of 0 isn't caught but divides by zero, so callers must pass a positive one.
    EXPECT_FALSE(std::isfinite(BounceOut(1, 0, 1, 0))) << "no time at all";
}

TEST(Map3DCoord, PlacesPointsAndScattersThemInItsBox)
{
    Map3DCoord coord;
    ASSERT_TRUE(coord.setup(vec(1, 0), vec(0, 1), vec(1, 1)));
    // The first two axes are parallel and can't span the plane.
    EXPECT_FALSE(coord.setup(vec(1, 2), vec(2, 4), vec(0, 1)));
    // x + z and y + z, as the third axis is (1, 1).
    EXPECT_TRUE(isNear(coord.convert(vec(1, 2, 3)), vec(4, 5))) << "the refused axes left no trace";

    // The corners are mixed on purpose: each coordinate has to be sorted for itself to give 0 to
    // 10, 0 to 10 and 0 to 2.
    coord.limit(vec(10, 0, 0), vec(0, 10, 2));
    for (int i = 0; i < 100; ++i)
    {
        const cgVector<3> point = coord.rand();
        EXPECT_TRUE(Between(point[0], 0, 10) && Between(point[1], 0, 10) && Between(point[2], 0, 2));
        cgVector<3> around;
        // The point must keep a distance of 1 to 2 from the centre and also stay in the box, which
        // reaches only 1 above and below it.
        ASSERT_TRUE(coord.rand(vec(5, 5, 1), 1, 2, around));
        EXPECT_TRUE(Between(around[2], 0, 2));
        EXPECT_TRUE(Between((around - vec(5, 5, 1)).Magnitude(), 0.999f, 2.001f));
        // The box is far more than 2 away from this centre, so there is no such point.
        EXPECT_FALSE(coord.rand(vec(50, 50, 50), 1, 2, around));
    }
}
