/*
 * Keeps the purchase limit of an offer and the number bought so far, from which isValid tells
 * whether one more may be bought.
 */
#pragma once

/// An offer that can be bought a number of times, or without limit.
class CPromotionBaseContext
{
public:
    CPromotionBaseContext(bool limited, int purchaseableTimes, int purchasedTimes)
        : m_isPurchaseTimeLimited(limited), m_purchaseableTimes(purchaseableTimes), m_purchasedTimes(purchasedTimes)
    {
    }
    virtual ~CPromotionBaseContext() = default;

    bool isPurchaseTimeLimited() const { return m_isPurchaseTimeLimited; }
    void setPurchaseTimeLimited(bool limited) { m_isPurchaseTimeLimited = limited; }
    int getPurchaseableTimes() const { return m_purchaseableTimes; }
    void setPurchaseableTimes(int times) { m_purchaseableTimes = times; }
    int getPurchasedTimes() const { return m_purchasedTimes; }
    void setPurchasedTimes(int times) { m_purchasedTimes = times; }
    // The counts matter only when the offer is limited: 3 allowed and 2 bought is valid, 3 and 3
    // is not.
    bool isValid() const;
    /// Counts a purchase.
    void setPurchased();

private:
    bool m_isPurchaseTimeLimited;
    int m_purchaseableTimes;
    int m_purchasedTimes;
};
