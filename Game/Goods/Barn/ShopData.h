#pragma once

#include "Game/Common/StoreData.h"
#include "Game/Goods/Shop/ShopHelpers.h"

/// An item as the shop sells it, with prices and discount. The stores write their local prices into packs.
class ShopData : public StoreData
{
public:
    /// Null gives an empty record.
    explicit ShopData(StoreData* item);

    /// Percent.
    virtual int getDiscountRate() { return m_discountRate; }
    virtual void setDiscountRate(int rate) { m_discountRate = rate; }
    virtual bool getIsShowInShop() { return m_isShowInShop; }
    virtual void setIsShowInShop(bool show) { m_isShowInShop = show; }
    virtual PAYTYPE getpayType() { return m_payType; }
    virtual void setpayType(PAYTYPE type) { m_payType = type; }

    /// The shop sorts by it.
    float getPos() const;
    void setPos(float position) { setFloatValue("store_pos", position); }
    void setDesc(const std::string& text) { setStringValue("desc", text.c_str()); }
    void setPrice(int coins) { setIntValue("price", coins); }
    int getRCPrice() const { return getIntValue("rp_price"); }
    void setRCPrice(int amount) { setIntValue("rp_price", amount); }
    int getBonus() const { return getIntValue("bonus"); }

    // Purchase packs

    /// The price as the store writes it, in the local currency.
    std::string getCurrencyPrice() const { return getStringValue("cn_currency_price"); }
    void setCurrencyPrice(const std::string& text) { setStringValue("cn_currency_price", text.c_str()); }
    std::string getUSDPrice() const { return getStringValue("usd_price"); }
    void setUSDPrice(const std::string& text) { setStringValue("usd_price", text.c_str()); }
    /// The amount in the local currency.
    float getCurrency() const { return getFloatValue("currency"); }
    void setCurrency(float amount) { setFloatValue("currency", amount); }
    std::string getCurrencyCode() const { return getStringValue("currency code"); }
    void setCurrencyCode(const std::string& code) { setStringValue("currency code", code.c_str()); }
    /// The code, when there is no symbol.
    std::string getCurrencySymbol() const;
    void setCurrencySymbol(const std::string& symbol) { setStringValue("currency symbol", symbol.c_str()); }

private:
    int m_discountRate = 0;
    bool m_isShowInShop = true;
    PAYTYPE m_payType = PayTypeNone;
};
