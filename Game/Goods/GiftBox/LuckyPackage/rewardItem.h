#pragma once

#include <cstdint>
#include <string>

/// A reward: the name of its kind, or an item id, and how many.
struct rewardItem
{
    std::string item_type_;
    int32_t item_num_ = 0;
};
