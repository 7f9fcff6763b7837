#pragma once

/// Catalogue ids that fishing knows by number.
struct FishingItemIds
{
    static constexpr int bait = 700049;
    static constexpr int defaultNet = 700064;   ///< drawn while no net is chosen
    static constexpr int defaultFloat = 700069; ///< drawn while no float is chosen
    static constexpr int tutorialRod = 700009;
    static constexpr int tutorialHook = 700005;
    static constexpr int tutorialFish = 700012;
    static constexpr int tutorialBaitProduct = 700051;
    static constexpr int preferredBaitProduct = 669999; ///< offered right after the bait's own products
};
