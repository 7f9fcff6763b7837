/*
 * Finds an item's limit through its catalogue record; an unknown item has none.
 */
#include "Game/Goods/Shop/CLimitedShopItemContext.h"

#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"

LimitConfig* CLimitedShopItemContext::getLimitConfig(int itemId) const
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    return item ? item->getLimitConfig() : nullptr;
}
