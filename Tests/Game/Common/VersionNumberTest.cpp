/*
 * Orders pairs of version strings by number rather than by text, so "1.10" is above "1.9", and
 * then checks that trailing zeros or a trailing dot change nothing and that a null string is
 * invalid.
 */
#include "Game/Common/VersionNumber.h"

#include <gtest/gtest.h>

TEST(VersionNumber, ComparesPartByPart)
{
    const struct
    {
        const char* smaller;
        const char* larger;
    } cases[] = {{"1.9", "1.10"}, {"1.99.99", "2.0.0"},    {"", "0.1"}, {"1..2", "1.0.3"}, {"4.9", ".5"},
                 {"1.2b", "1.3"}, {"7.1", "99999999999.1"}};
    for (const auto& [smaller, larger] : cases)
    {
        const VersionNumber one(smaller);
        const VersionNumber other(larger);
        EXPECT_TRUE(one < other && one <= other && other > one && other >= one && !(one == other)) << larger;
    }
    EXPECT_EQ(VersionNumber("1.2"), VersionNumber("1.2.0"));
    EXPECT_EQ(VersionNumber("5."), VersionNumber("5"));
    EXPECT_FALSE(VersionNumber(nullptr).isValid());
}
