/*
 * Defines shop data made from a store record, with a currency symbol returned by value as an empty
 * string.
 */
#include "Game/Barn/ShopData.h"

#include "Engine/Platform/NotBuiltYet.h"

ShopData::ShopData(StoreData*)
{
    NOT_BUILT_YET;
}

std::string ShopData::getCurrencySymbol() const
{
    NOT_BUILT_YET;
    return {};
}
