/*
 * Keeps an ordered list of shop items and picks the one on offer by how often the player has
 * bought.
 */
#include "Game/Offers/Promotion/CFirstTimesPurchasePromotionContext.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Offers/Promotion/CPromotionController.h"

#include <algorithm>

bool CFirstTimesPurchasePromotionContext::isFirstTimesPurchase(int storeId) const
{
    return std::find(m_storeIds.begin(), m_storeIds.end(), storeId) != m_storeIds.end();
}

ShopData* CFirstTimesPurchasePromotionContext::getCurrentPromotion()
{
    // The count of past purchases is the index of the next offer: after two purchases it is the
    // third entry.
    const int index = controllers()->getPromotionController()->getPurchasedTimes();
    if (index < 0 || index >= getPromotionCount())
        return nullptr;
    return controllers()->getShopController()->getShopDataForType(m_storeIds[static_cast<size_t>(index)],
                                                                  "first_few_time_pay");
}
