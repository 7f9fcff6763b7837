/*
 * The part of the controller that deals with purchases, from the request through the success
 * handlers to the gift box and the tracking. Each body runs NOT_BUILT_YET and reads no argument;
 * results are false, zero or null. The steps are not chained: a success handler here calls neither
 * addSalePackageToGiftBox nor trackPurchaseSuccess.
 */
#include "Game/Promotion/CPromotionController.h"

#include "Engine/Platform/NotBuiltYet.h"

void CPromotionController::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void CPromotionController::purchaseSpecialRC(ShopData*)
{
    NOT_BUILT_YET;
}

void CPromotionController::purchaseSalePackage(CSalePackage*)
{
    NOT_BUILT_YET;
}

void CPromotionController::requestPurchaseSalePackage(CSalePackage*)
{
    NOT_BUILT_YET;
}

void CPromotionController::onPurchasedSuccessfully(const std::string&, int, const std::string&, int)
{
    NOT_BUILT_YET;
}

// Takes just a number and a string, unlike the neighbouring handlers with two strings and two
// numbers, so the calls are not interchangeable.
void CPromotionController::onPurchasedDiySuccessfully(int, const std::string&)
{
    NOT_BUILT_YET;
}

void CPromotionController::onPurchasedSigleItemSuccessfully(const std::string&, int, const std::string&, int)
{
    NOT_BUILT_YET;
}

void CPromotionController::onPurchasedLuckyPackageSuccessfully(const std::string&, int, const std::string&, int)
{
    NOT_BUILT_YET;
}

// Of the onPurchased handlers in this file, this one reports a result, so its caller can branch on
// it; the answer is false whatever the arguments are.
bool CPromotionController::onPurchasedPiggyBank(int, const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

int CPromotionController::getProductQuantity(const char*, int)
{
    NOT_BUILT_YET;
    return 0;
}

int CPromotionController::getBonusOfPromotion(int)
{
    NOT_BUILT_YET;
    // Zero is neutral in a sum: 50 plus this bonus stays 50.
    return 0;
}

CSalePackage* CPromotionController::getSalePackage(const char*, int)
{
    NOT_BUILT_YET;
    // Null for each product name and number, so test it before the package is handed to one of the
    // purchase methods.
    return nullptr;
}

int CPromotionController::getSalePackageIapId(int)
{
    NOT_BUILT_YET;
    return 0;
}

void CPromotionController::addSalePackageToGiftBox(CSalePackage*)
{
    NOT_BUILT_YET;
}

void CPromotionController::addSingleProductOfDiy(int, int)
{
    NOT_BUILT_YET;
}

void CPromotionController::tipGetPackage(const char*)
{
    NOT_BUILT_YET;
}

void CPromotionController::gotoGiftBox(engine::Object*)
{
    NOT_BUILT_YET;
}

void CPromotionController::trackPurchaseSuccess(int)
{
    NOT_BUILT_YET;
}

void CPromotionController::updatePurchaseTime(int)
{
    NOT_BUILT_YET;
}
