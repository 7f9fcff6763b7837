/*
 * Prices a hook from the catalogue, ranks it against another, and keeps the list of fish it
 * catches once fishingContext() has supplied it.
 */
#include "Game/Fishing/Items/CFishhook.h"

#include "Engine/Base/Array.h"
#include "Game/Fishing/Fishing.h"
#include "Game/Goods/Shop/PayMethod.h"

CFishhook::~CFishhook() = default;

int CFishhook::getCostTC() const
{
    return getTicketsToPay(getIntValue("fish_cost_TC"));
}

int CFishhook::getCostBait() const
{
    return getIntValue("fish_cost_bait");
}

bool CFishhook::canBoost()
{
    return (m_boostChanceCost > 0 || m_boostBaitCost > 0) && getFishSchool();
}

bool CFishhook::isBetter(CFishhook* other) const
{
    if (!other || other->getCostTC() < getCostTC())
        return true;
    // Bait decides only between hooks that cost no TC; with equal TC above 0 neither is better.
    if (getCostTC() != 0 || other->getCostTC() != 0)
        return false;
    return other->getCostBait() < getCostBait();
}

engine::Array* CFishhook::getFishSchool()
{
    // Looked up on first use; after clearFishSchool() the next call looks it up again.
    if (!m_fishSchool)
        m_fishSchool = fishingContext().getFishArrayByHook(getId());
    return m_fishSchool;
}

void CFishhook::clearFishSchool()
{
    m_fishSchool = nullptr;
}
