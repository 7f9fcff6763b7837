#pragma once

#include "Game/Offers/Promotion/CSingleItemPromotionContext.h"

#include <string>

/// A lucky package at a discount.
class CLuckyPackageContext : public CSingleItemPromotionContext
{
public:
    std::string getDesc() override;
    bool isValidPromotion() override;
    int getStoreID() const { return getItemStoreId(); }
};
