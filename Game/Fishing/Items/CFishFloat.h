#pragma once

#include "Game/Common/StoreData.h"

#include <vector>

/// A float for net fishing, used in place of a hook.
class CFishFloat : public StoreData
{
public:
    using StoreData::StoreData;

    /// For each fish that the net brings.
    int getCostBait() const;
    int getCostTC() const;

    // Scripts know the rest

    int getBoostBaitCost();
    /// What a boost takes from the barn.
    void getBoostAdditional(int& itemId, int& count);
    std::vector<int> getFishIds();
    bool canBoost();
};
