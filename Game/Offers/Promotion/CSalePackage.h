/*
 * Holds what is sold together, how it is paid and the limits on who gets the offer. The package
 * owns its list of items and a PaymentInfo, and is filled through setters and addPackageItem. The
 * checks then compare these values with the player and the server's clock.
 */
#pragma once

#include "Engine/Base/Object.h"
#include "Game/Offers/Promotion/CPromotionBaseContext.h"

#include <cstdint>
#include <vector>

class ShopData;

/// What a package costs.
enum PayType : int
{
    PayTypeRC = 0,
    PayTypeCurrency = 1
};

/// A part of a package.
struct PackageItem
{
    int storeId = 0;
    int count = 0;
};

/// How a package is paid.
class PaymentInfo
{
public:
    PaymentInfo();
    virtual ~PaymentInfo();

    virtual PayType getPayType() const { return m_payType; }
    virtual void setPayType(PayType value) { m_payType = value; }
    virtual int getRCPrice() const;
    virtual void setRCPrice(int value) { m_rCPrice = value; }
    /// The pack that costs money, null when there is none.
    virtual ShopData* getShopData() const;
    virtual void setShopData(ShopData* data);

private:
    // Tells which of the two prices below applies. Setting a price doesn't change it, so the type
    // has to be set as well.
    PayType m_payType = PayTypeRC;
    int m_rCPrice = 0;
    // A counted reference, which keeps the pack alive as long as this payment refers to it.
    engine::Ref<ShopData> m_shopData;
};

/// Several items that are sold together.
class CSalePackage : public engine::Object, public CPromotionBaseContext
{
public:
    CSalePackage() : CPromotionBaseContext(false, 0, 0) {}

    virtual int getId() const { return m_id; }
    virtual void setId(int value) { m_id = value; }
    virtual int getRequireLevel() const { return m_requireLevel; }
    virtual void setRequireLevel(int value) { m_requireLevel = value; }
    virtual int getMaxLevel() const { return m_maxLevel; }
    virtual void setMaxLevel(int value) { m_maxLevel = value; }
    /// The player must have it.
    virtual int getRequireRC() const { return m_requireRC; }
    virtual void setRequireRC(int value) { m_requireRC = value; }
    virtual int64_t getEndTime() const { return m_endTime; }
    virtual void setEndTime(int64_t value) { m_endTime = value; }
    virtual int getDiscountRate() const { return m_discountRate; }
    virtual void setDiscountRate(int value) { m_discountRate = value; }

    void addPackageItem(const PackageItem& item) { m_items.push_back(item); }
    const std::vector<PackageItem>& getItemVec() const { return m_items; }
    // Signed, so that getItem can compare it with an index that may be negative.
    int getItemCount() const { return static_cast<int>(m_items.size()); }
    /// Null after the last one.
    const PackageItem* getItem(int index) const;
    const PaymentInfo& getPaymentInfo() const { return m_paymentInfo; }
    // For changing the payment in place. The package still owns it, so the pointer must not
    // outlive the package.
    PaymentInfo* getPaymentInfoPtr() { return &m_paymentInfo; }

    /// 0 is for players who haven't bought anything yet, 1 for those who have, 2 for all.
    void setPackageTargetUserType(int type);
    bool isOnlyForFirstPayUser() const { return m_targetUserType == 0; }
    bool isOnlyForPayedUser() const { return m_targetUserType == 1; }

    bool isPackageExpired();
    bool isRequiredLevel();
    bool hasRequiredRC();
    bool isValidPackage();
    // A novice package is known by having exactly four items, so adding or dropping one changes
    // what getNovicePackage finds.
    bool isPackageForNoviceProm() const { return m_items.size() == 4; }
    // Here 0 means that there is no limit, so isNovicePackageExpired has to ask this before it
    // looks at the clock.
    bool isNovicePackageTimeLimited() const { return m_endTime != 0; }
    bool isNovicePackageExpired();
    bool isValidPackageForPackageProm() const { return true; }
    bool isInPackage(const char* productId, int storeId, int& count);

private:
    int m_id = 0;
    int m_requireLevel = 0;
    // Together with the lowest level of 0 this lets in levels 0 to 150 until a range is set.
    int m_maxLevel = 150;
    // A threshold, not a price: hasRequiredRC compares the balance with it and spends nothing.
    int m_requireRC = 0;
    int64_t m_endTime = 0;
    int m_discountRate = 0;
    std::vector<PackageItem> m_items;
    PaymentInfo m_paymentInfo;
    int m_targetUserType = 2;
};
