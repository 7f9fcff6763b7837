#pragma once

#include <cstdint>

/// One token store offer: item, price and unlock conditions. Below 0 an id is a currency: -1 premium currency, -2
/// coins, -3 OP, -4 gas, -5 trade currency.
class CMysteryStoreConfig
{
public:
    /// The kind of icon for what is offered.
    int getIconItemToBuy() const { return m_iconType; }
    int getItemToBuy() const { return m_itemToBuy; }
    void setItemToBuy(int itemId);
    /// An item id or a currency's key.
    void setItemToBuy(const char* key);
    int getQuantityToBuy() const { return m_quantityToBuy; }
    void setQuantityToBuy(int quantity) { m_quantityToBuy = quantity; }

    /// What pays.
    int getTokenId() const { return m_tokenId; }
    void setTokenId(int tokenId) { m_tokenId = tokenId; }
    void setTokenId(const char* key);
    /// How much of it the player pays.
    int getTokenNeedCost() const;
    void setTokenNeedCost(int cost) { m_tokenNeedCost = cost; }

    /// This item must have been traded so many times before.
    int getDepItemId() const { return m_depItemId; }
    void setDepItemId(int itemId) { m_depItemId = itemId; }
    int getDepItemQty() const { return m_depItemQty; }
    void setDepItemQty(int quantity) { m_depItemQty = quantity; }
    int getVipLevel() const { return m_vipLevel; }
    void setVipLevel(int level) { m_vipLevel = level; }

    // Kept for scripts
    bool getIsDoneToday() const { return m_isDoneToday; }
    void setIsDoneToday(bool done) { m_isDoneToday = done; }
    int64_t getEndTime() const { return m_endTime; }
    void setEndTime(int64_t time) { m_endTime = time; }

private:
    int m_iconType = 0;
    int m_itemToBuy = 0;
    int m_quantityToBuy = -1;
    int m_tokenId = -1;
    int m_tokenNeedCost = -1;
    int m_depItemId = -1;
    int m_depItemQty = -1;
    bool m_isDoneToday = false;
    int64_t m_endTime = 0;
    int m_vipLevel = -1;
};
