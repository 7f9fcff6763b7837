/*
 * Sets up the payment handler for Google's store in the same way as the Amazon one, with its own
 * store constant for CPaymentInterface. The methods after the constructor consist of the
 * NOT_BUILT_YET macro and use none of their arguments.
 */
#include "Payment/CGoogleInAppHandler.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Payment/CPaymentInterface.h"

// The constant is what tells the base class which store this handler belongs to.
CGoogleInAppHandler::CGoogleInAppHandler() : CPaymentInterface(IAPStoreGoogle) {}

void CGoogleInAppHandler::checkOngoingPurchases()
{
    NOT_BUILT_YET;
}

void CGoogleInAppHandler::doPurchase(const char*, int, const char*)
{
    NOT_BUILT_YET;
}

void CGoogleInAppHandler::finishTransaction(bool)
{
    NOT_BUILT_YET;
}

void CGoogleInAppHandler::setIAPCurrencyAndPrice()
{
    NOT_BUILT_YET;
}

void CGoogleInAppHandler::setUid(const char*)
{
    NOT_BUILT_YET;
}

void CGoogleInAppHandler::processIAPResponse(IAPResponse)
{
    NOT_BUILT_YET;
}

void CGoogleInAppHandler::processProductSku(const std::string&)
{
    NOT_BUILT_YET;
}

void CGoogleInAppHandler::makePurchase(float)
{
    NOT_BUILT_YET;
}

void CGoogleInAppHandler::updateLocalizedCurrency()
{
    NOT_BUILT_YET;
}

void CGoogleInAppHandler::getLocalizedCurrencyFromNative(const std::string&)
{
    NOT_BUILT_YET;
}

void CGoogleInAppHandler::updateItemsPrice(const char*, const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}
