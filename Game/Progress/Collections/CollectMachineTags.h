#pragma once

/// Where the parts of a collect machine's panel are.
namespace collectMachine
{
enum Tag : int
{
    BodyTag = 0,
    MenuTag = 10,

    // In the body
    FirstSlotTag = 1,
    BalanceTag = 6,
    TitleTag = 7,
    HelpTextTag = 8,
    CountTag = 9,
    CollectPictureTag = 10,
    UnlockTextTag = 11,
    CountDownTag = 12,

    // In a reward's slot
    PictureTag = 1,
    QuantityTag = 8,
    TradedMarkTag = 30,

    // In a trade button
    PriceTag = 0,
    CurrencyTag = 1,

    // In the menu
    CloseButton = 0,
    BuyItemButton = 11,
    UpgradeButton = 12,
    HelpButton = 13
};

constexpr int rewardCount = 5;
constexpr int bigReward = 4; ///< opens when all others were traded once

/// The button that trades a reward for premium currency, and the one for collected items.
constexpr int premiumButton(int reward)
{
    return 2 * reward + 1;
}
constexpr int itemButton(int reward)
{
    return 2 * reward + 2;
}
/// The reward of a trade button.
constexpr int rewardOf(int button)
{
    return (button - 1) / 2;
}
}
