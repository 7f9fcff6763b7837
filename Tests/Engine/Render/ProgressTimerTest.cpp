/*
 * Shows a 4 x 4 picture through a progress timer and compares what is left of it at several
 * percentages. Its quarters have different colours, so a result tells which side was cut away. The
 * timer's lower left corner is at 10, 10, where the readings are taken, and a frame must run
 * between a new percentage and its reading.
 */
#include "Engine/Render/ProgressTimer.h"

#include "Engine/Render/Sprite.h"
#include "Tests/Support/Paint.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

using namespace engine;

namespace
{
const Painting full = {"RRGG", "RRGG", "BBWW", "BBWW"};
const Painting nothing = {"....", "....", "....", "...."};

Painting shown(Stage& stage, ProgressTimer* timer, float percentage)
{
    timer->setPercentage(percentage);
    stage.run();
    return seen(stage, 10, 10, 4, 4);
}

ProgressTimer* addTimer(Stage& stage, ProgressTimer::Type type)
{
    ProgressTimer* timer = ProgressTimer::create(Sprite::create(paintTexture(full)));
    timer->setType(type);
    timer->setAnchorPoint({0, 0});
    timer->setPosition(10, 10);
    stage.add(timer);
    return timer;
}
}

TEST(ProgressTimer, BarsGrowFromTheirMidpoint)
{
    Stage stage;
    ProgressTimer* timer = addTimer(stage, ProgressTimer::Type::Bar);
    const struct
    {
        Point midpoint, rate;
        Painting half;
    } cases[] = {
        {{0, 0}, {1, 0}, {"RR..", "RR..", "BB..", "BB.."}},       {{1, 0}, {1, 0}, {"..GG", "..GG", "..WW", "..WW"}},
        {{0, 1}, {0, 1}, {"RRGG", "RRGG", "....", "...."}},       {{1, 0}, {0, 1}, {"....", "....", "BBWW", "BBWW"}},
        {{0.5f, 0.5f}, {1, 1}, {"....", ".RG.", ".BW.", "...."}},
    };
    // The midpoint is the place that stays put, the rate names the axes that grow. In the last
    // case both sides halve, so 50 percent shows only a quarter of the area.
    for (const auto& each : cases)
    {
        timer->setMidpoint(each.midpoint);
        timer->setBarChangeRate(each.rate);
        // Percentages beyond 0 to 100 act like the nearest end.
        EXPECT_EQ(shown(stage, timer, -20), nothing);
        EXPECT_EQ(shown(stage, timer, 50), each.half);
        EXPECT_EQ(shown(stage, timer, 120), full);
    }
}

TEST(ProgressTimer, AHandSweepsAroundFromTheTop)
{
    Stage stage;
    ProgressTimer* timer = addTimer(stage, ProgressTimer::Type::Radial);
    EXPECT_EQ(shown(stage, timer, 0), nothing);
    EXPECT_EQ(shown(stage, timer, 25), (Painting{"..GG", "..GG", "....", "...."}));
    // Three quarters clockwise from the top leave out the red one.
    EXPECT_EQ(shown(stage, timer, 75), (Painting{"..GG", "..GG", "BBWW", "BBWW"}));
    EXPECT_EQ(shown(stage, timer, 100), full);
    timer->setReverse(true);
    EXPECT_EQ(shown(stage, timer, 25), (Painting{"RR..", "RR..", "....", "...."}));
    EXPECT_EQ(shown(stage, timer, 100), full);
}
