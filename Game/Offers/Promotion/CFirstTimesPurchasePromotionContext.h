#pragma once

#include "Game/Offers/Promotion/CPromotionBaseContext.h"

#include <vector>

class ShopData;

/// The offers for a player's first purchases, one after another.
class CFirstTimesPurchasePromotionContext : public CPromotionBaseContext
{
public:
    CFirstTimesPurchasePromotionContext() : CPromotionBaseContext(false, 0, 0) {}

    void addPromotion(int storeId) { m_storeIds.push_back(storeId); }
    int getPromotionCount() const { return static_cast<int>(m_storeIds.size()); }
    const std::vector<int>& getList() const { return m_storeIds; }
    void clear() { m_storeIds.clear(); }
    bool isFirstTimesPurchase(int storeId) const;
    /// Null after the last one.
    ShopData* getCurrentPromotion();

private:
    std::vector<int> m_storeIds;
};
