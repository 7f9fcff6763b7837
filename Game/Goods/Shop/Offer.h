#pragma once

#include "Game/Goods/Shop/PayMethod.h"

class ShopData;

/// Why the player can't buy something now.
enum class Refusal
{
    None,
    Level,
    DevelopPoints,
    ResortLevel,
    Learnt,  ///< a recipe book
    SoldOut, ///< the player has as many as are sold to him, or as may stand on the farm
    Over     ///< it was for sale for some time
};

/// What a button of the shop shows, what the player is asked, and what the purchase obeys.
struct Offer
{
    bool operator==(const Offer&) const = default;
    bool isSoldOut() const { return refusal == Refusal::SoldOut || refusal == Refusal::Learnt; }

    PayMethod price; ///< without a currency when the phone's store takes the money
    Refusal refusal = Refusal::None;
};

Offer offerOf(ShopData& item);
/// The first of levels and points that the player lacks, or None.
Refusal findLock(const ShopData& item);
