/*
 * Sets up the store-item promotion context on top of CPromotionBaseContext; addPromotion() ignores
 * the pointer it gets and does not take it over.
 */
#include "Game/Promotion/CStoreItemPromotionContext.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Platform/NotBuiltYet.h"

CStoreItemPromotionContext::CStoreItemPromotionContext() : CPromotionBaseContext(false, 0, 0)
{
    NOT_BUILT_YET;
}

CStoreItemPromotionContext::~CStoreItemPromotionContext() = default;

void CStoreItemPromotionContext::addPromotion(CStoreItemPromotion*)
{
    NOT_BUILT_YET;
}

void CStoreItemPromotionContext::clear()
{
    NOT_BUILT_YET;
}
