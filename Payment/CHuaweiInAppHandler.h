/*
 * Declares the Huawei variant of the payment interface, with protected helpers for purchase and
 * price work.
 */
#pragma once

#include "Payment/CPaymentInterface.h"

#include <string>

/// Buys packs through Huawei's store.
class CHuaweiInAppHandler : public CPaymentInterface
{
public:
    CHuaweiInAppHandler();

    void checkOngoingPurchases() override;
    void doPurchase(const char* productId, int itemId, const char* extra) override;
    void finishTransaction(bool success) override;
    void setIAPCurrencyAndPrice() override;
    void setUid(const char* uid) override;
    // The default is repeated because default arguments follow the static type of the call; with 0
    // in both classes, calls through the base and through this class agree.
    void showAlertError(float = 0) override;
    void processIAPResponse(IAPResponse response) override;
    void processProductSku(const std::string& entry) override;

protected:
    void makePurchase(float);
    void updateLocalizedCurrency();
    void getLocalizedCurrencyFromNative(const std::string& productIds);
    void updateItemsPrice(const char* productId, const char* price, const char* currencyCode, const char* kind);
};
