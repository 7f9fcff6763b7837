#pragma once

#include "Game/Goods/Shop/PayMethod.h"
#include "Game/Offers/Promotion/CPromotionBaseContext.h"

#include <cstdint>
#include <string>

class StoreData;

/// One item at a discount.
class CSingleItemPromotionContext : public CPromotionBaseContext
{
public:
    /// What the item is paid with.
    enum ItemPayType : int
    {
        ItemPayNone = -1,
        ItemPayMoney = 0,
        ItemPayRC = 1,
        ItemPayCoins = 2,
        ItemPayCoinsForRC = 3
    };

    CSingleItemPromotionContext() : CPromotionBaseContext(true, 1, 0) {}

    /// The text that describes the item.
    virtual std::string getDesc();
    virtual bool isValidPromotion();
    virtual int getVipLevel() const { return m_vipLevel; }
    virtual void setVipLevel(int value) { m_vipLevel = value; }

    int getPromotionId() const { return m_promotionId; }
    void setPromotionId(int id) { m_promotionId = id; }
    int getItemStoreId() const { return m_itemStoreId; }
    void setItemStoreId(int id) { m_itemStoreId = id; }
    int64_t getEndTime() const { return m_endTime; }
    void setEndTime(int64_t time) { m_endTime = time; }
    int getDiscountRate() const { return m_discountRate; }
    void setDiscountRate(int rate) { m_discountRate = rate; }
    void setMinLevel(int level) { m_minLevel = level; }
    void setMaxLevel(int level) { m_maxLevel = level; }
    int getCoinsNum() const { return m_coinsNum; }
    void setCoinsNum(int coins) { m_coinsNum = coins; }
    int getDuration() const { return m_duration; }
    void setDuration(int seconds) { m_duration = seconds; }
    void clearPromotionContext();

    bool hasPromotionExpired();
    StoreData* getPromotionStoreData();
    bool isDiscountRateValid() const { return m_discountRate >= 1 && m_discountRate <= 99; }
    bool isInLevelRangeForPromotion();
    bool canPayByCoinsInsteadOfRC();
    bool isSingleItemPromotion(int storeId) const { return m_itemStoreId == storeId; }

    ItemPayType getPayType();
    /// For what isn't paid in money.
    PayMethod getPrice();
    /// Makes the usual price that of the offer, which may be in coins in place of premium currency.
    void lower(int& price, USER_PROPERTY_TYPE& currency);
    int getDisplayDiscountRate();
    std::string getNewPrice();
    std::string getOldPrice();
    int getNewCurrencyQuantity();
    /// False when the player can't pay, or when the offer is over. The price may be asked for.
    bool buyPromotionItem(int* paid);

private:
    PayMethod getUsualPrice() const;
    int getDiscounted(int price) const;

    int m_vipLevel = 0;
    int m_promotionId = 0;
    int m_itemStoreId = 0;
    int64_t m_endTime = 0;
    int m_discountRate = 0; ///< percent
    int m_minLevel = 0;
    int m_maxLevel = 0;
    int m_coinsNum = 0; ///< may be paid in place of the other price
    int m_duration = 0; ///< seconds
};
