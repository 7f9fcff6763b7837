#pragma once

#include "Game/Offers/Payment/CPaymentInterface.h"

#include <queue>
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
    /// The check of a receipt has ended, however it went, and that of the next one begins.
    void hideLoading() override;
    void processIAPResponse(IAPResponse response) override;
    void processProductSku(const std::string& entry) override;

    /// The store's answer, on the main thread.
    void onPurchase(const std::string& productId, bool success, const std::string& userId,
                    const std::string& receiptId);

protected:
    const char* getErrorKey(IAPStatus status) const override;

private:
    /// What the store has taken money for.
    struct Receipt
    {
        std::string productId;
        std::string userId;
        std::string id;
    };

    void makePurchase(float);
    void verifyReceipt(float);
    void finishAfterLoad(float);
    void endPurchase();
    /// What the purchase is for beside its item. The server keeps it over a restart.
    void setMultiInfos(const std::string& text);
    std::string getMultiInfos() const;
    /// The pack that the player asked for last, also before a restart, if the receipt is for it. Else null.
    StoreData* getRequestedPack();
    /// What was bought. Null when nobody knows it.
    StoreData* getPack();
    /// What it was bought for beside that.
    std::string getOffer();

    std::queue<Receipt> m_receipts; ///< the first one is being checked
    std::string m_multiInfos;
    bool m_isPurchasing = false;
};
