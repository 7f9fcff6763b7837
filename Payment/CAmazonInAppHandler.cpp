/*
 * Sets up the payment handler for Amazon's store by passing its store constant to
 * CPaymentInterface. The other methods here leave their parameters unnamed and consist of the
 * NOT_BUILT_YET macro.
 */
#include "Payment/CAmazonInAppHandler.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Payment/CPaymentInterface.h"

// The store is fixed at construction, through the base class, so nothing has to set it later.
CAmazonInAppHandler::CAmazonInAppHandler() : CPaymentInterface(IAPStoreAmazon) {}

void CAmazonInAppHandler::doPurchase(const char*, int, const char*)
{
    NOT_BUILT_YET;
}

void CAmazonInAppHandler::finishTransaction(bool)
{
    NOT_BUILT_YET;
}

void CAmazonInAppHandler::setIAPCurrencyAndPrice()
{
    NOT_BUILT_YET;
}

void CAmazonInAppHandler::showAlertError(float)
{
    NOT_BUILT_YET;
}

void CAmazonInAppHandler::processIAPResponse(IAPResponse)
{
    NOT_BUILT_YET;
}

void CAmazonInAppHandler::processProductSku(const std::string&)
{
    NOT_BUILT_YET;
}

void CAmazonInAppHandler::makePurchase(float)
{
    NOT_BUILT_YET;
}

void CAmazonInAppHandler::verifyReceipt(float)
{
    NOT_BUILT_YET;
}

void CAmazonInAppHandler::provideContent(const std::string&, const std::string&)
{
    NOT_BUILT_YET;
}

void CAmazonInAppHandler::awardedCurrencyToUser(bool)
{
    NOT_BUILT_YET;
}

void CAmazonInAppHandler::setMultiInfos(const char*)
{
    NOT_BUILT_YET;
}

std::string CAmazonInAppHandler::getMultiInfos()
{
    NOT_BUILT_YET;
    // The function has to return a value where control passes the macro; this one is an empty
    // string.
    return {};
}

void CAmazonInAppHandler::updateItemPrice(const char*, const char*, const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}
