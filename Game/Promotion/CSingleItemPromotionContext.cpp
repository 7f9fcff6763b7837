/*
 * Placeholder bodies for the promotion of a single item, each running NOT_BUILT_YET before it
 * returns false, zero, null or an empty value. Prices come back as text and the currency quantity
 * as a number, and neither is worked out from the other.
 */
#include "Game/Promotion/CSingleItemPromotionContext.h"

#include "Engine/Platform/NotBuiltYet.h"

std::string CSingleItemPromotionContext::getDesc()
{
    NOT_BUILT_YET;
    return {};
}

bool CSingleItemPromotionContext::isValidPromotion()
{
    NOT_BUILT_YET;
    return false;
}

void CSingleItemPromotionContext::clearPromotionContext()
{
    NOT_BUILT_YET;
}

bool CSingleItemPromotionContext::hasPromotionExpired()
{
    NOT_BUILT_YET;
    // False here does not make the promotion valid, since isValidPromotion returns false too; ask
    // that one before showing an offer.
    return false;
}

StoreData* CSingleItemPromotionContext::getPromotionStoreData()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CSingleItemPromotionContext::isInLevelRangeForPromotion()
{
    NOT_BUILT_YET;
    return false;
}

bool CSingleItemPromotionContext::canPayByCoinsInsteadOfRC()
{
    NOT_BUILT_YET;
    return false;
}

CSingleItemPromotionContext::ItemPayType CSingleItemPromotionContext::getPayType()
{
    NOT_BUILT_YET;
    // Value-initialised: if ItemPayType is an enum, this is its value 0.
    return {};
}

int CSingleItemPromotionContext::getDisplayDiscountRate()
{
    NOT_BUILT_YET;
    return 0;
}

std::string CSingleItemPromotionContext::getNewPrice()
{
    NOT_BUILT_YET;
    return {};
}

std::string CSingleItemPromotionContext::getOldPrice()
{
    NOT_BUILT_YET;
    return {};
}

int CSingleItemPromotionContext::getNewCurrencyQuantity()
{
    NOT_BUILT_YET;
    return 0;
}

// The pointer is neither read nor written, so null does no harm in this body, and an int behind it
// keeps its old value: 7 stays 7.
bool CSingleItemPromotionContext::buyPromotionItem(int*)
{
    NOT_BUILT_YET;
    return false;
}
