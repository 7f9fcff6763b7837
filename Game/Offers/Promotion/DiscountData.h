/*
 * Declares the shared store of currency discounts. It is filled through the setters and
 * addDiscountInfo, and read through the queries. clearDiscountInfo resets both the normal and the
 * first-purchase discount, so it belongs before a refill, not after.
 */
#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <vector>

/// The discount on the packs of currency.
class DiscountData
{
public:
    struct DiscountInfo
    {
        int id = 0;
        std::string kind;
        std::string currencyPrice;
        int quantity = 0;
        int newQuantity = 0;
        int discount = 0; ///< percent
    };

    static DiscountData* sharedInstance();

    // Counts the stored packs even when the discount has expired.
    int infoNum() const { return static_cast<int>(m_infos.size()); }
    // In ascending order, since the ids come from a std::map.
    std::vector<int> allKeys() const;
    // A pack with an id already present replaces the earlier one.
    void addDiscountInfo(int id, const DiscountInfo& info) { m_infos[id] = info; }
    bool queryDiscountInfo(int id, DiscountInfo& info) const;
    void clearDiscountInfo();

    void setEndTime(uint32_t time) { m_endTime = time; }
    uint32_t getEndTime() const { return m_endTime; }
    // Kept as it was given and not counted down; the remaining time shown to the player is worked
    // out from m_endTime instead.
    void setLeftTime(uint32_t seconds) { m_leftTime = seconds; }
    uint32_t getLeftTime() const { return m_leftTime; }
    /// Every pack gives more until the first purchase.
    void setIsFirstDiscount(bool first) { m_isFirstDiscount = first; }
    bool getIsFirstDiscount() const { return m_isFirstDiscount; }
    void setFirstDiscountRate(int rate) { m_firstDiscountRate = rate; }
    int getFirstDiscountRate() const { return m_firstDiscountRate; }

    bool hasDiscountExpired();
    /// False when it is over.
    bool getDiscountRemainTime(std::string& text);
    bool isNowDiscounting();
    /// 1 for coins, 2 for RC, else the best.
    int getDiscountRate(int type) const;
    // Ignores the first-purchase discount, unlike getDiscountRate, and gives 0 when no pack fits.
    int findMaxNormalDiscountRate(int type) const;
    bool bNoRCDiscount();
    bool bNoCoinsDiscount();

private:
    uint32_t m_endTime = 0; ///< server time
    uint32_t m_leftTime = 0;
    std::map<int, DiscountInfo> m_infos;
    bool m_isFirstDiscount = false;
    int m_firstDiscountRate = 0; ///< percent
};
