/*
 * Adds the name and the VIP level of a lucky package to the checks and data of a single item
 * promotion.
 */
#include "Game/Offers/Promotion/CLuckyPackageContext.h"

#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"
#include "Game/Offers/Vip/VipData.h"

std::string CLuckyPackageContext::getDesc()
{
    const StoreData* item = getPromotionStoreData();
    // An item sold for money only refers to the package, whose name is wanted here.
    if (item && getPayType() == ItemPayMoney)
        item = GlobalData::instance()->getStoreData(item->getStringValue("lucky_package_id"));
    return item ? item->getName() : "";
}

bool CLuckyPackageContext::isValidPromotion()
{
    // Without VIP data the player counts as level 0.
    const VipData* const vip = GlobalData::instance()->getPlayerData()->getVipData();
    return CSingleItemPromotionContext::isValidPromotion() && (vip ? vip->getVipLevel() : 0) >= getVipLevel();
}
