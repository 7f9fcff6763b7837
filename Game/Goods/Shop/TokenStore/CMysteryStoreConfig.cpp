/*
 * Turns the text keys of an offer into ids through CMysteryStoreData, which also works out what
 * the player pays.
 */
#include "Game/Goods/Shop/TokenStore/CMysteryStoreConfig.h"

#include "Game/Goods/Shop/TokenStore/CMysteryStoreData.h"
#include "Game/UI/Widget/IconNodeUtil.h"

void CMysteryStoreConfig::setItemToBuy(int itemId)
{
    m_iconType = IconType_Item;
    m_itemToBuy = itemId;
}

void CMysteryStoreConfig::setItemToBuy(const char* key)
{
    m_iconType = IconNodeUtil::getIconType(key);
    m_itemToBuy = CMysteryStoreData::mapStrToID(key);
}

void CMysteryStoreConfig::setTokenId(const char* key)
{
    m_tokenId = CMysteryStoreData::mapStrToID(key);
}

// The stored cost stays as it was set; the amount to pay is worked out from it on each call.
int CMysteryStoreConfig::getTokenNeedCost() const
{
    return CMysteryStoreData::getAmountToPay(m_tokenId, m_tokenNeedCost);
}
