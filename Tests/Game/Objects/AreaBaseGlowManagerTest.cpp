/*
 * Runs the blur over a full picture and a single dot.
 */
#include "Game/Objects/Plants/AreaBaseGlowManager.h"

#include <gtest/gtest.h>

#include <vector>

TEST(AreaBaseGlowManager, BlursSoftlyAndKeepsWhatIsFull)
{
    constexpr int size = 61;
    constexpr int middle = size / 2;
    std::vector<uint8_t> full(size * size, 255);
    std::vector<uint8_t> dot(size * size);
    dot[middle * size + middle] = 255;
    std::vector<uint8_t> blurred(size * size);

    GaussianFilterSingleChannel(full.data(), blurred.data(), size, size, 10);
    // Full stays 255 at the border only if pixels beyond it do not count as dark.
    EXPECT_EQ(blurred, full) << "also at the edges";
    GaussianFilterSingleChannel(dot.data(), blurred.data(), size, size, 10);
    EXPECT_EQ(blurred[middle * size + middle], 2);
    // Eleven pixels away is one more than the radius of 10.
    EXPECT_EQ(blurred[middle * size + middle + 11], 0);
    // A negative radius copies the picture unchanged.
    GaussianFilterSingleChannel(dot.data(), blurred.data(), size, size, -5);
    EXPECT_EQ(blurred, dot);
}
