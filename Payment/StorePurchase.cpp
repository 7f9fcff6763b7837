/*
 * Holds the free functions around a store purchase, for product ids, price texts and credit; they
 * need no handler object to be called on.
 */
#include "Payment/StorePurchase.h"

#include "Engine/Platform/NotBuiltYet.h"

void parseProductIds(const std::string&, int&, std::string&)
{
    NOT_BUILT_YET;
}

std::string convertEURPriceString(const std::string&)
{
    NOT_BUILT_YET;
    return {};
}

void updateGooglePrice(ShopData*, const std::string&, bool)
{
    NOT_BUILT_YET;
}

void creditStorePurchase(CPaymentInterface*, StoreData*, const std::string&)
{
    NOT_BUILT_YET;
}
