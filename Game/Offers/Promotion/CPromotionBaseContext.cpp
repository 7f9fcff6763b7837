/*
 * Counts purchases of an offer, and stops counting once its limit is reached.
 */
#include "Game/Offers/Promotion/CPromotionBaseContext.h"

bool CPromotionBaseContext::isValid() const
{
    return !m_isPurchaseTimeLimited || m_purchasedTimes < m_purchaseableTimes;
}

void CPromotionBaseContext::setPurchased()
{
    if (isValid())
        ++m_purchasedTimes;
}
