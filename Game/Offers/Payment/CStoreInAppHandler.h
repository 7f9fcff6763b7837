#pragma once

#include "Game/Offers/Payment/CPaymentInterface.h"

#include <string>

/// Buys packs in a store that hands back what the game had the purchase carry along.
class CStoreInAppHandler : public CPaymentInterface
{
public:
    void checkOngoingPurchases() override;
    void doPurchase(const char* productId, int itemId, const char* extra) override;
    void finishTransaction(bool success) override;
    void setIAPCurrencyAndPrice() override;
    void setUid(const char* uid) override;
    void processIAPResponse(IAPResponse response) override;
    void processProductSku(const std::string& entry) override;

protected:
    /// In what these stores differ.
    struct Store
    {
        IAPStore type;
        const char* javaClass;
        const char* connectingText; ///< a key, as the next one
        const char* accountErrorText;
    };
    explicit CStoreInAppHandler(const Store& store) : CPaymentInterface(store.type), m_store(store) {}
    const char* getErrorKey(IAPStatus status) const override;

private:
    void makePurchase(float);
    /// Hands out what was paid for. False when it is another player's, was delivered before, or can't be read.
    bool deliverPaid();

    const Store m_store;
};
