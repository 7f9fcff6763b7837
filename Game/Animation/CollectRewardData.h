#pragma once

#include <string>

/// One reward.
struct CollectRewardData
{
    /// What a reward is.
    enum Kind : int
    {
        Coins = 0,
        Rc = 1, ///< premium currency
        NorFertilizer = 2,
        SupFertilizer = 3,
        NorKett = 4,
        SupKett = 5,
        GreenToken = 6,
        YellowToken = 7,
        BlueToken = 8,
        Op = 9,
        Power = 10, ///< of the kitchen
        Gas = 11,
        NorSaw = 12,
        SupSaw = 13,
        Experience = 14,
        DevelopPoints = 15,
        ActivityPoint = 16,
        Product = 17, ///< goes into the barn
        Item = 18,    ///< comes as a gift
        Nothing = 19
    };

    /// The key is a word such as "coins" or "nor_saw", or an item's id.
    void parse(const char* key, int amount);

    int kind = Nothing;
    std::string text; ///< for whoever keeps the reward
    int itemId = 0;
    int amount = 0;
};
