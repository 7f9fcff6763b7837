/*
 * Draws ten thousand numbers and checks their range, distinctness and average.
 */
#include "Engine/Platform/Random.h"

#include <gtest/gtest.h>

#include <set>

using namespace engine;

TEST(Random, SpreadsOverItsWholeRange)
{
    constexpr int draws = 10000;
    std::set<int> values;
    int upperHalf = 0;
    float sum = 0;
    for (int i = 0; i < draws; ++i)
    {
        const int value = Random::next();
        ASSERT_GE(value, 0);
        values.insert(value);
        // The bound is half of 0x7FFFFFFF, so about 5000 draws should pass, give or take 500.
        upperHalf += value > 0x3FFFFFFF;
        const float between = Random::between(-1, 3);
        ASSERT_TRUE(between >= -1 && between <= 3);
        sum += between;
    }
    // Leaves room for nine repeats.
    EXPECT_GT(values.size(), draws - 10u);
    EXPECT_NEAR(upperHalf, draws / 2, draws / 20);
    EXPECT_NEAR(sum / draws, 1, 0.1);
}
