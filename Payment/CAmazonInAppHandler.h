#pragma once

#include "Payment/CPaymentInterface.h"

#include <string>

/// Buys packs through Amazon's store. The game server checks the receipt.
class CAmazonInAppHandler : public CPaymentInterface
{
public:
    CAmazonInAppHandler();

    void checkOngoingPurchases() override {}
    /// One at a time.
    void doPurchase(const char* productId, int itemId, const char* extra) override;
    void finishTransaction(bool success) override;
    void setIAPCurrencyAndPrice() override;
    void setUid(const char*) override {}
    /// The purchase has ended, however it went.
    void hideLoading() override;
    void processIAPResponse(IAPResponse response) override;
    void processProductSku(const std::string& entry) override;

    /// The store's answer, on the main thread.
    void onPurchase(const std::string& productId, bool success, const std::string& userId,
                    const std::string& receiptId);

protected:
    const char* getErrorKey(IAPStatus status) const override;

private:
    void makePurchase(float);
    void verifyReceipt(float);
    /// What the purchase is for beside its item. The server keeps it over a restart.
    void setMultiInfos(const std::string& text);
    std::string getMultiInfos() const;
    /// What was bought, also before a restart. Null when nobody knows it.
    StoreData* getPack();

    std::string m_userId;
    std::string m_receiptId; ///< of the purchase that is being checked
    std::string m_multiInfos;
    bool m_isPurchasing = false;
};
