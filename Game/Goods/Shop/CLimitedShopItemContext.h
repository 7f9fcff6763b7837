#pragma once

#include <vector>

struct LimitConfig;

/// The catalogue items that are sold for a limited time.
class CLimitedShopItemContext
{
public:
    /// Item ids. The catalogue's request fills it.
    std::vector<int>& getLimitedList() { return m_itemIds; }
    /// Null for an item without a limit.
    LimitConfig* getLimitConfig(int itemId) const;
    void clear() { m_itemIds.clear(); }

private:
    std::vector<int> m_itemIds;
};
