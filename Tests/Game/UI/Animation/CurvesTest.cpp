/*
 * Checks curves by the points they give at known fractions of the way, and the actions that move a
 * sprite by calling update with chosen fractions instead of waiting. Positions are mostly compared
 * within 0.01, which leaves room for float rounding.
 */
#include "Engine/Base/Values.h"
#include "Engine/Render/Sprite.h"
#include "Game/UI/Animation/ApproxBezierSpline.h"
#include "Game/UI/Animation/BezierCurve.h"
#include "Game/UI/Animation/MoveCurve.h"
#include "Game/UI/Animation/RotateAroundAction.h"
#include "Game/UI/Animation/SplineCurve.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

using engine::Point;

namespace
{
template <class C> void fill(C& curve, std::initializer_list<Point> points)
{
    for (const Point& point : points)
        curve.addPoint(point);
    // Has to follow the last point, so that it covers the whole curve.
    curve.recalcCurve();
}

#define EXPECT_POINT(actual, expected) EXPECT_LT((actual).distance(expected), 0.01f) << #actual
}

TEST(Curves, LeadThroughTheirPoints)
{
    Curve line;
    BezierCurve bezier(6);
    SplineCurve spline;
    // The casts give the list one element type, without which it can't be deduced.
    for (Curve* const curve : {&line, static_cast<Curve*>(&bezier), static_cast<Curve*>(&spline)})
    {
        fill(*curve, {{0, 0}, {100, 50}, {200, 100}});
        EXPECT_POINT(curve->interpolate(0), Point(0, 0));
        EXPECT_POINT(curve->interpolate(0.5f), Point(100, 50));
        EXPECT_POINT(curve->interpolate(1), Point(200, 100));
        // The new point goes behind the given index, so it is found at 1.
        curve->insertPoint(0, {50, 0});
        EXPECT_EQ(curve->getPoint(1), Point(50, 0));
    }
}

TEST(Curves, ABezierCurveIsWalkedAtAnEvenSpeed)
{
    BezierCurve curve(6);
    fill(curve, {{0, 0}, {20, 100}, {400, 100}, {420, 0}});
    // Each step must be as long as the first, within a fifth. A plain cubic Bezier curve through
    // the same control points would have a speed of about 306 at the start and 600 in the middle.
    const float first = curve.interpolate(0).distance(curve.interpolate(0.05f));
    for (float t = 0.1f; t < 1; t += 0.05f)
        EXPECT_NEAR(curve.interpolate(t - 0.05f).distance(curve.interpolate(t)), first, first * 0.2f) << t;

    BezierCurve closed(6);
    fill(closed, {{0, 0}, {100, 0}, {100, 100}, {0, 100}, {0, 0}});
    // When the first and last points are equal, the walk leads from the second point to the last
    // but one.
    EXPECT_POINT(closed.interpolate(0), Point(100, 0));
    EXPECT_POINT(closed.interpolate(1), Point(0, 100));

    // A curve without length must still give its point, not the NaN of a division by zero.
    BezierCurve still(6);
    fill(still, {{7, 7}, {7, 7}, {7, 7}});
    EXPECT_POINT(still.interpolate(0.5f), Point(7, 7));
}

TEST(Curves, MoveNodesAndFadeThem)
{
    Stage stage;
    engine::Sprite* const sprite = engine::Sprite::create();
    stage.add(sprite);
    MoveCurve* const move = MoveCurve::create(1, {{0, 0}, {100, 0}});
    move->setFade(0.2f, 0.8f);
    sprite->runAction(move);
    // The fade in ends at 0.2 and the fade out begins at 0.8, so 0.1 and 0.9 are both halfway,
    // about 127 of 255.
    for (const auto& [t, opacity] : {std::pair(0.0f, 0), {0.1f, 127}, {0.5f, 255}, {0.9f, 127}, {1.0f, 0}})
    {
        move->update(t);
        EXPECT_NEAR(sprite->getOpacity(), opacity, 1) << t;
    }
    sprite->stopAllActions();

    sprite->setPosition(110, 100);
    RotateAroundAction* const turn = RotateAroundAction::create(1, {100, 100}, true);
    turn->startWithTarget(sprite);
    turn->update(0.25f);
    // The sprite starts 10 to the right of the centre. A quarter turn clockwise, with y upwards,
    // puts it 10 below.
    EXPECT_POINT(sprite->getPosition(), Point(100, 90));
    turn->update(1);
    EXPECT_POINT(sprite->getPosition(), Point(110, 100));
}

TEST(Curves, AnApproximateSplineMapsLengthsToPoints)
{
    const auto make = [](std::initializer_list<Point> points, float smoothness)
    {
        engine::PointArray* const array = engine::PointArray::create();
        for (const Point& point : points)
            array->addPoint(point);
        return ApproxBezierSpline::create(array, smoothness);
    };
    ApproxBezierSpline* const straight = make({{0, 0}, {100, 0}}, 0.5f);
    EXPECT_POINT(straight->getPoint(0.5f), Point(50, 0));
    EXPECT_NEAR(straight->getLength(), 100, 0.1f);

    ApproxBezierSpline* const corner = make({{0, 0}, {100, 0}, {100, 100}}, 0.5f);
    // Both legs are 100 long, so the corner is halfway. The path bends around it and gets longer
    // than the 200 of the straight legs.
    EXPECT_NEAR(corner->getProportion({100, 0}), 0.5f, 0.001f);
    EXPECT_EQ(corner->getProportion({3, 4}), 0);
    EXPECT_GT(corner->getLength(), 200);
    EXPECT_NEAR(corner->getApproxLength(), corner->getLength(), 5);

    ApproxBezierSpline* const round = make({{0, 0}, {100, 0}, {100, 100}, {0, 100}, {0, 0}}, 0.55f);
    EXPECT_POINT(round->getPoint(1), Point(0, 0));
    // The circle through the corners of this square has a length of about 444 (pi times 141.4),
    // and the rounded path comes close to it.
    EXPECT_NEAR(round->getLength(), 440, 20);
}
