/*
 * Reads price tiers per item and finds the one that holds for a number of owned pieces. parse
 * replaces everything that was known, and the lookups then only read. A returned tier points into
 * the stored lists, so it is good until the next parse or clear.
 */
#include "Game/Goods/Shop/CDynamicPriceContext.h"

#include "Framework/Serialize/DataRange.h"

#include <algorithm>
#include <cstdlib>

void CDynamicPriceContext::parse(Zentik::IDataObject* data)
{
    m_prices.clear();
    for (const auto [name, list] : Zentik::DataMembers(data))
    {
        // A name that isn't a number becomes 0 and is skipped, as is a value that isn't a list.
        const int itemId = std::atoi(name);
        if (itemId <= 0 || !list || !list->isArray())
            continue;
        std::vector<DynamicPrice>& tiers = m_prices[itemId];
        // Two names can give the same id, such as "7" and "07". The later one replaces the
        // earlier.
        tiers.clear();
        for (Zentik::IDataObject* const tier : Zentik::DataElements(list))
            if (tier)
                tiers.push_back({tier->tryGetInt32("count", 0), tier->tryGetInt32("rp_price", 0),
                                 tier->tryGetInt32("price", 0), tier->tryGetInt32("tc_price", 0)});
    }
}

const DynamicPrice* CDynamicPriceContext::getDynamicPrice(int itemId, int count) const
{
    const auto found = m_prices.find(itemId);
    if (found == m_prices.end())
        return nullptr;
    const std::vector<DynamicPrice>& tiers = found->second;
    // Searches from the back, so the tiers must come in rising order. With counts 0, 5 and 10, a
    // count of 7 passes over 10 and stops at 5. A count below every tier finds none.
    const auto last =
        std::find_if(tiers.rbegin(), tiers.rend(), [count](const DynamicPrice& tier) { return tier.count <= count; });
    return last == tiers.rend() ? nullptr : &*last;
}

bool CDynamicPriceContext::isDynamicPriceNeedRC(int itemId) const
{
    const auto found = m_prices.find(itemId);
    return found != m_prices.end() &&
           std::ranges::any_of(found->second, [](const DynamicPrice& tier) { return tier.rp_price > 0; });
}
