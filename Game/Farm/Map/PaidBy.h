#pragma once

#include "Game/Goods/Shop/PayMethod.h"

/// Who pays for what the player places, plants or adds on the farm.
enum class PaidBy
{
    Purse,      ///< the player, as soon as it stands there
    Gift,       ///< one of the gift box
    Warehouse,  ///< it is the player's already, as all that is stored
    MysteryShop ///< that shop's tokens
};

/// Settled when the item is chosen, and the same for each one until the player has done with placing.
struct Payment
{
    /// Some plots save the player a part.
    PayMethod getPart(float part) const
    {
        return {price.currency, static_cast<int>(static_cast<float>(price.price) * part)};
    }

    PaidBy by = PaidBy::Purse;
    PayMethod price; ///< what the player was told, if the purse pays
};
