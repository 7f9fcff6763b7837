/*
 * Checks two calculations for a jumping fish: the angle of a direction, and the choice of an angle
 * whose end point stays inside the view.
 */
#include "Game/Fishing/Scene/FishJump.h"

#include <gtest/gtest.h>

#include <cmath>
#include <numbers>

using engine::Point;

TEST(FishJump, KnowsTheAngleOfEachWay)
{
    constexpr double pi = std::numbers::pi;
    // Angles run on from 0 towards a full turn: {-1, -1} is expected as 5 * pi / 4, not as the -3
    // * pi / 4 that atan2 would give.
    const struct
    {
        Point way;
        double angle;
    } cases[] = {{{1, 1}, pi / 4}, {{-1, 1}, 3 * pi / 4}, {{-1, -1}, 5 * pi / 4}, {{1, -1}, 7 * pi / 4}};
    for (const auto& each : cases)
        EXPECT_NEAR(FishJump::angleOf(each.way), each.angle, 0.001) << each.way.x << " " << each.way.y;
}

TEST(FishJump, LeadsAwayFromTheEdges)
{
    constexpr float length = 100;
    const engine::Rect view(0, 0, 600, 400);
    const Point centre(300, 200);
    // A tenth of slack on each side, so x may run from -0.1 to 600.1: rounding in cos and sin
    // mustn't fail a jump that ends on the border.
    const engine::Rect edges(-0.1f, -0.1f, 600.2f, 400.2f);
    for (const float x : {10.f, 90.f, 300.f, 510.f, 590.f})
        for (const float y : {10.f, 90.f, 200.f, 310.f, 390.f})
            for (const float chance : {0.f, 0.3f, 0.6f, 0.99f})
            {
                const float angle = FishJump::chooseAngle({x, y}, centre, view, length, chance);
                const Point end = Point(x, y) + Point(std::cos(angle), std::sin(angle)) * length;
                EXPECT_TRUE(std::isfinite(angle));
                EXPECT_TRUE(edges.contains(end)) << x << " " << y << " " << chance << ": " << end.x << " " << end.y;
            }
    // From out here an end inside the view can't be demanded, only a usable number.
    EXPECT_TRUE(std::isfinite(FishJump::chooseAngle({-500, 900}, centre, view, length, 0.5f))) << "outside";
}
