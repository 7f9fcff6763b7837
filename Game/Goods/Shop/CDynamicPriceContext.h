#pragma once

#include <map>
#include <vector>

namespace Zentik
{
class IDataObject;
}

/// One price tier: the prices from an owned count on.
struct DynamicPrice
{
    int count = 0;
    int rp_price = 0; ///< premium currency
    int price = 0;    ///< coins
    int tc_price = 0; ///< trade currency
};

/// Prices that rise with the number the player already owns.
class CDynamicPriceContext
{
public:
    void parse(Zentik::IDataObject* data);
    void clear() { m_prices.clear(); }
    /// The tier that holds for the count. Null when the item has none.
    const DynamicPrice* getDynamicPrice(int itemId, int count) const;
    /// Any tier of the item does.
    bool isDynamicPriceNeedRC(int itemId) const;

private:
    std::map<int, std::vector<DynamicPrice>> m_prices; ///< by item
};
