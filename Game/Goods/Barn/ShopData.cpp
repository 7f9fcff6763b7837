/*
 * Copies an item's properties into a shop record and reads some back with a fallback.
 */
#include "Game/Goods/Barn/ShopData.h"

ShopData::ShopData(StoreData* item)
{
    if (!item)
        return;
    mergeProperties(item);
    // Only a value above 0 hides the item: 1 hides it, 0 shows it.
    m_isShowInShop = item->getIntValue("store_invisible") <= 0;
}

std::string ShopData::getCurrencySymbol() const
{
    const std::string symbol = getStringValue("currency symbol");
    return symbol.empty() ? getCurrencyCode() : symbol;
}

float ShopData::getPos() const
{
    // The catalogue writes whole numbers as integers.
    const float position = getFloatValue("store_pos");
    return position != 0 ? position : static_cast<float>(getIntValue("store_pos"));
}
