#pragma once

#include "Game/Common/StoreData.h"

#include <vector>

/// One scoring ring of a rod.
struct FishingArea
{
    int size = 0;  ///< "redius" in the catalogue
    int power = 0; ///< taken from the fish's stamina by a tap
};

/// A fishing rod with its price and scoring rings.
class CFishingRod : public StoreData
{
public:
    using StoreData::StoreData;

    /// The first one counts for taps beside every ring, the others are rings from the outermost inwards.
    std::vector<FishingArea>& getFishingAreaList() { return m_areas; }
    void addFishingArea(const FishingArea& area) { m_areas.push_back(area); }

    /// 0 free, 1 coins, 2 premium currency.
    int getCostKind() const;
    /// -1 for a free rod.
    int getCostNum() const;
    /// Costs more than the other one, or there is no other.
    bool isBetter(CFishingRod* other) const;

private:
    std::vector<FishingArea> m_areas;
};
