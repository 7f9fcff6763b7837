/*
 * Ties this payment handler to one store: the constructor hands IAPStoreHuawei to
 * CPaymentInterface, which keeps it as the type that getStoreType() returns. The methods hold
 * nothing but the NOT_BUILT_YET marker, so they read none of their arguments.
 */
#include "Payment/CHuaweiInAppHandler.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Payment/CPaymentInterface.h"

// The store type is private in the base and has no setter, so what is passed here stays for the
// handler's whole life.
CHuaweiInAppHandler::CHuaweiInAppHandler() : CPaymentInterface(IAPStoreHuawei) {}

void CHuaweiInAppHandler::checkOngoingPurchases()
{
    NOT_BUILT_YET;
}

void CHuaweiInAppHandler::doPurchase(const char*, int, const char*)
{
    NOT_BUILT_YET;
}

void CHuaweiInAppHandler::finishTransaction(bool)
{
    NOT_BUILT_YET;
}

void CHuaweiInAppHandler::setIAPCurrencyAndPrice()
{
    NOT_BUILT_YET;
}

void CHuaweiInAppHandler::setUid(const char*)
{
    NOT_BUILT_YET;
}

void CHuaweiInAppHandler::showAlertError(float)
{
    NOT_BUILT_YET;
}

void CHuaweiInAppHandler::processIAPResponse(IAPResponse)
{
    NOT_BUILT_YET;
}

void CHuaweiInAppHandler::processProductSku(const std::string&)
{
    NOT_BUILT_YET;
}

void CHuaweiInAppHandler::makePurchase(float)
{
    NOT_BUILT_YET;
}

void CHuaweiInAppHandler::updateLocalizedCurrency()
{
    NOT_BUILT_YET;
}

void CHuaweiInAppHandler::getLocalizedCurrencyFromNative(const std::string&)
{
    NOT_BUILT_YET;
}

void CHuaweiInAppHandler::updateItemsPrice(const char*, const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}
