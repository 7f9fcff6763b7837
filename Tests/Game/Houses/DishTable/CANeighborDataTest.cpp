/*
 * Parses a neighbour's dish data twice into the same object, to show that nothing of the first
 * farm stays for the second.
 */
#include "Game/Houses/DishTable/CANeighborData.h"

#include "Framework/Serialize/CJSONReader.h"

#include <gtest/gtest.h>

#include <string>

TEST(CANeighborData, ForgetsTheLastFarm)
{
    const std::string text =
        R"({"can_eat_dish":true,"eat_count":2,"eat_reward_by_date":{"eat_reward":7,"end_time":9}})";
    Zentik::CJSONReader reader;
    ASSERT_TRUE(reader.parse(text.data(), text.size()));
    CANeighborData data;
    data.parse(reader.getRootDataObject());
    EXPECT_TRUE(data.m_bCanEatNieghborDish);
    // The text has no total, which reads as 0; parsing a null object gives the default of 10
    // instead.
    EXPECT_EQ(data.m_nTotalCanEatCount, 0);
    EXPECT_EQ(data.m_nCurrEatCount, 2);
    EXPECT_EQ(data.m_nDateRewardItemId, 7);
    EXPECT_EQ(data.m_nDateRewardEndTime, 9);

    data.parse(nullptr);
    EXPECT_FALSE(data.m_bCanEatNieghborDish);
    EXPECT_EQ(data.m_nTotalCanEatCount, 10);
    EXPECT_EQ(data.m_nDateRewardItemId, 0);
}
