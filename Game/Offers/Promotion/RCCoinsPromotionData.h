#pragma once

#include "Game/Offers/Promotion/DiscountData.h"

#include <string>
#include <vector>

/// Tells scripts about the discount on the packs of currency.
class RCCoinsPromotionData
{
public:
    static bool getIsFirstDiscount();
    static void getDiscountInfo(std::vector<DiscountData::DiscountInfo>& infos, bool rc);
    /// As a script that returns a table.
    static std::string getRCCoinsDiscountInfoListLuaString(bool rc);
};
