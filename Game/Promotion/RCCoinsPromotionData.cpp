/*
 * Answers discount queries for callers in C++ and for Lua, the latter as a string.
 */
#include "Game/Promotion/RCCoinsPromotionData.h"

#include "Engine/Platform/NotBuiltYet.h"

bool RCCoinsPromotionData::getIsFirstDiscount()
{
    NOT_BUILT_YET;
    return false;
}

void RCCoinsPromotionData::getDiscountInfo(std::vector<DiscountData::DiscountInfo>&, bool)
{
    // The vector is left as it came, with any entries already in it.
    NOT_BUILT_YET;
}

std::string RCCoinsPromotionData::getRCCoinsDiscountInfoListLuaString(bool)
{
    NOT_BUILT_YET;
    return {};
}
