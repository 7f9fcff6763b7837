/*
 * Ranks rods first by the kind of price, then by its amount, so a rod for 5 of the premium
 * currency beats one for 1000 coins.
 */
#include "Game/Fishing/Items/CFishingRod.h"

int CFishingRod::getCostKind() const
{
    // The premium price wins when a rod has both.
    if (getRpPrice() > 0)
        return 2;
    return getPrice() > 0 ? 1 : 0;
}

int CFishingRod::getCostNum() const
{
    switch (getCostKind())
    {
    case 2:
        return getRpPrice();
    case 1:
        return getPrice();
    default:
        return -1;
    }
}

bool CFishingRod::isBetter(CFishingRod* other) const
{
    if (!other)
        return true;
    if (other->getCostKind() != getCostKind())
        return other->getCostKind() < getCostKind();
    return other->getCostNum() < getCostNum();
}
