/*
 * Runs NOT_BUILT_YET for the limited-time and dynamic-price side of the controller. Lookups then
 * give null, remaining days 0 and the yes-or-no checks false.
 */
#include "Game/Store/CShopController.h"

#include "Engine/Platform/NotBuiltYet.h"

bool CShopController::isItemNotExpired(StoreData*)
{
    NOT_BUILT_YET;
    return false;
}

int CShopController::getRemainingDays(LimitConfig*)
{
    NOT_BUILT_YET;
    return 0;
}

void CShopController::updateShopDataForLimitation()
{
    NOT_BUILT_YET;
}

void CShopController::removeItemFromShopData(StoreData*)
{
    NOT_BUILT_YET;
}

engine::Array* CShopController::getShopCategoryArray(const std::string&, const std::string&)
{
    NOT_BUILT_YET;
    return nullptr;
}

// A null result has to be tested for before the price is read, as with the lookup of the same name
// in CDynamicPriceContext.
const DynamicPrice* CShopController::getDynamicPrice(int, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CShopController::isDynamicPriceNeedRC(int)
{
    NOT_BUILT_YET;
    return false;
}
