#pragma once

/// Tags in the layout of an achievement's row, and of what the row draws into it.
namespace AchievementCellTags
{
constexpr int noTag = -1;

constexpr int LayoutMiddle = 0; ///< of the layout's root
constexpr int LayoutContent = 1;
constexpr int Elements = 1024; ///< beside the content

enum Anchor
{
    IconFrame = 2,
    Progress = 3,
    Title = 4,
    Description = 5,
    FirstStar = 6,
    FirstRewardIcon = 11, ///< each place has an icon and an amount
    SecondRewardAmount = 14,
    CompleteMark = 15,
    InfoMenu = 1999,
    InfoButton = 1 ///< of the menu
};

/// Drawn by the row; other elements have their anchor's tag.
enum Element
{
    ClaimMenu = 20,
    ClaimButton = 21, ///< of the menu
    Ring = 455,
    Collected = 456,
    Total = 457,
    Lock = 998
};
}
