#pragma once

#include <string>

/// What a reward is.
enum CollectRewardKind : int
{
    COLLECT_REWARD_DATA_COINS = 0,
    COLLECT_REWARD_DATA_RC = 1, ///< premium currency
    COLLECT_REWARD_DATA_NOR_FERTILIZER = 2,
    COLLECT_REWARD_DATA_SUP_FERTILIZER = 3,
    COLLECT_REWARD_DATA_NOR_KETT = 4,
    COLLECT_REWARD_DATA_SUP_KETT = 5,
    COLLECT_REWARD_DATA_GREEN_TOKEN = 6,
    COLLECT_REWARD_DATA_YELLOW_TOKEN = 7,
    COLLECT_REWARD_DATA_BLUE_TOKEN = 8,
    COLLECT_REWARD_DATA_OP = 9,
    COLLECT_REWARD_DATA_POWER = 10, ///< of the kitchen
    COLLECT_REWARD_DATA_GAS = 11,
    COLLECT_REWARD_DATA_NOR_SAW = 12,
    COLLECT_REWARD_DATA_SUP_SAW = 13,
    COLLECT_REWARD_DATA_EXPERIENCE = 14,
    COLLECT_REWARD_DATA_DEVELOP_POINTS = 15,
    COLLECT_REWARD_DATA_ACTIVITY_POINT = 16,
    COLLECT_REWARD_DATA_PRODUCT = 17, ///< goes into the barn
    COLLECT_REWARD_DATA_ITEM = 18,    ///< comes as a gift
    COLLECT_REWARD_DATA_NOTHING = 19,
    COLLECT_REWARD_DATA_OTHERS = 100 ///< and its IconType: a kind without a number here
};

/// One reward.
struct CollectRewardData
{
    /// The key is a word such as "coins" or "nor_saw", or an item's id.
    void parse(const char* key, int amount);

    int kind = COLLECT_REWARD_DATA_NOTHING; ///< a CollectRewardKind
    std::string text;                       ///< for whoever keeps the reward
    int itemId = 0;
    int amount = 0;
};
