#pragma once

#include "Payment/CPaymentInterface.h"

#include <string>

/// Buys packs through Amazon's store. The game server checks the receipt.
class CAmazonInAppHandler : public CPaymentInterface
{
public:
    CAmazonInAppHandler();

    void checkOngoingPurchases() override {}
    void doPurchase(const char* productId, int itemId, const char* extra) override;
    void finishTransaction(bool success) override;
    void setIAPCurrencyAndPrice() override;
    void setUid(const char*) override {}
    void showAlertError(float = 0) override;
    void processIAPResponse(IAPResponse response) override;
    void processProductSku(const std::string& entry) override;

    void makePurchase(float);
    void verifyReceipt(float);
    void provideContent(const std::string& userId, const std::string& receiptId);
    void awardedCurrencyToUser(bool success);
    /// What the purchase is for beside its item. A restart doesn't lose it.
    void setMultiInfos(const char* text);
    std::string getMultiInfos();
    void setUserId(const char* id) { safeSetString(m_userId, id); }
    void setReceiptId(const char* id) { safeSetString(m_receiptId, id); }

protected:
    void updateItemPrice(const char* sku, const char* price, const char* currencyCode, const char* currencySymbol,
                         const char* kind);

private:
    std::string m_userId;
    std::string m_receiptId;
    std::string m_multiInfos;
};
