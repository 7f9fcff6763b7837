#pragma once

#include <cstdint>

/// The present discount on purchases.
class DiscountData
{
public:
    static DiscountData* sharedInstance();

    /// Server time, seconds.
    int64_t getEndTime() const { return m_endTime; }
    void setEndTime(int64_t time) { m_endTime = time; }
    /// The one for a player's first purchase.
    bool getIsFirstDiscount() const { return m_isFirstDiscount; }
    void setIsFirstDiscount(bool is) { m_isFirstDiscount = is; }
    /// Percent, of coins for 1 and of premium currency for 2.
    int getDiscountRate(int type) const;

private:
    int64_t m_endTime = 0;
    bool m_isFirstDiscount = false;
};
