/*
 * Checks a bag of named values of different types: adding again replaces, a failed query leaves
 * the caller's value alone, and reading hands out copies.
 */
#include "Game/Common/Property.h"

#include <gtest/gtest.h>

TEST(Property, KeepsValuesOfAnyTypeByName)
{
    Property bag;
    bag.Add("places", std::vector<int>{1, 2});
    bag.Add("count", 3);
    bag.Add("count", 4);
    Any value = true;
    EXPECT_FALSE(bag.Query("flag", value));
    EXPECT_TRUE(AnyCast<bool>(value));
    EXPECT_THROW(AnyCast<int>(value), BadAnyCast);
    EXPECT_EQ(AnyCast<int>(&value), nullptr);

    std::string name;
    EXPECT_FALSE(bag.Visit(-1, name, value));
    EXPECT_FALSE(bag.Visit(2, name, value));
    // Positions follow the order of the names, so count comes before places though it was added
    // later.
    ASSERT_TRUE(bag.Visit(0, name, value));
    EXPECT_EQ(name, "count");
    *AnyCast<int>(&value) = 5;
    ASSERT_TRUE(bag.Query("count", value));
    EXPECT_EQ(AnyCast<int>(value), 4) << "a copy was changed";
    bag.Remove("count");
    EXPECT_EQ(bag.Count(), 1);
}
