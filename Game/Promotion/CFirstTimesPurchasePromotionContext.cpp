/*
 * Both methods run NOT_BUILT_YET; the answers are false for any number and a null promotion.
 */
#include "Game/Promotion/CFirstTimesPurchasePromotionContext.h"

#include "Engine/Platform/NotBuiltYet.h"

bool CFirstTimesPurchasePromotionContext::isFirstTimesPurchase(int) const
{
    NOT_BUILT_YET;
    return false;
}

ShopData* CFirstTimesPurchasePromotionContext::getCurrentPromotion()
{
    NOT_BUILT_YET;
    return nullptr;
}
