/*
 * Plays the same day twice, without a seed and with seed 1.
 */
#include "Tests/Play/Day.h"

#include <gtest/gtest.h>

TEST(DayPlay, GameAndServerAgreeAtEachRest)
{
    Day().play();
}

TEST(DayPlay, ServerTroublesLoseAndDoubleNothing)
{
    constexpr unsigned seed = 1;
    Day(seed).play();
}
