#pragma once

/// The barn window: tabs, search, sorting and selling of goods.
class StoreLayer
{
protected:
    static constexpr const char* tabNames[] = {"All",     "Farming", "Trees", "Animals", "Gears",
                                               "Kitchen", "Special", "Fish",  "Crafting"};
};
